/*
 * Builds the root reducer and decides which slices begin anew when the customer, the country or
 * the session changes. An action first passes `prepare`, which may put restored slices in or set
 * some to undefined; `combined` then runs every reducer over the result. `customerSlice` guards
 * the reading: a customer's data stays in the store after log-out, but selectors get the first
 * state while nobody is signed in.
 */
import { combineReducers, type UnknownAction } from 'redux';
import { APP_SET_ISO_CODE, app } from './app/app';
import { AUTH_LOGOUT, AUTH_SIGN_IN, auth } from './app/authSlice';
import { marketingCampaign } from './app/marketingCampaign';
import { dataTracking } from './booking/dataTracking';
import { postTask } from './booking/postTask';
import { postTaskStep4 } from './booking/postTaskStep4';
import { financialAccount } from './payments/financialAccount';
import { paymentCard } from './payments/paymentCard';
import { postTaskAirConditioner } from './services/airConditioner';
import { postTaskCleaning } from './services/cleaning';
import { postTaskDeepCleaning } from './services/deepCleaning';
import { signUp, verifyPhoneNumber } from './session/signUp';
import { taskHistory, taskSchedule, taskSubscribes, taskUpcoming } from './tasks/activityLists';

type Nothing = Record<string, never>;
const NOTHING: Nothing = {};

/** Holds the place of a slice that nothing fills yet. */
const inert = (state: Nothing = NOTHING): Nothing => state;

/**
 * The spelling of a key matters: `isDraft` goes by the prefix `postTask`, so a new key that begins
 * with it is cleared at log-out. `signUp` is itself a reducer and stands here without `.reducer`.
 */
const slices = {
  app: app.reducer,
  auth: auth.reducer,
  verifyPhoneNumberReducer: verifyPhoneNumber.reducer,
  postTask: postTask.reducer,
  postTaskCleaning: postTaskCleaning.reducer,
  postTaskAirConditioner: postTaskAirConditioner.reducer,
  financialAccount: financialAccount.reducer,
  paymentCard: paymentCard.reducer,
  postTaskStep4: postTaskStep4.reducer,
  taskUpcoming: taskUpcoming.reducer,
  taskSchedule: taskSchedule.reducer,
  taskSubscription: inert,
  notificationReducer: inert,
  postTaskDeepCleaning: postTaskDeepCleaning.reducer,
  postTaskHomeCooking: inert,
  postTaskDisinfectionThailand: inert,
  postTaskDisinfection: inert,
  updateTask: inert,
  subscription: inert,
  subscriptionStep4: inert,
  postTaskLaundry: inert,
  postTaskHouseKeeping: inert,
  userRewards: inert,
  postTaskSofa: inert,
  chat: inert,
  chatHistory: inert,
  postTaskGroceryAssistant: inert,
  marketingCampaign: marketingCampaign.reducer,
  quickPostTask: inert,
  taskSubscribes: taskSubscribes.reducer,
  qrCode: inert,
  dataTracking: dataTracking.reducer,
  taskHistory: taskHistory.reducer,
  myRewardReducer: inert,
  postTaskSofaThaiLand: inert,
  postTaskGroceryAssistantOld: inert,
  subscriptionUpdateReducer: inert,
  postTaskChildCareReducer: inert,
  postTaskOfficeCleaning: inert,
  postTaskOfficeCarpetCleaning: inert,
  postTaskWM: inert,
  postTaskWaterHeater: inert,
  paymentSocket: inert,
  postTaskHomeMoving: inert,
  postTaskMassage: inert,
  community: inert,
  tellingStory: inert,
  businessAccount: inert,
  postTaskIndustrialCleaning: inert,
  postTaskMakeup: inert,
  postTaskHairStyling: inert,
  postTaskNail: inert,
  gameCampaign: inert,
  puzzleGame: inert,
  business: inert,
  signUp,
};

const combined = combineReducers(slices);

export type RootState = ReturnType<typeof combined>;
export type SliceKey = keyof RootState;

/** What a customer has: kept at log-out for the same customer's return, shown to nobody else. */
export const CUSTOMER_SLICES = [
  'financialAccount',
  'paymentCard',
  'paymentSocket',
  'notificationReducer',
  'userRewards',
  'myRewardReducer',
  'taskUpcoming',
  'taskSchedule',
  'taskSubscription',
  'taskSubscribes',
  'taskHistory',
  'updateTask',
  'subscriptionUpdateReducer',
  'qrCode',
  'chat',
  'chatHistory',
  'businessAccount',
  'business',
  'gameCampaign',
  'puzzleGame',
] as const satisfies readonly SliceKey[];
export type CustomerSlice = (typeof CUSTOMER_SLICES)[number];

/** What another country knows nothing of: its offers, and the account there that waits for its code. */
const OF_A_COUNTRY = ['marketingCampaign', 'verifyPhoneNumberReducer'] as const satisfies readonly SliceKey[];

/** The booking in the making, with its address and notes: ends with the session, outlives a sign-in. */
const isDraft = (key: string): boolean =>
  key.startsWith('postTask') || ['quickPostTask', 'dataTracking', 'subscription', 'subscriptionStep4'].includes(key);

export const STATE_RESTORED = 'STATE/RESTORED';

/**
 * The keys stay, with undefined as their value. That makes each reducer fall back on its first
 * state: `chat: undefined` becomes `NOTHING` through the default of `inert`.
 */
const without = (state: RootState, keys: readonly string[]): RootState => ({
  ...state,
  ...Object.fromEntries(keys.map((key) => [key, undefined])),
});

function prepare(state: RootState, action: UnknownAction): RootState {
  switch (action.type) {
    case STATE_RESTORED:
      // Replaces slices whole and doesn't merge their fields, so a restored slice has to be
      // complete. Those that the payload doesn't name stay as they are.
      return { ...state, ...(action.payload as Partial<RootState>) };
    case AUTH_SIGN_IN:
      // `auth` hasn't handled this action yet, so `owner` is still the one from before. If that is
      // u1, a sign-in by u1 keeps everything, and one by u2 clears the customer's slices.
      return (action.payload as { userId: string }).userId === state.auth.owner
        ? state
        : without(state, CUSTOMER_SLICES);
    case APP_SET_ISO_CODE:
      // Setting the same country again changes nothing. Going from VN to TH clears the customer's
      // slices as well, even for a customer who stays signed in.
      return action.payload === state.app.isoCode ? state : without(state, [...CUSTOMER_SLICES, ...OF_A_COUNTRY]);
    case AUTH_LOGOUT:
      // `postTaskCleaning` goes here, while `taskUpcoming` stays for its owner's return.
      return without(state, Object.keys(state).filter(isDraft));
    default:
      return state;
  }
}

/** The root reducer. A slice that `prepare` leaves out begins anew. */
export const reducers = (state: RootState | undefined, action: UnknownAction): RootState =>
  combined(state && prepare(state, action), action);

/**
 * With no state `prepare` is skipped, and each reducer gives its first state. It is made once, so
 * selectors get the same objects every time while nobody is signed in.
 */
const firstState = reducers(undefined, { type: 'FIRST' });

/** Selectors of a customer's slice read it through this: the first state unless that customer is signed in. */
export const customerSlice =
  <Key extends CustomerSlice>(key: Key) =>
  (state: RootState): RootState[Key] =>
    state.auth.userToken ? state[key] : firstState[key];
