import { type ComponentType, type ReactNode, useCallback, useEffect, useState } from 'react';
import { persistor } from '@/state/store';
import { FailedState } from '../blocks/StatePage';
import { NotFresh } from './NotFresh';

type Loader<Props> = () => Promise<{ default: ComponentType<Props> }>;

const parts = new Map<unknown, ComponentType<never>>();

interface LazyPartProps<Props> {
  load: Loader<Props>;
  waiting?: ReactNode;
  /** It fills the place of a page. */
  isPage?: boolean;
  /** What stands there if it can't be fetched, in place of a way to try again; it is tried again when it next opens. */
  failed?: ReactNode;
}

/** A part whose code comes when it is first shown. Unlike React's `lazy` it can be tried again where that failed. */
export function LazyPart<Props extends object>({
  load,
  waiting = null,
  isPage,
  failed,
  ...props
}: LazyPartProps<Props> & Props) {
  const [outcome, end] = useState<{ load: unknown; hasFailed: boolean } | null>(null);
  const fetch = useCallback(
    () =>
      load().then(
        async ({ default: Part }) => {
          // Its code may have brought a slice along, which has just begun to read what was saved.
          await persistor.restoring();
          parts.set(load, Part as ComponentType<never>);
          end({ load, hasFailed: false });
        },
        () => end({ load, hasFailed: true }),
      ),
    [load],
  );
  const Part = parts.get(load) as ComponentType<object> | undefined;
  const isMissing = !Part;
  useEffect(() => {
    if (isMissing) void fetch();
  }, [isMissing, fetch]);

  if (Part) return <Part {...props} />;
  if (outcome?.load !== load || !outcome.hasFailed) return waiting;
  if (failed !== undefined) return failed;
  return isPage ? <FailedState onRetry={fetch} /> : <NotFresh text="STATE.FAILED_TITLE" onRetry={fetch} />;
}
