/*
 * Gathers the operation families of the API modules into one array, so that whoever serves them
 * needs a single import. Some modules export several families, because a family is created under
 * one name: the games module has one under api-asker and another under event. The reverse holds as
 * well, since many families share the name api-asker, so a name does not identify one entry of the
 * array.
 */
import type { Family } from '../operations.ts';
import { activation } from './activation.ts';
import { beauty } from './beauty.ts';
import { booking, preparing } from './booking.ts';
import { business } from './business.ts';
import { campaigns } from './campaigns.ts';
import { cancelling } from './cancel.ts';
import { cardChanges, cards, vietnameseCards } from './cards.ts';
import { changes } from './changes.ts';
import { chat, chatRequests, newDates } from './chat.ts';
import { comboVoucherPayments, comboVouchers } from './comboVouchers.ts';
import { community } from './community.ts';
import { device } from './device.ts';
import { gameEvents, games } from './games.ts';
import { groceries } from './groceries.ts';
import { housekeeping } from './housekeeping.ts';
import { inbox } from './inbox.ts';
import { keyConfiguration } from './keyConfiguration.ts';
import { locations } from './locations.ts';
import { login } from './login.ts';
import { prepayment, prepaymentCancelling, prepaymentChanges, prepaymentTries, providerOrders } from './prepayment.ts';
import { pricing } from './pricing.ts';
import { paymentOffers, promotions } from './promotions.ts';
import { rating, ratingReminders } from './rating.ts';
import { bundleVouchers, rewards } from './rewards.ts';
import { schedules } from './schedules.ts';
import { settings } from './settings.ts';
import { signUp, signUpOffers } from './signUp.ts';
import { stories } from './stories.ts';
import { planBookings, planChanges, planPayments, subscriptions } from './subscriptions.ts';
import { surveys } from './surveys.ts';
import { taskers, votes } from './taskers.ts';
import { taskActions, tasks } from './tasks.ts';
import { user } from './user.ts';
import { voiceCalls } from './voiceCalls.ts';
import { wallet, walletPayments } from './wallet.ts';

/**
 * Importing a family does not add it here; a new one needs its import and its own entry, and one
 * that is left out is simply absent for users of this array, without an error at this point. That
 * is easy to miss for a module with several exports, such as cards with cards, cardChanges and
 * vietnameseCards. The type is readonly, so code that uses the list cannot add to it.
 */
export const families: readonly Family[] = [
  activation,
  login,
  signUp,
  user,
  beauty,
  booking,
  bundleVouchers,
  business,
  campaigns,
  cancelling,
  changes,
  chat,
  chatRequests,
  cardChanges,
  cards,
  comboVoucherPayments,
  comboVouchers,
  community,
  device,
  groceries,
  gameEvents,
  games,
  housekeeping,
  inbox,
  keyConfiguration,
  locations,
  newDates,
  paymentOffers,
  planBookings,
  planChanges,
  planPayments,
  preparing,
  prepayment,
  prepaymentCancelling,
  prepaymentChanges,
  prepaymentTries,
  pricing,
  promotions,
  providerOrders,
  rating,
  ratingReminders,
  rewards,
  schedules,
  settings,
  signUpOffers,
  stories,
  subscriptions,
  surveys,
  taskActions,
  taskers,
  tasks,
  vietnameseCards,
  voiceCalls,
  votes,
  wallet,
  walletPayments,
];
