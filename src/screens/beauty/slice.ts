import type { OrderOfWork } from '@/components/booking/askOrderOfWork';
import type { ServiceName } from '@/lib/constants/services.ts';
import type { DetailService } from '@/lib/records/services.ts';
import { type RootState, type Slice, slice } from '@/state/slice';

// Makeup, hair and nails are booked alike: each keeps the same state under a name of its own.

/** What is chosen for nails: the kind, and how it is done. */
export interface ChosenNail {
  type: string;
  style: string;
}

/** Names from the offer of the city, which decides what they stand for. */
export interface Chosen {
  name: string;
  options: readonly { name: string; nail?: ChosenNail }[];
  /** Of makeup, with its own extras. */
  style?: { name: string; options: readonly string[] };
  /** Of hair. */
  color?: string;
  nail?: ChosenNail;
}

export interface BeautyState {
  /** One for each person who is served. */
  packages: readonly (readonly Chosen[])[];
  /** The second person gets what the first one does. */
  isSame: boolean;
  order: OrderOfWork | null;
}

const first: BeautyState = { packages: [[]], isSame: false, order: null };

declare module '@/state/slice' {
  interface RootState {
    postTaskMakeup?: BeautyState;
    postTaskHairStyling?: BeautyState;
    postTaskNail?: BeautyState;
  }
}

const OF_BOOKING = { of: 'booking', saved: true } as const;
const ACTIONS = { setPackages: 'packages', setSame: 'isSame', setOrder: 'order' } as const;

interface Kind {
  slice: Slice<BeautyState, typeof ACTIONS>;
  /** Where the service's record has its offer, and the request the choice. */
  offer: keyof Pick<DetailService, 'makeup' | 'hairStyling' | 'nail'>;
  detail: 'detailMakeup' | 'detailHairStyling' | 'detailNail';
  /** The end of the paths that price and book it. */
  path: string;
}

export const KINDS = {
  MAKEUP: {
    slice: slice('postTaskMakeup', OF_BOOKING, first, ACTIONS),
    offer: 'makeup',
    detail: 'detailMakeup',
    path: 'makeup',
  },
  HAIR_STYLING: {
    slice: slice('postTaskHairStyling', OF_BOOKING, first, ACTIONS),
    offer: 'hairStyling',
    detail: 'detailHairStyling',
    path: 'hair-styling',
  },
  NAIL: {
    slice: slice('postTaskNail', OF_BOOKING, first, ACTIONS),
    offer: 'nail',
    detail: 'detailNail',
    path: 'nail',
  },
} as const satisfies { [Name in ServiceName]?: Kind };
export type BeautyName = keyof typeof KINDS;

export type State = Pick<RootState, 'app' | 'postTask' | 'postTaskMakeup' | 'postTaskHairStyling' | 'postTaskNail'>;

/** The service that is being booked. */
export const beautyOf = ({ postTask: { service } }: Pick<State, 'postTask'>): BeautyName =>
  service && service.name in KINDS ? (service.name as BeautyName) : 'MAKEUP';
export const kindOf = (state: State): Kind => KINDS[beautyOf(state)];

export const chosenIn = (state: State): BeautyState => kindOf(state).slice.read(state);
