import { getListMember, removeMemberFromBusiness, updateBusinessLevel } from '@/api/business';
import { changeLoaded } from '@/lib/backend/answers';
import { type ApiResult, answered, isOutcomeUnknown } from '@/lib/backend/http';
import { useLoaded } from '@/lib/backend/loaded';
import { handleError } from '@/lib/dialogs/errors';
import type {
  BusinessLevelDetail,
  BusinessLevelsData,
  BusinessMember,
  BusinessService,
  LevelFields,
} from '@/lib/records/business.ts';
import { AppSelector, withLoading } from '@/state/app/app';
import { business } from '@/state/app/business';
import { getUserInfo } from '@/state/session/appData';
import { store, useAppSelector } from '@/state/store';

// What all screens of a company's account share. Each answer belongs to one company and one product of it: nothing of the
// product that was open before shows, or is paid for, under the next.

type Service = BusinessService | '';
export type BusinessLevel = BusinessLevelsData['levels'][number];
export type Group = BusinessLevel & { detail: BusinessLevelDetail };

/** What every call says about itself. */
export const own = (): { businessId: string; businessService: Service } => ({
  businessId: AppSelector.business(store.getState())?._id ?? '',
  businessService: business.read(store.getState()).businessService,
});

/** The same for `useLoaded`. */
export function useOwn(): [businessId: string, businessService: Service] {
  const id = useAppSelector(AppSelector.business)?._id ?? '';
  return [id, useAppSelector(business.select(({ businessService }) => businessService))];
}

export const getGroups = (businessId: string, businessService: Service) =>
  getListMember({ businessId, businessService });

export const useGroups = () => useLoaded(getGroups, ...useOwn());

const isGroup = (level: BusinessLevel): level is Group => Boolean(level.detail?._id);
export const groupsOf = (data?: BusinessLevelsData): Group[] => data?.levels.filter(isGroup) ?? [];

/** Who belongs to no group stands in an entry of its own. */
export const withoutGroup = (data?: BusinessLevelsData): readonly BusinessMember[] =>
  data?.levels.find((level) => !isGroup(level))?.members ?? [];

export const levelOf = (data: BusinessLevelsData | undefined, memberId: string): BusinessLevel | undefined =>
  data?.levels.find(({ members }) => members.some(({ _id }) => _id === memberId));

const loadCustomer = async () => (await store.dispatch(getUserInfo())) ?? null;

/** As it is now: others manage it too, and may have paid in or changed who does. */
export function useCompany() {
  useLoaded(loadCustomer);
  return useAppSelector(AppSelector.business);
}

/** Groups, members and balance as they are now, on every screen at once. */
export async function refreshCompany(): Promise<void> {
  const { businessId, businessService } = own();
  const [result] = await Promise.all([getGroups(businessId, businessService), store.dispatch(getUserInfo())]);
  if (result.isSuccess) changeLoaded(getGroups, [businessId, businessService], () => result.data);
}

/** Changes what differs from what was shown. The rest stays as somebody else may have made it meanwhile. */
export async function updateGroup(shown: BusinessLevelDetail, { name, amount }: LevelFields): Promise<ApiResult> {
  const of = own();
  const groups = await getGroups(of.businessId, of.businessService);
  if (!groups.isSuccess) return groups;
  const now = groupsOf(groups.data).find(({ detail }) => detail._id === shown._id)?.detail ?? shown;
  return updateBusinessLevel({
    ...of,
    levelId: shown._id,
    name: name === shown.name ? now.name : name,
    amount: amount === shown.amount ? now.amount : amount,
  });
}

/** What a member has left of the company's money in all products; the open one says nothing of the others. */
export async function moneyLeft(memberId: string): Promise<ApiResult<number>> {
  const { businessId } = own();
  let sum = 0;
  for (const product of AppSelector.business(store.getState())?.businessServices ?? []) {
    const result = await getGroups(businessId, product);
    if (!result.isSuccess) return result;
    const member = levelOf(result.data, memberId)?.members.find(({ _id }) => _id === memberId);
    sum += Math.max(0, member?.zuPay ?? 0);
  }
  return answered(sum);
}

/** From all products, the open one last: whoever has left the company keeps its money in none of them. */
export async function leaveCompany(memberId: string): Promise<ApiResult> {
  const { businessId, businessService } = own();
  const products = AppSelector.business(store.getState())?.businessServices ?? [];
  for (const product of products) {
    if (product === businessService) continue;
    const result = await removeMemberFromBusiness({ businessId, businessService: product, memberId });
    if (!result.isSuccess) return result;
  }
  return removeMemberFromBusiness({ businessId, businessService, memberId });
}

/** True once it is done and shows; says why where it is refused. `leave`: the page of what is gone then. */
export async function change(work: () => Promise<ApiResult>, leave?: () => void): Promise<boolean> {
  const result = await withLoading(async () => {
    const answer = await work();
    if (answer.isSuccess) leave?.();
    // Where the answer was lost, the lists say what has become of it.
    if (answer.isSuccess || isOutcomeUnknown(answer.error)) await refreshCompany();
    return answer;
  });
  if (!result.isSuccess) await handleError(result.error);
  return result.isSuccess;
}
