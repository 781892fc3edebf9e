/*
 * Keeps what is chosen for a massage and derives from it what is priced, shown and booked. The
 * state holds names and answers only; choiceOf looks them up in the offer of the current city,
 * chosenPackages keeps the finished ones, and describeMassage makes the job detail of them.
 * Choices that do not apply at the moment stay stored and are passed over on reading, so they
 * return when the city or the number of people changes back. Writing goes through SET, reading
 * through FIELDS.
 */
import type { Gender } from '@/lib/constants/services.ts';
import type { DetailMassage, MassageBookingPackage } from '@/lib/records/details.ts';
import type { MassagePackage } from '@/lib/records/services.ts';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

/** `first` is the customer, `second` who comes along. */
export type Person = 'first' | 'second';
/**
 * RANDOM and null are stored as different answers, but both are booked without a gender.
 */
export type Therapist = Gender | 'RANDOM' | 'BOTH';
export type Order = NonNullable<DetailMassage['type']>;

/** Names from the offer of the city, which decides what they stand for. */
export interface MassageState {
  typeNumberOfCustomer: 'SINGLE' | 'COUPLE';
  /**
   * The customer's package; the partner's is currentPackageStep3, as FIELDS assigns them.
   */
  currentPackage: string | null;
  currentPackageStep3: string | null;
  firstOptions: string | null;
  secondOptions: string | null;
  firstGender: Therapist | null;
  secondGender: Therapist | null;
  /** The partner gets the same as the customer. */
  isDuplicateForPartner: boolean;
  /**
   * What the customer asked for. orderOf may overrule it, so read the order from there.
   */
  typeOfExecutionOder: Order;
}

const first: MassageState = {
  typeNumberOfCustomer: 'SINGLE',
  currentPackage: null,
  currentPackageStep3: null,
  firstOptions: null,
  secondOptions: null,
  firstGender: null,
  secondGender: null,
  isDuplicateForPartner: false,
  typeOfExecutionOder: 'SIMULTANEOUSLY',
};

declare module '@/state/slice' {
  interface RootState {
    /**
     * Optional, so the functions below go through postTaskMassage.read instead of touching the
     * field.
     */
    postTaskMassage?: MassageState;
  }
}

export const postTaskMassage = slice('postTaskMassage', { of: 'booking', saved: true }, first, {
  setTypeNumberOfCustomer: 'typeNumberOfCustomer',
  setCurrentPackage: 'currentPackage',
  setCurrentPackageStep3: 'currentPackageStep3',
  setOptions: 'firstOptions',
  setSecondOptions: 'secondOptions',
  setFirstGender: 'firstGender',
  setSecondGender: 'secondGender',
  setIsDuplicateForPartner: 'isDuplicateForPartner',
  setTypeOfExecutionOder: 'typeOfExecutionOder',
});
const { actions } = postTaskMassage;
export const {
  setTypeOfExecutionOder,
  setTypeNumberOfCustomer: chooseNumber,
  setIsDuplicateForPartner: setSameForBoth,
} = actions;

/**
 * The satisfies clause checks that each name is a field of the state and still keeps the literal
 * names for indexing.
 */
const FIELDS = {
  first: { package: 'currentPackage', option: 'firstOptions', gender: 'firstGender' },
  second: { package: 'currentPackageStep3', option: 'secondOptions', gender: 'secondGender' },
} as const satisfies Record<Person, Record<string, keyof MassageState>>;

/**
 * Must pair with FIELDS entry by entry: choosePackage and chooseTherapist compare the value read
 * there before they write here.
 */
const SET = {
  first: { package: actions.setCurrentPackage, option: actions.setOptions, gender: actions.setFirstGender },
  second: {
    package: actions.setCurrentPackageStep3,
    option: actions.setSecondOptions,
    gender: actions.setSecondGender,
  },
};

type State = Pick<RootState, 'postTask' | 'postTaskMassage'>;

// --- What is chosen ---------------------------------------------------------------------------------------------

const NOTHING: readonly never[] = [];

/** Offered where the massage takes place. */
export const packagesIn = ({ postTask: { service, address } }: State): readonly MassagePackage[] =>
  service?.detailService?.massage?.city.find(({ name }) => name === address?.city)?.packages ?? NOTHING;

export const isForTwo = (state: State): boolean => postTaskMassage.read(state).typeNumberOfCustomer === 'COUPLE';
/**
 * The flag counts only for two. It survives a turn to SINGLE and applies again on COUPLE.
 */
export const isSameForBoth = (state: State): boolean =>
  isForTwo(state) && postTaskMassage.read(state).isDuplicateForPartner;

/**
 * Chosen is missing when nothing is picked or the city does not offer it, and without it there is
 * no option either.
 */
export interface Choice {
  chosen?: MassagePackage;
  option?: MassagePackage['options'][number];
  gender: Therapist | null;
}

/** What a person has chosen so far, as far as the city has it. */
export function choiceOf(state: State, person: Person): Choice {
  const massage = postTaskMassage.read(state);
  const isSame = isSameForBoth(state);
  // While both get the same, the partner is read from the customer's fields. The partner's own
  // fields are left alone and count again once the flag is off.
  const fields = FIELDS[isSame ? 'first' : person];
  const gender = massage[fields.gender];
  // Looked up by name on each call, so price and lengths are those of the current city. A name not
  // offered there gives undefined but stays in the state.
  const chosen = packagesIn(state).find(({ name }) => name === massage[fields.package]);
  return {
    chosen,
    option: chosen?.options.find(({ name }) => name === massage[fields.option]),
    // A man and a woman come only to two who get the same.
    gender: gender === 'BOTH' && !isSame ? null : gender,
  };
}

/** Who is wished for; nobody in particular where it does not matter. */
function therapistOf({ gender }: Choice, person: Person): Gender | undefined {
  // Reached only when both get the same, as choiceOf has replaced BOTH by null otherwise. The
  // customer is booked with MALE and the partner with FEMALE.
  if (gender === 'BOTH') return person === 'first' ? 'MALE' : 'FEMALE';
  return gender === 'RANDOM' || gender === null ? undefined : gender;
}

const peopleOf = (state: State): readonly Person[] => (isForTwo(state) ? ['first', 'second'] : ['first']);

/**
 * The price is for display; describeMassage takes it out before the package goes into a job.
 */
export interface BookedPackage extends MassageBookingPackage {
  price: number;
}

/** The massages that are chosen to the end. */
export const chosenPackages = (state: State): BookedPackage[] =>
  peopleOf(state).flatMap((person) => {
    const choice = choiceOf(state, person);
    const { chosen, option } = choice;
    // A person without a package or length adds no entry, so a position in the result does not
    // tell whose massage it is. With just the partner's finished, that one comes first.
    if (!chosen || !option) return [];
    const { name, title, thumbnail } = chosen;
    // A tasker who was asked for, or a service that hides the question, sets the wish aside
    // without deleting it.
    const hasWish = !state.postTask.forceTasker._id && !state.postTask.service?.detailService?.massage?.isHideGender;
    const taskerGender = hasWish ? therapistOf(choice, person) : undefined;
    return [
      {
        name,
        title,
        thumbnail,
        option: { name: option.name, text: option.text },
        ...(taskerGender && { taskerGender }),
        price: option.price,
      },
    ];
  });

/**
 * Two people with one finished massage give 1 < 2, so the order is unfinished.
 */
export const isUnfinished = (state: State): boolean => chosenPackages(state).length < peopleOf(state).length;

/** One therapist can see both, one after the other, where both wish for the same. */
export const canTakeTurns = (state: State): boolean => {
  // With fewer than two finished massages other is undefined and the answer is false. RANDOM
  // beside no wish counts as the same, both being undefined here; MALE beside no wish does not.
  const [one, other] = chosenPackages(state);
  return one !== undefined && other !== undefined && one.taskerGender === other.taskerGender;
};

const orderOf = (state: State): Order => {
  // A tasker who was asked for sees both people, so the stored order is not consulted.
  if (state.postTask.forceTasker._id) return 'SEQUENCE';
  return canTakeTurns(state) ? postTaskMassage.read(state).typeOfExecutionOder : 'SIMULTANEOUSLY';
};

export function describeMassage(state: State): JobDetail | null {
  // Drops the price and keeps the rest of each package.
  const packages = chosenPackages(state).map(({ price: _, ...one }) => one);
  if (packages.length === 0) return null;
  // The type is added only with two finished massages, so a half-finished couple is described like
  // a single person.
  return { detailMassage: { packages, ...(packages.length > 1 && { type: orderOf(state) }) } };
}

/** For reports. */
export const told = (state: State) =>
  peopleOf(state)
    .map((person) => choiceOf(state, person).option)
    .filter((option, index) => option || index === 0)
    .map((option) => ({ name: option?.name, duration: option?.duration, text: option?.text.en }));

// --- Choosing ---------------------------------------------------------------------------------------------------

const forget =
  (person: Person): AppThunk =>
  (dispatch) => {
    dispatch(SET[person].option(null));
    dispatch(SET[person].gender(null));
  };

/** Another package has other lengths. What the partner chose stays. */
export const choosePackage =
  (person: Person, name: string): AppThunk =>
  (dispatch, getState) => {
    // Without this return, tapping the same package again would clear the length and the wish
    // through forget.
    if (postTaskMassage.read(getState())[FIELDS[person].package] === name) return;
    dispatch(SET[person].package(name));
    dispatch(forget(person));
  };

/**
 * The name is not checked here; choiceOf finds no option if the chosen package lacks that length.
 */
export const chooseOption = (person: Person, name: string) => SET[person].option(name);

/** A second tap takes the wish back. */
export const chooseTherapist =
  (person: Person, gender: Therapist): AppThunk =>
  (dispatch, getState) => {
    const before = postTaskMassage.read(getState())[FIELDS[person].gender];
    // Tapping MALE twice stores MALE and then null, while MALE followed by FEMALE stores FEMALE.
    dispatch(SET[person].gender(before === gender ? null : gender));
  };
