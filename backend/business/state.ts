import type { BusinessAccount, BusinessLevelDetail, BusinessService } from '../../src/lib/records/business.ts';
import type { IsoCode } from '../../src/lib/records/common.ts';
import type { FinancialAccount } from '../../src/lib/records/money.ts';
import type { Movement } from '../wallets.ts';

/** A customer who has, or had, a wallet from the company. */
export interface Membership {
  /** The same for each product. */
  _id: string;
  customerId: string;
  service: BusinessService;
  levelId?: string;
  joinedAt: string;
  leftAt?: string;
}

export interface Company extends Omit<BusinessAccount, 'numberOfMembers'> {
  country: IsoCode;
  creatorId: string;
  adminIds: string[];
  /** What the company itself has paid in, the latest first. */
  funding: { amount: number; createdAt: string }[];
  levels: (BusinessLevelDetail & { service: BusinessService })[];
  members: Membership[];
  /** Numbers that belong to nobody yet. */
  invited: string[];
}

export interface BusinessState {
  companies: Company[];
  /** Every change of a wallet that a company has given, the latest first. */
  memberMoney: {
    companyId: string | undefined;
    customerId: string;
    account: keyof FinancialAccount;
    movement: Movement;
  }[];
}

/** Whose money a member's wallet holds: also of somebody who has left, until it is back. */
export const employerOf = ({ companies }: BusinessState, id: string): Company | undefined =>
  companies.find(({ members }) => members.some(({ customerId, leftAt }) => customerId === id && !leftAt)) ??
  companies.find(({ members }) => members.some(({ customerId }) => customerId === id));

export const firstBusinesses = (): BusinessState => ({ companies: [], memberMoney: [] });
