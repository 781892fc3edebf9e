/*
 * Makes the screens of a company's account known to navigation. The interface says what each route
 * has to be given, and the map says which module draws it; both hold the same route names, so a
 * new screen needs an entry in each. Every entry of the map is a function around a dynamic import,
 * so listing a screen here does not load it. The record types are imported as types only and leave
 * nothing behind at run time.
 */
import type { Screens } from '@/lib/navigation';
import type {
  BusinessLevelDetail,
  BusinessMember,
  BusinessTopUpSetting,
  BusinessTransactionGroup,
  MemberWalletTransaction,
  VerifiedMember,
} from '@/lib/records/business.ts';
import type { FinancialAccount } from '@/lib/records/money.ts';

/**
 * This adds to the RouteParams of the navigation module by declaration merging. It works only
 * while this file is itself a module, with an import or export at the top level.
 */
declare module '@/lib/navigation' {
  interface RouteParams {
    IntroRegisterBusinessAccount: undefined;
    RegisterBusinessAccount: undefined;
    InfoRegisterBusinessAccount: undefined;
    BusinessProfile: undefined;

    ListGroupBusinessAccount: undefined;
    CreateGroup: undefined;
    /**
     * The group as it was when the page was opened; it does not follow later changes by itself.
     */
    EditGroup: { title: string; item: { detail: BusinessLevelDetail; totalMember: number } };
    AddMemberBusinessAccount: undefined;
    CheckStatusAddMember: { users: readonly VerifiedMember[] };
    MemberDetailBusinessAccount: { item: BusinessMember; isGroupEmpty: boolean };
    /** Members without a group, for this one. */
    ListMemberSelect: { levelId: string; nameLevel: string };
    /** The same, for one that is chosen then. */
    SelectBusinessMembers: undefined;

    /** The wallet that a company has given to a member; with `account` the customer's own. */
    HistoryTransaction: { _id: string; title: string; account?: keyof FinancialAccount };
    HistoryTransactionMemberDetail: { item: MemberWalletTransaction };
    TransactionsBusinessAccount: undefined;
    ScheduleInfo: { data: BusinessTopUpSetting };
    TransactionBusiness: undefined;
    ListTransactionsBusiness: { item: BusinessTransactionGroup };
  }
}

/**
 * One module for two routes. It has to cope with missing params, since SelectBusinessMembers
 * passes none.
 */
const loadMemberSelect = () => import('./ListMemberSelect');

export const businessAccounts: Screens = {
  IntroRegisterBusinessAccount: () => import('./IntroRegister'),
  RegisterBusinessAccount: () => import('./Register'),
  InfoRegisterBusinessAccount: () => import('./InfoRegister'),
  BusinessProfile: () => import('./BusinessProfile'),
  ListGroupBusinessAccount: () => import('./ListGroup'),
  CreateGroup: () => import('./CreateGroup'),
  EditGroup: () => import('./EditGroup'),
  AddMemberBusinessAccount: () => import('./AddMember'),
  CheckStatusAddMember: () => import('./CheckStatusAddMember'),
  MemberDetailBusinessAccount: () => import('./MemberDetail'),
  ListMemberSelect: loadMemberSelect,
  SelectBusinessMembers: loadMemberSelect,
  HistoryTransaction: () => import('./HistoryTransaction'),
  HistoryTransactionMemberDetail: () => import('./HistoryTransactionDetail'),
  // Mind the names: TransactionsBusinessAccount opens the transfer, and TransactionBusiness below
  // opens the statement.
  TransactionsBusinessAccount: () => import('./Transfer'),
  ScheduleInfo: () => import('./ScheduleInfo'),
  TransactionBusiness: () => import('./Statement'),
  ListTransactionsBusiness: () => import('./StatementGroup'),
};
