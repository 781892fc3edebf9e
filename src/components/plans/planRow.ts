import './texts';
import { PAYMENT_METHOD, TYPE_OF_PAYMENT } from '@/lib/constants/payments.ts';
import { askPlanPrice, bookPlan, describeChange } from '@/state/booking/bookPlan';
import { describePlan, earliestStart, firstStart, planDraft } from '@/state/booking/planDraft';
import type { Order, ServiceRow } from '@/state/booking/services';
import { isChosen, type RootState } from '@/state/slice';
import { planTimes } from './facts';

interface PlanParts extends Pick<ServiceRow, 'choices' | 'toldChoices' | 'skips' | 'introduction' | 'shortestNote'> {
  /** The end of the operations that price and book it. */
  path: string;
  /** Where it differs from the single job. */
  order?: Partial<Pick<Order, 'describeJob' | 'again'>>;
}

/**
 * Some payment methods come with a discount. A stored plan keeps its price until the customer chooses a method, and its
 * changes are priced without one. No plan is paid in cash, where every draft begins.
 */
function isPricedByMethod(state: RootState): boolean {
  const { postTask } = state;
  if (postTask.paymentMethod.value === PAYMENT_METHOD.cash) return false;
  return !planDraft.read(state).stored || (isChosen(postTask, 'paymentMethod') && !describeChange(state));
}

const priceBy: Order['pricedBy'] = ({ plan }, state) => {
  const { stored } = planDraft.read(state);
  const { pet } = state.postTask;
  return {
    ...(!isPricedByMethod(state) && { payment: undefined }),
    // Only a stored plan is priced with its pets. A new one has the fee among its add-ons.
    ...(plan && stored && pet?.length && { plan: { ...plan, pet: [...pet] } }),
  };
};

/**
 * The plan of a job that can also be booked once: what is done at a visit, and where, it has from that job's row. Its
 * visits are drawn by that row too.
 */
export function planRow(
  { order: single, address, step4, complaint, change }: ServiceRow,
  { path, order, ...parts }: PlanParts,
): ServiceRow {
  const describeJob = order?.describeJob ?? single?.describeJob;
  return {
    introduction: null,
    ...parts,
    address,
    complaint,
    change,
    order: {
      again: () => () => {},
      record: [],
      ...single,
      ...order,
      describeJob: (state) => {
        const plan = describePlan(state);
        const job = plan && describeJob?.(state);
        return job ? { ...job, date: plan.schedule[0], plan } : null;
      },
      start: firstStart,
      earliest: earliestStart,
      price: askPlanPrice,
      pricedBy: priceBy,
      booking: { path, date: 'city' },
      purpose: TYPE_OF_PAYMENT.subscription,
      methods: { first: PAYMENT_METHOD.credit, never: [PAYMENT_METHOD.cash] },
    },
    step2: () => import('./PlanStep2'),
    step4: {
      time: planTimes,
      facts: step4?.facts,
      isReadAfterSignIn: true,
      hasVat: 'priced',
      hasPriceDetail: true,
      extra: () => import('./Refunds'),
      book: bookPlan,
      button: 'BOOK_SUBSCRIPTION',
    },
  };
}
