import { formatMoney } from '@/lib/tools/money';
import { translate } from '@/lib/translations';

// How large something is: one of the sizes that its service lists for the city, or a larger one that the customer types.
// Both are read through what is offered, so that a choice which is older than the place of the booking goes with it.

interface Band {
  name: string;
  from: number;
  to: number;
}

export interface AreaChoice<Listed extends Band = Band> {
  /** Null until the customer has chosen: the first one then. */
  area: Listed | null;
  /** Null while a listed size counts, 0 until something is typed. */
  customArea: number | null;
}

/** In a booking, and on the task. */
interface AreaDetail {
  area?: Band;
  customArea?: number | string;
}

/** A typed area is larger than all that are listed. */
export const smallestOwn = (bands: readonly Band[]): number => bands.at(-1)?.to ?? 0;

export const chosenBand = <Listed extends Band>(
  { area, customArea }: AreaChoice,
  bands: readonly Listed[],
): Listed | undefined => {
  if (customArea !== null) return undefined;
  return area ? bands.find(({ name }) => name === area.name) : bands[0];
};

/** Null while there is none, or the typed one is too small. */
export function describeArea(
  choice: AreaChoice,
  bands: readonly Band[],
  least = smallestOwn(bands),
): AreaDetail | null {
  const { customArea } = choice;
  if (customArea !== null) return customArea > 0 && customArea >= least ? { customArea } : null;
  const band = chosenBand(choice, bands);
  return band ? { area: { name: band.name, from: band.from, to: band.to } } : null;
}

export function writeArea({ area, customArea }: AreaDetail): string {
  const typed = Number(customArea);
  if (!area?.to) return typed ? translate('AREA_ITEM', { t: formatMoney(typed) }) : '';
  const [from, to] = [formatMoney(area.from), formatMoney(area.to)];
  return area.from ? translate('AREA_FROM_TO', { from, to }) : translate('AREA_UP_TO', { t: to });
}
