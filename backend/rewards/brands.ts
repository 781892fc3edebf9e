/*
 * Describes the partners whose gifts points can buy. A short table says how each takes its codes
 * and how many branches it has; from it come a brand's name and picture, and the contact details
 * and offices that are added to its gifts.
 */
import type { IsoCode } from '../../src/lib/records/common.ts';
import type { BrandInfo } from '../../src/lib/records/rewards.ts';
import { ORIGIN } from '../address.ts';
import { addressOf, places } from '../maps.ts';
import type { Gift } from '../records.ts';
import { countryOf } from '../world/countries.ts';
import { same } from '../world/texts.ts';

/** How a partner takes the code of its gift; at the till when nothing is said. */
type Way = 'barCode' | 'page';

interface Brand {
  name: string;
  way?: Way;
  /** Branches in the country's main city. */
  branches?: number;
}

/** Nobody's: the shops in which points can be spent. */
const brands = {
  vindaro: { name: 'Vindaro' },
  mokavi: { name: 'Mokavi', branches: 3 },
  nudelo: { name: 'Nudelo', branches: 1 },
  popolun: { name: 'Popolun', way: 'page' },
  florimi: { name: 'Florimi', way: 'page' },
  kartani: { name: 'Kartani', way: 'barCode', branches: 3 },
  savika: { name: 'Savika', branches: 2 },
  medira: { name: 'Medira', way: 'barCode' },
} satisfies Record<string, Brand>;

/**
 * Taken from the table itself, so a new row there is a new name here.
 */
export type BrandName = keyof typeof brands;

export const brandInfoOf = (name: BrandName): BrandInfo => ({
  image: `${ORIGIN}/pictures/brand-${name}.svg`,
  text: same(brands[name].name),
});

/** Where and how the gift of a partner is used. */
export function partnerOf(name: BrandName, isoCode: IsoCode): Partial<Gift> {
  // The annotation lets way and branches be read from rows that lack them.
  const { name: label, way, branches = 0 }: Brand = brands[name];
  // The app's own gifts need no till, page or office.
  if (name === 'vindaro') return {};
  const inCity = places.filter(
    ({ country, city }) => country === isoCode && city === countryOf(isoCode, ORIGIN).mainCity,
  );
  // Keeps the first place of each district, so no two branches share one.
  const addresses = inCity
    .filter(({ district }, index) => inCity.findIndex((one) => one.district === district) === index)
    .map((place) => ({ name: `${label} ${place.district}`, text: same(addressOf(place)) }));
  const site = `https://${name}.example`;
  // Fields that don't apply are left out. One branch gives an office, but the hotline and apps
  // need at least two.
  return {
    ...(way === 'barCode' && { barCode: countryOf(isoCode, ORIGIN).picture('barCode') }),
    ...(way === 'page' && { redeemLink: `${ORIGIN}/pages/partner` }),
    social: {
      website: site,
      email: `hello@${name}.example`,
      ...(branches > 1 && { hotline: '1900 0000', android: `${site}/android`, ios: `${site}/ios` }),
    },
    ...(branches > 0 && { offices: addresses.slice(0, branches) }),
  };
}
