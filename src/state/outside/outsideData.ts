import type { OutsideData } from '@/lib/navigation';
import { isRecord } from '@/lib/tools/objects';

const LONGEST_TEXT = 2_000;

const isSound = (name: string, text: string): boolean => {
  if (/(url|uri|link)$/i.test(name)) return /^https?:\/\/[^\s/]/i.test(text);
  // What is kept by its id must not be found under what every object has.
  return !name.endsWith('Id') || (/^[\w.:-]{1,100}$/.test(text) && !(text in {}));
};

/**
 * Anybody can send a message or write a link. This takes over its texts and nothing else, without ids that are none and
 * addresses that lead elsewhere than to a web page.
 */
export function readOutsideData(value: unknown, entryPoint?: OutsideData['entryPoint']): OutsideData | null {
  if (!isRecord(value)) return null;
  const { data: inner, ...fields } = value;
  const all = isRecord(inner) && inner.surveyId ? { ...fields, surveyId: inner.surveyId } : fields;
  const texts = Object.entries(all)
    .filter(([name]) => /^[A-Za-z]\w*$/.test(name))
    .map(([name, field]) => [name, typeof field === 'number' ? String(field) : field] as const)
    .filter((entry): entry is [string, string] => typeof entry[1] === 'string' && entry[1] !== '')
    .filter(([name, text]) => text.length <= LONGEST_TEXT && isSound(name, text));
  return { ...Object.fromEntries(texts), entryPoint };
}
