import { changeToPremiumService } from '@/api/tasks';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { goBack } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { withLoading } from '@/state/app/app';
import type { AppThunk } from '@/state/store';

/** To the better tier, or back to the ordinary one. */
export const updatePremiumTask =
  ({ _id, isPremium }: Pick<Task, '_id' | 'isPremium'>): AppThunk<Promise<void>> =>
  async () => {
    const result = await withLoading(() => changeToPremiumService({ taskId: _id, isPremium: !isPremium }));
    if (!result.isSuccess) return handleError(result.error);
    await tell('UPDATE_SUCCESS');
    goBack();
  };
