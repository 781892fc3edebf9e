/*
 * Keeps companies, their groups and members, and the money that passes between a company and its
 * members' wallets. Managers come in through `managed`, which finds their company and refuses
 * those who may not act; the other functions then work on that company for one product at a time.
 * Memberships are not deleted but marked with `leftAt`, because `collectFromFormer` needs the old
 * records to fetch money that arrives after somebody has left. Top-ups and revokes both go through
 * `move`, so what one side loses the other gains.
 */
import type {
  BusinessAccount,
  BusinessLevelsData,
  BusinessService,
  CreateBusinessRequest,
  LevelFields,
  MemberInfoRequest,
  VerifiedMember,
} from '../../src/lib/records/business.ts';
import type { FinancialAccount } from '../../src/lib/records/money.ts';
import { type Customer, DIAL_CODES, findByPhone, findCustomer, fullPhone } from '../customers.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import type { User } from '../records.ts';
import { moveMoney } from '../wallets.ts';
import { same, t } from '../world/texts.ts';
import type { Company, Membership } from './state.ts';

/** The wallet that a product gives, and how a member's record says so. */
const WALLETS: Partial<
  Record<BusinessService, { account: 'zuPayBenefit' | 'zuPayBusiness'; flag: 'isBenefitMember' | 'isFlexibleMember' }>
> = {
  zuBenefit: { account: 'zuPayBenefit', flag: 'isBenefitMember' },
  zuFlexible: { account: 'zuPayBusiness', flag: 'isFlexibleMember' },
};

/**
 * Undefined for a product without a wallet; `balanceOf` then reads 0 and `move` does nothing.
 */
export const accountOf = (service: BusinessService) => WALLETS[service]?.account;

export const isMember = ({ leftAt }: Membership) => leftAt === undefined;

/**
 * Counts membership in any product of the company.
 */
const isIn = (company: Company, customerId: string) =>
  company.members.some((member) => member.customerId === customerId && isMember(member));

/**
 * Wider than `managed`, which asks only for `adminIds`: a creator who is no admin still counts as
 * running the company.
 */
const isRunBy = ({ adminIds, creatorId }: Company, customerId: string) =>
  creatorId === customerId || adminIds.includes(customerId);

/**
 * The names that are pulled out here are internal and must not reach the app. A new private field
 * of `Company` has to be added to this list.
 */
export const accountView = (company: Company): BusinessAccount => {
  const {
    country: _,
    creatorId: __,
    adminIds: ___,
    funding: ____,
    levels: _____,
    members,
    invited: ______,
    ...account
  } = company;
  // Somebody with both products has two memberships but counts once.
  return { ...account, numberOfMembers: new Set(members.filter(isMember).map(({ customerId }) => customerId)).size };
};

/** What a customer's record says about a company. */
export function businessFieldsOf(world: World, { _id }: User): Partial<User> {
  const { companies } = world;
  const own = companies.find((company) => isRunBy(company, _id));
  // Collected before the view is made, so that the balance shown includes money from former
  // members.
  if (own) collectFromFormer(world, own);
  const employer = companies.find((company) => isIn(company, _id));
  // Takes the customer's first record, whatever its product. `addMembers` gives all records of one
  // person in a company the same `_id`, so it does not matter which is found.
  const member = employer?.members.find(({ customerId }) => customerId === _id);
  return {
    ...(own && {
      business: accountView(own),
      isBusinessCreator: own.creatorId === _id,
      isBusinessAdmin: own.adminIds.includes(_id),
    }),
    ...(member && { member: { _id: member._id } }),
  };
}

/**
 * Whoever already runs a company, as creator or admin, cannot register another.
 */
export function register(world: World, { user }: Customer, request: CreateBusinessRequest): Company {
  if (world.companies.some((company) => isRunBy(company, user._id))) refuse('BUSINESS_ALREADY_EXISTS');
  // The request is spread first, so the fields below win and a caller cannot choose the balance,
  // the status or the admins.
  const company: Company = {
    ...request,
    _id: world.id('company'),
    country: user.isoCode,
    status: 'REGISTERED',
    joinedDate: world.clock.text(),
    zuPay: 0,
    businessServices: ['zuBenefit', 'zuFlexible'],
    creatorId: user._id,
    adminIds: [user._id],
    funding: [],
    levels: [],
    members: [],
    invited: [],
  };
  world.companies.push(company);
  return company;
}

/** Of the customer who manages it. Nothing moves in a company that is not active. */
export function managed(world: World, { user }: Customer, businessId: string): Company {
  const company = world.companies.find((one) => one.adminIds.includes(user._id)) ?? refuse('USER_PERMISSION_DENIED');
  // An id is compared only when one is given; without it the manager's own company is meant.
  if (businessId && businessId !== company._id) refuse('USER_PERMISSION_DENIED');
  if (company.status !== 'ACTIVE') refuse('BUSINESS_NOT_ACTIVE');
  // Whatever a manager does next starts from a balance that includes money from former members.
  collectFromFormer(world, company);
  return company;
}

// Members

export const membersOf = ({ members }: Company, service: BusinessService): Membership[] =>
  members.filter((member) => member.service === service && isMember(member));

/**
 * An unknown customer, a product without a wallet and a wallet not yet opened all read as 0.
 */
const balanceOf = (world: World, { customerId, service }: Membership) => {
  const account = accountOf(service);
  return (account && findCustomer(world, customerId)?.wallet[account]) ?? 0;
};

export function levelsData(world: World, company: Company, service: BusinessService): BusinessLevelsData {
  const members = membersOf(company, service);
  // The groups of this product, followed by one without detail for members who have no group.
  const groups = [
    ...company.levels
      .filter((level) => level.service === service)
      .map(({ service: _, ...detail }) => ({ detail, nameText: same(detail.name) })),
    {
      detail: undefined,
      nameText: t('No group', 'Chưa có nhóm', 'ยังไม่มีกลุ่ม', 'Tanpa grup', 'Tiada kumpulan', '그룹 없음'),
    },
  ];
  return {
    balance: company.zuPay,
    levels: groups.map(({ detail, nameText }) => {
      // In the last group `detail?._id` is undefined, and so is the `levelId` of members without a
      // group, which is how they land there.
      const own = members.filter(({ levelId }) => levelId === detail?._id);
      return {
        ...(detail && { detail }),
        nameText,
        totalMember: own.length,
        members: own.flatMap((member) => {
          const user = findCustomer(world, member.customerId)?.user;
          if (!user) return [];
          const { name, phone, avatar } = user;
          return [{ _id: member._id, name, phone, avatar, zuPay: balanceOf(world, member) }];
        }),
      };
    }),
  };
}

export function verify(world: World, company: Company, service: BusinessService, phone: string): VerifiedMember {
  // The number is completed with the dial code of the company's country before the search.
  const customer = findByPhone(world, fullPhone(DIAL_CODES[company.country], phone));
  if (!customer) return { phone, status: 'NOT_REGISTERED' };
  const { _id, name, avatar } = customer.user;
  const others = world.companies.filter((one) => one !== company);
  // The first match wins, and running a company counts for more than belonging to one: a manager
  // of another company who is also a member there is `IS_OTHER_BUSINESS`.
  const status = () => {
    if (isRunBy(company, _id)) return 'IS_BUSINESS';
    if (others.some((one) => isRunBy(one, _id))) return 'IS_OTHER_BUSINESS';
    if (others.some((one) => isIn(one, _id))) return 'IS_OTHER_MEMBER';
    // Only this product is looked at, so a member of the other product is still `REGISTERED` and
    // may join this one as well.
    return membersOf(company, service).some(({ customerId }) => customerId === _id) ? 'IS_MEMBER' : 'REGISTERED';
  };
  return { _id, phone, status: status(), name, avatar };
}

/**
 * The product has to match too; a group of one product cannot be used for the other.
 */
const findLevel = ({ levels }: Company, service: BusinessService, id: string) =>
  levels.find((level) => level._id === id && level.service === service) ?? refuse('BUSINESS_LEVEL_NOT_FOUND');

export function addMembers(world: World, company: Company, service: BusinessService, infos: MemberInfoRequest[]) {
  // All groups are checked before anybody is added, so one unknown group refuses the whole list
  // and leaves the company unchanged.
  for (const { levelId } of infos) if (levelId) findLevel(company, service, levelId);
  for (const { userId, levelId, phone } of infos) {
    const customer = findCustomer(world, userId);
    // The phone on the customer's record wins over the one that was sent.
    const number = customer?.user.phone ?? phone;
    // Asked anew for each entry, so somebody listed twice is already `IS_MEMBER` the second time
    // and is skipped.
    const { status } = verify(world, company, service, number);
    // Numbers without an account are remembered as invited, each one once.
    if (status === 'NOT_REGISTERED' && number) company.invited = [...new Set([...company.invited, number])];
    if (status !== 'REGISTERED' || !customer) continue;
    // The id is built from company and customer, so somebody who comes back gets the same one,
    // next to the old record that has `leftAt`.
    company.members.push({
      _id: `${company._id}-${customer.user._id}`,
      customerId: customer.user._id,
      service,
      joinedAt: world.clock.text(),
      ...(levelId && { levelId }),
    });
    showMembership(customer, service, true);
  }
}

function showMembership({ user, wallet }: Customer, service: BusinessService, isIncluded: boolean) {
  const { account, flag } = WALLETS[service] ?? {};
  if (!account || !flag) return;
  // The flag is what `checkPayment` in bookings.ts goes by when it allows the business wallets.
  user[flag] = isIncluded;
  // Opens the wallet at 0 but keeps a balance that is already there. Leaving does not touch the
  // money; `collectFromFormer` does that.
  if (isIncluded) wallet[account] ??= 0;
}

/**
 * Finds all members before a caller changes the first one, so an unknown id stops the whole
 * request.
 */
const findMembers = (company: Company, service: BusinessService, ids: string[]) =>
  ids.map((id) => membersOf(company, service).find(({ _id }) => _id === id) ?? refuse('BUSINESS_MEMBER_NOT_FOUND'));

/** Without a group they stay with the company. */
export function moveToLevel(company: Company, service: BusinessService, memberIds: string[], levelId?: string) {
  if (levelId) findLevel(company, service, levelId);
  for (const member of findMembers(company, service, memberIds)) member.levelId = levelId;
}

/**
 * The product is stored with the group but is not part of the answer.
 */
export function createLevel(world: World, company: Company, service: BusinessService, fields: LevelFields) {
  const detail = { _id: world.id('level'), ...fields };
  company.levels.push({ ...detail, service });
  return { detail };
}

export function updateLevel(company: Company, service: BusinessService, levelId: string, fields: LevelFields) {
  Object.assign(findLevel(company, service, levelId), fields);
}

export function removeLevel(company: Company, service: BusinessService, levelId: string) {
  const level = findLevel(company, service, levelId);
  // Members must lose the group along with it: with a `levelId` that no group has, they would show
  // up in no group at all.
  for (const member of company.members) if (member.levelId === level._id) member.levelId = undefined;
  company.levels = company.levels.filter((one) => one !== level);
}

/** What is left in the wallet goes back; so does what comes in later, from a booking that is cancelled. */
export function removeMember(world: World, company: Company, service: BusinessService, memberId: string) {
  for (const member of findMembers(company, service, [memberId])) {
    // Has to come before the collection below, which passes over everybody who is still a member.
    member.leftAt = world.clock.text();
    const customer = findCustomer(world, member.customerId);
    if (customer) showMembership(customer, service, false);
  }
  collectFromFormer(world, company);
}

// Money: it is either the company's or a member's, never both and never nobody's.

function move(world: World, company: Company, member: Membership, amount: number) {
  // A positive amount goes from the company to the member, a negative one comes back.
  const account: keyof FinancialAccount | undefined = accountOf(member.service);
  const customer = findCustomer(world, member.customerId);
  // Stands before any change, so the company never pays out without a wallet to receive it.
  // Callers negate a balance of 0 into −0, which also equals 0 here and leaves no empty entry.
  if (!account || !customer || amount === 0) return;
  // For a revoke of 93,333 the amount is −93,333: the company gains that much here, and the wallet
  // loses it below.
  company.zuPay -= amount;
  const name = amount > 0 ? 'TOP_UP_ZUPAY_BY_BUSINESS' : 'REVOKE_ZUPAY_BY_BUSINESS';
  moveMoney(world, customer, account, amount, { name, value: company._id });
}

export function collectFromFormer(world: World, company: Company) {
  for (const member of company.members) {
    // Somebody who left and came back has an old and a current record for one wallet. Without this
    // check the old record would empty the wallet that is in use again.
    const isBack = company.members.some(
      ({ customerId, service, leftAt }) => customerId === member.customerId && service === member.service && !leftAt,
    );
    // A wallet below 0 is left alone, so the company does not pay for it. Once collected the
    // balance is 0, and running this again moves nothing.
    if (!isMember(member) && !isBack) move(world, company, member, -Math.max(0, balanceOf(world, member)));
  }
}

/**
 * Members without a group are not reached by top-ups or revokes, whatever ids are sent.
 */
const ofLevels = (company: Company, service: BusinessService, levelIds: string[]) =>
  membersOf(company, service).filter(({ levelId }) => levelId && levelIds.includes(levelId));

const allowance = ({ levels }: Company, { levelId }: Membership) =>
  levels.find(({ _id }) => _id === levelId)?.amount ?? 0;

/**
 * Changes nothing; `remain` goes below 0 when the company cannot pay. Three members at 333,333
 * with 1,000,001 in the company give 999,999 and 2.
 */
export function topUpTotal(company: Company, service: BusinessService, levelIds: string[]) {
  const zuPayTopup = ofLevels(company, service, levelIds).reduce(
    (total, member) => total + allowance(company, member),
    0,
  );
  return { zuPay: company.zuPay, zuPayTopup, remain: company.zuPay - zuPayTopup };
}

/** All or nobody. */
export function topUp(world: World, company: Company, service: BusinessService, levelIds: string[]) {
  const { remain } = topUpTotal(company, service, levelIds);
  // Using up the balance to exactly 0 is allowed. The check covers the total, so nobody is paid
  // before it is known that all can be.
  if (remain < 0) refuse('BUSINESS_NOT_ENOUGH_MONEY');
  for (const member of ofLevels(company, service, levelIds)) move(world, company, member, allowance(company, member));
}

/**
 * Counts each wallet the same way as `revoke`, so the amount announced is the amount that moves.
 */
export function revokeTotal(world: World, company: Company, service: BusinessService, levelIds: string[]) {
  const zuPayRevoke = ofLevels(company, service, levelIds).reduce(
    (total, member) => total + Math.max(0, balanceOf(world, member)),
    0,
  );
  return { zuPay: company.zuPay, zuPayRevoke, remain: company.zuPay + zuPayRevoke };
}

export function revoke(world: World, company: Company, service: BusinessService, levelIds: string[]) {
  // Stops only this request; money of members who leave is still collected.
  if (company.isDisableRevoke) refuse('USER_PERMISSION_DENIED');
  for (const member of ofLevels(company, service, levelIds)) {
    move(world, company, member, -Math.max(0, balanceOf(world, member)));
  }
}

export function fund(world: World, company: Company, amount: number) {
  // Here the company's money grows or shrinks without a member on the other side. The amount may
  // be negative, when money is taken out.
  company.zuPay += amount;
  // The newest entry goes to the front.
  company.funding.unshift({ amount, createdAt: world.clock.text() });
}
