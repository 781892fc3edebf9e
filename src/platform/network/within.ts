/** Nothing is waited for without end: what has not come by then has failed, and its requests are given up. */
export async function within<Result>(
  milliseconds: number,
  work: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> {
  const aborter = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => {
      reject(new Error('No answer in time'));
      aborter.abort();
    }, milliseconds);
  });
  try {
    return await Promise.race([work(aborter.signal), end]);
  } finally {
    clearTimeout(timer);
  }
}
