/*
 * Drives lists, pages and lazy parts through their states while only `fetchAPI` is faked, so the
 * real loading hooks run in between. A test sets a lasting answer with `mockResolvedValue` and
 * queues single ones with `answer`; queued ones are used up first, then the lasting one applies
 * again. What counts is the text on the screen, reached by pressing the retry button or by pulling
 * the list.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { RefreshControl, Text } from 'react-native';
import { pages } from '@/lib/backend/answers';
import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import { type ApiResult, failed, fetchAPI } from '@/lib/backend/http';
import { useLoaded, usePages } from '@/lib/backend/loaded';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import { renderScreens } from '../testing/renderScreens';
import { LazyPart } from './LazyPart';
import { ListPage } from './ListPage';
import { LoadedPage } from './LoadedPage';

// Everything else in the module stays real, `failed` among it, which the tests use to build their
// answers. Jest lifts this call above the imports, so the hooks get the fake as well.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const { getGift, getGifts } = countryFamily(PATHS.apiAsker, {
  getGift: operation<[], { _id: string }>('get-gift'),
  getGifts: list<[page: number, limit: number], { _id: string }>('get-gifts', {
    body: (page, limit) => ({ page, limit }),
  }),
});
/**
 * Two gifts to a page, so a third one has to come with another request.
 */
const gifts = pages(getGifts, 2);

const Gifts = () => (
  <ListPage
    {...usePages(gifts)}
    skeleton={<Text>On its way</Text>}
    empty={<Text>No gifts yet</Text>}
    renderItem={({ item }) => <Text>{`Gift ${item._id}`}</Text>}
  />
);

/**
 * Holds for one request. Several calls queue up and are handed out in the order of the requests.
 */
const answer = (data: unknown) =>
  jest.mocked(fetchAPI).mockResolvedValueOnce({ status: 'success', isSuccess: true, data } as ApiResult<never>);
/**
 * The rows in the order they are drawn. The pattern needs a leading "Gift ", so "No gifts yet" is
 * not counted as a row.
 */
const shown = () => screen.queryAllByText(/^Gift /).map(({ children }) => children.join(''));
const retry = () => fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
// How React Native's double of it says which one was drawn last.
const drawn = RefreshControl as unknown as { latestRef?: { props: { onRefresh: () => Promise<void> } } };
/**
 * Calls the handler directly, as there is no gesture to make here. `act` waits for the reload and
 * its state updates, so expectations may follow at once.
 */
const pull = () => act(async () => drawn.latestRef?.props.onRefresh());

test('a list is on its way, not loaded, empty, there, and there but old', async () => {
  setCountryCodeToGlobal('VN');
  // Stays in force for the whole test: each request without a queued answer fails.
  jest.mocked(fetchAPI).mockResolvedValue(failed(null));
  await renderScreens({ Gifts });
  await screen.findByText('We couldn’t load this');
  expect(screen.queryByText('No gifts yet')).toBeNull();

  // A successful answer without data counts as an empty list, not as a failure.
  answer(null);
  await retry();
  await screen.findByText('No gifts yet');

  answer([{ _id: '1' }, { _id: '2' }]);
  await pull();
  await screen.findByText('Gift 2');

  // Nothing is queued now, so this reload fails. Both gifts must stay, with the notice added to
  // them.
  await pull();
  await screen.findByText('This may be out of date.');
  expect(shown()).toEqual(['Gift 1', 'Gift 2']);
  // The new answer replaces the old rows instead of joining them: 1 and 2 go, 3 stands alone.
  answer([{ _id: '3' }]);
  await retry();
  await screen.findByText('Gift 3');
  expect(screen.queryByText('This may be out of date.')).toBeNull();
  expect(shown()).toEqual(['Gift 3']);
});

test('a row that cannot be drawn hides no other', async () => {
  // React reports an error caught by a boundary on the console; this one is intended.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const Row = ({ _id }: { _id: string }) => {
    if (_id === '2') throw new Error('lacks something');
    return <Text>{`Gift ${_id}`}</Text>;
  };
  const items = ['1', '2', '3'].map((_id) => ({ _id }));
  // Without `more` there are no further pages, and no request is made at all.
  const list = { data: items, hasFailed: false, load: async () => {}, skeleton: null, empty: <Text /> };
  await renderScreens({ Rows: () => <ListPage {...list} renderItem={({ item }) => <Row {...item} />} /> });
  await screen.findByText('Gift 3');
  expect(shown()).toEqual(['Gift 1', 'Gift 3']);
  // Exactly one, in place of row 2: the fence is around the row and not around the list.
  expect(screen.getAllByText('We couldn’t load this')).toHaveLength(1);
});

test('a list loads on while its first pages hold nothing to show', async () => {
  saveUserInfoToGlobal({ userId: 'hidden' });
  const Late = () => {
    const list = usePages(gifts);
    return (
      <ListPage
        {...list}
        data={list.data?.filter(({ _id }) => Number(_id) > 2)}
        skeleton={<Text>On its way</Text>}
        empty={<Text>No gifts yet</Text>}
        renderItem={({ item }) => <Text>{`Gift ${item._id}`}</Text>}
      />
    );
  };
  // Neither 1 nor 2 passes the filter for ids above 2, so `ListPage` gets an empty list and asks
  // for the next page by itself. That one brings 3, which passes.
  answer([{ _id: '1' }, { _id: '2' }]);
  answer([{ _id: '3' }]);
  await renderScreens({ Late });
  await screen.findByText('Gift 3');
});

const Gift = () => (
  <LoadedPage {...useLoaded(getGift)} skeleton={null}>
    {({ _id }) => <Text>{`Gift ${_id}`}</Text>}
  </LoadedPage>
);

test.each([
  ['A page', Gift],
  ['A list', Gifts],
])('%s that was deleted meanwhile is gone, and no line brings it back', async (_, Page) => {
  // The component's name, so the two runs have different users: "Gift" and "Gifts".
  saveUserInfoToGlobal({ userId: Page.name });
  jest.mocked(fetchAPI).mockResolvedValue(failed({ code: 'NETWORK_REQUEST_FAILED' }));
  await renderScreens({ Page });
  await screen.findByText('We couldn’t load this');
  // This code gives a reason why another try is useless, unlike the network failure before, so the
  // retry button has to go.
  jest.mocked(fetchAPI).mockResolvedValue(failed({ code: 'GIFT_NOT_FOUND' }));
  await retry();
  await screen.findByText(/^This is no longer here/);
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
});

test('a part whose code could not be fetched comes with the next try', async () => {
  // Made once, outside the component: `LazyPart` remembers a fetched part by this very function,
  // and a new one on each render would never be found again.
  const load = jest.fn(async () => ({ default: () => <Text>Here it is</Text> }));
  // Goes before the function given to `jest.fn`, for the first call only. The second call, made by
  // the retry, gets the part.
  load.mockRejectedValueOnce(new Error('offline'));
  await renderScreens({ Part: () => <LazyPart load={load} /> });
  await screen.findByText('We couldn’t load this');
  await retry();
  await screen.findByText('Here it is');
});
