import { AddonsName, GENDER_FEMALE, HomeType } from '@/lib/constants/services.ts';
import type { LocalizedText, Pet } from '@/lib/records/common.ts';
import type { Addon } from '@/lib/records/services.ts';
import { getDurationByCountry, getPetName } from '@/lib/rules/serviceRules';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, type TextKey, translate } from '@/lib/translations';
import { type Fact, serviceRow } from '@/state/booking/services';
import type { RootState } from '@/state/slice';

// The facts that several services share, for the tables in which each lists its own.

/** Null where there is nothing to say. */
export const fact = (label: TextKey, value: string | null | undefined | false, testID?: string): Fact | null =>
  value ? { label: translate(label), value, testID } : null;

/** "55 m²", with the sign for square metres that the language has. */
export const localArea = (area: string): string =>
  area.replace(/^(\d+) m²$/, (_, size) => translate('AREA_ITEM', { t: size }));

/** What the hours of cleaning suffice for; extras come on top of them. */
export const sizeFact = (hours: number): Fact | null => {
  const size = getDurationByCountry().find(({ duration }) => duration === hours);
  return fact('WORKLOAD', size && `${localArea(size.area)} / ${translate(size.rooms as TextKey, { t: hours })}`);
};

export const premiumFact = (isPremium: boolean): Fact | null =>
  fact('IS_PREMIUM', isPremium && translate('TASK_PREMIUM'), 'isPremium');

export const extrasFact = (extras: readonly { text?: LocalizedText }[]): Fact | null =>
  fact('ADD_ON_SERVICE', extras.map(({ text }) => getTextWithLocale(text)).join(', '), 'onService');

interface Home {
  pet?: readonly Pet[] | null;
  addons?: readonly Addon[];
  /** Of a plan, which pays the fees at each of them. */
  visits?: number;
}

/** What it adds to the price. */
function feeOf(name: Addon['name'], { addons, visits }: Home, currency: string): string | undefined {
  const fee = addons?.find((addon) => addon.name === name);
  return fee?.cost ? `+${writeMoney(fee.cost, currency)}${visits ? ` × ${visits}` : ''}` : undefined;
}

export function petsAt(home: Home, currency: string, testID: string): Fact | null {
  const names = getPetName(home.pet, { t: translate });
  return fact('HAVE_PET', names && [names, feeOf(AddonsName.Pet, home, currency)].filter(Boolean).join('\n'), testID);
}

export function petFact(state: RootState): Fact | null {
  const { postTask, app } = state;
  const visits = serviceRow(postTask.service?.name)?.order?.describeJob(state)?.plan?.schedule.length;
  return petsAt({ ...postTask, visits }, getCurrency(app.settings, 1), 'havePet');
}

export const genderFact = (gender: string | undefined, testID = 'haveGender'): Fact | null =>
  fact(
    'FAV_TASKER.TASKER',
    gender && translate(gender === GENDER_FEMALE ? 'BOOKING_STEP_2.GENDER_FEMALE' : 'BOOKING_STEP_2.GENDER_MALE'),
    testID,
  );

/** A fee that no other fact names. */
export const apartmentFact = (home: Home, currency: string): Fact | null =>
  fact('APARTMENT', feeOf(HomeType.Apartment, home, currency), 'apartmentFee');

/** Choosing among those who offer to come costs something. */
export const choiceFact = (choosesTasker: boolean): Fact | null =>
  fact('FAV_TASKER.TASKER', choosesTasker && translate('PT1_DETAIL_OPTION_ITEM_CHOOSE_MANUAL'), 'choosesTasker');

export const areaFact = (area: number | undefined, label: TextKey = 'WORKLOAD'): Fact | null =>
  fact(label, area ? translate('AREA_ITEM', { t: area }) : null, 'area');

export const teamFact = (taskers: number | undefined): Fact | null =>
  fact('NUMBER_OF_TASKERS', taskers ? translate('NUMBER_OF_PEOPLE', { t: taskers }) : null, 'numberOfTasker');
