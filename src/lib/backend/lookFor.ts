import { sleep } from '@/lib/tools/textHelpers';
import { type ApiResult, isOutcomeUnknown } from './http';

/** Milliseconds before each look: what is on its way arrives meanwhile. */
const LOOKS = [0, 2000, 3000];

/** For a change whose answer was lost: what it should have left behind, once that is there. */
export async function lookFor<Found>(look: () => Promise<Found | undefined>): Promise<Found | undefined> {
  for (const wait of LOOKS) {
    await sleep(wait);
    const found = await look();
    if (found) return found;
  }
  return undefined;
}

/** A change that carries its key: while its answer is lost it is sent again, as the same one. */
export async function sendUntilKnown<Data>(send: () => Promise<ApiResult<Data>>): Promise<ApiResult<Data>> {
  const first = await send();
  const isKnown = (result: ApiResult<Data>) => result.isSuccess || !isOutcomeUnknown(result.error);
  if (isKnown(first)) return first;
  return (
    (await lookFor(async () => {
      const result = await send();
      return isKnown(result) ? result : undefined;
    })) ?? first
  );
}
