/*
 * Registers two commands that change rewards directly: one hands a customer a reward of the
 * catalogue, the other starts or ends a flash sale in a country. Both write to the shared World,
 * and strict schemas turn down unknown fields.
 */
import { z } from 'zod';
import { isoCodeSchema } from '../../src/lib/records/common.ts';
import type { Control } from '../control.ts';
import { findCustomer } from '../customers.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { giveGift } from './gifts.ts';

const giftSchema = z.strictObject({
  customerId: z.string(),
  /** Of the catalogue: "vn-rewardCoffee". */
  rewardId: z.string(),
  /** Until it expires. */
  days: z.number().optional(),
});

/** Without `seconds` sales follow each other again. */
const saleSchema = z.strictObject({ isoCode: isoCodeSchema, seconds: z.number().optional() });

export function controlRewards(control: Control, world: World) {
  control('gifts', giftSchema, ({ customerId, rewardId, days }) => {
    const { user } = findCustomer(world, customerId) ?? refuse('USER_NOT_FOUND');
    // The id already names its country, so the rewards of all countries are searched as one list.
    const reward = Object.values(world.rewards)
      .flat()
      .find(({ incentive }) => incentive._id === rewardId);
    if (!reward) refuse('INCENTIVE_HAS_STOPPED');
    // No points are taken. Left out, days stays undefined and giveGift falls back to its 30.
    return giveGift(world, user, reward.present, { days }).gift;
  });
  control('flash-sale', saleSchema, ({ isoCode, seconds }) => {
    // Kept as the moment of the end in ms: 90 seconds give now + 90,000. Undefined clears it.
    world.saleEnds[isoCode] = seconds === undefined ? undefined : Number(world.clock.now()) + seconds * 1000;
  });
}
