/*
 * Turns booked washing machines into text: two facts a machine for the confirmation and the task's
 * detail, and one line a kind for the card. Both take a missing list as empty.
 */
import { fact } from '@/components/booking/confirm/facts';
import type { DetailWashingMachine } from '@/lib/records/details.ts';
import { getTextWithLocale } from '@/lib/translations';
import type { CardLine, Fact } from '@/state/booking/services';

/**
 * Gives an empty string when there are no extras, for which fact yields null in machineFacts.
 */
export const writeExtras = ({ type }: DetailWashingMachine): string =>
  (type.options ?? []).map(({ text }) => getTextWithLocale(text)).join(', ');

/** Each machine, and what else is done to it. */
export const machineFacts = (machines: readonly DetailWashingMachine[] = []): (Fact | null)[] =>
  machines.flatMap((machine, index) => [
    {
      label: getTextWithLocale(machine.text),
      value: getTextWithLocale(machine.type.text),
      isTitle: true,
      testID: `${machine.type.name}_${index}`,
    },
    fact('ADD_ON_SERVICE', writeExtras(machine), `${machine.type.options?.[0]?.name}_${index}_0`),
  ]);

/** How many there are of each kind. */
export const machinesLine: CardLine = ({ detailWashingMachine: machines = [] }) =>
  [...new Set(machines.map(({ name }) => name))].map((kind, index) => {
    // Kinds come in the order they first appear: TOP, FRONT, TOP gives "top × 2", then "front ×
    // 1". Only the first line has the icon.
    const same = machines.filter(({ name }) => name === kind);
    return {
      icon: index === 0 ? 'iconWMLine' : undefined,
      text: `${getTextWithLocale(same[0]?.text)} ×\u00a0${same.length}`,
    };
  });
