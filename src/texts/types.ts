import type en from './en';

/** A text that depends on `count`: "one" up to 1, "other" above. */
export interface Plural {
  one: string;
  other: string;
}

/** What the other languages must hold for a file of the reference: the same keys, plural where it is plural. */
export type Texts<T> = { [Key in keyof T]: T[Key] extends string ? string : Plural };

/**
 * Texts that come with their feature or service. Its `texts.ts` adds them to the types here, and with `addTexts` to
 * the app when it is loaded:
 *
 *     declare module '@/texts/types' { interface OwnTexts extends LaundryTexts {} }
 */
export interface OwnTexts {}

type Reference = typeof en & OwnTexts;
export type TextKey = keyof Reference;
export type TextTable = Texts<typeof en>;

type Placeholder<Text> = Text extends `${string}{{${infer Name}}}${infer Rest}` ? Name | Placeholder<Rest> : never;
type ValueOf<Text> = Text extends Plural ? 'count' | Placeholder<Text['one' | 'other']> : Placeholder<Text>;

/** The names of the values that a text needs; of one out of several texts, those of all. */
export type ValueName<Key extends TextKey> = ValueOf<Reference[Key]>;

/** A text that is whole without any values. */
export type PlainKey = { [Key in TextKey]: [ValueName<Key>] extends [never] ? Key : never }[TextKey];
