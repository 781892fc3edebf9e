import type en from './en';

/** A text that depends on `count`: "one" up to 1, "other" above. */
export interface Plural {
  one: string;
  other: string;
}

/** What the other languages must hold for a file of the reference: the same keys, plural where it is plural. */
export type Texts<T> = { [Key in keyof T]: T[Key] extends string ? string : Plural };

/** The texts of the shell, and those that a feature or service adds in its `texts.ts` when it is loaded. */
type Reference = typeof en &
  typeof import('./en/business').default &
  typeof import('./en/calls').default &
  typeof import('./en/campaigns').default &
  typeof import('./en/chat').default &
  typeof import('./en/community').default &
  typeof import('./en/complaint').default &
  typeof import('./en/dateOptions').default &
  typeof import('./en/explore').default &
  typeof import('./en/games/board').default &
  typeof import('./en/games/christmas').default &
  typeof import('./en/games/hosted').default &
  typeof import('./en/games/puzzle').default &
  typeof import('./en/games/shared').default &
  typeof import('./en/games/wheel').default &
  typeof import('./en/invoice').default &
  typeof import('./en/loyalty').default &
  typeof import('./en/myAccount').default &
  typeof import('./en/photos').default &
  typeof import('./en/plans').default &
  typeof import('./en/rating').default &
  typeof import('./en/rebooking').default &
  typeof import('./en/referral').default &
  typeof import('./en/rewards').default &
  typeof import('./en/services/airConditioner').default &
  typeof import('./en/services/beauty').default &
  typeof import('./en/services/beautyCare').default &
  typeof import('./en/services/care').default &
  typeof import('./en/services/cleaning').default &
  typeof import('./en/services/deepCleaning').default &
  typeof import('./en/services/disinfection').default &
  typeof import('./en/services/groceries').default &
  typeof import('./en/services/homeCooking').default &
  typeof import('./en/services/housekeeping').default &
  typeof import('./en/services/industrialCleaning').default &
  typeof import('./en/services/ironing').default &
  typeof import('./en/services/laundry').default &
  typeof import('./en/services/massage').default &
  typeof import('./en/services/moving').default &
  typeof import('./en/services/officeCarpet').default &
  typeof import('./en/services/officeCleaning').default &
  typeof import('./en/services/sofa').default &
  typeof import('./en/services/washingMachine').default &
  typeof import('./en/services/waterHeater').default &
  typeof import('./en/stories').default &
  typeof import('./en/taskChanges').default &
  typeof import('./en/taskers').default &
  typeof import('./en/tet').default &
  typeof import('./en/visit').default &
  typeof import('./en/vouchers').default &
  typeof import('./en/yearEnd').default;
export type TextKey = keyof Reference;
export type TextTable = Texts<typeof en>;

type Placeholder<Text> = Text extends `${string}{{${infer Name}}}${infer Rest}` ? Name | Placeholder<Rest> : never;
type ValueOf<Text> = Text extends Plural ? 'count' | Placeholder<Text['one' | 'other']> : Placeholder<Text>;

/** The names of the values that a text needs; of one out of several texts, those of all. */
export type ValueName<Key extends TextKey> = ValueOf<Reference[Key]>;

/** A text that is whole without any values. */
export type PlainKey = { [Key in TextKey]: [ValueName<Key>] extends [never] ? Key : never }[TextKey];
