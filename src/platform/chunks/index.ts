/** Phones have all code in one file. */
export const loadSharedChunk = async (): Promise<void> => {};
