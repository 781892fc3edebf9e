/*
 * Keeps the list of places with guest rooms on the customer's own user record: adding, changing
 * and deleting. Changing and deleting both go through findPlace, so an unknown id is refused
 * before anything is touched.
 */
import { z } from 'zod';
import { housekeepingLocationSchema } from '../../src/lib/records/account.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import { family, operation } from '../operations.ts';

/**
 * A customer who never added a place may have no list, which counts as an empty one.
 */
const placesOf = ({ user }: Customer) => user.housekeepingLocations ?? [];

const findPlace = (customer: Customer, id: string) =>
  placesOf(customer).find(({ _id }) => _id === id) ?? refuse('LOCATION_NOT_FOUND');

const only = ['VN', 'ID', 'MY'] as const;

/** Places with guest rooms. */
export const housekeeping = family('api-asker', {
  'add-housekeeping-location': operation({
    only,
    body: housekeepingLocationSchema,
    answer({ world, country, customer, body }) {
      // The id, country and empty image list stand after the spread, so they win over whatever the
      // body holds in those fields.
      const place = { ...body, _id: world.id('rooms'), isoCode: country, images: [] };
      customer.user.housekeepingLocations = [...placesOf(customer), place];
    },
  }),
  'update-housekeeping-location': operation({
    only,
    body: housekeepingLocationSchema.omit({ _id: true, images: true }).partial().extend({ locationId: z.string() }),
    // The locationId only serves to find the place and is split off, so it is not stored. All
    // other fields are optional, and those that are not sent keep their value; _id and images are
    // not taken from the body.
    answer({ customer, body: { locationId, ...changes } }) {
      Object.assign(findPlace(customer, locationId), changes);
    },
  }),
  'delete-housekeeping-location': operation({
    only,
    body: z.object({ locationId: z.string() }),
    answer({ customer, body }) {
      const place = findPlace(customer, body.locationId);
      // Compares the object itself, so just the place that was found leaves the list.
      customer.user.housekeepingLocations = placesOf(customer).filter((one) => one !== place);
    },
  }),
});
