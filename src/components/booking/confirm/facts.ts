import { GENDER_FEMALE, HomeType } from '@/lib/constants/services.ts';
import type { LocalizedText, Pet } from '@/lib/records/common.ts';
import type { Addon } from '@/lib/records/services.ts';
import { getDurationByCountry, getPetName } from '@/lib/rules/serviceRules';
import { writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, type TextKey, translate } from '@/lib/translations';
import type { Fact } from '@/state/booking/services';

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

export const petFact = (pets: readonly Pet[] | null): Fact | null =>
  fact('HAVE_PET', getPetName(pets, { t: translate }), 'havePet');

export const genderFact = (gender: string): Fact | null =>
  fact(
    'FAV_TASKER.TASKER',
    gender && translate(gender === GENDER_FEMALE ? 'BOOKING_STEP_2.GENDER_FEMALE' : 'BOOKING_STEP_2.GENDER_MALE'),
    'haveGender',
  );

/** A fee for the home, which no other fact names. That of pets stands for them. */
export function apartmentFact(addons: readonly Addon[] | undefined, currency: string): Fact | null {
  const fee = addons?.find(({ name }) => name === HomeType.Apartment);
  return fact('APARTMENT', fee && `+${writeMoney(fee.cost, currency)}`, 'apartmentFee');
}

/** Choosing among those who offer to come costs something. */
export const choiceFact = (choosesTasker: boolean): Fact | null =>
  fact('FAV_TASKER.TASKER', choosesTasker && translate('PT1_DETAIL_OPTION_ITEM_CHOOSE_MANUAL'), 'choosesTasker');

export const areaFact = (area: number | undefined, label: TextKey = 'WORKLOAD'): Fact | null =>
  fact(label, area ? translate('AREA_ITEM', { t: area }) : null, 'area');

export const teamFact = (taskers: number | undefined): Fact | null =>
  fact('NUMBER_OF_TASKERS', taskers ? translate('NUMBER_OF_PEOPLE', { t: taskers }) : null, 'numberOfTasker');
