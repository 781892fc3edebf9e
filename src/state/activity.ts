import { type ApiResult, failed } from '@/lib/http';

/** The finished tasks that still wait for a rating. */
export const getTaskDone = async (): Promise<ApiResult<{ _id: string }[]>> => failed(null);
