import { createComplaint } from '@/api/rating';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { upLoadImages } from '@/lib/photos/uploads';
import type { ComplaintRequest } from '@/lib/records/task.ts';
import type { UploadFile } from '@/platform/storage';
import { withLoading } from '@/state/app/app';
import type { AppThunk } from '@/state/store';
import { changeTaskPage, refreshTasks } from '@/state/tasks/activity';

/** True once it is filed with all its photos; else the customer has read what went wrong. */
export const sendComplaint =
  (complaint: ComplaintRequest, photos: readonly UploadFile[]): AppThunk<Promise<boolean>> =>
  async () => {
    const { taskId, reportData } = complaint;
    const images = await withLoading(upLoadImages(photos, 'complaint'));
    // They are the evidence: without one of them it is not sent. The upload has told how many failed.
    if (images.length < photos.length) return false;
    const whole = { ...complaint, reportData: { ...reportData, ...(images.length && { images }) } };
    const result = await withLoading(() => createComplaint(whole));
    if (!result.isSuccess) {
      await handleError(result.error);
      refreshTasks();
      return false;
    }
    const { taskId: _, ...askerComplaint } = whole;
    changeTaskPage(taskId, { askerComplaint: { ...askerComplaint, createdAt: new Date().toISOString() } });
    refreshTasks();
    await tell('COMPLAIN.SENT');
    return true;
  };
