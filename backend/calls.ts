import type { IncomingHttpHeaders } from 'node:http';

export interface Call {
  path: string;
  headers: IncomingHttpHeaders;
  body: unknown;
  /** What the client got: null until then and for what has no answer, 0 when the line was cut. */
  status: number | null;
  at: string;
  /** Of socket frames: who sent it. */
  from?: 'app' | 'backend';
}

export interface SetAnswer {
  path: string;
  status?: number;
  body?: unknown;
  /** Lays `body` over the normal answer, which otherwise is not asked for. */
  merge?: boolean;
  delayMs?: number;
  /** Cuts the line in place of an answer; with `merge` after the request has taken effect. */
  drop?: boolean;
  /** 0: until the reset. */
  times: number;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export function mergeOver(normal: unknown, over: unknown): unknown {
  if (over === undefined) return normal;
  if (!isRecord(normal) || !isRecord(over)) return over;
  return {
    ...normal,
    ...Object.fromEntries(Object.entries(over).map(([name, value]) => [name, mergeOver(normal[name], value)])),
  };
}

/** What came in, and the answers that somebody has set for what comes next. */
export function createCalls() {
  let calls: Call[] = [];
  let answers: SetAnswer[] = [];

  return {
    record(call: Omit<Call, 'status' | 'at'> & { status?: number }): Call {
      const entry: Call = { status: null, at: new Date().toISOString(), ...call };
      calls.push(entry);
      return entry;
    },
    list: (text: string) => calls.filter((call) => call.path.includes(text)),
    set(answer: SetAnswer) {
      answers.push(answer);
    },
    /** Counted answers go first, in their order; among lasting ones the newest counts. */
    take(path: string): SetAnswer | undefined {
      const fitting = answers.filter((answer) => path.includes(answer.path));
      const counted = fitting.find((answer) => answer.times > 0);
      if (!counted) return fitting.at(-1);
      counted.times -= 1;
      if (counted.times === 0) answers = answers.filter((answer) => answer !== counted);
      return counted;
    },
    reset() {
      calls = [];
      answers = [];
    },
  };
}

export type Calls = ReturnType<typeof createCalls>;
