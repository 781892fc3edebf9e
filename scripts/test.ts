// Everything that must hold before a change lands.
import { chromium } from './chromium.ts';
import { runAll } from './steps.ts';

chromium();
process.exit(await runAll(['types', 'lint', 'unit', 'build', 'journeys', 'phones', 'kits', 'projects']));
