/**
 * The Vietnamese Lunar New Year, which differs from the Chinese one in some years: its day, and how many days the
 * month before it has.
 */
const NEW_YEARS: readonly (readonly [month: number, day: number, lastMonth: 29 | 30])[] = [
  [1, 29, 29], // 2025
  [2, 17, 29],
  [2, 6, 29],
  [1, 26, 29],
  [2, 13, 29],
  [2, 2, 29], // 2030
  [1, 23, 29],
  [2, 11, 29],
  [1, 31, 30],
  [2, 19, 30],
  [2, 8, 30], // 2035
  [1, 28, 30],
  [2, 15, 30],
  [2, 4, 30],
  [1, 24, 29],
  [2, 12, 29], // 2040
  [2, 1, 29],
  [1, 22, 30],
  [2, 10, 30],
  [1, 30, 30],
  [2, 17, 30], // 2045
  [2, 6, 30],
  [1, 26, 30],
  [2, 14, 30],
  [2, 2, 29],
  [1, 23, 29], // 2050
];
const FIRST_YEAR = 2025;
const DAY = 86_400_000;

/** The lunar date of a day in the first or the last lunar month; nothing for the rest of the year. */
export function lunarDateAroundNewYear(
  year: number,
  month: number,
  day: number,
): { day: number; month: 1 | 12 } | undefined {
  const newYear = NEW_YEARS[year - FIRST_YEAR];
  if (!newYear) return undefined;
  const [newYearMonth, newYearDay, lastMonth] = newYear;
  const passed = (Date.UTC(year, month - 1, day) - Date.UTC(year, newYearMonth - 1, newYearDay)) / DAY;
  if (passed >= 0) return passed < 29 ? { day: passed + 1, month: 1 } : undefined;
  return passed >= -lastMonth ? { day: lastMonth + 1 + passed, month: 12 } : undefined;
}
