// Browsers say it with this code. Their errors carry the constant `PERMISSION_DENIED` as well, whatever went wrong.
const DENIED = 1;

export const refused = (): Error => Object.assign(new Error('The position is private'), { code: DENIED });

/** Whether a failed reading means that the customer does not let us know the position. */
export const isRefused = (failure: unknown): boolean =>
  typeof failure === 'object' && failure !== null && 'code' in failure && failure.code === DENIED;
