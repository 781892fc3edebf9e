import type { Currency, LocalizedText } from '../../src/lib/records/common.ts';

export type Text = Required<LocalizedText>;

/** One text in all languages, in the order of the glossary's columns. */
export const t = (en: string, vi: string, th: string, id: string, ms: string, ko: string): Text => ({
  en,
  vi,
  th,
  id,
  ms,
  ko,
});

/** A name or an address that every language shares. */
export const same = (text: string): Text => t(text, text, text, text, text, text);

/** A name that has Thai letters as well. */
export const thai = (th: string, latin: string): Text => ({ ...same(latin), th });

export const named = <Name extends string>(name: Name, text: Text) => ({ name, text });

/** An amount as each language writes it; ringgit and rupiah stand first in all of them. */
export function moneyText(amount: number, { sign }: Currency): Text {
  const minus = amount < 0 ? '-' : '';
  const digits = Math.abs(amount).toLocaleString('en');
  const before = `${minus}${sign}\u00a0${digits}`;
  const behind = sign.startsWith('R') ? before : `${minus}${digits}\u00a0${sign}`;
  return t(behind, behind, behind, before, before, behind);
}

export const discountText = ({ en, vi, th, id, ms, ko }: Text): Text =>
  t(`${en} off`, `Giảm ${vi}`, `ลด ${th}`, `Diskon ${id}`, `Diskaun ${ms}`, `${ko} 할인`);
