/*
 * Builds the complete state that the world begins with. firstState takes one seed per country,
 * turns its people into customers with a shared demo password, and adds the first state of each
 * feature, such as chats, games and the shop. What customers create later, such as tasks,
 * schedules and payments, starts empty. The key text, the password and the seed input are prepared
 * once, when the module loads.
 */
import { type IsoCode, isoCodeSchema } from '../src/lib/records/common.ts';
import { ORIGIN } from './address.ts';
import { firstBusinesses } from './business/state.ts';
import { firstPhoneCallState } from './calls/state.ts';
import { cardPublicKey } from './cardCipher.ts';
import { firstChatState } from './chat/chats.ts';
import { firstCommunities } from './community/state.ts';
import { type Customer, hashPassword, newCustomer, passwordDigest } from './customers.ts';
import { environment, keys } from './environment.ts';
import { firstGames } from './games/state.ts';
import { socialsOf } from './identity.ts';
import type { State } from './model.ts';
import { firstPlans } from './plans/plans.ts';
import { firstRewards } from './rewards/state.ts';
import { firstShopState } from './shop/state.ts';
import { campaignsOf } from './world/campaigns.ts';
import { countryOf } from './world/countries.ts';
import type { CustomerSeed } from './world/customers.ts';
import { seedOf } from './world/index.ts';
import { lockedUser } from './world/neighbours.ts';
import { methodPromotionsOf, promotionsOf } from './world/promotions.ts';
import { tellingStories } from './world/stories.ts';

/**
 * Calls make once for each country in the schema, so a country added there is filled in everywhere
 * below. The cast is needed because Object.fromEntries forgets which keys it was given.
 */
const byCountry = <Value>(make: (country: IsoCode) => Value) =>
  Object.fromEntries(isoCodeSchema.options.map((country) => [country, make(country)])) as Record<IsoCode, Value>;

/**
 * keys.storage is spread last, so a field of the same name in it wins over the local values.
 */
const input = {
  origin: ORIGIN,
  photoStorage: { keyPrefix: 'photos/', bucket: 'local', region: 'local', ...keys.storage },
  cardPublicKey,
};

/**
 * Hashed once and reused for every seeded customer. The digest comes first, as clients send a
 * digest and not the password's text.
 */
const demoPassword = hashPassword(passwordDigest(environment('DEMO_PASSWORD')));

/**
 * The seed's wallet is a plain amount and becomes the main account here; the remaining lists are
 * passed on as they are.
 */
const demoCustomer = ({ user, wallet, ...lists }: CustomerSeed): Customer =>
  newCustomer(user, {
    ...lists,
    password: demoPassword,
    socials: socialsOf(user.email ?? ''),
    wallet: { FMainAccount: wallet },
  });

/** The same at every start and after every reset. */
export function firstState(): State {
  // Each country's seed is made once per call and then read for several fields, so that settings,
  // catalogue and customers come from the same seed.
  const seeds = byCountry((country) => seedOf(country, input));
  // Held in a variable because the rewards need the settings before the state exists.
  const settings = byCountry((country) => seeds[country].settings);
  // The lists and maps written out here are new on each call, so entries from before a reset do
  // not return. Among the customers, each country gives its demo customer and then the neighbours;
  // lockedUser is added once, after all countries.
  return {
    ...firstBusinesses(),
    ...firstCommunities(),
    ...firstGames(),
    ...firstRewards(settings),
    settings,
    catalogue: byCountry((country) => seeds[country].catalogue),
    cities: byCountry((country) => seeds[country].cities),
    taskers: byCountry((country) => seeds[country].taskers),
    customers: Object.values(seeds)
      .flatMap(({ customer, neighbours }) => [
        demoCustomer(customer),
        ...neighbours.map((user) => newCustomer(user, { password: demoPassword })),
      ])
      .concat(newCustomer(lockedUser, { password: demoPassword, socials: socialsOf(lockedUser.email) })),
    versions: byCountry(() => ({ isShow: false, isForce: false, link: '' })),
    preBookings: {},
    tasks: [],
    schedules: [],
    votes: new Map(),
    payments: new Map(),
    cardChecks: new Map(),
    campaigns: byCountry((country) => campaignsOf(countryOf(country, ORIGIN), seeds[country].settings.services)),
    promotions: byCountry((country) => promotionsOf(countryOf(country, ORIGIN))),
    methodPromotions: byCountry((country) => methodPromotionsOf(countryOf(country, ORIGIN))),
    stories: tellingStories(),
    feedback: [],
    remoteConfig: {},
    codes: new Map(),
    codesSent: new Map(),
    activations: new Map(),
    links: new Map(),
    photos: new Map(),
    waiting: {},
    ...firstChatState(),
    ...firstPlans(),
    ...firstPhoneCallState(),
    ...firstShopState(),
  };
}
