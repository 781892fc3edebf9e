import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Loaded } from '@/lib/backend/loaded';
import { goBack } from '@/lib/navigation';
import { DataNotFound, FailedState } from '../blocks/StatePage';
import { NotFresh } from './NotFresh';

export interface LoadedPageProps<Data>
  extends Pick<Loaded<Data>, 'data' | 'hasFailed' | 'load'>,
    Partial<Pick<Loaded<Data>, 'error'>> {
  /** While the first answer is on its way. */
  skeleton: ReactNode;
  /** Of the notice that what shows is older. */
  noticeStyle?: StyleProp<ViewStyle>;
  children: (data: NonNullable<Data>) => ReactNode;
}

/** What a message or a card of long ago leads to may have ended: trying again brings nothing. */
export const isGone = (error: Loaded<unknown>['error'] | undefined): boolean =>
  /_(?:NOT_FOUND|HAS_STOPPED)$/.test(String(error?.code));

/**
 * What a screen has loaded, in each of its states: on its way, not loaded, not found, there, or there but older than it should be.
 *
 *     <LoadedPage {...useLoaded(getGift, giftId)} skeleton={<Skeleton shape="cards" />}>
 *       {(gift) => <GiftFacts gift={gift} />}
 *     </LoadedPage>
 */
export function LoadedPage<Data>({
  data,
  hasFailed,
  error,
  load,
  skeleton,
  noticeStyle,
  children,
}: LoadedPageProps<Data>) {
  if (data === null || (data === undefined && isGone(error))) return <DataNotFound onGoBack={goBack} />;
  if (data === undefined) return hasFailed ? <FailedState onRetry={load} /> : skeleton;
  return (
    <>
      {hasFailed ? <NotFresh onRetry={load} style={noticeStyle} /> : null}
      {children(data as NonNullable<Data>)}
    </>
  );
}
