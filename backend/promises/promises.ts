import { readFileSync } from 'node:fs';
import path from 'node:path';

// What the app may count on: `records.txt` explains how it is written down. Whatever a route returns, no more than that
// leaves this server.

export type Promised =
  /** Whatever it is, it is sent as it stands. */
  | { kind: 'value' }
  | { kind: 'list'; of: Promised }
  | { kind: 'record'; name: string }
  | { kind: 'fields'; fields: ReadonlyMap<string, Field> };

export interface Field {
  /** `?`: at any time. `~`: where there is nothing to say. */
  missing?: '?' | '~' | '!';
  type: Promised;
}

const VALUE: Promised = { kind: 'value' };

function readTable(file: string): ReadonlyMap<string, Promised> {
  const text = readFileSync(path.join(import.meta.dirname, file), 'utf8').replace(/^#.*/gm, '');
  const words = text.match(/[\w*/-]+|\[\]|[{}:?~!]/g) ?? [];
  const take = (word: string) => words[0] === word && words.shift();

  const readType = (): Promised => {
    const word = words.shift();
    let type: Promised = word === '{' ? readFields() : word === 'any' ? VALUE : { kind: 'record', name: String(word) };
    while (take('[]')) type = { kind: 'list', of: type };
    return type;
  };
  const readFields = (): Promised => {
    const fields = new Map<string, Field>();
    while (!take('}')) {
      const name = words.shift();
      if (!name) throw new Error(`${file} ends within a record`);
      const missing = take('?') || take('~') || take('!') || undefined;
      fields.set(name, { missing, type: take(':') ? readType() : VALUE } as Field);
    }
    return { kind: 'fields', fields };
  };

  const table = new Map<string, Promised>();
  for (let name = words.shift(); name; name = words.shift()) table.set(name, readType());
  return table;
}

export const records = readTable('records.txt');
/** By family, then by the end of the path. */
export const answers = readTable('answers.txt');
const frames = readTable('frames.txt');

export function fieldsOf(type: Promised | undefined): ReadonlyMap<string, Field> | undefined {
  if (type?.kind !== 'record') return type?.kind === 'fields' ? type.fields : undefined;
  const record = records.get(type.name);
  if (!record) throw new Error(`No record is called ${type.name}`);
  return fieldsOf(record);
}

/**
 * How servers send a field that is empty, or that may be missing at any time (`?`): `absent` leaves it out, `null` sends null,
 * `empty` an empty value. Some also send null or an empty record where there is none, and so do the last two.
 */
export const LEAN = ['absent', 'null', 'empty', ''] as const;
let lean = LEAN.find((one) => one === process.env.BACKEND_LEAN);
export const sayLess = (how: (typeof LEAN)[number]): void => {
  lean = how;
};

const isEmpty = (value: unknown): boolean => !value || (typeof value === 'object' && Object.keys(value).length === 0);

function getEmptyValue(value: unknown): unknown {
  if (lean === 'absent') return undefined;
  if (lean === 'null') return null;
  if (Array.isArray(value)) return [];
  return { object: {}, string: '', number: 0, boolean: false }[typeof value as string];
}

/** A patch holds what is new, also where that is empty. */
function keep(value: unknown, type: Promised, isPatch = false): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map((entry) => keep(entry, type.kind === 'list' ? type.of : type, isPatch));
  const fields = fieldsOf(type);
  if (!fields) return value;
  const isLean = lean && !isPatch;
  const kept: Record<string, unknown> = {};
  for (const [name, held] of Object.entries(value)) {
    // A patch names what is new under its dotted path.
    const field = fields.get(name) ?? fields.get(name.split('.', 1)[0] ?? '') ?? fields.get('*');
    if (!field) continue;
    if (isLean && (field.missing === '?' || isEmpty(held))) kept[name] = getEmptyValue(held);
    else kept[name] = name.includes('.') ? held : keep(held, field.type, isPatch);
  }
  if (isLean) {
    for (const [name, field] of fields) if (fieldsOf(field.type)) kept[name] ??= getEmptyValue({});
  }
  return kept;
}

/** An answer with no more in it than was promised. What isn't in the table is not read: nothing is said there. */
export function keepAnswer(operation: string, answer: unknown): unknown {
  const [family = '', end = ''] = operation.split(/\/(.*)/);
  const endpoints = fieldsOf(answers.get(family));
  const type = (endpoints?.get(end) ?? endpoints?.get('*'))?.type;
  return type && keep(answer, type);
}

/** The same for what is sent over a socket: changes of a record that the app has. */
export function keepFrame(socket: string, message: unknown): unknown {
  const type = [...frames].find(([name]) => socket.includes(name))?.[1];
  return type ? keep(message, type, true) : message;
}
