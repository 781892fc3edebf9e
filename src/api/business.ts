/*
 * Manages a company's account: its groups, their members, and the money that moves between them.
 * Many of the changes come with a look at the current state that tells whether they took effect,
 * and `getListMember` is the source for most of those looks. Transfers to and from whole groups
 * are harder to recognise, so `movedFor` compares one member's transactions before and after.
 */
import { countryFamily, list, operation, PATHS, whereExtras } from '@/lib/backend/countryFamily';
import { type ApiResult, answered, failed } from '@/lib/backend/http';
import type { Look } from '@/lib/backend/intents';
import { newIn, seenIn } from '@/lib/backend/looks';
import { getIsoCodeGlobal } from '@/lib/globals';
import type {
  BusinessLevelDetail,
  BusinessLevelsData,
  BusinessTopUpSetting,
  BusinessTransactionGroup,
  CreateBusinessRequest,
  LevelFields,
  MemberInfoRequest,
  MemberWalletTransaction,
  Month,
  OfBusiness,
  RevokeTotal,
  TopUpTotal,
  VerifiedMember,
} from '@/lib/records/business.ts';
import { getUser } from './user';

type Request<Fields = unknown> = [request: OfBusiness & Fields];
type Level = { levelId: string };
type Levels = { levelIds: readonly string[] };
type Members = { memberIds: readonly string[] };

/**
 * The country is read at the time of the call and spread last, so it replaces any `isoCode`
 * already in the request.
 */
const inCountry = <Fields extends object>(request: Fields) => ({ ...request, isoCode: getIsoCodeGlobal() });

export const { getListMember, getTotalTopUpAPI, getTotalRevokeAPI, listBusinessTransactionsAPI } = countryFamily(
  whereExtras(PATHS.apiAsker),
  {
    getListMember: operation<Request, BusinessLevelsData>('list-members-by-level', { body: inCountry }),
    /** What would move to the members of these groups, and back. */
    getTotalTopUpAPI: operation<Request<Levels>, TopUpTotal>('get-total-topup-zupay'),
    getTotalRevokeAPI: operation<Request<Levels>, RevokeTotal>('get-total-revoke-zupay'),
    listBusinessTransactionsAPI: list<Request<Month>, BusinessTransactionGroup>('list-business-transactions'),
  },
);

/** A company's account: its groups and members. */
export const {
  createBusinessAPI,
  createBusinessLevel,
  updateBusinessLevel,
  removeBusinessLevel,
  addMemberToLevel,
  removeMemberFromGroup,
  updateGroupName,
  removeMemberFromBusiness,
  verifyMember,
  addMemberToBusiness,
  listBusinessMemberTransactions,
} = countryFamily(whereExtras(PATHS.apiAsker), {
  createBusinessAPI: operation<[CreateBusinessRequest & Pick<OfBusiness, 'businessService'>]>('create-business', {
    // The company counts as created once the customer's own record carries a business.
    once: () => seenIn(getUser, (user) => Boolean(user?.business)),
  }),
  createBusinessLevel: operation<Request<LevelFields>, { detail: BusinessLevelDetail }>('create-business-level', {
    body: inCountry,
    // A new group is recognised by its name, since its id is known only from the answer.
    once: ({ businessId, businessService, name }) =>
      newIn(
        async () => {
          const result = await getListMember({ businessId, businessService });
          // Entries without `detail` drop out here, because flatMap removes the empty array. A
          // failed listing is passed on as it is, not taken for an empty one.
          return result.isSuccess ? answered(result.data.levels.flatMap(({ detail }) => detail ?? [])) : result;
        },
        (groups) => {
          // Wrapped in the same shape that the operation itself answers with.
          const detail = groups.find((group) => group.name === name);
          return detail && { detail };
        },
      ),
  }),
  updateBusinessLevel: operation<Request<Level & LevelFields>>('update-business-level', { body: inCountry }),
  removeBusinessLevel: operation<Request<Level>>('remove-business-level', { body: inCountry, removes: true }),
  addMemberToLevel: operation<Request<Level & Members>>('add-members-level', { body: inCountry }),
  removeMemberFromGroup: operation<Request<Level & Members>>('remove-members-level', {
    body: inCountry,
    removes: true,
  }),
  /** Into another group. */
  updateGroupName: operation<Request<Level & { memberId: string }>>('update-member-level', { body: inCountry }),
  removeMemberFromBusiness: operation<Request<{ memberId: string }>>('remove-member-from-business', {
    body: inCountry,
    once: 'harmless',
    removes: true,
  }),
  /** What up to five phone numbers are to the company, in their order. */
  verifyMember: operation<Request<{ phones: readonly string[] }>, { users: VerifiedMember[] }>('verify-members', {
    body: inCountry,
  }),
  addMemberToBusiness: operation<Request<{ memberInfos: readonly MemberInfoRequest[] }>>('add-members-to-business', {
    body: inCountry,
    // Compares phones, not ids: everyone invited who has an account must appear in some group of
    // the company.
    once: ({ businessId, businessService, memberInfos }) =>
      seenIn(
        () => getListMember({ businessId, businessService }),
        ({ levels }) => {
          // One set across all groups, as it does not matter which group a member landed in.
          const phones = new Set(levels.flatMap(({ members }) => members.map(({ phone }) => phone)));
          // Whoever has no account yet is in no list.
          const joined = memberInfos.filter(({ userId }) => userId);
          // `every` is true for an empty list, so without the length check an invitation of people
          // who all lack accounts would pass as done.
          return joined.length > 0 && joined.every(({ phone }) => phones.has(phone));
        },
      ),
  }),
  listBusinessMemberTransactions: list<
    [request: Pick<OfBusiness, 'businessService'> & Month & { memberId: string }],
    MemberWalletTransaction
  >('list-business-member-transactions', { body: inCountry }),
});

/**
 * Milliseconds in a day.
 */
const DAY = 86_400_000;

/** Where the company is, another month may have begun, or not yet. */
function monthsNow(): Month[] {
  // A day to either side of now covers the difference between the device's time zone and the
  // company's.
  const [first, last] = [-DAY, DAY].map((by) => new Date(Date.now() + by)) as [Date, Date];
  // Two days cannot skip a whole month, so the two ends name every month in question. On 15 March
  // both lie in March and one entry is enough; on 31 March at noon they are 30 March and 1 April,
  // and both months are asked for.
  const days = first.getMonth() === last.getMonth() ? [last] : [first, last];
  // `getMonth` counts from 0, the request from 1. The year comes from each day itself, so around
  // New Year the pair is month 12 of the old year and month 1 of the new.
  return days.map((day) => ({ month: day.getMonth() + 1, year: day.getFullYear() }));
}

/**
 * Money between a company and whole groups shows in what their members got and gave back. Balances and the company's statement
 * say nothing: others pay in, and other groups get theirs meanwhile.
 */
const movedFor = (
  { businessId, businessService, levelIds }: OfBusiness & Levels,
  kind: MemberWalletTransaction['name'],
): Look<unknown> => {
  // Collects the ids of one member's transactions of this kind over the months in question.
  const ask = async (memberId: string): Promise<ApiResult<string[]>> => {
    const ids: string[] = [];
    for (const month of monthsNow()) {
      const known = await listBusinessMemberTransactions({ memberId, businessService, ...month });
      // One failed month fails the whole question. A partial list taken beforehand would make old
      // transactions look new afterwards.
      if (!known.isSuccess) return known;
      ids.push(...known.data.filter(({ name }) => name === kind).map(({ _id }) => _id));
    }
    return answered(ids);
  };
  // `before` picks one member and remembers the ids of their transactions; `find` asks about the
  // same member again and looks for an id that was not there.
  const look: Look<unknown, { memberId: string; moves: readonly string[] }> = {
    async before() {
      const groups = await getListMember({ businessId, businessService });
      if (!groups.isSuccess) return groups;
      // Only the groups named in the request count, and one without `detail` has no id to compare.
      const chosen = groups.data.levels.filter(({ detail }) => detail && levelIds.includes(detail._id));
      // From who has nothing, nothing comes back.
      const [member] = chosen.flatMap(({ members = [] }) => members).sort((one, other) => other.zuPay - one.zuPay);
      // With no member in the chosen groups there is nobody whose transactions could show the
      // transfer, so this is a failure and not an empty snapshot.
      if (!member) return failed(null);
      const moves = await ask(member._id);
      return moves.isSuccess ? answered({ memberId: member._id, moves: moves.data }) : moves;
    },
    async find(before) {
      // Without a snapshot, old and new transactions cannot be told apart, so nothing is reported
      // as found.
      if (!before) return answered(null);
      const moves = await ask(before.memberId);
      // With `a` and `b` noted before, a list of `a`, `b`, `c` means that the money moved, and an
      // empty object stands for the answer. The same two ids again give null.
      return moves.isSuccess ? answered(moves.data.some((id) => !before.moves.includes(id)) ? {} : null) : moves;
    },
    isLate: 'BUSINESS_ACCOUNT.TRANSFER_AGAIN',
  };
  // The cast hides the type of the snapshot, which matters only between `before` and `find`.
  return look as Look<unknown>;
};

/** Its money: to the members of whole groups, and back. */
export const { topUpMemberLevelAPI, revokeMemberLevelAPI, getBusinessTopUpSettingInfoAPI, sendBusinessReportAPI } =
  countryFamily(whereExtras(PATHS.apiAsker), {
    topUpMemberLevelAPI: operation<Request<Levels>>('topup-members-level', {
      // Only top-ups count here, so money taken back from the same member meanwhile is not
      // mistaken for this transfer.
      once: (levels) => movedFor(levels, 'TOP_UP_ZUPAY_BY_BUSINESS'),
    }),
    revokeMemberLevelAPI: operation<Request<Levels>>('revoke-members-level', {
      // The same comparison, on transactions that took money back.
      once: (levels) => movedFor(levels, 'REVOKE_ZUPAY_BY_BUSINESS'),
    }),
    getBusinessTopUpSettingInfoAPI: operation<Request, BusinessTopUpSetting>('get-business-topup-setting-info'),
    sendBusinessReportAPI: operation<Request<Month>>('send-business-report', { once: 'harmless' }),
  });
