import type { Locale } from '@/lib/constants/countries.ts';
import { WEBSITE_VINDARO_URL } from '@/lib/operator';

interface Draw {
  number: 1 | 2 | 3;
  /** Where it begins, on the device's own clock. */
  at: Date;
}

const december = (number: Draw['number'], day: number): Draw => ({ number, at: new Date(2021, 11, day) });

export const DRAWS = [december(1, 17), december(2, 24), december(3, 31)] as const;
const NEW_YEAR = new Date(2022, 0, 1);

/** The draw that the page is about: each one until its day is over, the last one from Christmas on. */
export function nextDraw(now: Date): Draw {
  if (now < new Date(2021, 11, 18)) return DRAWS[0];
  return now > new Date(2021, 11, 25) ? DRAWS[2] : DRAWS[1];
}

/** How the draws stand: on the day itself, after the last one, or still to be counted down to. */
export function stageOf(now: Date): 'on' | 'over' | 'counting' {
  if (now > NEW_YEAR) return 'over';
  return DRAWS.some(({ at }) => at.toDateString() === now.toDateString()) ? 'on' : 'counting';
}

/** Pairs of digits, the largest first: days, hours and minutes, or on the last day hours, minutes and seconds. */
export function clockOf(seconds: number) {
  const parts = [
    ['LUCKY_CHRISTMAS.DAYS', Math.floor(seconds / 86_400)],
    ['LUCKY_CHRISTMAS.HOURS', Math.floor(seconds / 3600) % 24],
    ['COUNTDOWN_MINUTE', Math.floor(seconds / 60) % 60],
    ['COUNTDOWN_SECOND', seconds % 60],
  ] as const;
  const shown = seconds >= 86_400 ? parts.slice(0, 3) : parts.slice(1);
  return shown.map(([label, value]) => ({ label, digits: String(value).padStart(2, '0') }));
}

export const RULES: Partial<Record<Locale, string>> = {
  vi: `${WEBSITE_VINDARO_URL.VN}/rut-tham-giang-sinh`,
  en: `${WEBSITE_VINDARO_URL.VN}/en/christmas-draw`,
};
