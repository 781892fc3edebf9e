/*
 * Tests the root reducer together with the persistor: what is saved, what the next start finds,
 * and what is emptied when a customer, a session or a country ends. One slice for each owner is
 * registered as the module loads, and the slice registry is shared by the stores created here. A
 * restart is played by flushing one store and restoring a second from the same key-value storage.
 * Entries left by one test are therefore removed before the next.
 */
import { changeRemoteConfigSetting } from '@/lib/backend/secureConfig';
import * as navigation from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { Settings } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { keyValue } from '@/platform/keyValue';
import {
  AppSelector,
  markIntroduced,
  setFirstOpen,
  setIsoCode,
  setSurveyDataAction,
  setVoiceCallTokenV2,
  showLoading,
  withLoading,
} from './app/app';
import { AUTH_LOGOUT, AUTH_SIGN_IN, type SignInRecord } from './app/authSlice';
import { setService } from './booking/booking';
import { endDraft } from './booking/draft';
import { keepBooking, resumeBooking } from './booking/leftBooking';
import { registerServices } from './booking/services';
import { createPersistor } from './persistence';
import { setLoadingInitApp, signIn } from './session/auth';
import { type Owner, STATE_RESTORED, slice } from './slice';
import { store as appStore, createStore } from './store';

interface Note {
  text: string;
  count: number;
}
declare module '@/state/slice' {
  interface RootState {
    ofBooking?: Note;
    ofCustomer?: Note;
    ofVisitor?: Note;
    ofSession?: Note;
    ofCountry?: Note;
    ofPhone?: Note;
    late?: Note;
    later?: Note;
    sending?: Note;
    /**
     * Required on purpose: `SliceKey` leaves out keys that can't be undefined, and the type checks
     * below rely on this one being refused.
     */
    withoutQuestionMark: Note;
  }
}

const session = (userId: string): SignInRecord => ({
  userId,
  token: 'open-sesame',
  refreshToken: 'open-again',
  expiredAt: '2030-01-01T00:00:00Z',
  isoCode: 'VN',
});
const signInAs = (userId: string) => ({ type: AUTH_SIGN_IN, payload: session(userId) });

const first: Note = { text: '', count: 0 };
/**
 * The order matters: the expected results in `CASES` are matched to these owners by position.
 */
const OWNERS = ['booking', 'customer', 'visitor', 'session', 'country', 'phone'] as const satisfies readonly Owner[];
const KEYS = {
  booking: 'ofBooking',
  customer: 'ofCustomer',
  visitor: 'ofVisitor',
  session: 'ofSession',
  country: 'ofCountry',
  phone: 'ofPhone',
} as const;
/**
 * Registered before the first store is created, so the reducer runs over them from its first
 * action. With two owners in one slice, a test sees whether emptying goes field by field.
 */
const slices = OWNERS.map((of) =>
  // In each, the count belongs to the customer.
  slice(KEYS[of], { of, saved: true, fields: { count: 'customer' } }, first, {
    setText: 'text',
    setCount: 'count',
  }),
);

/** The app starts: a new store with what the last one left. */
async function start() {
  // Storage is all that two calls share. Whatever a test wants to find again has to be flushed
  // before it calls this a second time.
  const store = createStore();
  const persistor = createPersistor(store);
  await persistor.restoreState();
  return { store, persistor };
}

const entries = async () => (await keyValue.names()).filter((name) => name.startsWith('persist:'));
const savedTexts = async (): Promise<string> =>
  (await keyValue.readMany(await entries())).map(([, text]) => text).join();

beforeEach(async () => {
  // Only the entries of saved slices go; other values on the device stay.
  await Promise.all((await entries()).map(keyValue.remove));
});

/** Never called: types take no slice that does not say whose it is, nor one that seems to be there before its code. */
void (() => {
  // @ts-expect-error An owner is missing.
  slice('late', { saved: false }, first, {});
  // @ts-expect-error Nobody is called that.
  slice('late', { of: 'nobody', saved: false }, first, {});
  // @ts-expect-error Its key has no question mark.
  slice('withoutQuestionMark', { of: 'phone', saved: false }, first, {});
  // @ts-expect-error There is no such field.
  slice('late', { of: 'phone', saved: false }, first, { setName: ['name', 'LATE/NAME'] });
});

describe('the saved state', () => {
  it('is there at the next start, with every loading flag at rest and no old call to update', async () => {
    const { store, persistor } = await start();
    store.dispatch(setIsoCode('TH'));
    store.dispatch(showLoading());
    store.dispatch({ type: 'app/setNewVersionInfo', payload: { isShow: true, isForce: true, link: '' } });
    store.dispatch(setLoadingInitApp(false));
    await persistor.flush();
    const { app, auth } = (await start()).store.getState();
    expect(app).toMatchObject({ isoCode: 'TH', isLoading: false, isLoadingRefreshHome: false, newVersionInfo: null });
    expect(auth.isLoading).toBe(false);
  });

  it.each(['app', 'auth', 'postTask'] as const)('of %s gets the fields that came after it was written', async (key) => {
    const fresh = createStore().getState()[key];
    // An entry with none of today's fields. The restored slice must have all of them from its
    // initial state, and the unknown `former` is kept beside them.
    await keyValue.write(`persist:${key}`, JSON.stringify({ former: 1 }));
    const restored = (await start()).store.getState()[key];
    expect(Object.keys(restored).sort()).toEqual([...Object.keys(fresh), 'former'].sort());
  });

  // The first text can't be parsed at all; the other three are valid JSON but no record of fields.
  // Each must bring `app` back to its initial state and leave the sign-in in `auth` alone.
  it.each(['{"isoCode":', '[]', 'null', '7'])('costs one slice where it is damaged: %s', async (damaged) => {
    const { store, persistor } = await start();
    store.dispatch(setIsoCode('TH'));
    store.dispatch(signInAs('mai'));
    await persistor.flush();
    await keyValue.write('persist:app', damaged);
    const { app, auth } = (await start()).store.getState();
    expect(app).toEqual(createStore().getState().app);
    expect(auth.userToken?.userId).toBe('mai');
  });

  it('holds neither keys nor tokens', async () => {
    const { store, persistor } = await start();
    const AWS3Config = { keyPrefix: '', bucket: '', region: '', accessKey: 'hidden', secretKey: 'hidden' };
    store.dispatch({ type: 'app/setSetting', payload: { AWS3Config, settingRating: 'NEVER' } });
    store.dispatch({ type: 'app/updateUser', payload: { _id: 'mai', voiceCallToken: 'hidden' } });
    store.dispatch(setVoiceCallTokenV2('hidden'));
    await persistor.flush();
    // This proves that the settings were written. Without it, the next check would also pass if
    // nothing had been saved.
    expect(await savedTexts()).toContain('NEVER');
    expect(await savedTexts()).not.toContain('hidden');
  });

  it('is written only where it changed', async () => {
    const { store, persistor } = await start();
    const write = jest.spyOn(keyValue, 'write');
    // The state does change here, but only in a flag that is at rest when saved, so the entry
    // would read the same as before.
    store.dispatch(showLoading());
    await persistor.flush();
    expect(write).not.toHaveBeenCalled();
    store.dispatch(setFirstOpen());
    await persistor.flush();
    expect(write.mock.calls.map(([name]) => name)).toEqual(['persist:app']);
    // The backend says the same once more.
    const answer = () => setSurveyDataAction({ surveyId: 'spring', reward: { point: 5 } });
    store.dispatch(answer());
    await persistor.flush();
    // Drops the write caused by the first answer. The second is a new object with equal content,
    // so comparing by identity alone would write again.
    write.mockClear();
    store.dispatch(answer());
    await persistor.flush();
    expect(write).not.toHaveBeenCalled();
    write.mockRestore();
  });

  it('forgets what was given up, also where it had been on its way', async () => {
    const sending = slice(
      'sending',
      { of: 'phone', saved: true, atRest: ({ text }) => ({ text: text.trim() }) },
      first,
      {
        setText: 'text',
      },
    );
    const { store, persistor } = await start();
    // The first round saves 'a post ' and finds 'a post', the form that `atRest` gives. The second
    // must replace it with the empty text: were an empty field left out when saving, the old post
    // would come back.
    for (const text of ['a post ', '']) {
      store.dispatch(sending.actions.setText(text));
      await persistor.flush();
      expect(sending.read((await start()).store.getState()).text).toBe(text.trim());
    }
  });

  describe.each([
    ['of a customer whose session ended', 'mai'],
    ['that a guest was asked to sign in for', undefined],
  ])('has the booking %s', (_, maker) => {
    const isOpen = jest.spyOn(navigation, 'isOpen');
    const go = jest.spyOn(navigation, 'go').mockReturnValue();
    const HOUR = 3_600_000;

    // Plays two runs: in the first a booking is begun and kept, in the second `who` signs in and
    // resumes it `after` hours later. Gives the id of the resumed service, or false where no
    // navigation took place.
    async function comeBack(who: string, after: number, meanwhile: (store: ReturnType<typeof createStore>) => void) {
      registerServices([
        { name: 'IRONING', kind: 'cleaning', way: ['PostTaskStep4'], load: async () => ({}) as never },
      ]);
      const { store, persistor } = await start();
      // Signing in before the service is set makes the booking this customer's. Without a maker it
      // remains a guest's, and there is no log-out either.
      if (maker) store.dispatch(signInAs(maker));
      store.dispatch(setService({ _id: 'ironing', name: 'IRONING' } as Service));
      // Only while `keepBooking` runs does navigation report a screen as open.
      isOpen.mockReturnValue(true);
      store.dispatch(keepBooking());
      isOpen.mockReturnValue(false);
      if (maker) store.dispatch({ type: AUTH_LOGOUT });
      meanwhile(store);
      await persistor.flush();
      // Navigation from the first run must not count, as the result depends on whether `go` was
      // called.
      go.mockClear();
      const next = (await start()).store;
      next.dispatch(signInAs(who));
      // The inner `Date.now()` still gives the real time, because a fresh spy calls through until
      // its return value is set. With `after` at 24, the clock then stands 86,400,000 ms ahead.
      const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + after * HOUR);
      await next.dispatch(resumeBooking());
      clock.mockRestore();
      return go.mock.calls.length > 0 && next.getState().postTask.service?._id;
    }

    it('where it was, for whom it is and for a while', async () => {
      expect(await comeBack('mai', 1, () => {})).toBe('ironing');
      // A booking made by 'mai' is not shown to 'huy', whereas a guest's goes to whoever signs in
      // next.
      expect(await comeBack('huy', 1, () => {})).toBe(maker ? false : 'ironing');
      expect(await comeBack('mai', 24, () => {})).toBe(false);
      expect(await comeBack('mai', 1, ({ dispatch }) => dispatch(endDraft()))).toBe(false);
    });
  });

  it('never holds a token, not even one that somebody could decipher', async () => {
    const { store, persistor } = await start();
    await changeRemoteConfigSetting(() => ({ DECRYPT_KEY: 'key' }));
    await store.dispatch(signIn(session('mai')));
    await persistor.flush();
    // Comparing the list of field names also catches a token saved in another form, which the text
    // search below could not recognise.
    expect(Object.keys(JSON.parse((await keyValue.read('persist:auth')) ?? '').userToken)).toEqual([
      'expiredAt',
      'userId',
      'isoCode',
    ]);
    expect(await savedTexts()).not.toMatch(/open-(sesame|again)/);
  });
});

describe('a slice whose code comes late', () => {
  const join = (key: 'late' | 'later' = 'late') =>
    slice(key, { of: 'phone', saved: true }, first, {
      setText: 'text',
      setCount: 'count',
    });

  // Saved and new values are merged by field: the entry says count 7, the action sets 1 before the
  // reading ends, so 1 stays and only the text comes from the entry.
  it('finds what was saved; what is set while it is read stays', async () => {
    await keyValue.write('persist:late', '{"text":"of the last run","count":7}');
    const { store, persistor } = await start();
    const late = join();
    expect(late.read(store.getState())).toBe(first);
    store.dispatch(late.actions.setCount(1));
    await persistor.restoring();
    expect(late.read(store.getState())).toEqual({ text: 'of the last run', count: 1 });
    await persistor.flush();
    expect(JSON.parse((await keyValue.read('persist:late')) ?? '')).toMatchObject({
      text: 'of the last run',
      count: 1,
    });
  });

  it('is there with the others when it comes while they are read', async () => {
    await keyValue.write('persist:later', '{"text":"of the last run"}');
    const { readMany } = keyValue;
    jest.spyOn(keyValue, 'readMany').mockImplementationOnce((names) => {
      // The slice registers after the list of names has been handed over and before anything is
      // read. `start` waits for `restoreState` alone, so that must cover the latecomer as well.
      join('later');
      return readMany(names);
    });
    const { store } = await start();
    expect(store.getState().later?.text).toBe('of the last run');
  });

  it('costs nothing else where it is damaged', async () => {
    await keyValue.write('persist:late', '{"text":');
    const { store, persistor } = await start();
    store.dispatch(setIsoCode('TH'));
    const late = join();
    await persistor.restoring();
    expect(late.read(store.getState())).toEqual(first);
    expect(store.getState().app.isoCode).toBe('TH');
  });
});

describe('what ends with its owner', () => {
  const filled: Note = { text: 'filled', count: 1 };
  type Store = typeof appStore;

  /** A customer in Vietnam who has used everything. */
  async function used() {
    const run = await start();
    // Country and customer have to be set before the slices are filled, since a change of either
    // would empty some of them again.
    run.store.dispatch(setIsoCode('VN'));
    run.store.dispatch(signInAs('mai'));
    for (const { actions } of slices) {
      run.store.dispatch(actions.setText(filled.text));
      run.store.dispatch(actions.setCount(filled.count));
    }
    await run.persistor.flush();
    return run;
  }

  // Each row holds a name, what happens, and the six results in the order of `OWNERS`. For another
  // customer only the owner 'customer' leaves: the draft's slice keeps its text and its count
  // falls from 1 to 0, while the customer's own slice loses both. Another country also ends
  // booking, visitor and country, so only the texts of session and phone remain.
  const CASES: [string, (store: Store) => unknown, Partial<Note>[]][] = [
    ['the same customer', (store) => store.dispatch(signInAs('mai')), [filled, filled, filled, filled, filled, filled]],
    [
      'another customer',
      (store) => store.dispatch(signInAs('lan')),
      [{ text: 'filled', count: 0 }, first, ...OWNERS.slice(2).map(() => ({ text: 'filled', count: 0 }))],
    ],
    [
      'the same customer after a log-out',
      (store) => {
        // The log-out ends booking, visitor and session, which empties their texts. The counts
        // stay in the state, because the same customer returns and 'customer' never leaves.
        store.dispatch({ type: AUTH_LOGOUT });
        store.dispatch(signInAs('mai'));
      },
      [{ text: '', count: 1 }, filled, { text: '', count: 1 }, { text: '', count: 1 }, filled, filled],
    ],
    [
      'the same customer in another country',
      (store) => store.dispatch(setIsoCode('TH')),
      [first, first, first, { text: 'filled', count: 0 }, first, { text: 'filled', count: 0 }],
    ],
  ];

  it.each(CASES)(
    '%s finds of a draft, a customer’s, a visitor’s, a session’s, a country’s and a phone’s slice',
    async (_, act, expected) => {
      const { store } = await used();
      act(store);
      expect(slices.map(({ read }) => read(store.getState()))).toMatchObject(expected);
    },
  );

  it.each(CASES)('%s finds the same where the code of these slices was not loaded', async (_, act, expected) => {
    await used();
    // A separate module registry gives a store that has never heard of the slices above. It has to
    // apply the same rules to their saved entries, without their code. `require` is needed to load
    // the store inside this registry.
    await jest.isolateModulesAsync(async () => {
      const others = require('./store') as typeof import('./store');
      await others.persistor.restoreState();
      act(others.store);
      await others.persistor.flush();
    });
    // Back among the outer modules the slices are known again, so their `read` shows what the
    // other store left in storage.
    const { store } = await start();
    expect(slices.map(({ read }) => read(store.getState()))).toMatchObject(expected);
  });

  it('shows nobody what is a customer’s while nobody is signed in', async () => {
    const { store } = await used();
    store.dispatch({ type: AUTH_LOGOUT });
    const seen = () => slices.map(({ read }) => read(store.getState()));
    // After the log-out the counts are still 1 in the state, but `read` shows 0 to a guest.
    // Country and phone keep their texts.
    expect(seen()).toEqual([first, first, first, first, { text: 'filled', count: 0 }, { text: 'filled', count: 0 }]);
    // Compared by identity: a guest's view is a newly built object, and one built at each call
    // would look like a change to whoever selects from it.
    expect(seen().every((state, index) => state === seen()[index])).toBe(true);
  });
});

it('keeps country, language and settings at a log-out and forgets the customer', () => {
  const store = createStore();
  const settings = { services: [] as readonly Service[] } as Settings;
  const kept = { isoCode: 'TH', locale: 'th', isNextChooseCountry: true, isFirstOpen: false, settings, cites: [{}] };
  store.dispatch(signInAs('mai'));
  const app = { ...store.getState().app, ...kept, referralCode: 'MAI', user: { _id: 'mai' } as User };
  // Puts all fields in at once. The reducer returns early for this action, so the change of
  // country inside it empties nothing.
  store.dispatch({ type: STATE_RESTORED, payload: { app } });
  store.dispatch(markIntroduced('MASSAGE'));
  store.dispatch({ type: AUTH_LOGOUT });
  // The whole slice is compared, so `referralCode` and `user` must be back at their initial
  // values, and any other field that outlived the log-out would fail the test.
  expect(store.getState().app).toEqual({
    ...createStore().getState().app,
    ...kept,
    // Whoever comes back reads all other introductions again.
    introduced: ['PATIENT_CARE', 'ELDERLY_CARE', 'CHILD_CARE'],
  });
});

// Uses the app's own store, since `withLoading` takes none as an argument.
it('shows the loading overlay until the last one who needs it is done', async () => {
  const isLoading = () => AppSelector.isLoading(appStore.getState());
  let finish = () => {};
  // Stays pending until `finish` is called and holds the overlay meanwhile. The rejected call and
  // the on-off pair that follow may each give back only their own hold.
  const slow = withLoading(new Promise<void>((done) => (finish = done)));
  await expect(withLoading(() => Promise.reject(new Error('no')))).rejects.toThrow('no');
  appStore.dispatch(showLoading());
  appStore.dispatch(showLoading(false));
  expect(isLoading()).toBe(true);
  finish();
  await slow;
  expect(isLoading()).toBe(false);
});
