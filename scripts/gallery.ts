// The components in all their states, on one page.
import { environment } from '../backend/environment.ts';
import { localKeys, writeKeys } from './keys.ts';
import { start, waitFor } from './processes.ts';

const port = environment('PORT');
// Written before Expo starts, so that the first page already loads the keys for this backend port.
writeKeys(localKeys({ port: Number(environment('BACKEND_PORT')), mode: 'dev' }));
const expo = start('expo', ['start', '--port', port, '--localhost'], {
  env: { ...process.env, ROOT: './gallery/index' },
  stdio: ['inherit', 'ignore', 'inherit'],
});
// Registered before the wait, so that an Expo that dies early ends this process too, with its
// code.
expo.on('exit', (code) => process.exit(code ?? 0));
await waitFor(`http://localhost:${port}/status`);
console.log(`Gallery  http://localhost:${port}\n\nStop with Ctrl+C. The first page takes some seconds.`);
