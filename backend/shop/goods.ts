/**
 * What shops sell, made from three tables: goods with their sizes, the kinds that many goods come in, and the shelves
 * they stand on. Thousands of products, the same at every start.
 */
import { readFileSync } from 'node:fs';
import type { IsoCode, Locale } from '../../src/lib/records/common.ts';
import { simple } from '../maps.ts';
import { type Text, t } from '../world/texts.ts';
import { makersOf } from './makers.ts';

const LOCALES = ['en', 'vi', 'th', 'id', 'ms', 'ko'] as const satisfies readonly Locale[];

type Row = Record<string, string>;

function readTable(name: string): Row[] {
  const text = readFileSync(new URL(`${name}.tsv`, import.meta.url), 'utf8').trimEnd();
  const [columns = [], ...lines] = text.split('\n').map((line) => line.split('\t'));
  return lines.map((line) => Object.fromEntries(columns.map((column, index) => [column, line[index] ?? ''])));
}

const write = (text: (locale: Locale) => string): Text =>
  Object.fromEntries(LOCALES.map((locale) => [locale, text(locale)])) as Text;

/** Malay words that Indonesian shares stand there as "=". */
const textOf = (row: Row): Text => write((locale) => (row[locale] === '=' ? row.id : row[locale]) ?? '');

const capital = (text: string) => text.charAt(0).toLocaleUpperCase() + text.slice(1);

// Shelves

export interface Shelf {
  id: string;
  text: Text;
  /** The category that it belongs to; categories have none. */
  category: string;
}

export const shelves: Shelf[] = readTable('shelves').map((row) => ({
  id: row.shelf ?? '',
  category: row.in ?? '',
  text: textOf(row),
}));

export const shelfName = (shelf: string, locale: Locale) => shelves.find(({ id }) => id === shelf)?.text[locale] ?? '';

const categoryOf = (shelf: string) => shelves.find(({ id }) => id === shelf)?.category ?? '';

// Kinds: what stands beside the name, and how

type Way = 'sort' | 'taste' | 'scent';

/** The name stands for "@", the kind for "#". */
const WAYS: Record<Way, Text> = {
  sort: t('# @', '@ #', '@#', '@ #', '@ #', '# @'),
  taste: t('# @', '@ vị #', '@รส#', '@ rasa #', '@ perisa #', '#맛 @'),
  scent: t('# @', '@ hương #', '@กลิ่น#', '@ aroma #', '@ haruman #', '#향 @'),
};

interface Kind {
  id: string;
  way: Way;
  factor: number;
  picture: string;
  text: Text;
}

const kinds = new Map(
  readTable('kinds').map((row): [string, Kind] => [
    row.kind ?? '',
    {
      id: row.kind ?? '',
      way: row.way as Way,
      factor: Number(row.factor),
      picture: row.picture ?? '',
      text: textOf(row),
    },
  ]),
);

/** Where lemon is a scent and not a taste. */
const SCENTED = new Set(['home', 'care']);

/** "= orange apple" puts the bare word beside the name. */
function kindsOf(list: string, category: string): (Kind | undefined)[] {
  const [first, ...rest] = list.split(' ');
  const names = first === '=' ? rest : [first, ...rest];
  return names.map((name = '') => {
    const kind = kinds.get(name);
    if (!kind || kind.way === 'sort') return kind;
    return { ...kind, way: first === '=' ? 'sort' : SCENTED.has(category) ? 'scent' : kind.way };
  });
}

// Sizes

const SPACE = '\u00a0';

/** The words around a number; without a number in them they need none. */
const UNITS: Record<string, Partial<Record<Locale, string>> & { en: string }> = {
  g: { en: '# g', th: '# ก.' },
  kg: { en: '# kg', th: '# กก.' },
  ml: { en: '# ml', th: '# มล.' },
  l: { en: '# L', vi: '# lít', th: '# ลิตร' },
  m: { en: '# m', th: '# ม.' },
  pack: { en: 'pack of #', vi: 'gói #', th: 'แพ็ก #', id: 'isi #', ms: 'pek #', ko: '#개입' },
  box: { en: 'box of #', vi: 'hộp #', th: 'กล่อง #', id: 'isi #', ms: 'kotak #', ko: '#개입' },
  roll: { en: '# rolls', vi: '# cuộn', th: '# ม้วน', id: '# gulung', ms: '# gulung', ko: '#롤' },
  bunch: { en: '1 bunch', vi: '1 bó', th: '1 กำ', id: '1 ikat', ms: '1 ikat', ko: '1단' },
  half: { en: 'half', vi: 'nửa trái', th: 'ครึ่งลูก', id: 'setengah', ms: 'separuh', ko: '반 통' },
  each: { en: '' },
};

/** In a common unit, to compare sizes of the same goods by. */
const AMOUNTS: Record<string, number> = { kg: 1000, l: 1000, half: 0.5 };

interface Size {
  id: string;
  amount: number;
  text: Text;
}

/** "500g", "each", "6x330ml" */
function sizeOf(id: string): Size {
  const [, count = '', number = '', unit = ''] = /^(?:(\d+)x)?([\d.]*)([a-z]+)$/.exec(id) ?? [];
  const words = UNITS[unit];
  if (!words) throw new Error(`Nobody knows the size ${id}`);
  const single = (locale: Locale) => (words[locale] ?? words.en).replace('#', number).replaceAll(' ', SPACE);
  return {
    id,
    amount: Number(count || 1) * Number(number || 1) * (AMOUNTS[unit] ?? 1),
    text: write((locale) => (count ? `${count}${SPACE}×${SPACE}` : '') + single(locale)),
  };
}

// Money

/** People earn and pay less for food than for help: another rate than that of services. */
const RATES: Partial<Record<IsoCode, { rate: number; step: number }>> = {
  VN: { rate: 1, step: 500 },
  TH: { rate: 1 / 600, step: 1 },
  ID: { rate: 0.6, step: 100 },
};

/** Prices end roundly, large ones more so. */
export function shelfPrice(country: IsoCode, dong: number): number {
  const { rate, step } = RATES[country] ?? { rate: 1, step: 1 };
  const price = dong * rate;
  const steps = price >= 100 * step ? 5 * step : step;
  return Math.max(step, Math.round(price / steps) * steps);
}

/** More at once is a little cheaper. */
const BULK = 0.93;

// Goods

export interface Good {
  id: string;
  shelf: string;
  category: string;
  /** Without maker and size. */
  name: Text;
  text: Text;
  /** In ₫, before any shop has put its own price on it. */
  price: number;
  picture: string;
  /** Place among the makers of such things, from 0; what is sold loose has none. */
  maker?: number;
}

const MAKER_PRICES = [1, 0.92, 1.08, 0.86];

const slug = (text: string) => simple(text).replace(/[^a-z\d]+/g, '-');

/** The kind on the label, "?" in the table, else what stands behind it. */
const pictureOf = (picture: string, kind: Kind | undefined) =>
  picture.replace(/\?(.*)/, (_, usual: string) => kind?.picture || usual);

/** Every kind of it from every maker in every size. */
function* make(country: IsoCode, row: Row): Generator<Good> {
  const { shelf = '', picture = '' } = row;
  const category = categoryOf(shelf);
  const plain = textOf(row);
  const makers = makersOf(country, category);
  const sizes = (row.sizes ?? '').split(' ').map(sizeOf);
  for (const kind of kindsOf(row.kinds ?? '', category)) {
    const name = kind
      ? write((locale) => WAYS[kind.way][locale].replace('@', plain[locale]).replace('#', kind.text[locale]))
      : plain;
    for (const [place, maker] of (makers.length > 0 ? makers : [undefined]).entries()) {
      for (const size of sizes) {
        const grown = (size.amount / (sizes[0]?.amount ?? 1)) ** BULK;
        yield {
          id: [slug(plain.en), kind?.id, maker && place, size.id].filter((part) => part !== undefined).join('-'),
          shelf,
          category,
          name,
          text: write((locale) => nameOf(locale, name[locale], maker?.[locale], size.text[locale])),
          price: Number(row.price) * 1000 * (kind?.factor ?? 1) * (MAKER_PRICES[place] ?? 1) * grown,
          picture: pictureOf(picture, kind),
          ...(maker && { maker: place }),
        };
      }
    }
  }
}

/** Where the maker stands in a name, and how it is told from the rest. */
function nameOf(locale: Locale, name: string, maker: string | undefined, size: string): string {
  if (locale === 'en') return [capital(maker ? `${maker} ${name}` : name), size].filter(Boolean).join(', ');
  if (locale === 'ko') return [maker, name, size].filter(Boolean).join(' ');
  return [capital(name), maker && (locale === 'th' ? `ตรา${maker}` : maker), size].filter(Boolean).join(' ');
}

const made = new Map<IsoCode, readonly Good[]>();

export function goodsOf(country: IsoCode): readonly Good[] {
  let goods = made.get(country);
  if (!goods) {
    const rows = readTable('goods').filter(({ only }) => !only || only.split(' ').includes(country));
    goods = rows.flatMap((row) => [...make(country, row)]);
    made.set(country, goods);
  }
  return goods;
}
