/*
 * Works out what is offered at a place, what each person has chosen of it, and what goes into the
 * price and booking requests. The state holds choices by name or color, and each read looks them
 * up in the offer of the current place, so a new address changes the prices without touching the
 * choices. Reading runs from placeOf through offersIn and bookedBy to whoLacks, packageOf and
 * describeBeauty. Changes go as thunks into the slice of the kind being booked, and leaveMissing
 * takes out of it what the place doesn't have.
 */
import { checkSupportCity, findTaskCity } from '@/lib/places/servedCities';
import type { Location } from '@/lib/records/account.ts';
import type {
  BeautyMainService,
  BeautyPackage,
  CityMainService,
  NailStyle,
  NailTypeSetting,
} from '@/lib/records/beauty.ts';
import { placesHere } from '@/lib/rules/people';
import type { JobDetail } from '@/state/booking/services';
import type { AppThunk } from '@/state/store';
import { type Chosen, type ChosenNail, chosenIn, KINDS, kindOf, type State } from './slice';

/** Who of the two is served. */
export type Customer = 1 | 2;

/**
 * One shared list, so that repeated reads which find nothing return the same reference. A new
 * empty array each time would look like a change to whoever compares by reference.
 */
const NOTHING: readonly never[] = [];
type Named = { name: string };
/**
 * The first match counts if a name is there twice. A missing list or name gives undefined, so
 * lookups can be chained without checks.
 */
const named = <Entry extends Named>(list: readonly Entry[] | undefined, name: string | undefined) =>
  list?.find((entry) => entry.name === name);

// --- The offer --------------------------------------------------------------------------------------------------

/** Those with prices that the service still serves. */
const citiesOf = (state: State) => {
  // Without a service, or without prices for this kind, there are no cities and so no offer.
  const { service } = state.postTask;
  const priced = service?.detailService?.[kindOf(state).offer]?.city ?? NOTHING;
  return priced.filter(({ name }) => checkSupportCity(service?.city, name));
};

/**
 * The place is asked for after the choices. Until then the offer is that of the customer's own place, or of the first
 * city that has one.
 */
export function placeOf(state: State): Partial<Location> | undefined {
  const { address } = state.postTask;
  // A chosen address wins even where nothing is offered; offersIn is then empty.
  if (address) return address;
  const cities = citiesOf(state);
  const isServed = ({ city }: Location) => named(cities, findTaskCity(city)) !== undefined;
  const own = placesHere(state.app.user).filter(isServed);
  // The default place counts if it is served: with a default in Vinh and another place in Saigon,
  // and Saigon alone served, the answer is Saigon. If no own place is served, just the name of the
  // first city is given, and that is undefined when there are none.
  return own.find(({ isDefault }) => isDefault) ?? own[0] ?? { city: cities[0]?.name };
}

/**
 * The city goes through findTaskCity as in placeOf, so both match places to prices in the same
 * way.
 */
export const offersIn = (state: State): readonly CityMainService[] =>
  named(citiesOf(state), findTaskCity(placeOf(state)?.city))?.mainServices ?? NOTHING;

// --- What is chosen ---------------------------------------------------------------------------------------------

export const countOf = (state: State): number => chosenIn(state).packages.length;
/**
 * One package gives [1] and two give [1, 2]; the list never grows beyond that.
 */
export const customersOf = (state: State): readonly Customer[] => ([1, 2] as const).slice(0, countOf(state));

/**
 * While isSame is set both people read the first package, so the second needs no copy of it.
 */
export const chosenBy = (state: State, customer: Customer): readonly Chosen[] => {
  const { packages, isSame } = chosenIn(state);
  return packages[isSame ? 0 : customer - 1] ?? NOTHING;
};

/** The kind and the style of nails together make the price. */
export function nailOf(setting: NailTypeSetting | undefined, nail: ChosenNail | undefined) {
  // The style is sought within the chosen kind, as each kind has its own list. With gel at 250 and
  // french at 50 the price is 300; if either isn't found there is no price at all, rather than
  // half of one.
  const type = named(setting?.listType, nail?.type);
  const style = named(type?.nailStyle, nail?.style);
  return type && style ? { type, style, price: type.price + style.price } : undefined;
}

type Priced = Pick<NailStyle, 'name' | 'title' | 'price'>;
/**
 * These two cut an entry of the offer down to what a request carries. Services and extras go
 * without their price, kinds and styles of nails with it.
 */
const titled = ({ name, title }: Priced) => ({ name, title });
const priced = ({ name, title, price }: Priced) => ({ name, title, price });

/**
 * Gives undefined for an incomplete choice, which adds nothing when it is spread into an object.
 */
function bookedNail(setting: NailTypeSetting | undefined, chosen: ChosenNail | undefined) {
  const nail = nailOf(setting, chosen);
  return nail && { nailType: { ...priced(nail.type), nailStyle: priced(nail.style) } };
}

/** As it will be booked; nothing where the city has no such offer. */
function booked(offers: readonly CityMainService[], { name, options, style, color, nail }: Chosen) {
  const offer = named(offers, name);
  if (!offer) return undefined;
  // The look keeps its own fields from the offer, but its extras are cut to the chosen ones, in
  // the order of the offer.
  const look = named(offer.categories?.listStyle, style?.name);
  const hue = offer.chooseColor?.colorList.find((one) => one.color === color);
  const service: BeautyMainService = {
    ...titled(offer),
    options: options.flatMap((chosen) => {
      // An option that isn't offered here is dropped. One that is offered, but not with the chosen
      // nails, stays without them; isHad notices both.
      const option = named(offer.options, chosen.name);
      return option ? { ...titled(option), ...bookedNail(option.nailType, chosen.nail) } : [];
    }),
    ...(look && {
      style: { ...look, options: look.options.filter((extra) => style?.options.includes(extra.name)).map(titled) },
    }),
    ...(hue && { color: hue }),
    ...bookedNail(offer.nailType, nail),
  };
  // The offer goes along so that the checks below can tell a choice left open from one that was
  // never asked for.
  return { offer, service };
}

/** Its roots can't be colored without a color. */
export const ROOTS = 'rootTouchup';

/**
 * An offer without looks asks for none, so nothing is lacking there.
 */
const lacksStyle = ({ offer, service }: NonNullable<ReturnType<typeof booked>>) =>
  Boolean(offer.categories?.listStyle.length && !service.style);
/**
 * Other services may offer colors too, but can be booked without one.
 */
const lacksColor = ({ offer, service }: NonNullable<ReturnType<typeof booked>>) =>
  Boolean(offer.name === ROOTS && offer.chooseColor?.colorList.length && !service.color);

/**
 * What the place doesn't have is left out, so this list can be shorter than that of chosenBy, or
 * empty.
 */
const bookedBy = (state: State, customer: Customer) => {
  const offers = offersIn(state);
  return chosenBy(state, customer).flatMap((chosen) => booked(offers, chosen) ?? []);
};

/**
 * Takes unfinished services too, where describeBeauty would leave the whole package out.
 */
export const packageOf = (state: State, customer: Customer): BeautyPackage => ({
  mainServices: bookedBy(state, customer).map(({ service }) => service),
});

/** The first of them who has still something to choose. */
export function whoLacks(state: State): Customer | undefined {
  return customersOf(state).find((customer) => {
    const services = bookedBy(state, customer);
    // An empty list counts as lacking, whether nothing was chosen or nothing of it is offered
    // here.
    return services.length === 0 || services.some((one) => lacksStyle(one) || lacksColor(one));
  });
}

export const lacksRootColor = (state: State, customer: Customer): boolean => bookedBy(state, customer).some(lacksColor);

/** Makeup has a page of looks, unless what is chosen comes in none. */
export const asksLook = (state: State, customer: Customer): boolean =>
  kindOf(state) === KINDS.MAKEUP && bookedBy(state, customer).every(({ offer }) => offer.categories?.listStyle.length);

/** What has a price: makeup has one with its style only. */
export function describeBeauty(state: State): JobDetail | null {
  const { address } = state.postTask;
  // A missing color doesn't keep a package out, so the roots have a price before their color is
  // picked. A person without services is skipped, and the other one is still priced.
  const packages = customersOf(state).flatMap((customer): BeautyPackage[] => {
    const services = bookedBy(state, customer);
    return services.length === 0 || services.some(lacksStyle)
      ? []
      : [{ mainServices: services.map(({ service }) => service) }];
  });
  if (packages.length === 0) return null;
  // The order matters between two packages, so it is sent when there are two and one was set.
  const { order } = chosenIn(state);
  // Until there is an address the request needs some place to be priced for. Once there is one, no
  // taskPlace is added here.
  const { country = '', city = '', district = '' } = placeOf(state) ?? {};
  return {
    [kindOf(state).detail]: { packages, ...(packages.length > 1 && order && { type: order }) },
    ...(!address && { taskPlace: { country, city, district } }),
  };
}

// --- Choosing ---------------------------------------------------------------------------------------------------

const change =
  (customer: Customer, chosen: readonly Chosen[]): AppThunk =>
  (dispatch, getState) => {
    // The list of one person is replaced and the others are kept. No package is added: for a
    // person beyond the current count nothing changes, so setCount has to come first.
    const state = getState();
    const { packages } = chosenIn(state);
    dispatch(
      kindOf(state).slice.actions.setPackages(packages.map((one, index) => (index === customer - 1 ? chosen : one))),
    );
  };

/** Keeps what was chosen for those who are still served. */
export const setCount =
  (count: number): AppThunk =>
  (dispatch, getState) => {
    const { packages } = chosenIn(getState());
    const { setPackages, setSame } = kindOf(getState()).slice.actions;
    // From one to two the second person begins with an empty list; from two to one the second list
    // is lost.
    dispatch(setPackages(Array.from({ length: count }, (_, index) => packages[index] ?? [])));
    // One person has nobody to be the same as, and a flag left on would apply again as soon as a
    // second is added.
    if (count === 1) dispatch(setSame(false));
  };

/** Takes the place of the same service chosen before, or of every other one. */
export const choose =
  (customer: Customer, chosen: Chosen, { isOnly = false } = {}): AppThunk =>
  (dispatch, getState) => {
    // A service chosen before is replaced where it stands, so the order of the list is kept; a new
    // one goes to the end. With isOnly the rest of the list is dropped.
    const before = chosenBy(getState(), customer);
    const isKnown = before.some(({ name }) => name === chosen.name);
    if (isOnly) dispatch(change(customer, [chosen]));
    else if (isKnown)
      dispatch(
        change(
          customer,
          before.map((one) => (one.name === chosen.name ? chosen : one)),
        ),
      );
    else dispatch(change(customer, [...before, chosen]));
  };

/**
 * A name that isn't in the list removes nothing. Taking out the last one leaves an empty list,
 * which whoLacks then reports.
 */
export const remove =
  (customer: Customer, name: string): AppThunk =>
  (dispatch, getState) =>
    void dispatch(
      change(
        customer,
        chosenBy(getState(), customer).filter((one) => one.name !== name),
      ),
    );

/** All that was chosen with it, as well. */
function isHad(offers: readonly CityMainService[], chosen: Chosen): boolean {
  // The parts the place lacks are left out by booked without a word, so the result is compared
  // with the choice. One extra chosen and none found is 0 against 1, hence missing. A look that is
  // gone gives undefined, which differs even from 0 chosen extras.
  const service = booked(offers, chosen)?.service;
  const isMissing = [
    chosen.style && service?.style?.options?.length !== chosen.style.options.length,
    chosen.color && !service?.color,
    chosen.nail && !service?.nailType,
    chosen.options.some(({ name, nail }) => {
      // An option counts as had when it is offered and, if nails were chosen with it, when those
      // were found too.
      const option = named(service?.options, name);
      return !option || (nail && !option.nailType);
    }),
  ];
  return Boolean(service) && !isMissing.some(Boolean);
}

/** What isn't had at the place is chosen no more; tells whose choice it was. */
export const leaveMissing = (): AppThunk<Customer | undefined> => (dispatch, getState) => {
  // State and offer are read once, before the first change, so both people are judged by the same
  // offer. A service goes as a whole if any part of it is missing, since what is left of it isn't
  // what was chosen. With nothing missing, no change is dispatched and the answer is undefined.
  const state = getState();
  const offers = offersIn(state);
  const lacking = customersOf(state).filter((one) => chosenBy(state, one).some((chosen) => !isHad(offers, chosen)));
  for (const customer of lacking) {
    dispatch(
      change(
        customer,
        chosenBy(state, customer).filter((chosen) => isHad(offers, chosen)),
      ),
    );
  }
  return lacking[0];
};

/** Adds it, changes it, or takes it out. */
export const putOption = (
  { options, ...chosen }: Chosen,
  name: string,
  isChosen: boolean,
  nail?: ChosenNail,
): Chosen => {
  // The new option replaces the old one as a whole, so choosing it again without nails clears
  // those chosen before. The given choice isn't altered; a new one is returned for choose to
  // store.
  const option = { name, ...(nail && { nail }) };
  const isKnown = options.some((one) => one.name === name);
  if (!isChosen) return { ...chosen, options: options.filter((one) => one.name !== name) };
  return {
    ...chosen,
    options: isKnown ? options.map((one) => (one.name === name ? option : one)) : [...options, option],
  };
};
