import { registerScreens } from '@/lib/navigation';
import { booking } from '@/screens/booking/feature';
import { home } from '@/screens/home/feature';
import { introductions } from '@/screens/introductions/feature';
import { signIn } from '@/screens/signIn/feature';
import { start } from '@/screens/start/feature';

// One line for each feature's folder. A feature names its screens; each loads when it is first opened.
const features = [booking, home, introductions, signIn, start] as const;

for (const screens of features) registerScreens(screens);
