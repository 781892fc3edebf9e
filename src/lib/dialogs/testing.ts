import { getTextWithLocale, translate } from '@/lib/translations';
import { closeDialogs, getDialogs } from './dialogs';

// For tests without screens: the dialogs as the customer reads and answers them.

/** What the newest dialog says, its buttons last and in brackets. */
export function readDialog(): string[] {
  const dialog = getDialogs().at(-1);
  if (!dialog) return [];
  const { title, texts, values, buttons } = dialog;
  const words = [...(title ? [title] : []), ...texts].map((text) =>
    typeof text === 'string' ? translate(text, values) : getTextWithLocale(text),
  );
  // Blanks that only keep words together are read as blanks.
  return [...words, ...buttons.map(({ text }) => `[${translate(text)}]`)].map((text) => text.replaceAll('\u00a0', ' '));
}

// Also while a test plays the clock.
const later = globalThis.setTimeout;

/** Presses the button of this name, and waits for what follows at once. */
export async function answerDialog(name: string): Promise<void> {
  const dialog = getDialogs().at(-1);
  const button = dialog?.buttons.find(({ text }) => translate(text) === name);
  if (!button) throw new Error(`No "${name}" in: ${readDialog().join(' ')}`);
  dialog?.answer(button.name);
  await new Promise((done) => later(done));
}

/** By a tap outside. */
export async function leaveDialogs(): Promise<void> {
  closeDialogs();
  await new Promise((done) => later(done));
}
