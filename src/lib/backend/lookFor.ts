import { sleep } from '@/lib/tools/textHelpers';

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
