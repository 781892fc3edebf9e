import { changeToPremiumService } from '@/api/tasks';
import { handleError } from '@/lib/dialogs/errors';
import { AlertHolder } from '@/lib/dialogs/holders';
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
    AlertHolder.getAlert()?.open(
      { title: 'DIALOG_TITLE_INFORMATION', message: 'UPDATE_SUCCESS', actions: [{ text: 'CLOSE' }], onClose: goBack },
      true,
    );
  };
