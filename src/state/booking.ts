/** Empties the booking draft but for its related task. */
export const resetFullState = () => ({ type: 'POST_TASK/RESET_FULL_STATE' });
export const resetPostTaskRelatedTask = () => ({ type: 'POST_TASK/RESET_RELATED_TASK' });
