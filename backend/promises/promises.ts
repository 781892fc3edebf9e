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
  missing?: '?' | '~';
  type: Promised;
}

const VALUE: Promised = { kind: 'value' };

function readTable(file: string): ReadonlyMap<string, Promised> {
  const text = readFileSync(path.join(import.meta.dirname, file), 'utf8').replace(/^#.*/gm, '');
  const words = text.match(/[\w*/-]+|\[\]|[{}:?~]/g) ?? [];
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
      const missing = take('?') || take('~') || undefined;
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

/** How little is said: `absent` leaves out whatever may be missing, `null` says null there, and for an empty list. */
export const LEAN = ['absent', 'null', ''] as const;
let lean = LEAN.find((one) => one === process.env.BACKEND_LEAN);
export const sayLess = (how: (typeof LEAN)[number]): void => {
  lean = how;
};

function keep(value: unknown, type: Promised): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map((entry) => keep(entry, type.kind === 'list' ? type.of : type));
  const fields = fieldsOf(type);
  if (!fields) return value;
  const kept: Record<string, unknown> = {};
  for (const [name, held] of Object.entries(value)) {
    // A patch names what is new under its dotted path.
    const field = fields.get(name) ?? fields.get(name.split('.', 1)[0] ?? '') ?? fields.get('*');
    if (!field) continue;
    const isEmpty = Array.isArray(held) && held.length === 0;
    if (lean === 'absent' && (field.missing === '?' || (field.missing && isEmpty))) continue;
    const isNull = lean === 'null' && (field.missing === '?' || isEmpty);
    kept[name] = isNull ? null : name.includes('.') ? held : keep(held, field.type);
  }
  return kept;
}

/** An answer with no more in it than was promised. What isn't in the table is not read: nothing is said there. */
export function keepAnswer(operation: string, answer: unknown): unknown {
  const [family = '', end = ''] = operation.split(/\/(.*)/);
  const type = fieldsOf(answers.get(family))?.get(end)?.type;
  return type && keep(answer, type);
}

/** The same for what is sent over a socket. */
export function keepFrame(socket: string, message: unknown): unknown {
  const type = [...frames].find(([name]) => socket.includes(name))?.[1];
  return type ? keep(message, type) : message;
}
