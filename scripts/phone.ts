// Builds the app for work on it, and opens it on a phone or an emulator. It works with the backend of `npm start`.
import { environment, networkAddress } from '../backend/environment.ts';
import { buildEnvironment, localKeys } from './keys.ts';
import { run } from './processes.ts';
import { isPlatform, makeProject } from './projects.ts';

const [platform, ...args] = process.argv.slice(2);
if (!isPlatform(platform)) throw new Error('For android or ios?');

const host = networkAddress() ?? 'localhost';
const port = Number(environment('BACKEND_PORT'));
const isThere = await fetch(`http://${host}:${port}/`).then(
  () => true,
  () => false,
);
if (!isThere) {
  console.error(`No backend answers at http://${host}:${port}. Start it in another terminal: npm start -- --phone`);
  process.exit(1);
}

const env = buildEnvironment(localKeys({ host, port, mode: 'dev' }));
await makeProject(platform, env);
process.exit(await run('expo', [`run:${platform}`, '--port', environment('PORT'), ...args], { env }));
