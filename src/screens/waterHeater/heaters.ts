/*
 * Writes booked water heaters as text, as facts for the confirmation and the task's detail and as
 * one line for the card.
 */
import { count } from '@/components/services/counted';
import type { DetailWaterHeater } from '@/lib/records/details.ts';
import { getTextWithLocale, translate } from '@/lib/translations';
import type { CardLine, Fact } from '@/state/booking/services';

const write = (quantity: number): string => translate('WATER_HEATER.QUANTITY_OPTION', { t: quantity });

/** Each kind of heater, and what is done to how many of them. */
export const heaterFacts = (heaters: readonly DetailWaterHeater[] = []): Fact[] =>
  heaters.flatMap(({ name, text, quantity, options = [] }, index) => {
    // An extra for no heaters, or for more than there are, is left out: with 3 tanks, Filter 3
    // stays and Rod 4 does not.
    const extras = options.filter((option) => option.quantity > 0 && option.quantity <= quantity);
    // What remains is cleaned without extras: 3 tanks with Filter 1 and Rod 1 leave 1. Two extras
    // for the same heater can bring this to zero or below, and then no such fact is added.
    const others = extras.reduce((left, option) => left - option.quantity, quantity);
    return [
      { label: getTextWithLocale(text), value: write(quantity), isTitle: true, testID: `${name}_${index}` },
      ...extras.map((option) => ({
        label: getTextWithLocale(option.text),
        value: write(option.quantity),
        testID: `${option.name}_${index}`,
      })),
      ...(others > 0 ? [{ label: translate('WATER_HEATER.NORMAL_POSITION'), value: write(others) }] : []),
    ];
  });

export const heatersLine: CardLine = ({ detailWaterHeater: heaters }, { t }) => {
  // Zero heaters give no line at all, not a line with a zero.
  const number = count(heaters);
  if (!number) return [];
  const text = `${t('WATER_HEATER.SERVICE_NAME')} ${write(number)}`;
  return [{ icon: 'icWaterHeater', text, testID: `txtQuantityWH_${number}` }];
};
