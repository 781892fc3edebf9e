// The parameters of screens that are led to before they are built.
import type {} from '@/lib/comingScreens';
import { registerScreens } from '@/lib/navigation';
import { account } from '@/screens/account/feature';
import { activity } from '@/screens/activity/feature';
import { address } from '@/screens/address/feature';
import { airConditioner } from '@/screens/airConditioner/service';
import { booking } from '@/screens/booking/feature';
import { cards } from '@/screens/cards/feature';
import { homeCleaning } from '@/screens/cleaning/service';
import { deepCleaning } from '@/screens/deepCleaning/service';
import { home } from '@/screens/home/feature';
import { introductions } from '@/screens/introductions/feature';
import { locations } from '@/screens/locations/feature';
import { payment } from '@/screens/payment/feature';
import { promotion } from '@/screens/promotion/feature';
import { signIn } from '@/screens/signIn/feature';
import { start } from '@/screens/start/feature';
import { taskDetail } from '@/screens/taskDetail/feature';
import { wallet } from '@/screens/wallet/feature';
import { webPage } from '@/screens/webPage/feature';
import { workingProcess } from '@/screens/workingProcess/feature';
import { registerServices } from '@/state/booking/serviceDefinitions';

// One line for each feature's folder. A feature names its screens; each loads when it is first opened.
const features = [
  account,
  activity,
  address,
  booking,
  cards,
  home,
  introductions,
  locations,
  payment,
  promotion,
  signIn,
  start,
  taskDetail,
  wallet,
  webPage,
  workingProcess,
] as const;

for (const screens of features) registerScreens(screens);

// The services that can be booked in the app.
registerServices([airConditioner, deepCleaning, homeCleaning]);
