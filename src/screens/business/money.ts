/*
 * Loads the figures about a company's money and describes the two ways of moving it. The loaders
 * take plain arguments in a fixed order and pack them into the request. For a transfer, the
 * backend's two kinds of total are brought into one shape, so that the code which shows, compares
 * and confirms a total needs no case for top-up or revoke. OPERATIONS bundles such a total with
 * its move, its texts and the rules for which groups are offered.
 */
import {
  getBusinessTopUpSettingInfoAPI,
  getTotalRevokeAPI,
  getTotalTopUpAPI,
  listBusinessMemberTransactions,
  listBusinessTransactionsAPI,
  revokeMemberLevelAPI,
  topUpMemberLevelAPI,
} from '@/api/business';
import { type ApiResult, answered } from '@/lib/backend/http';
import type { BusinessService, OfBusiness } from '@/lib/records/business.ts';
import type { PlainKey } from '@/lib/translations';
import type { Group } from './company';

// What the screens of a company's money load, each answer for one product and what was chosen there.

type Service = BusinessService | '';

export const getTopUpSetting = (businessId: string, businessService: Service) =>
  getBusinessTopUpSettingInfoAPI({ businessId, businessService });

export const getStatement = (businessId: string, businessService: Service, month: number, year: number) =>
  listBusinessTransactionsAPI({ businessId, businessService, month, year });

/**
 * Asks by member and product and not by company, unlike the other loaders here.
 */
export const getHistory = (memberId: string, businessService: Service, month: number, year: number) =>
  listBusinessMemberTransactions({ memberId, businessService, month, year });

export interface Total {
  /** The company's balance, before and after. */
  zuPay: number;
  /**
   * Can be below zero. For a top-up that is the sum the company lacks; a revoke may end there too,
   * when the debt was larger than what came back.
   */
  remain: number;
  moved: number;
}

type GetTotal = (
  businessId: string,
  businessService: Service,
  levelIds: readonly string[],
) => Promise<ApiResult<Total>>;

/**
 * Only the name of the moved sum changes. The remainder is taken as the backend gives it and not
 * calculated here, and a failed result is passed on untouched.
 */
const getTopUpTotal: GetTotal = async (businessId, businessService, levelIds) => {
  const result = await getTotalTopUpAPI({ businessId, businessService, levelIds });
  if (!result.isSuccess) return result;
  const { zuPay, zuPayTopup: moved, remain } = result.data;
  return answered({ zuPay, moved, remain });
};

const getRevokeTotal: GetTotal = async (businessId, businessService, levelIds) => {
  const result = await getTotalRevokeAPI({ businessId, businessService, levelIds });
  if (!result.isSuccess) return result;
  const { zuPay, zuPayRevoke: moved, remain } = result.data;
  return answered({ zuPay, moved, remain });
};

export interface Operation {
  isOffered: (group: Group) => boolean;
  /** What all of a group get, or have left, and the word for it. */
  ofGroup: (group: Group) => { label: PlainKey; amount: number };
  /**
   * Asked again after each confirmation, so it must only read and move nothing.
   */
  getTotal: GetTotal;
  /** The company has to have the money. */
  isSpent: boolean;
  /**
   * Takes the ids of groups and no amount: the backend works out the sum, which is why the total
   * is compared just before.
   */
  move: (request: OfBusiness & { levelIds: readonly string[] }) => Promise<ApiResult>;
  question: PlainKey;
  moved: PlainKey;
  empty: PlainKey;
}

/** From the company to the members of whole groups, and what they have left back again. */
export const OPERATIONS = {
  TOP_UP: {
    // Without members or without an amount the group would add nothing to the total.
    isOffered: ({ totalMember, detail }) => totalMember > 0 && detail.amount > 0,
    // Each member gets the full amount of the group: 4 members at 200 make 800.
    ofGroup: ({ totalMember, detail }) => ({
      label: 'BUSINESS_ACCOUNT.TOTAL_AMOUNT_PER_TOP_UP',
      amount: totalMember * detail.amount,
    }),
    getTotal: getTopUpTotal,
    isSpent: true,
    move: topUpMemberLevelAPI,
    question: 'BUSINESS_ACCOUNT.TOP_UP_DETAIL',
    moved: 'BUSINESS_ACCOUNT.PAY_ZUPAY',
    empty: 'BUSINESS_ACCOUNT.NO_GROUP_TO_TOP_UP',
  },
  REVOKE: {
    // Goes by the number of members alone, so a group whose members have spent everything is
    // offered too, with an amount of 0.
    isOffered: ({ totalMember }) => totalMember > 0,
    // A wallet below zero counts as empty and takes nothing from the others: 200, -50 and 30 make
    // 230, not 180. Where members is left out, the sum is 0.
    ofGroup: ({ members = [] }) => ({
      label: 'LIST_GROUP_BUSINESS_ACCOUNT.ZUPAY',
      amount: members.reduce((sum, { zuPay }) => sum + Math.max(0, zuPay), 0),
    }),
    getTotal: getRevokeTotal,
    isSpent: false,
    move: revokeMemberLevelAPI,
    question: 'BUSINESS_ACCOUNT.REVOKE_DETAIL',
    moved: 'BUSINESS_ACCOUNT.REVOKE_ZUPAY',
    empty: 'BUSINESS_ACCOUNT.NO_GROUP_TO_REVOKE',
  },
} satisfies Record<string, Operation>;
