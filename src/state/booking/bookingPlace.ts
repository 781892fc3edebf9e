import { HomeType } from '@/lib/constants/services.ts';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { tell } from '@/lib/dialogs/dialogs';
import { type Place, writeStreet } from '@/lib/places/place';
import { checkSupportCityAndAlert, findTaskCity } from '@/lib/places/servedCities';
import type { User } from '@/lib/records/account.ts';
import { placesHere } from '@/lib/rules/people';
import { correct, type RootState } from '@/state/slice';
import type { AppThunk } from '@/state/store';
import { setAddons, setAddress, setDateOptions, setDateTime, setHomeNumber, setHomeType } from './booking';
import { proposeStart } from './draft';
import type { PostTaskState } from './postTask';
import { serviceRow } from './services';

// Where the job is done: how a saved place, or one from the map, becomes the booking's.

/** The place of the booking in the making, whole. Whoever pays for an apartment has one, whatever was saved of the place. */
export const draftPlace = ({ address, homeNumber, homeType, addons }: PostTaskState): Place => ({
  ...address,
  description: homeNumber,
  homeType: addons.some(({ name }) => name === HomeType.Apartment) ? HomeType.Apartment : homeType || undefined,
});

/** How the steps after it name that place: two flats of one house differ. */
export const draftStreet = ({ postTask }: Pick<RootState, 'postTask'>): string => writeStreet(draftPlace(postTask));

/**
 * The places that a booking can choose from. The place that the booking holds already is among them, so that a guest finds it again, also after signing in.
 */
export function placesToChoose(user: User | null, draft: PostTaskState): readonly Place[] {
  const { service, address } = draft;
  const own = serviceRow(service?.name)?.address?.places;
  if (own) return own(user);
  const saved = placesHere(user);
  if (!address || saved.some((place) => place.address === address.address)) return saved;
  return [...saved, draftPlace(draft)];
}

/** Whoever is met at a place: the customer, also one who signs in later, unless the place names somebody. */
export const contactAt = (place: Place, user: User | null): Pick<Place, 'contact' | 'phoneNumber' | 'countryCode'> => ({
  contact: place.contact || user?.name,
  phoneNumber: place.phoneNumber || user?.phone,
  countryCode: place.countryCode || user?.countryCode,
});

/** 14:00 stays 14:00, also where the clocks are an hour ahead. */
function onClockOf(timezone: string, date: string, before: string): string {
  const hour = DateTimeHelpers.formatToString({ date, timezone: before }).slice(0, '2030-03-04T14:00:00'.length);
  return DateTimeHelpers.formatToString({ date: hour, timezone, keepLocalTime: true });
}

/** What the customer reads of the job. A city that lacks some of it makes it shorter. */
const countChoices = (state: RootState): number =>
  (serviceRow(state.postTask.service?.name)?.step4?.facts?.(state) ?? []).flatMap(
    (fact) => fact?.value.split(', ') ?? [],
  ).length;

/** Takes a place over as it is. What was said of another one does not count here. */
export const takePlace =
  (place: Place): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { postTask, app } = state;
    const { lat, lng, country, district, address, shortAddress, homeType = '', description = '' } = place;
    // Places of before may spell their city as the maps do.
    const city = findTaskCity(place.city);
    dispatch(
      setAddress({
        lat,
        lng,
        country,
        city,
        district,
        address,
        shortAddress,
        ...contactAt(place, app.user),
        isAddressMaybeWrong: Boolean(place.isAddressMaybeWrong),
      }),
    );
    dispatch(setHomeType(homeType));
    dispatch(setHomeNumber(description));
    if (address !== postTask.address?.address || homeType !== postTask.homeType) {
      dispatch(setAddons(postTask.addons.filter(({ name }) => name !== HomeType.Apartment)));
    }
    const before = DateTimeHelpers.getTimezoneByCity(postTask.address?.city);
    const timezone = DateTimeHelpers.getTimezoneByCity(city);
    if (!postTask.address) {
      // What was proposed without a place is on nobody's clock.
      if (postTask.date) dispatch(proposeStart());
      return;
    }
    if (before !== timezone) {
      const move = (date: string) => onClockOf(timezone, date, before);
      const { otherClock } = serviceRow(postTask.service?.name)?.order ?? {};
      if (postTask.date) dispatch(correct(setDateTime(move(postTask.date))));
      const options = postTask.dateOptions.map((option) => ({ ...option, date: move(option.date) }));
      dispatch(setDateOptions(options));
      if (otherClock) dispatch(otherClock(move));
    }
    // Where the service asks about the place itself, it says more.
    const isTold = Boolean(serviceRow(postTask.service?.name)?.address?.ask);
    const isElsewhere = postTask.address.city !== city;
    if (isElsewhere && !isTold && countChoices(getState()) < countChoices(state)) {
      void tell('STEP_1.NOT_IN_CITY', { values: { city } });
    }
  };

/** The customer picks a place. False where we don't work at the moment; the customer reads that at once. */
export const choosePlace =
  (place: Place): AppThunk<boolean> =>
  (dispatch) => {
    if (!checkSupportCityAndAlert(findTaskCity(place.city))) return false;
    dispatch(takePlace(place));
    return true;
  };
