/*
 * Runs the backend with this command's arguments and exits with its code.
 */
import { run } from './processes.ts';

process.exit(await run('node', ['backend/server.ts', ...process.argv.slice(2)]));
