import type { ComplaintReport } from '@/lib/records/task.ts';
import type { UploadFile } from '@/platform/storage';
import { slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

/** What has been said so far, and shown. */
export interface ComplaintDraft {
  answers: ComplaintReport;
  photos: readonly UploadFile[];
}

interface ComplaintState {
  /** By booking and kind: whoever looks something up in between goes on where they were. */
  drafts: Readonly<Record<string, ComplaintDraft>>;
}

declare module '@/state/slice' {
  interface RootState {
    complaint?: ComplaintState;
  }
}

export const complaint = slice('complaint', { of: 'customer', saved: false }, { drafts: {} }, { setDrafts: 'drafts' });

export const NOTHING: ComplaintDraft = { answers: {}, photos: [] };

/** Null once it has been filed. */
export const changeDraft =
  (key: string, change: (draft: ComplaintDraft) => Partial<ComplaintDraft> | null): AppThunk =>
  (dispatch, getState) => {
    const { [key]: draft = NOTHING, ...others } = complaint.read(getState()).drafts;
    const changes = change(draft);
    dispatch(complaint.actions.setDrafts(changes ? { ...others, [key]: { ...draft, ...changes } } : others));
  };
