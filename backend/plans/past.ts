/*
 * Fills a new world with five plans for each customer who has a saved location, one for each row
 * of PLANS. They are built and stored directly, without payPlan, so the status comes from the row,
 * and timers and visits are added here where that status needs them.
 */
import type { World } from '../model.ts';
import { weeklyAtHome } from './atHome.ts';
import { bookVisits, endInTime, type Plan, priceOfPlan } from './plans.ts';

/** First visit so many days from now; the flat tells them apart. */
const PLANS: { status: Plan['status']; days: number; flat: string }[] = [
  { status: 'NEW', days: 6, flat: 'A' },
  { status: 'ACTIVE', days: 4, flat: 'B' },
  { status: 'NEW', days: -3, flat: 'C' },
  { status: 'EXPIRED', days: -50, flat: 'D' },
  { status: 'DONE', days: -90, flat: 'E' },
];

/** What the demo customers have subscribed to. */
export function pastPlans(world: World) {
  for (const customer of world.customers.filter(({ user }) => user.locations?.length)) {
    for (const { status, days, flat } of PLANS) {
      const { service, visits, place } = weeklyAtHome(world, customer, days);
      // Created five days before the first visit, or before now if that visit is still ahead: 6
      // gives day -5, -50 gives day -55.
      const plan: Plan = {
        ...visits,
        ...place,
        description: `${place.description}${flat}`,
        _id: world.id('plan'),
        createdAt: world.clock.text((Math.min(days, 0) - 5) * 86_400_000),
        status,
        service: { _id: service._id, name: service.name, text: service.text },
        serviceName: service.name,
        costDetail: { cost: 0, finalCost: 0 },
        customerId: customer.user._id,
        country: customer.user.isoCode,
        payment: { method: 'CARD' },
      };
      // Pricing takes a whole plan, so the costs start at zero and are filled in afterwards.
      const price = priceOfPlan(world, customer, plan);
      plan.costDetail = { cost: price.cost, finalCost: price.finalCost };
      world.plans.push(plan);
      // EXPIRED and DONE are final here; a timer would set the status again.
      if (status === 'NEW' || status === 'ACTIVE') endInTime(world, plan);
      if (status === 'ACTIVE') bookVisits(world, customer, plan, price);
    }
  }
}
