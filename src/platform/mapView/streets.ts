import type { MapPoint } from '../maps';

// The desk has no map provider and often no network. A town is drawn in its place: the same streets, parks and river
// wherever one looks, so that a move of the map can be seen.

type Pair = [longitude: number, latitude: number];

/** Between two streets; every fifth is a wide one. */
const BLOCK = 0.0011;
const WIDE = 5;
/** Streets drawn to each side of the centre. */
const REACH = 34;

const wave = (value: number, length: number): number => Math.sin((value / length) * 2 * Math.PI);

/** Bends the regular pattern, or it would look like a sheet of squared paper. */
const at = (column: number, row: number): Pair => [
  (column + 0.9 * wave(row, 23) + 0.35 * wave(column + 2 * row, 9)) * BLOCK,
  (row + 0.8 * wave(column, 19) + 0.3 * wave(row - 2 * column, 11)) * BLOCK,
];

/** The same number from 0 to 1 for the same corner, always. */
const chance = (column: number, row: number, seed: number): number => {
  const value = Math.sin(column * 127.1 + row * 311.7 + seed * 74.7) * 43758.5453;
  return value - Math.floor(value);
};

const line = (kind: string, ...coordinates: Pair[]) => ({
  type: 'Feature' as const,
  properties: { kind },
  geometry: { type: 'LineString' as const, coordinates },
});
const area = (kind: string, ...coordinates: Pair[]) => ({
  type: 'Feature' as const,
  properties: { kind },
  geometry: { type: 'Polygon' as const, coordinates: [coordinates] },
});

export function townAround({ latitude, longitude }: MapPoint) {
  const [column, row] = [Math.round(longitude / BLOCK), Math.round(latitude / BLOCK)];
  const steps = Array.from({ length: 2 * REACH + 1 }, (_, index) => index - REACH);
  const columns = steps.map((step) => column + step);
  const rows = steps.map((step) => row + step);

  const streets = columns.flatMap((x) =>
    rows.flatMap((y) => {
      const across = y % WIDE === 0 ? 'wide' : 'street';
      const up = x % WIDE === 0 ? 'wide' : 'street';
      return [
        ...(across === 'wide' || chance(x, y, 1) > 0.22 ? [line(across, at(x, y), at(x + 1, y))] : []),
        ...(up === 'wide' || chance(x, y, 2) > 0.3 ? [line(up, at(x, y), at(x, y + 1))] : []),
        ...(chance(x, y, 3) > 0.965
          ? [area('park', at(x, y), at(x + 1, y), at(x + 1, y + 1), at(x, y + 1), at(x, y))]
          : []),
      ];
    }),
  );
  const river = (x: number) => line('river', ...rows.map((y) => at(x + 3.4 + 2.5 * wave(y, 31), y)));
  return {
    type: 'FeatureCollection' as const,
    features: [...streets, ...columns.filter((x) => x % 25 === 0).map(river)],
  };
}
