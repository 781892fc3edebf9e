/*
 * Tells the app which screens and services exist, as a side effect of being imported; it exports
 * nothing. Imports are evaluated before the code below, so the descriptions from the feature
 * folders are complete when registration begins. Screens are then registered one feature at a
 * time, and the services after them in a single call. Code that looks up a service by name, as the
 * tests beside it do with loadService, has to import this module first. An imported feature that
 * stands in neither list is not registered.
 */
import { registerScreens } from '@/lib/navigation';
import { account } from '@/screens/account/feature';
import { activity } from '@/screens/activity/feature';
import { address } from '@/screens/address/feature';
import { airConditioner } from '@/screens/airConditioner/feature';
import { beautyCare, hairStyling, makeup, nail } from '@/screens/beauty/feature';
import { booking } from '@/screens/booking/feature';
import { businessAccounts } from '@/screens/business/feature';
import { campaigns } from '@/screens/campaigns/feature';
import { cards } from '@/screens/cards/feature';
import {
  childCare,
  childCarePlan,
  elderlyCare,
  elderlyCarePlan,
  patientCare,
  patientCarePlan,
} from '@/screens/care/feature';
import { chat } from '@/screens/chat/feature';
import { homeCleaning, homeCleaningPlan } from '@/screens/cleaning/feature';
import { communityScreens } from '@/screens/community/feature';
import { complaint } from '@/screens/complaint/feature';
import { deepCleaning } from '@/screens/deepCleaning/feature';
import { disinfection } from '@/screens/disinfection/feature';
import { explore } from '@/screens/explore/feature';
import { boardGames } from '@/screens/games/board/feature';
import { hostedGame } from '@/screens/games/hosted/feature';
import { puzzleScreens } from '@/screens/games/puzzle/feature';
import { wheel } from '@/screens/games/wheel/feature';
import { groceries } from '@/screens/groceries/feature';
import { home } from '@/screens/home/feature';
import { homeCooking } from '@/screens/homeCooking/feature';
import { housekeeping } from '@/screens/housekeeping/feature';
import { industrialCleaning } from '@/screens/industrialCleaning/feature';
import { introductions } from '@/screens/introductions/feature';
import { ironing } from '@/screens/ironing/feature';
import { laundry } from '@/screens/laundry/feature';
import { locations } from '@/screens/locations/feature';
import { massage } from '@/screens/massage/feature';
import { homeMoving } from '@/screens/moving/feature';
import { officeCarpet } from '@/screens/officeCarpet/feature';
import { officeCleaning, officeCleaningPlan } from '@/screens/officeCleaning/feature';
import { payment } from '@/screens/payment/feature';
import { plans } from '@/screens/plans/feature';
import { promotion } from '@/screens/promotion/feature';
import { rating } from '@/screens/rating/feature';
import { rebooking } from '@/screens/rebooking/feature';
import { referral } from '@/screens/referral/feature';
import { result } from '@/screens/result/feature';
import { rewards } from '@/screens/rewards/feature';
import { signIn } from '@/screens/signIn/feature';
import { sofa } from '@/screens/sofa/feature';
import { start } from '@/screens/start/feature';
import { stories } from '@/screens/stories/feature';
import { taskDetail } from '@/screens/taskDetail/feature';
import { taskers } from '@/screens/taskers/feature';
import { visit } from '@/screens/visit/feature';
import { vouchers } from '@/screens/vouchers/feature';
import { wallet } from '@/screens/wallet/feature';
import { washingMachine } from '@/screens/washingMachine/feature';
import { waterHeater } from '@/screens/waterHeater/feature';
import { webPage } from '@/screens/webPage/feature';
import { workingProcess } from '@/screens/workingProcess/feature';
import { yearEnd } from '@/screens/yearEnd/feature';
import { registerServices } from '@/state/booking/services';

// One line for each feature's folder. A feature names its screens; each loads when it is first opened.
const features = [
  account,
  activity,
  address,
  booking,
  businessAccounts,
  boardGames,
  campaigns,
  cards,
  chat,
  communityScreens,
  complaint,
  explore,
  home,
  introductions,
  locations,
  payment,
  plans,
  promotion,
  puzzleScreens,
  rating,
  rebooking,
  referral,
  result,
  rewards,
  signIn,
  start,
  stories,
  taskDetail,
  taskers,
  visit,
  vouchers,
  wallet,
  webPage,
  wheel,
  hostedGame,
  workingProcess,
  yearEnd,
] as const;

// Runs once, when the module is first evaluated, however many others import it. A new feature
// needs its import and its entry in the list above; a service goes into the call below instead,
// not into both. `booking` stands above because it is registered as screens, while what can be
// booked, such as `homeCleaning` or `laundry`, is handed to registerServices. A folder may give
// several entries: beauty exports four services, and care three with a plan for each, and they all
// have to be listed one by one. `as const` keeps the exact type of each entry instead of widening
// the list to an array of their union.
for (const screens of features) registerScreens(screens);

// One line for each service's folder. Its row, texts and screens load when it is first needed.
registerServices([
  airConditioner,
  beautyCare,
  childCare,
  childCarePlan,
  deepCleaning,
  disinfection,
  elderlyCare,
  elderlyCarePlan,
  groceries,
  hairStyling,
  homeCleaning,
  homeCleaningPlan,
  homeCooking,
  homeMoving,
  housekeeping,
  industrialCleaning,
  ironing,
  laundry,
  makeup,
  massage,
  nail,
  officeCarpet,
  officeCleaning,
  officeCleaningPlan,
  patientCare,
  patientCarePlan,
  sofa,
  washingMachine,
  waterHeater,
]);
