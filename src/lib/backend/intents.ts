import { getUserIdGlobal } from '@/lib/globals';
import { sleep } from '@/lib/tools/textHelpers';
import { keyValue } from '@/platform/keyValue';
import { network } from '@/platform/network';
import { randomId } from '@/platform/random/id';
import { API_ERROR_CODE } from '../constants/api.ts';
import { digest } from './digest';
import { type ApiResult, answered, failed, fetchAPI, isOutcomeUnknown, type Params } from './http';

// What books, pays, sends or takes a turn: one tap, one request. Without an answer the app looks what has become of it.
//
//     tap → look, where the same was sent before → send → answered
//                    └─found→ answered             └─no answer→ look ─found→ answered
//                                                                  ├─not there→ NOT_ARRIVED: the customer decides
//                                                                  └─nobody can say→ OUTCOME_UNKNOWN: the next tap looks

/** The questions before something is sent once more that may have happened. */
export type Doubt = 'CARD_MAY_BE_CHARGED' | 'BUSINESS_ACCOUNT.TRANSFER_AGAIN' | 'GAME_LUCKY_DRAW.SPIN_AGAIN';

/** How the app finds out what has become of a request without an answer. */
export interface Look<Answer, Before = unknown> {
  /** Ids or a sum, as they are before it is sent. They lie on the device as long as there is no answer. */
  before?(): Promise<ApiResult<Before>>;
  /**
   * The answer that was lost, as far as the app reads it; null where the request has left nothing behind. What was there
   * before is missing where it could not be had.
   */
  find(before?: Before): Promise<ApiResult<Answer | null>>;
  /** For requests that add to a list: the ids of what this one has added. No other request takes them for its own. */
  findCreated?(before?: Before): Promise<readonly string[]>;
  /** For what may show long after it has happened, as a bank takes its time: the question before it is sent once more. */
  isLate?: Doubt;
  /** What an answer has to hold; one that says nothing is none. */
  needs?: string;
  /** The id of what it changes. Once that has changed, nothing that was wanted of it before is looked for. */
  changes?: string;
}

/** `harmless`: done twice, it takes nothing from anybody. */
export type Once<Args extends unknown[], Answer> = 'harmless' | ((...args: Args) => Look<Answer>);

/** Whoever asks for the same thing later than this means it anew, even if the first answer never came. */
const REMEMBERED_FOR = 3_600_000;
/** What may have to wait for its line. */
const KEPT_FOR = 7 * 24 * REMEMBERED_FOR;

interface Wish {
  key: string;
  since: number;
  before?: unknown;
  path: string;
  customer: string | null;
  /** The ids and the amount that are sent: by these it is found again. */
  about: readonly unknown[];
  /** Of all of it. The request itself never lies on the device. */
  digest: string;
  isLate?: Doubt;
  waits?: true;
}

const ENTRY = 'openWishes';

/** What was sent and has no answer yet. */
let open: readonly Wish[] = [];

const isFresh = ({ since, waits }: Wish): boolean => Date.now() - since < (waits ? KEPT_FOR : REMEMBERED_FOR);

const restored = keyValue
  .read(ENTRY)
  .then((text) => {
    open = [...(JSON.parse(text ?? '[]') as Wish[]), ...open].filter(isFresh);
  })
  .catch(() => {});

async function save(wishes: readonly Wish[]): Promise<void> {
  open = wishes;
  await keyValue.write(ENTRY, JSON.stringify(open)).catch(() => {});
}

async function end(isOver: (wish: Wish) => boolean): Promise<void> {
  if (open.some(isOver)) await save(open.filter((wish) => !isOver(wish)));
}

/** Ends when the unconfirmed requests know what the last successful one has created. */
let excluded: Promise<void> = Promise.resolve();

/** Without this, trying a lost request again finds what a similar one has created since, and nothing is sent. */
async function excludeCreated({ customer, before }: Wish, { findCreated }: Look<unknown>): Promise<void> {
  const getOthers = () => open.filter((one) => one.customer === customer && Array.isArray(one.before));
  if (!findCreated || !getOthers().length) return;
  const created = await findCreated(before);
  if (!created.length) return;
  for (const other of getOthers()) other.before = [...(other.before as readonly string[]), ...created];
  await save(open);
}

const isAbout = ({ path, about }: Wish, pathPart: string, value?: string | number): boolean =>
  path.includes(pathPart) && (value === undefined || about.includes(value));

/** Something was sent to such a path, with this id in it, and nobody knows yet what has become of it. */
export async function isUnanswered(pathPart: string, id: string): Promise<boolean> {
  await restored;
  return open.some((wish) => wish.customer === getUserIdGlobal() && isAbout(wish, pathPart, id));
}

/**
 * The app has learned in another way what became of it: from now on the same thing is meant anew. Only what was sent to such
 * a path, and with this id or amount in it.
 */
export const endIntents = (pathPart: string, value?: string | number): void =>
  void restored.then(() => end((wish) => isAbout(wish, pathPart, value)));

/** Whoever ticks the same groups in another order wants the same, as does who takes another way to pay. */
const asWish = (name: string, value: unknown): unknown => {
  if (name === 'payment') return undefined;
  return Array.isArray(value) ? value.map((one) => JSON.stringify(one, asWish)).sort() : value;
};

/** To the backend another way to pay is another request. */
const keyOf = ({ key }: Wish, { payment }: Params): string => (payment ? digest(key + JSON.stringify(payment)) : key);

const aboutOf = (params: Params): readonly unknown[] =>
  Object.entries(params).flatMap(([name, value]) => (/^_id$|Id$|^amount$/.test(name) ? [value] : []));

interface Sending<Args extends unknown[], Answer> {
  args: Args;
  once: Once<Args, Answer>;
  /** Tells one wish from another, where that is not all of the arguments. */
  content?: unknown;
  /** Its try may come days later. */
  waits?: true;
}

/** The same one as before, if that was never answered. */
async function wishFor(path: string, params: Params, { args, content = args, waits }: Sending<unknown[], unknown>) {
  await restored;
  const customer = getUserIdGlobal();
  // Arguments have their places, unlike the lists in them.
  const whole = digest(JSON.stringify({ customer, path, content: { ...(content as object) } }, asWish));
  const known = open.filter(isFresh).find((wish) => wish.digest === whole);
  if (known) {
    await excluded;
    return { wish: known, isKnown: true };
  }
  const wish: Wish = {
    key: randomId(),
    since: Date.now(),
    path,
    customer,
    about: aboutOf(params),
    digest: whole,
    waits,
  };
  return { wish, isKnown: false };
}

/** Milliseconds before each look: what is on its way arrives meanwhile. */
const LOOKS = [0, 2000, 3000];

let mayRepeat = async (_question: Doubt): Promise<boolean> => false;
/** Whoever asks the customer whether something is sent again that may have happened. */
export const onDoubt = (ask: typeof mayRepeat): void => {
  mayRepeat = ask;
};

const notArrived = () => failed({ code: API_ERROR_CODE.NOT_ARRIVED, message: 'It has not arrived' });
/** Nobody could look; where the session has ended, that is all there is to say. */
const unknown = ({ error }: ApiResult) =>
  failed(error?.kind === 'signedOut' ? error : { code: API_ERROR_CODE.OUTCOME_UNKNOWN, message: 'Nobody knows yet' });
/** The customer needs no word about it. */
const left = () => failed({ code: API_ERROR_CODE.LEFT_OPEN, message: 'Not sent again' });

async function send<Answer>(
  { wish, isKnown }: Awaited<ReturnType<typeof wishFor>>,
  params: Params,
  how: Look<Answer> | null,
): Promise<ApiResult<Answer>> {
  const finish = async (result: ApiResult<Answer>): Promise<ApiResult<Answer>> => {
    const changed = result.isSuccess ? how?.changes : undefined;
    await end(({ key, about }) => key === wish.key || (changed !== undefined && about.includes(changed)));
    // The customer doesn't wait for it.
    if (result.isSuccess && how) excluded = excluded.then(() => excludeCreated(wish, how)).catch(() => {});
    return result;
  };

  if (how && isKnown) {
    const found = await how.find(wish.before);
    if (!found.isSuccess) return unknown(found);
    if (found.data !== null) return finish(answered(found.data));
    if (wish.isLate && !(await mayRepeat(wish.isLate))) return left();
  }
  if (!(await network.isConnected())) return notArrived();
  if (!isKnown) {
    const before = await how?.before?.();
    if (before?.error?.code === API_ERROR_CODE.NETWORK_REQUEST_FAILED) return notArrived();
    if (before?.isSuccess) wish.before = before.data;
  }
  wish.isLate ??= how?.isLate;
  // It lies on the device before it is sent.
  await save([...open.filter((one) => isFresh(one) && one !== wish), wish]);

  const result = await fetchAPI<Answer>(wish.path, params, 'post', { 'Idempotency-Key': keyOf(wish, params) });
  const isEmpty = how?.needs !== undefined && (result.data as Params | undefined)?.[how.needs] === undefined;
  if (result.isSuccess ? !isEmpty : !isOutcomeUnknown(result.error)) return finish(result);
  if (!how) return result;
  let found: ApiResult<Answer | null> = result;
  for (const wait of LOOKS) {
    await sleep(wait);
    // Somebody else has the phone now.
    if (getUserIdGlobal() !== wish.customer) return left();
    found = await how.find(wish.before);
    if (found.isSuccess && found.data !== null) return finish(answered(found.data));
  }
  return found.isSuccess && !wish.isLate ? notArrived() : unknown(found);
}

const underWay = new Map<string, Promise<ApiResult>>();

/** For what books, pays, sends or takes a turn. It is sent once; where no answer comes, `once` says how to look for it. */
export async function fetchOnce<Args extends unknown[], Answer>(
  path: string,
  params: Params,
  sending: Sending<Args, Answer>,
): Promise<ApiResult<Answer>> {
  const { args, once } = sending;
  const wanted = await wishFor(path, params, sending as unknown as Sending<unknown[], unknown>);
  const { digest: name } = wanted.wish;
  // Whoever taps again meanwhile waits for the same answer.
  const sent = underWay.get(name) ?? send(wanted, params, once === 'harmless' ? null : once(...args));
  underWay.set(name, sent);
  return (sent as Promise<ApiResult<Answer>>).finally(() => underWay.delete(name));
}
