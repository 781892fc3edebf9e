import { z } from 'zod';
import { family, operation } from '../operations.ts';

export const device = family('api-asker', {
  /** A device belongs to whoever signed in last; with a guest, to nobody. */
  'init-raix-push-token': operation({
    guest: true,
    body: z.object({ token: z.union([z.object({ apn: z.string() }), z.object({ gcm: z.string() })]) }),
    answer({ world, customer, body }) {
      const [token = ''] = Object.values(body.token);
      for (const one of world.customers) one.devices = one.devices.filter((known) => known !== token);
      customer?.devices.push(token);
    },
  }),
});
