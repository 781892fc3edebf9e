import { askPrice, pricingTaskDateOptions } from '@/api/pricing';
import { type ApiResult, failed } from '@/lib/backend/http';
import { formatDate } from '@/lib/dates/dates';
import { handleError } from '@/lib/dialogs/errors';
import { AlertHolder, type KeyRecord } from '@/lib/dialogs/holders';
import { getLocaleGlobal } from '@/lib/globals';
import type { PriceRequest, PriceResult, RefusedPromotion } from '@/lib/records/booking.ts';
import { latest } from '@/lib/tools/latest';
import type { AppThunk } from '@/state/store';
import { _setPromotion, setDuration, setLoadingPrice, setPrice } from './booking';
import { buildPriceRequest } from './jobRequest';
import { serviceDefinition } from './serviceDefinitions';

/** What a job costs, in the booking in the making or on a task that is about to change. */
export const getPriceProvider = async (
  request: PriceRequest,
  serviceName?: string,
): Promise<ApiResult<PriceResult>> => {
  if (request.task.dateOptions?.length) return pricingTaskDateOptions(request);
  // One visit of a subscription costs what a single job does.
  const definition = serviceDefinition(serviceName) ?? serviceDefinition(serviceName?.replace(/_SUBSCRIPTION$/, ''));
  return definition?.price ? askPrice(definition.price, request) : failed(null);
};

const places = ({ place = [] }: RefusedPromotion) => ({ t: place.join(', ') });

/** What the customer reads of a promotion that does not apply; by the condition that it fails. */
const REFUSALS: Readonly<Record<string, ((reason: RefusedPromotion) => KeyRecord) | undefined>> = {
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE: ({ fromHour: t1, toHour: t2, inDate: t3 }) => ({
    text: 'PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE',
    params: { t1, t2, t3 },
  }),
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME: ({ fromDate, toDate }) => ({
    text: 'PROMOTION_CODE_ERROR_CONDITION_TASKTIME',
    params: { t1: formatDate(getLocaleGlobal(), fromDate), t2: formatDate(getLocaleGlobal(), toDate) },
  }),
  PROMOTION_CODE_ERROR_CONDITION_CITY: (reason) => ({
    text: 'PROMOTION_CODE_ERROR_CONDITION_CITY',
    params: places(reason),
  }),
  PROMOTION_CODE_ERROR_CONDITION_DISTRICT: (reason) => ({
    text: 'PROMOTION_CODE_ERROR_CONDITION_DISTRICT',
    params: places(reason),
  }),
  PROMOTION_CODE_INVALID: () => ({ text: 'PROMOTION_DIALOG_CODE_INVALID' }),
  PROMOTION_CODE_ERROR_MIN_ORDER_VALUE_NOT_REACHED: () => ({ text: 'PROMOTION_DIALOG_CODE_INVALID' }),
};

/** The price without the promotion is as good as any; only the code goes. */
const dropRefusedPromotion =
  ({ reason }: PriceResult): AppThunk =>
  (dispatch) => {
    const message = reason && REFUSALS[reason.promotionCodeErrorCondition]?.(reason);
    if (!message) return;
    AlertHolder.getAlert()?.open(
      { title: 'DIALOG_TITLE_ERROR', message: [message], actions: [{ text: 'CLOSE' }] },
      true,
    );
    dispatch(_setPromotion(null));
  };

const ask = latest(getPriceProvider);

/**
 * Asks for the price of the booking in the making and keeps it there. Every change that matters asks again; only the
 * newest answer counts. Resolves to the price that was stored; to null where there is none, or a newer question.
 */
export const getPrice =
  (serviceName?: string): AppThunk<Promise<PriceResult | null>> =>
  async (dispatch, getState) => {
    const name = serviceName ?? getState().postTask.service?.name;
    const request = buildPriceRequest(getState(), name);
    if (!request) {
      ask.cancel();
      dispatch(setPrice(null));
      return null;
    }
    // Some jobs say themselves how long they take, for others the server does.
    const { duration = 0 } = request.task;
    if (duration !== getState().postTask.duration) dispatch(setDuration(duration));
    dispatch(setLoadingPrice(true));
    const result = await ask(request, name);
    // Whoever has emptied the booking meanwhile has ended the waiting too.
    if (!result || !getState().postTask.isLoadingPrice) return null;

    const price = result.isSuccess ? result.data : null;
    if (serviceDefinition(name)?.isDurationPriced) dispatch(setDuration(price?.duration ?? 0));
    dispatch(setPrice(price));
    if (price) dispatch(dropRefusedPromotion(price));
    else handleError(result.error);
    return price;
  };
