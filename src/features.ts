import { registerScreens } from '@/lib/navigation';
import { account } from '@/screens/account/feature';
import { activity } from '@/screens/activity/feature';
import { address } from '@/screens/address/feature';
import { booking } from '@/screens/booking/feature';
import { homeCleaning } from '@/screens/cleaning/service';
import { home } from '@/screens/home/feature';
import { introductions } from '@/screens/introductions/feature';
import { locations } from '@/screens/locations/feature';
import { signIn } from '@/screens/signIn/feature';
import { start } from '@/screens/start/feature';
import { webPage } from '@/screens/webPage/feature';
import { registerServices } from '@/state/serviceDefinitions';

// One line for each feature's folder. A feature names its screens; each loads when it is first opened.
const features = [account, activity, address, booking, home, introductions, locations, signIn, start, webPage] as const;

for (const screens of features) registerScreens(screens);

// The services that can be booked in the app.
registerServices([homeCleaning]);
