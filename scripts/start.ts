// The app for work on it: local backend, development server, and what a newcomer needs to know.
import { environment, networkAddress } from '../backend/environment.ts';
import { buildEnvironment, localKeys, writeKeys } from './keys.ts';
import { start, waitFor } from './processes.ts';

const isForPhone = process.argv.includes('--phone');
const port = Number(environment('BACKEND_PORT'));
const appPort = Number(environment('PORT'));

/**
 * Without `--phone`, or when no network address is found, the keys point to localhost.
 */
const host = (isForPhone && networkAddress()) || 'localhost';
const keys = localKeys({ host, port, mode: 'dev' });
// Comes before both servers start, and the same keys go into Expo's environment below.
writeKeys(keys);

start('node', ['backend/server.ts', ...(isForPhone ? ['--phone'] : [])]);
// Expo starts only once the backend answers.
await waitFor(`http://localhost:${port}/`);

const expo = start('expo', ['start', '--port', String(appPort), isForPhone ? '--lan' : '--localhost'], {
  env: buildEnvironment(keys),
  stdio: ['inherit', 'pipe', 'inherit'],
});
// Expo's stdout is a pipe, so it has to be read even where nothing is shown. Only chunks that
// mention an error or a warning, and not DevTools, get through.
expo.stdout?.on('data', (text: Buffer) => {
  if (/error|warn/i.test(String(text)) && !/DevTools/.test(String(text))) process.stdout.write(text);
});
// When Expo ends, so does this script, with the same code, or 0 if a signal ended it.
expo.on('exit', (code) => process.exit(code ?? 0));
await waitFor(`http://localhost:${appPort}/status`);

console.log(`
  Vindaro            http://localhost:${appPort}
  Local backend      http://localhost:${port}

  Demo customers     VN 0912345678   TH 0812345678   ID 08123456789   MY 0123456789
  Password           ${environment('DEMO_PASSWORD')}

  ${
    isForPhone
      ? 'On a phone          npm run android or npm run ios, in a second terminal'
      : 'On a phone          npm start -- --phone'
  }
  Stop with Ctrl+C. The first page takes some seconds.
`);
