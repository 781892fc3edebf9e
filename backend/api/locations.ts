/*
 * Adds, changes and removes the places saved by a customer. Places are spread over several lists
 * on the user record, and an operation for changing or removing looks through all of them, so the
 * app sends only an id.
 */
import { z } from 'zod';
import { locationSchema, updateLocationRequestSchema } from '../../src/lib/records/account.ts';
import { refuse } from '../failures.ts';
import { family, operation } from '../operations.ts';
import { listCities, PLACE_LISTS, type PlaceList, savePlace, setDefault } from '../places.ts';

const addPlace = (list: PlaceList) =>
  operation({
    body: locationSchema,
    // The country of the request replaces any isoCode in the body.
    answer: ({ world, country, customer, body }) => savePlace(world, customer, list, { ...body, isoCode: country }),
  });

const changePlace = operation({
  body: updateLocationRequestSchema.omit({ _id: true, isoCode: true }),
  answer({ customer, body: { locationId, ...changes } }) {
    // A list that is missing counts as empty, and the first place with the id is taken.
    const place = PLACE_LISTS.flatMap((list) => customer.user[list] ?? []).find((one) => one._id === locationId);
    if (!place) refuse('LOCATION_NOT_FOUND');
    // Changes the place within its list, so setDefault and listCities afterwards work on the new
    // values.
    Object.assign(place, changes);
    setDefault(customer, place);
    listCities(customer);
  },
});

const removePlace = operation({
  body: z.object({ locationId: z.string() }),
  answer({ customer, body }) {
    // Unlike a change, removing an unknown id is not refused. A list that does not exist stays
    // undefined.
    for (const list of PLACE_LISTS) {
      customer.user[list] = customer.user[list]?.filter((place) => place._id !== body.locationId);
    }
    listCities(customer);
  },
});

/**
 * Home moving shares its list and its handlers with the ordinary places; only hospital places go
 * to a list of their own.
 */
export const locations = family('user-asker', {
  'add-location': addPlace('locations'),
  'add-location-home-moving': addPlace('locations'),
  'add-location-hospital': addPlace('hospitalLocations'),
  'update-location': changePlace,
  'update-location-home-moving': changePlace,
  'delete-location': removePlace,
  'delete-location-home-moving': removePlace,
});
