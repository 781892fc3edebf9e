/** Pages count from 1. */
export const page = <Entry>(
  entries: readonly Entry[],
  { page: number = 1, limit = 20 }: { page?: number; limit?: number },
): Entry[] => entries.slice((number - 1) * limit, number * limit);

/** Letters as people type them in a search: without marks and capitals. */
export const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/\p{Mn}/gu, '')
    .replace(/đ/gi, 'd')
    .toLowerCase()
    .trim();
