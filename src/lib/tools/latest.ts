export interface Latest<Args extends unknown[], Result> {
  /** Undefined when something newer was asked meanwhile, also where the overtaken work failed. */
  (...args: Args): Promise<Result | undefined>;
  /** Whatever is still under way counts as overtaken: the screen has closed, the customer has left. */
  cancel(): void;
}

/**
 * For what may be asked again before the first answer is in (prices, searches, pages): keeps only the newest answer.
 *
 *     const findPrice = latest(getPrice);
 *     const result = await findPrice(task);
 *     if (!result) return;
 */
export function latest<Args extends unknown[], Result>(work: (...args: Args) => Promise<Result>): Latest<Args, Result> {
  let newest = 0;
  const run = async (...args: Args): Promise<Result | undefined> => {
    const own = ++newest;
    try {
      const result = await work(...args);
      return own === newest ? result : undefined;
    } catch (failure) {
      if (own === newest) throw failure;
      return undefined;
    }
  };
  return Object.assign(run, {
    cancel: () => {
      newest++;
    },
  });
}
