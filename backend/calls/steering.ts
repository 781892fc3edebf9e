/*
 * Plays the tasker's side of a call on request: calls a customer, answers, refuses or hangs up.
 * The steps run through the same service functions as the frames of phones, so the same rules and
 * timers hold.
 */
import { z } from 'zod';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { endCall, findCall, joinCall, startCall } from './service.ts';

const stepSchema = z.discriminatedUnion('step', [
  z.strictObject({ step: z.literal('call'), taskerId: z.string(), customerId: z.string() }),
  z.strictObject({ step: z.enum(['answer', 'refuse', 'hangUp']), taskerId: z.string() }),
]);

type Control = <Body>(path: string, schema: z.ZodType<Body>, act: (body: Body) => unknown) => unknown;

/** A tasker who takes part in calls, without a word unless the tasker's page is open in some window. */
export function steerCalls(control: Control, world: World) {
  control('phone-calls', stepSchema, (request) => {
    const { step, taskerId } = request;
    // Without a connected phone the call is bound to the name 'scripted', and the tasker's side
    // goes on with nobody listening.
    const device = [...world.phones].find(({ owner }) => owner === taskerId)?.device ?? 'scripted';
    if (step === 'call') {
      const call = startCall(world, taskerId, device, world.id('call'), request.customerId);
      return call ? { id: call.id } : refuse('USER_PERMISSION_DENIED');
    }
    // Takes the latest call of this tasker that has not ended. Refusing and hanging up both end it
    // in the tasker's name.
    const call = world.phoneCalls.findLast(({ id, endedAt }) => !endedAt && findCall(world, id, taskerId));
    if (!call) return refuse('CALL_NOT_FOUND', { status: 404 });
    if (step === 'answer') joinCall(world, call, taskerId, device);
    else endCall(world, call, taskerId);
    return { id: call.id };
  });
}
