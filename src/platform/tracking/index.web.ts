/** Only iOS asks for this. */
export const askForTracking = async (): Promise<void> => {};
