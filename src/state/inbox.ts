/*
 * Answers without doing any work: the thunk and the push helper resolve to nothing, while both
 * token calls resolve to a failed result instead of rejecting.
 */
import { type ApiResult, failed } from '@/lib/http';
import type { AppThunk } from './store';

export const setDataNotify =
  (_messages: readonly unknown[] = []): AppThunk<Promise<void>> =>
  async () => {};

export const updateVoiceCallToken = async (): Promise<ApiResult<unknown>> => failed(null);
export const updateVoiceCallTokenV2 = async (): Promise<ApiResult<string>> => failed(null);

export const VoiceCallHelpers = {
  /** Ends the calls that ring on this device. */
  onPushLogout: async (_userId: string): Promise<void> => {},
};
