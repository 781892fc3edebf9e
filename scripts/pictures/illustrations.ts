/** Pictures drawn by hand, in their own size. */
export const illustrations: Record<string, string> = {};
