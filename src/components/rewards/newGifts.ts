import { getMyReward } from '@/api/rewards';
import { type ApiResult, answered, isOutcomeUnknown } from '@/lib/backend/http';
import { endIntents } from '@/lib/backend/intents';
import { lookFor } from '@/lib/backend/lookFor';
import type { Gift } from '@/lib/records/rewards.ts';

/** What the customer holds before points are spent; null where that can't be told. */
export const heldBefore = async (): Promise<ReadonlySet<string> | null> => {
  const { data } = await getMyReward();
  return data ? new Set(data.map(({ _id }) => _id)) : null;
};

/** What has been bought, also where the answer was lost: then it lies among the customer's gifts. */
export async function findBought<Answer>(
  result: ApiResult<Answer>,
  held: Promise<ReadonlySet<string> | null>,
  toAnswer: (gifts: [Gift, ...Gift[]]) => Answer,
  path = 'redeem-',
): Promise<ApiResult<Answer>> {
  if (result.isSuccess || !isOutcomeUnknown(result.error)) return result;
  const before = await held;
  if (!before) return result;
  const gifts = await lookFor(async () => {
    const { data = [] } = await getMyReward();
    const [first, ...others] = data.filter((gift): gift is Gift => gift.type === 'GIFT' && !before.has(gift._id));
    return first && ([first, ...others] as [Gift, ...Gift[]]);
  });
  if (!gifts) return result;
  // The same is wanted anew from now on.
  endIntents(path);
  return answered(toAnswer(gifts));
}
