import type { ReactNode } from 'react';
import type { PictureName } from '@/lib/built/pictures';
import type { PlainKey, TextKey, ValueName } from '@/texts/types';
import type { PartialLocalizedText } from '../records/common.ts';

// Everything that interrupts the customer, from any code:
//
//     await tell('LIMIT_DURATION', { values: { t: 4 } });
//     if ((await ask('Q_DELETE_LOCATION', { keep: 'ANSWER.KEEP', remove: 'DELETE' })) === 'remove') …

/** A text of ours, several as paragraphs, or one that comes from the server. */
type Words<Key extends TextKey = TextKey> = Key | readonly Key[] | PartialLocalizedText;
type KeyIn<Said> = Said extends TextKey ? Said : Said extends readonly (infer Key extends TextKey)[] ? Key : never;

export interface DialogOptions {
  title?: PlainKey | PartialLocalizedText;
  picture?: PictureName;
  /** Drawn below the text, which is then its title. */
  content?: ReactNode;
  /** Only an answer closes it. For what costs money or can't be undone. */
  isLocked?: boolean;
  /** Good news leaves by itself, after so many seconds. */
  closesAfter?: number;
  /** Speaks of this one thing, and closes with it: see `closeDialogs`. */
  about?: string;
  testID?: string;
}

type Values = Readonly<Record<string, string | number>>;
type More<Said, Options> = [ValueName<KeyIn<Said>>] extends [never]
  ? [options?: Options]
  : [options: Options & { values: Readonly<Record<ValueName<KeyIn<Said>>, string | number>> }];

type Button = PlainKey | { text: PlainKey; testID: string };
type Answers<Name extends string> = Readonly<Record<Name, Button | false | undefined>>;
type Draw<Answer> = (answer: (chosen?: Answer) => void) => ReactNode;

export interface Dialog extends DialogOptions {
  readonly id: number;
  readonly texts: readonly (TextKey | PartialLocalizedText)[];
  readonly values?: Values;
  readonly buttons: readonly { name: string; text: PlainKey; testID?: string }[];
  readonly draw?: Draw<unknown>;
  readonly isOpen: boolean;
  /** Without an answer the customer has only closed it. */
  answer(chosen?: unknown): void;
  /** It has left the screen. */
  leave(): void;
}

let dialogs: readonly Dialog[] = [];
let count = 0;
const listeners = new Set<() => void>();

function change(next: readonly Dialog[]): void {
  dialogs = next;
  for (const listener of listeners) listener();
}

/** The newest is the last; the others wait below it. */
export const getDialogs = (): readonly Dialog[] => dialogs;

export function onDialogs(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (!listeners.size) closeDialogs();
  };
}

const open = (words: Words, dialog: DialogOptions & Pick<Dialog, 'values' | 'buttons' | 'draw'>): Promise<unknown> =>
  new Promise((resolve) => {
    const id = ++count;
    const leave = () => change(dialogs.filter((other) => other.id !== id));
    const answer = (chosen?: unknown) => {
      if (!dialogs.some((own) => own.id === id && own.isOpen)) return;
      change(dialogs.map((own) => (own.id === id ? { ...own, isOpen: false } : own)));
      if (!listeners.size) leave();
      resolve(chosen);
    };
    const texts = [words].flat() as Dialog['texts'][number][];
    change([...dialogs, { ...dialog, id, texts, isOpen: true, answer, leave }]);
  });

const told = new Map<string, Promise<unknown>>();

const buttonsOf = (answers: Answers<string>): Dialog['buttons'] =>
  Object.entries(answers).flatMap(([name, button]) =>
    button ? { name, ...(typeof button === 'string' ? { text: button } : button) } : [],
  );

/** Says something, and resolves when the customer has read it. */
export async function tell<const Said extends Words>(
  words: Said,
  ...[options]: More<Said, DialogOptions & { button?: Button }>
): Promise<void> {
  const { button = 'UNDERSTOOD', ...more } = options ?? {};
  const show = () => open(words, { ...more, buttons: buttonsOf({ read: button }) });
  if (more.content) return void (await show());
  // Of several calls that fail for one reason, the customer reads once.
  const same = JSON.stringify([words, options]);
  const reading = told.get(same) ?? show().finally(() => told.delete(same));
  told.set(same, reading);
  await reading;
}

/**
 * Asks, and resolves to the name of the answer; to nothing when the customer closes the question. The last answer is the
 * main one, unless another is called `keep`: what ends something is never the green button. Where choosing takes more than
 * buttons, the answers are drawn:
 *
 *     const way = await ask<CodeSupplier>('HOW_TO_SEND', (choose) => <Suppliers onChoose={choose} />);
 */
export function ask<const Said extends Words, Name extends string>(
  words: Said,
  answers: Answers<Name>,
  ...options: More<Said, DialogOptions>
): Promise<Name | undefined>;
export function ask<Answer>(
  words: Words<PlainKey>,
  draw: Draw<Answer>,
  options?: DialogOptions,
): Promise<Answer | undefined>;
export function ask(
  words: Words,
  answers: Answers<string> | Draw<unknown>,
  ...[options]: [options?: DialogOptions]
): Promise<unknown> {
  if (typeof answers === 'function') return open(words, { ...options, buttons: [], draw: answers });
  return open(words, { ...options, buttons: buttonsOf(answers) });
}

/** What is open is no longer true: the session has ended. With a name only what speaks of that: the payment has arrived. */
export function closeDialogs(about?: string): void {
  for (const dialog of dialogs) if (about === undefined || dialog.about === about) dialog.answer();
}
