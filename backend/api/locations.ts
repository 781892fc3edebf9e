import { z } from 'zod';
import { type Location, locationSchema, updateLocationRequestSchema } from '../../src/lib/records/account.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import { family, operation } from '../operations.ts';

type PlaceList = 'locations' | 'hospitalLocations';
const PLACE_LISTS: readonly PlaceList[] = ['locations', 'hospitalLocations'];

function setDefault({ user }: Customer, chosen: Location) {
  if (!chosen.isDefault) return;
  for (const place of PLACE_LISTS.flatMap((list) => user[list] ?? [])) place.isDefault = place === chosen;
}

/** The cities of a customer follow from the saved places. */
function listCities({ user }: Customer) {
  const places: Location[] = [...(user.locations ?? []), ...(user.hospitalLocations ?? [])];
  const cities = new Map(places.map(({ city, country }) => [`${country} ${city}`, { city, country }]));
  user.cities = [...cities.values()];
}

const addPlace = (list: PlaceList) =>
  operation({
    body: locationSchema,
    answer({ world, country, customer, body }) {
      const place = { ...body, _id: world.id('place'), isoCode: country };
      customer.user[list] = [...(customer.user[list] ?? []), place];
      setDefault(customer, place);
      listCities(customer);
    },
  });

const changePlace = operation({
  body: updateLocationRequestSchema.omit({ _id: true, isoCode: true }),
  answer({ customer, body: { locationId, ...changes } }) {
    const place = PLACE_LISTS.flatMap((list) => customer.user[list] ?? []).find((one) => one._id === locationId);
    if (!place) refuse('LOCATION_NOT_FOUND');
    Object.assign(place, changes);
    setDefault(customer, place);
    listCities(customer);
  },
});

const removePlace = operation({
  body: z.object({ locationId: z.string() }),
  answer({ customer, body }) {
    for (const list of PLACE_LISTS) {
      customer.user[list] = customer.user[list]?.filter((place) => place._id !== body.locationId);
    }
    listCities(customer);
  },
});

export const locations = family('user-asker', {
  'add-location': addPlace('locations'),
  'add-location-home-moving': addPlace('locations'),
  'add-location-hospital': addPlace('hospitalLocations'),
  'update-location': changePlace,
  'update-location-home-moving': changePlace,
  'delete-location': removePlace,
  'delete-location-home-moving': removePlace,
});
