/*
 * Registers the `business` control: it finds the company that a person has created or manages,
 * lays the given fields over it, and then books money and starts the monthly top-up where that
 * applies.
 */
import { z } from 'zod';
import { businessAccountSchema } from '../../src/lib/records/business.ts';
import type { Control } from '../control.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { accountView, fund } from './companies.ts';
import { keepToppingUp } from './statements.ts';

const companySchema = businessAccountSchema
  .pick({ status: true, businessServices: true, isDisableRevoke: true })
  .partial()
  .extend({
    /** Who has registered it or manages it. */
    customerId: z.string(),
    /** Paid in, and taken out below 0. */
    paidIn: z.int().optional(),
    adminIds: z.array(z.string()).optional(),
  })
  .strict();

export function controlBusiness(control: Control, world: World) {
  control('business', companySchema, ({ customerId, paidIn = 0, ...changes }) => {
    const company =
      world.companies.find(({ creatorId, adminIds }) => [creatorId, ...adminIds].includes(customerId)) ??
      refuse('BUSINESS_NOT_FOUND', { status: 404 });
    Object.assign(company, changes);
    // Below 0 also counts as a payment; 0 or nothing given books none.
    if (paidIn) fund(world, company, paidIn);
    // Read after the changes, so a request that activates the company also starts its top-ups.
    if (company.status === 'ACTIVE') keepToppingUp(world, company);
    return accountView(company);
  });
}
