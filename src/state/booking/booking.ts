import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { type DateInput, DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { offerSupport } from '@/lib/dialogs/errors';
import { go } from '@/lib/navigation';
import type { Promotion } from '@/lib/records/money.ts';
import type { Service } from '@/lib/records/services.ts';
import { isStatusDisabled } from '@/lib/rules/serviceRules';
import type { AppThunk } from '@/state/store';
import { type PostTaskState, postTask } from './postTask';

// The booking in the making: how it changes, is read and begins.

export const {
  setDuration,
  setService,
  setFavoriteTasker,
  setAutoChooseTasker,
  setPet,
  setAddress,
  setHomeType,
  setHomeNumber,
  setEnabledSchedule,
  setSchedule,
  setNoteForAllTask,
  setNote,
  setPaymentMethod,
  setPromotion,
  setPromotionPaymentMethod,
  setServicesToPostTask,
  setVatInfo,
  setSaveVatInfoToUser,
  setGender,
  setForceTasker,
  setDateOptions,
  setAddons,
  setPostTaskEntryPoint,
  setPostTaskRelatedTask,
} = postTask.actions;

/** Takes what pickers hand over as well; a text is what can be saved. */
export const setDateTime = (date: DateInput) => {
  const text = typeof date === 'string' ? date : date ? DateTimeHelpers.formatToString({ date }) : '';
  return postTask.actions.setDate(text || null);
};

export const resetForceTasker = () => ({ type: 'POST_TASK_RESET_FORCE_TASKER' });

const EMPTY = {};

const { select } = postTask;

export const PostTaskSelector = {
  service: select((draft): Partial<Service> => draft.service ?? EMPTY),
  address: select((draft) => draft.address),
  date: select((draft) => draft.date),
  note: select((draft) => draft.note),
  homeType: select((draft) => draft.homeType),
  vatInfo: select((draft) => draft.vatInfo),
  paymentMethod: select((draft) => draft.paymentMethod),
  promotion: select((draft): Partial<Promotion> => draft.promotion ?? EMPTY),
  forceTasker: select((draft) => draft.forceTasker),
  dateOptions: select((draft) => draft.dateOptions),
  addons: select((draft) => draft.addons),
  isAutoChooseTasker: select((draft) => draft.isAutoChooseTasker),
  /** Of the city where the job is done. */
  timezone: select((draft) => DateTimeHelpers.getTimezoneByCity(draft.address?.city)),
  entryPoint: select((draft) => draft.entryPoint),
};

/** Tells a customer whose account is disabled that it cannot book; true when it has. */
export const refuseDisabled = (): AppThunk<boolean> => (_dispatch, getState) => {
  if (!isStatusDisabled(getState().app.user?.status)) return false;
  void offerSupport('CANCEL_TASK_DISABLED_CONTENT')();
  return true;
};

/** Every booking begins here: whichever tile, link or campaign the customer chose the service from, and with what. */
export const startBooking =
  (
    { _id: serviceId, name: serviceName }: Pick<Service, '_id' | 'name'>,
    entryPoint: TrackingScreenNames,
    choices?: Partial<PostTaskState>,
  ): AppThunk =>
  (dispatch) => {
    if (dispatch(refuseDisabled())) return;
    go('PostTaskStep1', { serviceId, serviceName, entryPoint, ...(choices && { choices }) });
  };
