/** Starts the app's logic afresh, with what was saved. */
export const restartApp = async (): Promise<void> => window.location.reload();
