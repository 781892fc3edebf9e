/*
 * Answers price requests for single bookings and for subscriptions. Two factories build the
 * operations, each tied to the service that its path stands for. Both find the service by id in
 * the catalogue of the request's country, refuse one that doesn't fit the path, and let the
 * pricing functions do the sums. Fields that the client has no use for are taken off the result,
 * and guests may ask as well as customers.
 */
import { baseService } from '../../src/lib/constants/services.ts';
import { type BookingRequest, priceRequestSchema } from '../../src/lib/records/booking.ts';
import type { ServiceName } from '../../src/lib/records/common.ts';
import { planPriceRequestSchema } from '../../src/lib/records/plans.ts';
import { costOfCleanings } from '../bookings.ts';
import { refuse } from '../failures.ts';
import { family, type Operation, operation } from '../operations.ts';
import { planPriceOf } from '../pricing/plans.ts';
import { priceOf } from '../pricing/price.ts';

/** Without a name it takes every service. */
const priceOperation = (name?: ServiceName, more: Pick<Operation, 'only' | 'path'> = {}) =>
  operation({
    ...more,
    guest: true,
    body: priceRequestSchema,
    answer({ world, country, customer, body }) {
      const service = world.catalogue[country].find(({ _id }) => _id === body.service._id);
      // The catalogue name goes through baseService before it is compared, so name has to be a
      // base name. An unknown id and a service of another path get the same refusal.
      if (!service || (name && baseService(service.name) !== name)) refuse('SERVICE_NOT_FOUND');
      const { discountCode: _, ...price } = priceOf(world, { country, service, task: body.task, customer });
      // Once it is booked, they are bookings of their own.
      const move = { payment: { method: 'CREDIT' }, ...body.task, isoCode: country } as BookingRequest;
      // A task with an _id is booked already, so nothing is added for it. In move, CREDIT is only
      // a default: the task is spread after it, and a payment of its own wins.
      const more = body.task._id ? 0 : costOfCleanings(world, customer, service, move);
      // Both figures rise by the same sum, which keeps the gap between them. With a cost of 300, a
      // finalCost of 250 and cleanings for 100, the answer is 400 and 350.
      return { ...price, cost: price.cost + more, finalCost: price.finalCost + more };
    },
  });

/** A whole subscription. */
const planOperation = (name: ServiceName) =>
  operation({
    guest: true,
    body: planPriceRequestSchema,
    // The service in the request is renamed to asked, which leaves the name service for the full
    // catalogue record that planPriceOf needs.
    answer({ world, country, customer, body: { service: asked, ...plan } }) {
      const service = world.catalogue[country].find(({ _id }) => _id === asked._id);
      // The exact name counts here, without baseService. Optional chaining turns an unknown id
      // into undefined, which fails the same test.
      if (service?.name !== name) refuse('SERVICE_NOT_FOUND');
      const { discountCode: _, visits: __, ...price } = planPriceOf(world, { country, service, customer, plan });
      return price;
    },
  });

/**
 * The const assertion keeps the country codes as literal types instead of widening them to plain
 * strings.
 */
const notInMalaysia = { only: ['VN', 'TH', 'ID'] } as const;

/**
 * Each key names the request and each argument the catalogue service, and the two needn't look
 * alike: grocery-assistant prices GO_MARKET. A wrong argument makes the path refuse its own
 * service.
 */
export const pricing = family('pricing', {
  'task-date-options': priceOperation(),
  'home-cleaning': priceOperation('CLEANING'),
  'deep-cleaning': priceOperation('DEEP_CLEANING'),
  'office-cleaning': priceOperation('OFFICE_CLEANING'),
  'carpet-cleaning': priceOperation('OFFICE_CARPET_CLEANING'),
  'industrial-cleaning': priceOperation('INDUSTRIAL_CLEANING', notInMalaysia),
  'housekeeping-v2': priceOperation('HOUSE_KEEPING', { path: { TH: 'housekeeping' } }),
  sofa: priceOperation('SofaCleaning'),
  disinfection: priceOperation('DISINFECTION_SERVICE'),
  'air-conditioner-v2': priceOperation('AIR_CONDITIONER_SERVICE'),
  'washing-machine': priceOperation('WASHING_MACHINE'),
  'water-heater': priceOperation('WATER_HEATER'),
  laundry: priceOperation('LAUNDRY'),
  ironing: priceOperation('IRONING', notInMalaysia),
  'home-cooking': priceOperation('HOME_COOKING'),
  'grocery-assistant': priceOperation('GO_MARKET'),
  'home-moving': priceOperation('HOME_MOVING'),
  'child-care': priceOperation('CHILD_CARE'),
  'elderly-care': priceOperation('ELDERLY_CARE'),
  'patient-care': priceOperation('PATIENT_CARE'),
  massage: priceOperation('MASSAGE', { only: ['TH', 'ID', 'MY'] }),
  makeup: priceOperation('MAKEUP'),
  'hair-styling': priceOperation('HAIR_STYLING'),
  nail: priceOperation('NAIL'),
  subscription: planOperation('CLEANING_SUBSCRIPTION'),
  'subscription-elderly-care': planOperation('ELDERLY_CARE_SUBSCRIPTION'),
  'subscription-patient-care': planOperation('PATIENT_CARE_SUBSCRIPTION'),
  'subscription-child-care': planOperation('CHILD_CARE_SUBSCRIPTION'),
  'subscription-office-cleaning': planOperation('OFFICE_CLEANING_SUBSCRIPTION'),
});
