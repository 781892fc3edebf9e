import { readdirSync } from 'node:fs';
import path from 'node:path';
import { LOCALE_CODES, type Locale } from '@/lib/constants/countries.ts';
import type { Plural } from './types';

type Table = Record<string, string | Plural>;

const files = readdirSync(path.join(__dirname, 'en'), { recursive: true, encoding: 'utf8' }).filter(
  (name) => name.endsWith('.ts') && name !== 'index.ts',
);
const textsOf = (locale: Locale): [string, string][] =>
  files.flatMap((name) =>
    Object.entries<string | Plural>(require(path.join(__dirname, locale, name)).default as Table).map(
      ([key, text]): [string, string] => [key, typeof text === 'string' ? text : `${text.one}\n${text.other}`],
    ),
  );
const valuesOf = (text: string): string => [...new Set(text.match(/\{\{\w+\}\}/g))].sort().join(' ');
const english = new Map(textsOf('en').map(([key, text]) => [key, valuesOf(text)]));

// What native readers stumbled over: words of a neighbouring language, of another register or of another English.
// Nobody knows the last sound of a value, on which some Korean particles depend.
const UNWANTED: Record<Locale, RegExp> = {
  en: /\b(\w*colour\w*|grey|mould|favourite|neighbour|centre|towards|cancelled|bins?|sockets?|grown-ups?|suits (you|them))\b/i,
  vi: /quý khách|trả lại (để|hoặc|nhé)|người già/i,
  th: /ท่าน(?!ั้น)|ครับ|ค่ะ|m²| ๆ/,
  id: /\b(anda|silakan|percuma)\b/i,
  ms: /\b(kamu|bisa|kantor|layanan|gratis|kartu|nomor|butuh)\b/i,
  ko: /당신|십시오|습니다|고마워|\}\}(\*\*)?(을|를|이|가|은|는|과|와|으로|로)(?![가-힣])/,
};

it.each(LOCALE_CODES)('%s says everything that English says, in its own words', (locale) => {
  const texts = textsOf(locale);
  expect(texts.filter(([key, text]) => valuesOf(text) !== english.get(key))).toEqual([]);
  expect(texts.filter(([, text]) => UNWANTED[locale].test(text))).toEqual([]);
  // `writeMoney` alone knows on which side a currency stands.
  expect(texts.filter(([, text]) => /\{\{(currency|sign)\}\}|[₫฿]/.test(text))).toEqual([]);
});
