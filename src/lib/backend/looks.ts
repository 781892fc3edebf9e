import type { Identified } from './answers';
import { type ApiResult, answered, failed } from './http';
import type { Look } from './intents';

// What a request without an answer has left behind. `toAnswer` gives what the backend would have answered, `true` where the
// app reads nothing of that, and false or nothing while nothing is there.

type Told<Answer> = Answer | boolean | null | undefined;
type More = Pick<Look<unknown>, 'isLate' | 'changes' | 'needs'>;

const tell = <Answer>(told: Told<Answer>): ApiResult<Answer | null> =>
  answered(told === true ? ({} as Answer) : told || null);

/** Compares a field of a lost request with a record. A missing value matches, because servers leave out fields. */
export const canBeSame = (one: unknown, other: unknown): boolean => !one || !other || one === other;

/** What it changes says so itself. */
export const seenIn = <Data, Answer>(
  load: () => Promise<ApiResult<Data>>,
  toAnswer: (data: Data) => Told<NoInfer<Answer>>,
  more: More = {},
): Look<Answer> => ({
  ...more,
  async find() {
    const result = await load();
    if (result.error?.kind === 'gone') return answered(null);
    return result.isSuccess ? tell(toAnswer(result.data)) : result;
  },
});

/** It leaves something new in a list. */
export const newIn = <Item extends Identified, Answer>(
  load: () => Promise<ApiResult<readonly Item[]>>,
  toAnswer: (news: readonly [Item, ...Item[]]) => Told<NoInfer<Answer>>,
  more: More = {},
): Look<Answer> => {
  const look: Look<Answer, readonly string[]> = {
    ...more,
    async findCreated(before) {
      const { data } = await load();
      const news = (before && data?.filter(({ _id }) => !before.includes(_id))) ?? [];
      return news.filter((one) => toAnswer([one])).map(({ _id }) => _id);
    },
    async before() {
      const result = await load();
      return result.isSuccess ? answered(result.data.map(({ _id }) => _id)) : result;
    },
    async find(before) {
      const result = await load();
      if (!result.isSuccess) return result;
      // Nobody can tell what is new.
      if (!before) return failed(null);
      const [first, ...others] = result.data.filter(({ _id }) => !before.includes(_id));
      return tell(first && toAnswer([first, ...others]));
    },
  };
  return look as Look<Answer>;
};
