/*
 * Tests the checks on a place, the limiter of paid look-ups and the map screen. The first two are
 * called directly, with a city list set globally and a mocked clock. The screen is rendered whole
 * with the real store and texts, while navigation, position and permissions are replaced. The
 * limiter test relies on the order of its steps, since stored times and pauses carry over from one
 * to the next.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { GlobalHolders } from '@/components/panels/GlobalHolders';
import { setCitiesGlobal } from '@/lib/globals';
import type { ScreenProps } from '@/lib/navigation';
import type { SupportCity } from '@/lib/records/foundation.ts';
import { LocalizationContext, translate } from '@/lib/translations';
import { keyValue } from '@/platform/keyValue';
import { maps } from '@/platform/maps';
import { openSettingsPage } from '@/platform/permissions';
import { getCurrentLocation } from '@/platform/position';
import { store } from '@/state/store';
import { correctArea, findProblem } from './findProblem';
import MapPicker from './MapPicker';
import { MAX_REQUESTS, useGeocodeLimiter } from './useGeocodeLimiter';

// The map is rendered without a navigator around it, so the hooks that would ask one get fixed
// answers.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({}),
  useIsFocused: () => true,
}));
// The module that tells a refusal from other failures stays real; just the reading of the position
// is replaced, so the errors made below are judged by the true rule.
jest.mock('@/platform/position', () => ({
  ...jest.requireActual<object>('@/platform/position/refusal'),
  getCurrentLocation: jest.fn(),
}));
jest.mock('@/platform/permissions', () => ({
  // Permission stays denied, which leaves the settings page as the way on.
  requestPermission: async () => ['denied'],
  hasSettingsPage: true,
  openSettingsPage: jest.fn(),
}));

describe('a place', () => {
  // Name and key are the same here. Without parts the list of sub-districts is empty, and such a
  // district asks for none.
  const district = (name: string, parts: string[] = []) => ({
    name,
    key: name,
    subDistrict: parts.map((part) => ({ name: part, key: part })),
  });
  const cities = [
    { name: 'Hồ Chí Minh', key: 'Hồ Chí Minh', district: [district('Quận 3'), district('Thủ Đức', ['An Phú'])] },
  ] as unknown as SupportCity[];
  // findProblem takes the cities as an argument for its first check, but the district look-ups are
  // given no list and rely on the global one.
  beforeEach(() => setCitiesGlobal(cities));

  // The checks stop at the first problem: Đà Lạt fails by its city before its district is looked
  // at, an empty district counts as missing information, and Linh Đông fails because Thủ Đức has
  // parts and this is not one of them.
  it.each([
    ['Hồ Chí Minh', 'Quận 3', undefined, null],
    ['Thành phố Hồ Chí Minh', 'Thủ Đức', 'Phường An Phú', null],
    ['Lâm Đồng', 'Đà Lạt', undefined, 'NOT_SUPPORT_CITY'],
    ['Hồ Chí Minh', '', undefined, 'MISS_INFO_ADDRESS'],
    ['Hồ Chí Minh', 'Quận 7', undefined, 'NOT_SUPPORT_DISTRICT'],
    ['Hồ Chí Minh', 'Thủ Đức', 'Linh Đông', 'NOT_SUPPORT_SUB_DISTRICT'],
  ])('in %s, %s, %s: %s', (city, name, subDistrict, problem) =>
    expect(findProblem({ city, district: name, subDistrict }, cities)).toBe(problem),
  );

  it.each([
    ['a district whose name holds another', { district: 'Quận 10' }, false],
    ['a district with parts', { district: 'Quận 1' }, true],
    ['a part whose name holds another', { district: 'Quận 1', subDistrict: 'Bến Thành' }, false],
  ])('keeps the picked name of %s', (_, picked, lacksSubDistrict) => {
    // The names overlap on purpose: "Quận 10" contains "Quận 1", and "Bến Thành" contains "Bến". A
    // loose match on a picked name could end at the wrong one.
    const districts = [district('Quận 1', ['Bến Thành', 'Bến']), district('Quận 10')];
    setCitiesGlobal([{ name: 'Huế', key: 'Huế', district: districts }] as unknown as SupportCity[]);
    // The place arrives with "Q10", which the picked district replaces. With "Quận 1" and no part
    // picked, lacksSubDistrict must be true, as that district has parts.
    const answer = correctArea({ city: 'Huế', district: 'Q10' }, picked);
    expect(answer).toMatchObject({ corrected: picked, lacksSubDistrict });
  });

  // The third argument lets any city pass, even with an empty list, so the district check is the
  // one that answers.
  it('in any city still needs a district that we know', () =>
    expect(findProblem({ city: 'Lâm Đồng', district: 'Đà Lạt' }, [], true)).toBe('NOT_SUPPORT_DISTRICT'));
});

it('looks ten times in five minutes, then pauses for five, also where the first looks are long past', async () => {
  const now = jest.spyOn(Date, 'now');
  // Sets the clock to so many minutes from a fixed start; negative counts go back before it.
  const minutes = (count: number) => now.mockReturnValue(1_800_000_000_000 + count * 60_000);
  // A new hook has a pause of its own, while the stored times are shared by all of them.
  const newMap = async () => (await renderHook(useGeocodeLimiter)).result.current.checkRequestLimit;
  // This is no valid JSON, so the stored list has to be read as empty instead of failing the first
  // look.
  await keyValue.write('geocode_requests', 'damaged');

  const look = await newMap();
  minutes(0);
  for (let count = 0; count < MAX_REQUESTS; count++) expect(await look()).toBe(true);
  // The ten looks of minute 0 are 4 minutes old and still count, so this one is refused and starts
  // a pause until minute 9.
  minutes(4);
  expect(await look()).toBe(false);
  // The ten looks are now past the five-minute window, yet the pause until minute 9 still holds
  // for this map.
  minutes(6);
  expect(await look()).toBe(false);
  // Another map of this phone knows of the looks, not of the pause.
  expect(await (await newMap())()).toBe(true);
  minutes(9);
  expect(await look()).toBe(true);
  // The clock was set back by an hour.
  minutes(-60);
  // The stored looks of minutes 6 and 9 lie 66 and 69 minutes ahead of this clock. Their distance
  // is beyond the window, so they are dropped.
  expect(await (await newMap())()).toBe(true);
  now.mockRestore();
});

/**
 * The English texts are the real ones, which is why buttons can be found by their visible names.
 */
const openMap = () =>
  render(
    <Provider store={store}>
      <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>
        <GlobalHolders>
          <MapPicker {...({ route: { params: {} } } as ScreenProps<'Map'>)} />
        </GlobalHolders>
      </LocalizationContext>
    </Provider>,
  );

it('searches for what is typed, not for what was taken back', async () => {
  jest.useFakeTimers();
  const search = jest.spyOn(maps, 'search').mockResolvedValue({ status: 'OK', predictions: [] });
  await openMap();
  // "ky dong" gets no time to pass before "ky" replaces it, and "ky" is too short to search. After
  // "le loi" 2000 ms go by, longer than the pause of 1000, so one search is left.
  for (const text of ['ky dong', 'ky', 'le loi']) {
    await fireEvent.changeText(screen.getByTestId('txtInputAddress'), text);
    if (text !== 'ky dong') await act(async () => void (await jest.advanceTimersByTimeAsync(2000)));
  }
  expect(search.mock.calls.map(([text]) => text)).toEqual(['le loi']);
  search.mockRestore();
  jest.useRealTimers();
});

it('leads to the settings where the position is kept private, and says nothing where there is just none', async () => {
  // Taken in this order by the two presses: the first error has no code and counts as no position,
  // the second has a code equal to its PERMISSION_DENIED and counts as a refusal.
  const failures = [new Error('No satellite'), Object.assign(new Error('Private'), { code: 1, PERMISSION_DENIED: 1 })];
  jest.mocked(getCurrentLocation).mockImplementation(async () => {
    throw failures.shift();
  });
  await openMap();
  await fireEvent.press(screen.getByRole('button', { name: 'Choose on the map' }));
  const locate = () => act(async () => void (await fireEvent.press(screen.getByTestId('btnCurrentLocation'))));
  await locate();
  expect(screen.queryByRole('dialog')).toBeNull();
  await locate();
  await fireEvent.press(await screen.findByRole('button', { name: 'Open settings' }));
  await waitFor(() => expect(openSettingsPage).toHaveBeenCalled());
});
