/** A table whose values equal their names: `mirror('A', 'B')` gives `{ A: 'A', B: 'B' }`. */
export function mirror<const Name extends string>(...names: Name[]): { readonly [Key in Name]: Key } {
  return Object.fromEntries(names.map((name) => [name, name])) as { [Key in Name]: Key };
}

type Reversed<Numbers extends Record<string, number>> = {
  readonly [Value in Numbers[keyof Numbers]]: {
    [Key in keyof Numbers]: Numbers[Key] extends Value ? Key : never;
  }[keyof Numbers];
};

/** A table of named numbers that also gives the name back when it is asked by the number. */
export function numbered<const Numbers extends Record<string, number>>(
  numbers: Numbers,
): Readonly<Numbers> & Reversed<Numbers> {
  const names = Object.fromEntries(Object.entries(numbers).map(([name, value]) => [value, name]));
  return { ...names, ...numbers } as Readonly<Numbers> & Reversed<Numbers>;
}

export type ValueOf<Table> = Table[keyof Table];
