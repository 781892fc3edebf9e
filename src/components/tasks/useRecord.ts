import { useCallback, useEffect, useState } from 'react';
import type { ApiResult } from '@/lib/backend/http';

/** What a screen shows: the record that it was opened with, else the one that it loads by its id. */
export function useRecord<Item>(
  given: Item | null | undefined,
  id: string | undefined,
  find: (id: string) => Promise<ApiResult<Item | null>>,
) {
  const [loaded, setLoaded] = useState<{ item: Item | null; hasFailed: boolean }>({ item: null, hasFailed: false });
  const load = useCallback(
    () =>
      find(id ?? '').then((result) => {
        const item = result.isSuccess ? result.data : null;
        setLoaded({ item, hasFailed: !item });
      }),
    [find, id],
  );
  const isMissing = !given;
  useEffect(() => {
    if (isMissing) void load();
  }, [isMissing, load]);
  return { item: given ?? loaded.item, hasFailed: loaded.hasFailed, load };
}
