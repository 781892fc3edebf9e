import type en from './en';

/** A text that depends on `count`: "one" up to 1, "other" above. */
export interface Plural {
  one: string;
  other: string;
}

/** What the other languages must hold for a file of the reference: the same keys, plural where it is plural. */
export type Texts<T> = { [Key in keyof T]: T[Key] extends string ? string : Plural };

export type TextKey = keyof typeof en;
export type TextTable = Texts<typeof en>;
