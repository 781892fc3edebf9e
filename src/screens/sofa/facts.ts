/*
 * Turns the details of a sofa job into rows of label and value, for a draft as well as for a
 * booked task. Each list becomes rows, a title goes on top, and a group without rows vanishes
 * together with its title. The order of the spreads is the order on the screen. Outside Thailand
 * and in Thailand the details have different shapes, hence one exported function for each.
 */
import { SERVICE_SOFA_OPTION } from '@/lib/constants/serviceOptions.ts';
import type { LocalizedText } from '@/lib/records/common.ts';
import type { DetailItem, DetailSofa, DetailSofaTH } from '@/lib/records/details.ts';
import { getTextWithLocale, translate } from '@/lib/translations';
import type { Fact } from '@/state/booking/services';
import type { PlainKey } from '@/texts/types';

/**
 * A quantity that is missing or 0 leaves the value empty, and only the label remains.
 */
const piece = (label: string, quantity?: number): Fact => ({
  label,
  value: quantity ? translate('DRY_CLEAN_AMOUNT', { t: quantity }) : '',
});

/**
 * A note becomes a row of its own right after its piece: two pieces, the first with a note, give
 * three rows. An empty note gives none.
 */
const pieces = (items: readonly DetailItem[] = []): Fact[] =>
  items.flatMap(({ text, quantity, note }) => [
    piece(getTextWithLocale(text), quantity),
    ...(note ? [{ label: translate('NOTES'), value: note, isQuoted: true }] : []),
  ]);

/** What is cleaned, and of which kind it is; nothing where there is none. */
const block = (what: PlainKey, kind: string, facts: readonly Fact[]): Fact[] =>
  facts.length > 0 ? [{ label: translate(what), value: kind, isTitle: true }, ...facts] : [];

/**
 * Each cover gets its own title, with sofas, stools and further items in one run below it. Dry
 * cleaning and washing share the curtain title and are told apart by its value. The default {}
 * allows a call before anything is chosen.
 */
export const sofaFacts = ({ sofa = [], mattress, carpet, curtain }: DetailSofa = {}): Fact[] => [
  ...sofa.flatMap(({ text, typeSofa = [], stool = [], others = [] }) =>
    block('SV_SOFA_SCR2_TAB_SOFA_TITLE', getTextWithLocale(text), pieces([...typeSofa, ...stool, ...others])),
  ),
  ...block('SV_SOFA_SCR2_TAB_CURTAIN_TITLE', translate('CURTAIN_DRY_CLEAN'), pieces(curtain?.dryclean)),
  ...block('SV_SOFA_SCR2_TAB_CURTAIN_TITLE', translate('CURTAIN_WASHING'), pieces(curtain?.washing)),
  ...block('SV_SOFA_SCR2_TAB_MATTRESS_TITLE', '', pieces(mattress)),
  ...block('SV_SOFA_SCR2_TAB_CARPET_TITLE', '', pieces(carpet)),
];

export function sofaThailandFacts({ sofa = [], bed, curtain = [], carpet = [] }: DetailSofaTH = {}): Fact[] {
  // `more` may hold false, so a caller can write a condition in place. These are filtered out
  // before `block` counts the rows, otherwise a lone false would bring up a title with nothing
  // below it.
  const kind = (what: PlainKey, text: LocalizedText, type: readonly DetailItem[], more: readonly (Fact | false)[]) =>
    block(what, getTextWithLocale(text), [...pieces(type), ...more.filter((fact) => fact !== false)]);
  // An option that is not in the list gives undefined, and the row about the place is then left
  // out.
  const placeOf = (option?: string) => SERVICE_SOFA_OPTION.find(({ serviceOption }) => serviceOption === option);
  // A carpet can consist of its own size alone: with customArea 12, quantityCustomArea 1 and no
  // types, the title is followed by one row, labelled with the area 12 and valued with the amount
  // 1. An area or a number of further seats of 0 adds no row.
  return [
    ...sofa.flatMap(({ text, type, additionalSeat = 0 }) =>
      kind('SV_SOFA_SCR2_TAB_SOFA_TITLE', text, type, [
        additionalSeat > 0 && piece(translate('SOFA_CLEANING_TYPE_MORE'), additionalSeat),
      ]),
    ),
    ...block('SV_SOFA_SCR2_TAB_MATTRESS_TITLE', '', pieces(bed)),
    ...curtain.flatMap(({ text, type, serviceOption }) => {
      const place = placeOf(serviceOption);
      return kind('SV_SOFA_SCR2_TAB_CURTAIN_TITLE', text, type, [
        place !== undefined && { label: translate('SOFA.WASHED'), value: translate(place.title) },
      ]);
    }),
    ...carpet.flatMap(({ text, type = [], customArea = 0, quantityCustomArea = 0 }) =>
      kind('SV_SOFA_SCR2_TAB_CARPET_TITLE', text, type, [
        customArea > 0 && piece(translate('AREA_ITEM', { t: customArea }), quantityCustomArea),
      ]),
    ),
  ];
}
