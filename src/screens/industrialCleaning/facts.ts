/*
 * Turns a described industrial cleaning into labelled facts, and into one short line for its card.
 * The facts lead from the premises to the add-ons: furniture gives a title and a line for each
 * item, an add-on without furniture a single line with its area. Both outputs write the size of
 * the premises through the same helper, so it reads alike in each.
 */
import { fact } from '@/components/booking/confirm/facts';
import { writeArea } from '@/components/services/areas';
import type { DetailIndustrialCleaning } from '@/lib/records/details.ts';
import { getTextWithLocale, translate } from '@/lib/translations';
import type { CardLine, Fact } from '@/state/booking/services';

type Premises = DetailIndustrialCleaning['homeType'];

/**
 * A typed area wins over a listed size. With a `customArea` of 120 that area is written; with
 * none, or 0, the text of the size is used.
 */
const writeSize = ({ type }: Premises): string =>
  type?.area.customArea ? writeArea(type.area) : getTextWithLocale(type?.area.text);

/** What is cleaned, and what is done besides. */
export const industrialFacts = ({ homeType, services = [] }: DetailIndustrialCleaning): (Fact | null)[] => [
  fact('INDUSTRIAL.PLACE', getTextWithLocale(homeType.text), 'placeIC'),
  fact(
    'INDUSTRIAL.STATE',
    [homeType.type, ...(homeType.type?.optional ?? [])].map((part) => getTextWithLocale(part?.text)).join(', '),
    `typeHomeTypeTxt-${homeType.type?.name}`,
  ),
  fact('INDUSTRIAL.AREA', writeSize(homeType), 'areaTxtIC'),
  ...services.flatMap(({ text, sofaType, ...addOn }) =>
    sofaType?.length
      ? [
          { label: getTextWithLocale(text), value: '', isTitle: true },
          // "Single" alone may be a sofa or a mattress.
          ...sofaType.flatMap((kind) =>
            kind.options.map((item) => ({
              label: `${getTextWithLocale(kind.text)}: ${getTextWithLocale(item.text)}`,
              value: translate('DRY_CLEAN_AMOUNT', { t: item.quantity ?? 1 }),
            })),
          ),
        ]
      : [{ label: getTextWithLocale(text), value: writeArea(addOn) }],
  ),
];

export const premisesLine: CardLine = ({ detailIndustrialCleaning }) => {
  // A booking without these details, or without a state of the premises, gives no line at all
  // instead of a lone dash.
  const { homeType } = detailIndustrialCleaning ?? {};
  return homeType?.type
    ? [
        {
          icon: 'icAreaCarpet',
          text: [getTextWithLocale(homeType.type.text), writeSize(homeType)].join(' - '),
          testID: 'txtAreaTask',
        },
      ]
    : [];
};
