import { registerScreens } from '@/lib/navigation';

// One line for each feature's folder. A feature names its screens; each loads when it is first opened.
const features = [] as const;

for (const screens of features) registerScreens(screens);
