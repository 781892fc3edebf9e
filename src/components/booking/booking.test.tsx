/*
 * Draws the price bar, the wishes and the note against a real store, and checks what they show and
 * what they hand back. Each test starts with a new store that holds a service, an address and a
 * start time. The mocked backend never answers, so a price comes only from the setPrice of a test,
 * and further dispatches stand for a changed choice or a newly arrived price.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { Provider } from 'react-redux';
import { fetchAPI } from '@/lib/backend/http';
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { PriceResult } from '@/lib/records/booking.ts';
import type { Addon, Service } from '@/lib/records/services.ts';
import { LocalizationContext, translate } from '@/lib/translations';
import { setAddress, setDateTime, setDuration, setForceTasker, setGender, setService } from '@/state/booking/booking';
import { setPrice } from '@/state/booking/price';
import { putServices } from '@/state/booking/testing';
import { createStore } from '@/state/store';
import { NotePostTask } from './NotePostTask';
import { Optional, type OptionalProps } from './Optional';
import { PriceBar } from './PriceBar';

// Only fetchAPI is replaced; the other exports stay real for the code that imports them.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

// Registers the one service these tests use. Its booking is null, as no test goes as far as
// placing one.
beforeAll(() =>
  putServices({ CLEANING: { order: { describeJob: () => ({}), price: 'home-cleaning', booking: null } } }),
);

/**
 * App reads this when it renders, so the store has to be assigned before draw is called.
 */
let store: ReturnType<typeof createStore>;

const App = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>{children}</LocalizationContext>
  </Provider>
);
const draw = (element: ReactElement) => render(element, { wrapper: App });

// The order matters here: the country is set before the store is created, and the choices are
// dispatched before a test draws anything.
beforeEach(() => {
  setCountryCodeToGlobal('VN');
  store = createStore();
  store.dispatch(setService({ _id: 'cleaning', name: 'CLEANING' } as Service));
  store.dispatch(setAddress({ city: 'Huế' }));
  // The offset is written out, so the start is the same moment whatever timezone the machine runs
  // in.
  store.dispatch(setDateTime('2030-03-04T14:00:00+07:00'));
  // A promise that never settles: a request stays open and can neither replace the price a test
  // has set nor fail.
  jest.mocked(fetchAPI).mockReturnValue(new Promise(() => {}));
  void leaveDialogs();
});

const currency = { code: 'VND', sign: '₫' };
/**
 * Children can be one string or several pieces, so they are flattened and joined. Null means that
 * the element isn't there, which differs from an empty text.
 */
const textOf = (testID: string): string | null =>
  screen.queryByTestId(testID) ? [screen.getByTestId(testID).props.children].flat().join('') : null;

/**
 * The cast lets a test name only the amounts it is about; the others stay undefined.
 */
const price = (amounts: Partial<PriceResult>) => ({ currency, ...amounts }) as PriceResult;

describe('the price bar', () => {
  // Each row holds the amounts, the price expected and the text expected struck through. The
  // struck one is cost, not baseCost: the first row strikes 270,000, not 250,000. In the second,
  // cost equals finalCost, so nothing is struck although baseCost is lower. Zero is shown as a
  // price, while a missing finalCost shows none.
  it.each<[Partial<PriceResult>, string | null, string | null]>([
    [{ finalCost: 240_000, cost: 270_000, baseCost: 250_000 }, '240,000\u00a0₫', '270,000\u00a0₫'],
    // A surcharge is part of what is paid.
    [{ finalCost: 300_000, cost: 300_000, baseCost: 240_000 }, '300,000\u00a0₫', null],
    // Nothing is rounded: this is what will be charged.
    [{ finalCost: 80.5, cost: 85 }, '80.50\u00a0₫', '85\u00a0₫'],
    [{ finalCost: 0, cost: 0 }, '0\u00a0₫', null],
    [{ cost: 270_000 }, null, null],
  ])('of %j shows %s, and %s struck through', async (amounts, shown, struck) => {
    store.dispatch(setPrice(price(amounts)));
    await draw(<PriceBar onPress={() => {}} />);
    expect(textOf('lbPrice')).toBe(shown);
    expect(textOf('lbOriginPrice')).toBe(struck);
  });

  // A new duration leaves the old price in the store but no longer fitting the choice, so the
  // first press does nothing. Once 320,000 is set for the new duration, the second press goes
  // through.
  it('leads on only with the price that belongs to the choice', async () => {
    const onPress = jest.fn();
    store.dispatch(setPrice(price({ finalCost: 240_000 })));
    await draw(<PriceBar onPress={onPress} />);
    // Inside act, so that the bar has redrawn before the button is pressed.
    await act(async () => store.dispatch(setDuration(4)));
    await fireEvent.press(screen.getByRole('button'));
    expect(onPress).not.toHaveBeenCalled();
    await act(async () => store.dispatch(setPrice(price({ finalCost: 320_000 }))));
    await fireEvent.press(screen.getByRole('button'));
    expect(onPress).toHaveBeenCalledTimes(1);
  });

  it('is there before everything is chosen, and leads on only where the price comes later', async () => {
    const onPress = jest.fn();
    // Clears the start set in beforeEach, which leaves the choice incomplete.
    store.dispatch(setDateTime(''));
    await draw(<PriceBar onPress={onPress} />);
    await fireEvent.press(screen.getByRole('button', { name: 'Next' }));
    expect(onPress).not.toHaveBeenCalled();
    // The store is the same as before; only isPricedLater is added, so it alone accounts for the
    // press that now counts.
    await screen.rerender(<PriceBar isPricedLater onPress={onPress} />);
    await fireEvent.press(screen.getByRole('button', { name: 'Next' }));
    expect(onPress).toHaveBeenCalledTimes(1);
  });

  it.each([
    [50_000, 'This booking needs a deposit of 50,000 ₫.'],
    [undefined, undefined],
  ])('tells of a deposit of %p: %s', async (depositMoney, text) => {
    // Faked before the bar is drawn, so that a timeout it starts can be run forward by the 300 ms
    // below.
    jest.useFakeTimers();
    store.dispatch(setPrice(price({ finalCost: 240_000, depositMoney })));
    await draw(<PriceBar />);
    await act(async () => jest.advanceTimersByTime(300));
    // Restored before the expectation, so that a failing one doesn't leave fake timers to the
    // tests that follow.
    jest.useRealTimers();
    // With no dialog the first entry is undefined, which is what the row without a deposit
    // expects.
    expect(readDialog()[0]).toBe(text);
  });
});

describe('wishes', () => {
  const PET: Addon = { name: 'PET', cost: 30_000 };
  const APARTMENT: Addon = { name: 'APARTMENT', cost: 20_000 };
  // Lists the switches in the order they are drawn, so the comparisons check the order too.
  const rows = () => screen.getAllByRole('switch').map(({ props }) => props.testID);
  const all: OptionalProps = {
    optional: { isAutoChooseTaskerEnabled: true, isGenderEnabled: true },
    onChangePet: () => {},
    onChangeAutoChooseTasker: () => {},
  };

  // With optional emptied, ChooseTasker goes as well as ChooseGender, though its handler is still
  // passed. The favorites need no property to appear and are taken out by the blacklist.
  it.each<[string, OptionalProps, string[]]>([
    ['all that the service fulfils', all, ['ChoosePet', 'ChooseTasker', 'ChooseFavoriteTasker', 'ChooseGender']],
    ['no gender without the flag', { ...all, optional: {} }, ['ChoosePet', 'ChooseFavoriteTasker']],
    [
      'no favorites where they are left out',
      { ...all, blacklist: ['FAV_TASKER'] },
      ['ChoosePet', 'ChooseTasker', 'ChooseGender'],
    ],
    ['favorites alone where nothing else is passed on', {}, ['ChooseFavoriteTasker']],
  ])('show %s', async (_what, props, shown) => {
    await draw(<Optional {...props} />);
    expect(rows()).toEqual(shown);
  });

  // The properties still ask for all four rows; the chosen tasker in the store takes three of them
  // away.
  it('about taskers are settled once one is chosen', async () => {
    store.dispatch(setForceTasker({ _id: 'lan' }));
    await draw(<Optional {...all} />);
    expect(rows()).toEqual(['ChoosePet']);
  });

  // PET is already among the selected add-ons when the switch is turned on. It must come back
  // once, behind the untouched APARTMENT, not a second time.
  it('pets cost once, whatever the booking held before, and leave other add-ons alone', async () => {
    const setAddons = jest.fn();
    const onChangePet = jest.fn();
    const chosen = { addons: [PET, APARTMENT], addonsSelected: [PET, APARTMENT], setAddons, onChangePet };
    await draw(<Optional {...chosen} />);
    await fireEvent(screen.getByTestId('ChoosePet'), 'valueChange', true);
    await fireEvent.press(screen.getByTestId('Pet1'));
    await fireEvent.press(screen.getByTestId('Pet0'));
    // The spaces around the text must be gone in the answer: it is reported as "fish".
    await fireEvent.changeText(screen.getByTestId('tfOtherPet'), '  fish ');
    await fireEvent.press(screen.getByTestId('btnOkPet'));
    // The whole list of calls is compared, which also proves that there was exactly one. The outer
    // array holds the calls, the next one the arguments of a call.
    expect(setAddons.mock.calls).toEqual([[[APARTMENT, PET]]]);
    expect(onChangePet.mock.calls).toEqual([[[{ name: 'CAT' }, { name: 'DOG' }, { other: 'fish' }]]]);
  });

  it('an empty answer is no wish', async () => {
    const setAddons = jest.fn();
    const onChangePet = jest.fn();
    await draw(<Optional {...all} addons={[PET]} setAddons={setAddons} onChangePet={onChangePet} />);
    for (const name of ['ChoosePet', 'ChooseGender']) {
      await fireEvent(screen.getByTestId(name), 'valueChange', true);
      // Several elements may carry this id, so the last one is taken. The cast is there because
      // at() may return undefined as far as the types know.
      await fireEvent.press(screen.getAllByTestId('btnOkPet').at(-1) as never);
      expect(screen.getByTestId(name).props.value).toBe(false);
    }
    expect(setAddons).not.toHaveBeenCalled();
    expect(onChangePet).not.toHaveBeenCalled();
    // The empty string stands for no wish about gender.
    expect(store.getState().postTask.gender).toBe('');
  });

  it('a gender follows the booking', async () => {
    store.dispatch(setGender('FEMALE'));
    await draw(<Optional {...all} gender="FEMALE" />);
    await fireEvent(screen.getByTestId('ChooseGender'), 'valueChange', false);
    expect(store.getState().postTask.gender).toBe('');
  });
});

describe('the note', () => {
  // The serviceId equals the _id of the service below, which ties this kept note to it.
  const user = { taskNoteByServiceV3: [{ serviceId: 'cleaning', note: 'Ring twice' }] };
  const props = { user, service: { _id: 'cleaning', name: 'CLEANING' as const } };

  // Each row ends with the text expected in the field and whether keeping it is offered. An empty
  // value differs from a missing one: it leaves the field empty instead of bringing "Ring twice"
  // back.
  it.each([
    ['the kept one for a new booking', {}, 'Ring twice', false],
    ['what was written for this booking', { value: 'Shy cat' }, 'Shy cat', true],
    ['nothing where that was emptied', { value: '' }, '', false],
    ['that of the task that is changed', { editTask: true, defaultValue: 'Gate 3' }, 'Gate 3', false],
  ])('begins with %s', async (_what, given, text, canKeep) => {
    const setNote = jest.fn();
    await draw(<NotePostTask {...props} {...given} setNote={setNote} />);
    expect(screen.getByTestId('taskNote').props.value).toBe(text);
    expect(Boolean(screen.queryByTestId('checkBoxNoteForAllTask'))).toBe(canKeep);
  });

  it('can be kept when it is new', async () => {
    const setNote = jest.fn();
    const setNoteForAllTask = jest.fn();
    await draw(<NotePostTask {...props} setNote={setNote} setNoteForAllTask={setNoteForAllTask} />);
    await fireEvent.changeText(screen.getByTestId('taskNote'), 'Ring once ');
    await fireEvent.press(screen.getByTestId('checkBoxNoteForAllTask'));
    // Leaving the field reports the text without its trailing space, as the expectation on setNote
    // shows.
    await fireEvent(screen.getByTestId('taskNote'), 'blur', {});
    expect(setNoteForAllTask).toHaveBeenCalledWith(true);
    expect(setNote).toHaveBeenLastCalledWith('Ring once');
    // Now the text equals the kept note, so there is nothing new to keep and the checkbox must go.
    await fireEvent.changeText(screen.getByTestId('taskNote'), 'Ring twice');
    expect(screen.queryByTestId('checkBoxNoteForAllTask')).toBeNull();
  });
});
