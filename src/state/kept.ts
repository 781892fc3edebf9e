import type { Answer, Call, Keeper } from '@/lib/backend/answers';
import { getAudience } from '@/lib/globals';
import { isSameText } from '@/lib/tools/objects';
import { slice } from './slice';
import { store } from './store';

declare module '@/state/slice' {
  interface RootState {
    [name: `answer.${string}`]: { last: { audience: string; answer: Answer<unknown> } | null } | undefined;
  }
}

/** Whoever has read further had a line. */
const MOST = 20;

const beginningOf = ({ data, isAll }: Answer<unknown>): Answer<unknown> =>
  Array.isArray(data) && data.length > MOST ? { data: data.slice(0, MOST), isAll: false } : { data, isAll };

/**
 * The last answer of this call outlives the run: without a line it shows after a restart, until a newer one comes. Of a call
 * with arguments it is the one to these:
 *
 *     export const feed = kept('feed', pages(getPosts, 10), null, 'MOST_RECENT');
 *
 * It shows only to whom it was given, and a log-out forgets it.
 */
export function kept<Args extends unknown[], Kind extends Call<Args, unknown>>(
  name: string,
  call: Kind & Call<Args, unknown>,
  ...args: Args
): Kind {
  const own = slice(`answer.${name}`, { of: 'visitor', saved: true }, { last: null }, { setLast: 'last' });
  const keeper: Keeper = {
    read([audience, , ...asked]) {
      const { last } = own.read(store.getState());
      return last?.audience === audience && isSameText(asked, args) ? last.answer : undefined;
    },
    write([audience, , ...asked], answer) {
      // What draws may still be the page of somebody who has just left.
      if (audience !== getAudience() || !isSameText(asked, args)) return;
      store.dispatch(own.actions.setLast({ audience, answer: beginningOf(answer) }));
    },
  };
  return Object.assign(call, { keeper });
}
