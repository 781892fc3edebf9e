import type { OutsideData } from '@/lib/navigation';
import { isRecord } from '@/lib/tools/objects';
import { getTextWithLocale } from '@/lib/translations';

const LONGEST_TEXT = 2_000;

const isSound = (name: string, text: string): boolean => {
  if (/(url|uri|link)$/i.test(name)) return /^https?:\/\/[^\s/]/i.test(text);
  // What is kept by its id must not be found under what every object has.
  return !name.endsWith('Id') || (/^[\w.:-]{1,100}$/.test(text) && !(text in {}));
};

/**
 * Campaigns may name a screen with the record that the screen takes, as in `{ data: { incentiveId } }`. The fields of that
 * record count like the others, its own id as `recordId`.
 */
function flatten({ data, payload, blog, ...fields }: Record<string, unknown>): Record<string, unknown> {
  const { _id: recordId, ...inner } = Object.assign({}, ...[data, payload, blog].filter(isRecord));
  return { recordId, ...inner, ...fields, ...(inner.surveyId && { surveyId: inner.surveyId }) };
}

const textOf = (field: unknown): unknown =>
  isRecord(field) ? getTextWithLocale(field) : typeof field === 'number' ? String(field) : field;

/**
 * Anybody can send a message or write a link. This takes over its texts and nothing else, without ids that are none and
 * addresses that lead elsewhere than to a web page.
 */
export function readOutsideData(value: unknown, entryPoint?: OutsideData['entryPoint']): OutsideData | null {
  if (!isRecord(value)) return null;
  const texts = Object.entries(flatten(value))
    .filter(([name]) => /^[A-Za-z]\w*$/.test(name))
    .map(([name, field]) => [name, textOf(field)] as const)
    .filter((entry): entry is [string, string] => typeof entry[1] === 'string' && entry[1] !== '')
    .filter(([name, text]) => text.length <= LONGEST_TEXT && isSound(name, text));
  return { ...Object.fromEntries(texts), entryPoint };
}
