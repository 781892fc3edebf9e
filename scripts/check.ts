// Types, lint and the tests of what changed: for between two steps of work.
import { runAll } from './steps.ts';

process.exit(await runAll(['types', 'lint', 'changed']));
