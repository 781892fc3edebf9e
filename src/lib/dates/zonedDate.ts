import dayjs, { type Dayjs, type OpUnitType, type PluginFunc, type QUnitType } from 'dayjs';
import 'dayjs/locale/id';
import 'dayjs/locale/ko';
import 'dayjs/locale/ms';
import 'dayjs/locale/th';
import 'dayjs/locale/vi';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import calendar from 'dayjs/plugin/calendar';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import isSameOrAfter from 'dayjs/plugin/isSameOrAfter';
import isSameOrBefore from 'dayjs/plugin/isSameOrBefore';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import utc from 'dayjs/plugin/utc';

// The date library, prepared once for the whole app. Take it from here.

// Its own plugin for zones needs what the phones' engine lacks, and its offsets go wrong by an hour on a phone whose
// zone has summer time. So a date of another zone keeps that place's wall clock in UTC fields, which no device zone
// can shift, and beside it the offset, which leads back to the instant.

const MINUTE = 60_000;

/** The library’s own fields, which any new version may change: the tests beside this tell. */
interface Internals {
  $d: Date;
  $L: string;
  $x?: { wallOffset?: number };
}
type Zoned = Dayjs & Internals;

const offsetOf = (date: Dayjs): number | undefined => (date as Zoned).$x?.wallOffset;

const atOffset = (wall: Date | number, wallOffset: number, locale: string): Dayjs =>
  dayjs(wall, { utc: true, locale, x: { wallOffset } } as unknown as dayjs.OptionType);

const toOffset = (date: Dayjs, offset: number): Dayjs =>
  atOffset(date.valueOf() + offset * MINUTE, offset, date.locale());

const wallClock: PluginFunc = (_options, { prototype }) => {
  const original = { ...prototype } as unknown as Dayjs & {
    startOf(unit?: OpUnitType, isStart?: boolean): Dayjs;
  };
  Object.assign(prototype, {
    valueOf(this: Zoned): number {
      const offset = offsetOf(this);
      return offset === undefined ? original.valueOf.call(this) : this.$d.getTime() - offset * MINUTE;
    },
    utcOffset(this: Zoned, ...change: unknown[]): number | Dayjs {
      return (change.length === 0 && offsetOf(this)) || original.utcOffset.apply(this, change as [number]);
    },
    format(this: Zoned, pattern?: string): string {
      return original.format.call(this, pattern ?? (offsetOf(this) === undefined ? pattern : 'YYYY-MM-DDTHH:mm:ssZ'));
    },
    startOf(this: Zoned, unit?: OpUnitType, isStart?: boolean): Dayjs {
      const offset = offsetOf(this);
      if (offset === undefined) return original.startOf.call(this, unit, isStart);
      const wall = original.startOf.call(dayjs.utc(this.$d).locale(this.$L), unit, isStart);
      return atOffset(wall.valueOf(), offset, this.$L);
    },
    diff(this: Zoned, other?: dayjs.ConfigType, unit?: QUnitType | OpUnitType, isExact?: boolean): number {
      const offset = offsetOf(this);
      return original.diff.call(this, offset === undefined ? other : toOffset(dayjs(other), offset), unit, isExact);
    },
  });
};

const plugins = [
  advancedFormat,
  calendar,
  customParseFormat,
  isSameOrAfter,
  isSameOrBefore,
  localizedFormat,
  relativeTime,
  utc,
  wallClock, // the last, as it stands in front of the others' methods
];
for (const plugin of plugins) dayjs.extend(plugin as PluginFunc);

/** Minutes from UTC where the app is used. None of these places has summer time. */
const OFFSETS: Record<string, number> = {
  'Asia/Ho_Chi_Minh': 420,
  'Asia/Saigon': 420,
  'Asia/Bangkok': 420,
  'Asia/Jakarta': 420,
  'Asia/Pontianak': 420,
  'Asia/Makassar': 480,
  'Asia/Kuala_Lumpur': 480,
  'Asia/Kuching': 480,
  'Asia/Jayapura': 540,
};

export const deviceZone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone || 'UTC';

/** Minutes from UTC in a zone at an instant; nothing for a name that is no zone. */
export function zoneOffset(zone: string, instant: number = Date.now()): number | undefined {
  if (Object.hasOwn(OFFSETS, zone)) return OFFSETS[zone];
  try {
    const parts = new Intl.DateTimeFormat('en-US', {
      timeZone: zone,
      hourCycle: 'h23',
      year: 'numeric',
      month: 'numeric',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
    }).formatToParts(instant);
    const read = (type: string): number => Number(parts.find((part) => part.type === type)?.value);
    const wall = Date.UTC(read('year'), read('month') - 1, read('day'), read('hour'), read('minute'));
    return wall / MINUTE - Math.floor(instant / MINUTE);
  } catch {
    return undefined;
  }
}

/**
 * The same instant, read and moved by the wall clock of a zone; by the device's where the zone is none.
 * With `keepWallClock` the reading stays and the instant moves: 9:00 here becomes 9:00 there.
 */
export function inZone(date: Dayjs, zone?: string | null, keepWallClock = false): Dayjs {
  if (!date.isValid()) return date;
  const wall = date.valueOf() + date.utcOffset() * MINUTE;
  const isOther = zone && (Object.hasOwn(OFFSETS, zone) || zone !== deviceZone());
  const offset = isOther ? zoneOffset(zone, keepWallClock ? wall : date.valueOf()) : undefined;
  if (offset !== undefined) {
    return keepWallClock ? atOffset(wall, offset, date.locale()) : toOffset(date, offset);
  }
  if (offsetOf(date) === undefined && !date.isUTC()) return date;
  return dayjs(keepWallClock ? dayjs.utc(wall).format('YYYY-MM-DDTHH:mm:ss.SSS') : date.toDate()).locale(date.locale());
}

export { dayjs };
