/*
 * Draws small screens with the hooks of `./loaded` inside a navigation stack and compares their
 * text with a backend list held in memory. A test changes `list`, `isDown` or `isSlow`, then acts
 * by a button, the app's phase, `changeLoaded` or `markStale`, and waits for the new text. The
 * calls of `getRows` tell what was asked for, those of `drawn` whether `List` was drawn again.
 * Loaded answers outlive a test, since the query client belongs to the module; a new customer
 * before each test keeps them apart.
 */
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { AppState, type AppStateStatus, Button, Text } from 'react-native';
import { saveUserInfoToGlobal, setLocaleGlobal } from '@/lib/globals';
import { changeLoaded, markStale, pages } from './answers';
import { type ApiResult, answered, failed } from './http';
import { useLoaded, useOffered, usePages } from './loaded';

interface Row {
  _id: string;
}
const rows = (...ids: (string | number)[]): Row[] => ids.map((_id) => ({ _id: String(_id) }));
const write = (list: readonly Row[] | undefined) =>
  list ? `[${list.map(({ _id }) => _id).join(' ')}]` : 'nothing yet';

/** The backend's list, newest first, in pages of three; each answer waits until the test lets it go. */
let list: Row[] = [];
let isDown = false;
const waiting: (() => void)[] = [];
let isSlow = false;
const getRows = jest.fn(async (page: number, size: number, _kind: string) => {
  // Cut from `list` before the waiting: an answer let go later still holds what was there when it
  // was asked for.
  const answer = isDown ? failed({ code: 'DOWN' }) : answered(list.slice((page - 1) * size, page * size));
  if (isSlow) await new Promise<void>((go) => waiting.push(go));
  return answer;
});
const news = pages(getRows, 3);

const Stack = createNativeStackNavigator();
const drawn = jest.fn();
function List() {
  // Without a dependency list this runs after each drawing of `List`, so `drawn` counts them.
  useEffect(() => drawn());
  const { data, hasFailed, load, more } = usePages(news, 'a');
  const { navigate } = useNavigation<{ navigate: (name: string) => void }>();
  return (
    <>
      <Text>
        {[write(data), hasFailed && 'failed', more?.hasFailed && 'rest failed', more && 'more']
          .filter(Boolean)
          .join(', ')}
      </Text>
      <Button title="Pull" onPress={() => void load()} />
      {/* Lists tell so more than once. */}
      <Button title="End" onPress={() => [more?.load(), more?.load()]} />
      <Button title="Open" onPress={() => navigate('Detail')} />
    </>
  );
}
function Detail() {
  const { goBack } = useNavigation();
  const { data, hasFailed } = useLoaded(getRows, 1, 2, 'b');
  return (
    <>
      <Text>{`Detail ${hasFailed ? 'failed' : write(data)}`}</Text>
      <Button title="Back" onPress={goBack} />
    </>
  );
}
function Offer() {
  const { data } = useOffered(getRows, 1, 3, 'offer');
  const { navigate } = useNavigation<{ navigate: (name: string) => void }>();
  return <Button title={`Offer ${write(data)}`} onPress={() => navigate('Detail')} />;
}
const open = (First = List) =>
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="List" component={First} />
        <Stack.Screen name="Detail" component={Detail} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
const press = (title: string) => fireEvent.press(screen.getByText(title));
const shows = (text: string) => screen.findByText(text);
/**
 * `splice(0)` also empties the record, so each use yields only the pages asked for since the last.
 */
const pagesAsked = () => getRows.mock.calls.splice(0).map(([page]) => page);

/**
 * Not set back between tests: an id used twice would find the answers of an earlier test.
 */
let visit = 0;
beforeEach(() => {
  list = rows(1, 2, 3, 4, 5, 6, 7);
  isDown = false;
  isSlow = false;
  waiting.length = 0;
  getRows.mockClear();
  saveUserInfoToGlobal({ userId: `customer ${(visit += 1)}` });
});

test('a list goes on page by page, and asks again for one that failed', async () => {
  isDown = true;
  await open();
  await shows('nothing yet, failed');
  isDown = false;
  await press('Pull');
  await shows('[1 2 3], more');
  isDown = true;
  // One press asks twice, yet page 2 is counted once for each press: the second call joins the one
  // under way.
  await press('End');
  await shows('[1 2 3], rest failed, more');
  isDown = false;
  await press('End');
  await shows('[1 2 3 4 5 6], more');
  await press('End');
  await shows('[1 2 3 4 5 6 7]');
  expect(pagesAsked()).toEqual([1, 1, 2, 2, 3]);
});

const phoneIs = (phase: AppStateStatus) =>
  act(async () => jest.mocked(AppState.addEventListener).mock.calls.forEach(([, tell]) => tell(phase)));

test('whoever comes back finds the place and what is new; a pull begins anew', async () => {
  await open();
  await shows('[1 2 3], more');
  await press('End');
  await shows('[1 2 3 4 5 6], more');
  await press('Open');
  await shows('Detail [1 2]');
  // 5 has moved up, 2 is gone.
  list = rows(5, 1, 3, 4, 6, 7, 8);
  pagesAsked();
  await press('Back');
  // Only page 1 comes anew: [5 1 3]. `renew` finds 3 as the last row known before and appends what
  // stood after it, 4 5 6, without the 5 already shown.
  await shows('[5 1 3 4 6], more');
  expect(pagesAsked()).toEqual([1]);
  await press('End');
  await shows('[5 1 3 4 6 7], more');
  await phoneIs('background');
  list = rows(9, 5, 1, 3, 4, 6, 7, 8);
  await phoneIs('active');
  // The first page is [9 5 1]: its last known row is 1, and 3 4 6 7 stood after that.
  await shows('[9 5 1 3 4 6 7], more');
  isDown = true;
  await press('Pull');
  await shows('[9 5 1 3 4 6 7], failed, more');
  isDown = false;
  await press('Pull');
  // A pull that succeeds skips `renew`, so the pages after the first are dropped.
  await shows('[9 5 1], more');
});

test('the same answer once more draws nothing anew', async () => {
  await open();
  await shows('[1 2 3], more');
  await press('Open');
  await shows('Detail [1 2]');
  drawn.mockClear();
  pagesAsked();
  await press('Back');
  await waitFor(() => expect(pagesAsked()).toEqual([1]));
  // The request alone proves nothing: its answer has to arrive before the missing drawing counts.
  await act(async () => {});
  expect(drawn).not.toHaveBeenCalled();
});

test('who comes back to an offer within a minute finds what was there, unless they have changed it', async () => {
  jest.spyOn(Date, 'now').mockReturnValue(0);
  const comeBack = async () => {
    await fireEvent.press(screen.getByText(/^Offer/));
    await shows('Detail [1 2]');
    // Cleared after `Detail` has asked for its own rows, so the count holds only what the return
    // causes.
    getRows.mockClear();
    await press('Back');
    await act(async () => {});
    return getRows.mock.calls.length;
  };
  await open(Offer);
  await shows('Offer [1 2 3]');
  jest.mocked(Date.now).mockReturnValue(59_000);
  // The answer is from 0, so at 59 s it has one second left of its minute.
  expect(await comeBack()).toBe(0);
  await fireEvent.press(screen.getByText(/^Offer/));
  // Done while the offer lies beneath `Detail`, so it is asked for only on the way back, though
  // the minute isn't over.
  await act(async () => markStale(getRows, 1, 3, 'offer'));
  await press('Back');
  await waitFor(() => expect(getRows).toHaveBeenCalledWith(1, 3, 'offer'));
  jest.mocked(Date.now).mockReturnValue(120_000);
  // Renewed at 59 s, the answer is now 61 s old.
  expect(await comeBack()).toBe(1);
  jest.mocked(Date.now).mockRestore();
});

test('nothing shows that was asked for somebody else', async () => {
  await open();
  await shows('[1 2 3], more');
  isSlow = true;
  await press('Pull');
  list = rows('private');
  // Another audience makes another key and a second request, behind the pull that is still held.
  await act(async () => saveUserInfoToGlobal({ userId: 'next' }));
  await shows('nothing yet');
  await act(async () => waiting.shift()?.());
  await shows('nothing yet');
  await act(async () => waiting.shift()?.());
  await shows('[private]');
  // The language belongs to the audience as well; `isSlow` still holds the new answer, so there is
  // nothing to show.
  await act(async () => setLocaleGlobal('vi'));
  await shows('nothing yet');
});

describe('what changes by more than loading', () => {
  const without = (id: string) => (shown: readonly Row[]) => shown.filter(({ _id }) => _id !== id);

  it('shows at once, also over an answer that was written before', async () => {
    await open();
    await shows('[1 2 3], more');
    isSlow = true;
    await press('Pull');
    list = rows('live', 1, 2, 3);
    await act(async () => changeLoaded(news, ['a'], (shown) => [...rows('live'), ...shown]));
    await shows('[live 1 2 3], more');
    await act(async () => waiting.forEach((go) => go()));
    // This is the backend's first page as it now stands; the held pull was cut as [1 2 3] before
    // 'live' came.
    await shows('[live 1 2], more');
  });

  it('stays when the work succeeds, and is taken back alone when it fails', async () => {
    await open();
    await shows('[1 2 3], more');
    let end = (_result: ApiResult<unknown>) => {};
    const work = () => new Promise<ApiResult<unknown>>((resolve) => (end = resolve));
    // `void` keeps `act` from waiting for work that ends only when the test calls `end`.
    await act(async () => void changeLoaded(news, ['a'], without('1'), work));
    await shows('[2 3], more');
    await act(async () => changeLoaded(news, ['a'], (shown) => [...rows('live'), ...shown]));
    await shows('[live 2 3], more');
    await act(async () => end(failed({ code: 'NO' })));
    // Row 1 is back in its place and 'live' stays: a failure undoes its own change, not what came
    // after it.
    await shows('[live 1 2 3], more');
    // Without arguments the change reaches the list of 'a' too; `end` now belongs to this second
    // work.
    await act(async () => void changeLoaded(news, [], without('2'), work));
    await act(async () => end(answered([])));
    await shows('[live 1 3], more');
  });

  it('loads anew where it is stale', async () => {
    await open();
    await shows('[1 2 3], more');
    list = rows(0, 1, 2, 3, 4);
    await act(async () => markStale(news, 'b'));
    await shows('[1 2 3], more');
    await act(async () => markStale(news));
    // `renew` again: the first page is [0 1 2], its last known row 2, after which 3 stood.
    await shows('[0 1 2 3], more');
  });
});
