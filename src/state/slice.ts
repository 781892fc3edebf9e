import type { UnknownAction } from 'redux';
import { keepAlike } from '@/lib/tools/objects';
import type { AppState } from './app/app';
import type { AuthState } from './app/authSlice';
import type { Choice, PostTaskState } from './booking/postTask';

// How state is written. A slice says its key, whose it is, how it begins and which action sets which field:
//
//     declare module '@/state/slice' {
//       interface RootState { postTaskLaundry?: LaundryState }
//     }
//     export const laundry = slice('postTaskLaundry', { of: 'booking', saved: true }, first, {
//       setItems: 'items',
//       setExpress: ['isExpress', true], // what `setExpress()` means
//     });
//     dispatch(laundry.actions.setItems(items));
//     useAppSelector(laundry.select(({ items }) => items)); // in thunks: laundry.read(getState()).items
//
// It is there once its code is loaded, hence the question mark: read it through itself. Read by one feature, it lives in
// that feature's folder as `slice.ts`. `others`, the last argument, answers the actions that the table does not know.
//
// A booking in the making knows of what the app proposes whether the customer chose it: its `choices`. A proposal may follow
// from others of them; what the customer chose stays until they change it:
//
//     dispatch(setDuration(4));           // chosen, also where it is what was proposed
//     dispatch(propose(setDuration(3)));  // does nothing from then on
//     dispatch(correct(setDuration(2)));  // it can't stay: the app says so, and whoever chose it still did

/** What is there from the start on, for everybody. */
interface Always {
  app: AppState;
  auth: AuthState;
  postTask: PostTaskState;
}
export interface RootState extends Always {}

/**
 * Whose a slice is, and so when it begins anew:
 * - `booking`: with the next draft (see `booking/draft.ts`), at a log-out and in another country. A sign-in keeps it, for
 *   a guest may be booking.
 * - `customer`: when another customer signs in, and in another country. While nobody is signed in it reads as new.
 * - `visitor`: at a log-out and in another country, whoever is signed in or not. It outlives the booking.
 * - `session`: at a log-out. What came before the sign-in stays, and it goes along to another country.
 * - `country`: in another country.
 * - `phone`: never.
 */
export type Owner = 'booking' | 'customer' | 'visitor' | 'session' | 'country' | 'phone';

interface Whose<State> {
  of: Owner;
  /** Outlives the run, in an entry of its own on the device. */
  saved: boolean;
  /** Fields that belong to somebody else than their slice. */
  fields?: { [Field in keyof State]?: Owner };
  /** Fields that the app proposes, as long as the customer has not chosen. */
  choices?: readonly (keyof State)[];
  /** What rests while the app does: nothing is loading when it starts. */
  atRest?: (state: State) => Partial<State>;
  /** A field that lies in the device's credential store, not with the others. */
  secret?: keyof State & string;
}

/** A key with its question mark; without one it would seem to be there before its code is. */
type SliceKey = {
  [Key in keyof RootState]-?: Key extends keyof Always ? Key : undefined extends RootState[Key] ? Key : never;
}[keyof RootState];
type StateOf<Key extends SliceKey> = NonNullable<RootState[Key]>;

/** The field that an action sets and, where the creator may be called without a value, that value. */
type Row<State> = {
  [Field in keyof State]-?: Field | readonly [field: Field, omitted: State[Field]];
}[keyof State];

// An alias, not an interface: only aliases pass for the records that `dispatch` takes.
type FieldAction<Payload> = { type: string; payload: Payload };

type Creator<State, Entry> = Entry extends readonly [infer Field extends keyof State, unknown]
  ? (value?: State[Field]) => FieldAction<State[Field]>
  : Entry extends keyof State
    ? (value: State[Entry]) => FieldAction<State[Entry]>
    : never;

export interface Slice<State, Table> {
  actions: { [Name in keyof Table]: Creator<State, Table[Name]> };
  /** The slice as who looks at it may see it. */
  read: (root: Partial<RootState>) => State;
  /** A selector of something in it. */
  select: <Value>(pick: (state: State) => Value) => (root: Partial<RootState>) => Value;
}

export type AnyState = Record<string, unknown>;

/** The app's proposal. It never replaces what the customer chose. */
export const propose = <Action extends UnknownAction>(action: Action): Action => ({ ...action, by: 'proposal' });

/** The app puts right what can't stay as it is. Who chose it does not change by that. */
export const correct = <Action extends UnknownAction>(action: Action): Action => ({ ...action, by: 'correction' });

/** By the action that sets them, as the `chosen` of the booking in the making names them. */
const choices = new Map<string, string>();

export const isChosen = ({ chosen }: PostTaskState, field: Choice): boolean => chosen.includes(`postTask.${field}`);

export interface KnownSlice extends Whose<AnyState> {
  first: AnyState;
  reduce: (state: AnyState | undefined, action: UnknownAction) => AnyState;
}

const slices = new Map<string, KnownSlice>();
const listeners = new Set<() => void>();

/** The slices whose code is loaded. */
export const knownSlices: ReadonlyMap<string, KnownSlice> = slices;

/** Calls back for each slice that comes later. */
export const onNewSlice = (listener: () => void): void => void listeners.add(listener);

/** What stays when these owners leave. */
export const withoutOwners = (
  state: AnyState,
  { of, fields }: Pick<KnownSlice, 'of' | 'fields'>,
  owners: readonly Owner[],
): AnyState => Object.fromEntries(Object.entries(state).filter(([field]) => !owners.includes(fields?.[field] ?? of)));

function empty(state: AnyState, slice: KnownSlice, owners: readonly Owner[]): AnyState {
  if (![slice.of, ...Object.values(slice.fields ?? {})].some((owner) => owner && owners.includes(owner))) return state;
  const kept = withoutOwners(state, slice, owners);
  return Object.keys(kept).length > 0 ? { ...slice.first, ...kept } : slice.first;
}

export function slice<const Key extends SliceKey, const Table extends Record<string, Row<StateOf<Key>>>>(
  key: Key,
  whose: Whose<StateOf<Key>>,
  first: StateOf<Key>,
  table: Table,
  others: (state: StateOf<Key>, action: UnknownAction) => StateOf<Key> = (state) => state,
): Slice<StateOf<Key>, Table> {
  type State = StateOf<Key>;
  const rows = Object.entries<Row<State>>(table).map(([name, row]) => {
    const [field, omitted] = Array.isArray(row) ? row : [row];
    return { name, type: `${key}/${name}`, field: field as keyof State, omitted };
  });
  const fields = new Map(rows.map(({ type, field }) => [type, field]));
  const known = {
    ...whose,
    first,
    reduce: (state: State = first, action: UnknownAction) => {
      const field = fields.get(action.type);
      return field === undefined ? others(state, action) : { ...state, [field]: action.payload };
    },
  } as unknown as KnownSlice;
  slices.set(key, known);
  for (const [type, field] of fields) {
    if (whose.choices?.includes(field)) choices.set(type, `${key}.${String(field)}`);
  }
  for (const listener of listeners) listener();

  let seen: { state?: State; byGuest?: State } = {};
  const read = (root: Partial<RootState>): State => {
    const state = (root[key] ?? first) as State;
    if (root.auth?.userToken) return state;
    // The same answer for the same state, as selectors must.
    if (seen.state !== state)
      seen = { state, byGuest: empty(state as AnyState, known, ['customer']) as unknown as State };
    return seen.byGuest as State;
  };
  const creators = rows.map(({ name, type, omitted }) => [
    name,
    (value: unknown = omitted) => ({ type, payload: value }),
  ]);
  return { actions: Object.fromEntries(creators), read, select: (pick) => (root) => pick(read(root)) };
}

/** Whose things are over when one state follows another. */
export function whoLeft(before: RootState, after: RootState): readonly Owner[] {
  if (before.app.isoCode !== after.app.isoCode) return ['booking', 'customer', 'visitor', 'country'];
  const owners: Owner[] = [];
  const isLoggedOut = before.auth.userToken && !after.auth.userToken;
  if (isLoggedOut || before.postTask.draftNumber !== after.postTask.draftNumber) owners.push('booking');
  if (isLoggedOut) owners.push('visitor', 'session');
  if (before.auth.owner !== after.auth.owner) owners.push('customer');
  return owners;
}

export const STATE_RESTORED = 'STATE/RESTORED';

type States = Readonly<Record<string, AnyState>>;

const OTHERS: readonly Owner[] = ['customer', 'visitor', 'session', 'country', 'phone'];

/** The booking in the making, whole: of each slice what belongs to it. */
export function bookingOf(root: RootState): States {
  const states = root as unknown as States;
  const own = [...slices].map(
    ([key, known]) => [key, withoutOwners(states[key] ?? known.first, known, OTHERS)] as const,
  );
  return Object.fromEntries(own.filter(([, kept]) => Object.keys(kept).length > 0));
}

/** Puts it in place of the one that is there. */
export function restoreBooking(root: RootState, booking: States): UnknownAction {
  const states = root as unknown as States;
  const payload: Record<string, AnyState> = { ...booking };
  for (const [key, known] of slices) {
    const others = empty(states[key] ?? known.first, known, ['booking']);
    if (booking[key] || others !== states[key]) payload[key] = { ...others, ...booking[key] };
  }
  return { type: STATE_RESTORED, payload };
}

/** The root reducer, over all slices that are loaded by now. */
export function reducers(state: RootState | undefined, action: UnknownAction): RootState {
  const before = (state ?? {}) as Record<string, AnyState>;
  if (action.type === STATE_RESTORED) return { ...before, ...(action.payload as object) } as unknown as RootState;
  const choice = choices.get(action.type);
  const chosen = state?.postTask.chosen ?? [];
  if (choice && action.by === 'proposal' && chosen.includes(choice)) return before as unknown as RootState;
  const after = { ...before };
  for (const [key, { reduce }] of slices) after[key] = keepAlike(before[key], reduce(before[key], action));
  if (choice && !action.by) {
    // Nothing is no choice.
    const isNothing = action.payload === null || action.payload === undefined;
    const others = chosen.filter((one) => one !== choice);
    after.postTask = { ...after.postTask, chosen: isNothing ? others : [...others, choice] };
  }
  const owners = state ? whoLeft(state, after as unknown as RootState) : [];
  for (const [key, known] of owners.length > 0 ? slices : []) {
    // What begins anew begins with this action.
    after[key] = known.reduce(before[key] && empty(before[key], known, owners), action);
  }
  const hasChanged = Object.keys(after).some((key) => after[key] !== before[key]);
  return (hasChanged ? after : before) as unknown as RootState;
}
