/*
 * Opens the websocket route of the call service and ties each socket to at most one phone. The
 * first frame that can be read has to be a hello whose token still holds and names a person in the
 * records, or the socket is closed. Later frames go to the service, and the end of the socket
 * takes its phone out again.
 */
import type { FastifyInstance } from 'fastify';
import { toCallServiceSchema } from '../../src/lib/records/calls.ts';
import { write } from '../address.ts';
import { serverAddress } from '../answers.ts';
import type { World } from '../model.ts';
import { ownerOfToken } from './keys.ts';
import { connectPhone, hear, losePhone, personOf } from './service.ts';
import type { Phone } from './state.ts';

const read = (text: string) => {
  try {
    // Text that is not JSON throws, and JSON of the wrong shape has no data; both come out as
    // undefined, and the frame is skipped.
    return toCallServiceSchema.safeParse(JSON.parse(text)).data;
  } catch {
    return undefined;
  }
};

/** The call service, as `src/lib/records/calls.ts` describes it. */
export function serveCalls(app: FastifyInstance, world: World) {
  app.get('/calls', { websocket: true, config: { call: false } }, (socket, request) => {
    let phone: Phone | undefined;
    const say: Phone['say'] = (frame) => socket.send(write(frame, serverAddress(request)));
    socket.on('error', () => socket.terminate());
    // A socket that ends before its hello has no phone to lose.
    socket.on('close', () => phone && losePhone(world, phone));
    socket.on('message', (data) => {
      const frame = read(String(data));
      if (!frame) return;
      if (phone) return hear(world, phone, frame);
      const owner = frame.kind === 'hello' ? ownerOfToken(frame.token) : undefined;
      if (frame.kind !== 'hello' || !owner || !personOf(world, owner)) {
        say({ kind: 'denied' });
        return socket.close();
      }
      phone = { owner, device: frame.device, say };
      connectPhone(world, phone);
    });
  });
}
