import { countryFamily, list, notInMalaysia, operation, PATHS } from '@/lib/backend/countryFamily';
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

type Request<Fields = unknown> = [request: OfBusiness & Fields];
type Level = { levelId: string };
type Levels = { levelIds: readonly string[] };
type Members = { memberIds: readonly string[] };

const inCountry = <Fields extends object>(request: Fields) => ({ ...request, isoCode: getIsoCodeGlobal() });

/** A company's account: its groups and members. */
export const {
  createBusinessAPI,
  getListMember,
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
} = countryFamily(notInMalaysia(PATHS.apiAsker), {
  createBusinessAPI: operation<[CreateBusinessRequest & Pick<OfBusiness, 'businessService'>]>('create-business', {
    once: true,
  }),
  getListMember: operation<Request, BusinessLevelsData>('list-members-by-level', { body: inCountry }),
  createBusinessLevel: operation<Request<LevelFields>, { detail: BusinessLevelDetail }>('create-business-level', {
    body: inCountry,
    once: true,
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
    once: true,
    removes: true,
  }),
  /** What up to five phone numbers are to the company, in their order. */
  verifyMember: operation<Request<{ phones: readonly string[] }>, { users: VerifiedMember[] }>('verify-members', {
    body: inCountry,
  }),
  addMemberToBusiness: operation<Request<{ memberInfos: readonly MemberInfoRequest[] }>>('add-members-to-business', {
    body: inCountry,
    once: true,
  }),
  listBusinessMemberTransactions: list<
    [request: Pick<OfBusiness, 'businessService'> & Month & { memberId: string }],
    MemberWalletTransaction
  >('list-business-member-transactions', { body: inCountry }),
});

/** Its money: to the members of whole groups, and back. */
export const {
  getTotalTopUpAPI,
  topUpMemberLevelAPI,
  getTotalRevokeAPI,
  revokeMemberLevelAPI,
  getBusinessTopUpSettingInfoAPI,
  listBusinessTransactionsAPI,
  sendBusinessReportAPI,
} = countryFamily(notInMalaysia(PATHS.apiAsker), {
  getTotalTopUpAPI: operation<Request<Levels>, TopUpTotal>('get-total-topup-zupay'),
  topUpMemberLevelAPI: operation<Request<Levels>>('topup-members-level', { once: true }),
  getTotalRevokeAPI: operation<Request<Levels>, RevokeTotal>('get-total-revoke-zupay'),
  revokeMemberLevelAPI: operation<Request<Levels>>('revoke-members-level', { once: true }),
  getBusinessTopUpSettingInfoAPI: operation<Request, BusinessTopUpSetting>('get-business-topup-setting-info'),
  listBusinessTransactionsAPI: list<Request<Month>, BusinessTransactionGroup>('list-business-transactions'),
  sendBusinessReportAPI: operation<Request<Month>>('send-business-report', { once: true }),
});
