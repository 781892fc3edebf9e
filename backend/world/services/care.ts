/*
 * Builds the records for child, elderly and patient care, each with a plan variant that adds the
 * bookable months. Base costs per duration go through a city's `money`, and `citiesWithCosts`
 * places them in the country's city list.
 */
import type { DurationCost } from '../../../src/lib/records/services.ts';
import { cities } from '../cities.ts';
import type { Country, PricedCity } from '../countries.ts';
import type { Service, ServiceCity } from './rows.ts';

const chosen = { optional: { isAutoChooseTaskerEnabled: true }, defaultTaskTime: 8 };

const months = (...durations: number[]) => ({ monthlyOptions: durations.map((duration) => ({ duration })) });

type CostRows = Omit<ServiceCity, 'name' | 'district'>;

/** All served cities; those with an offer have cost rows, and one district of the main city is dearer. */
function citiesWithCosts(
  country: Country,
  costs: (money: PricedCity['money']) => CostRows,
  more?: CostRows,
): ServiceCity[] {
  // Shared extras come first, so cost rows win if keys collide. `slice(1, 2)` picks the second
  // district and gives an empty list where there is none. Its amounts rise by a tenth before
  // conversion: 270,000 becomes 297,000.
  const offers = country.inCities(({ name, money }) => ({
    ...more,
    ...costs(money),
    ...(name === country.mainCity && {
      district: cities[country.isoCode]
        .find((city) => city.name === name)
        ?.district.slice(1, 2)
        .map((district) => ({ name: district.name, ...costs((dong) => money(dong * 1.1)) })),
    }),
  }));
  // Starts from the full city list, so a city without an offer still appears, with just its name.
  return cities[country.isoCode].map(({ name }) => offers.find((offer) => offer.name === name) ?? { name });
}

// Children

const childHours = [
  { duration: 3, cost: 270_000 },
  { duration: 4, cost: 340_000 },
  { duration: 8, cost: 640_000 },
];

const rows = (list: DurationCost[], money: PricedCity['money'], factor = 1) =>
  list.map(({ duration, cost }) => ({ duration, cost: money(cost * factor) }));

/**
 * Older children cost a tenth less: three hours are 270,000 or 243,000.
 */
export const childCare = (country: Country): Partial<Service> => ({
  ...chosen,
  banner: country.picture('imgChildCareIntro'),
  city: citiesWithCosts(
    country,
    (money) => ({
      younger6YearsBaseCost: rows(childHours, money),
      older6YearsBaseCost: rows(childHours, money, 0.9),
    }),
    { numberOfChildInPercentage: [{ number: 2, percentage: 0.3 }] },
  ),
});

export const childCarePlan = (country: Country): Partial<Service> => ({ ...childCare(country), ...months(1, 2, 3, 4) });

// Older and ill people

const elderlyHours = [4, 8, 12].map((duration) => ({ duration, cost: duration * 90_000 }));

/**
 * Outside Thailand the `city` key is missing altogether, so no costs are given. Four hours start
 * from 360,000.
 */
export const elderlyCare = (country: Country): Partial<Service> => ({
  ...chosen,
  banner: country.picture('imageElderlyCare'),
  ...(country.isoCode === 'TH' && {
    city: citiesWithCosts(country, (money) => ({ elderlyCareBaseCost: rows(elderlyHours, money) })),
  }),
});

export const elderlyCarePlan = (country: Country): Partial<Service> => ({
  ...elderlyCare(country),
  ...months(1, 2, 3),
});

export const patientCare = (country: Country): Partial<Service> => ({
  ...chosen,
  banner: country.picture('imagePatientCare'),
});

export const patientCarePlan = (country: Country): Partial<Service> => ({
  ...patientCare(country),
  ...months(1, 2, 3, 4),
});
