import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Loaded } from '@/lib/backend/loaded';
import { reasonOf } from '@/lib/dialogs/errors';
import { goBack } from '@/lib/navigation';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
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

/** In place of what was not loaded: another try, or why there is none. */
export function NotLoaded({
  error,
  load,
  style,
}: Pick<LoadedPageProps<unknown>, 'error' | 'load'> & { style?: StyleProp<ViewStyle> }) {
  const { t, locale } = useTranslations();
  const reason = reasonOf(error);
  if (!reason) return <FailedState onRetry={load} style={style} />;
  return (
    <DataNotFound
      title={typeof reason === 'string' ? t(reason) : getTextWithLocale(reason, locale)}
      onGoBack={goBack}
    />
  );
}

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
  if (data === null) return <DataNotFound onGoBack={goBack} />;
  if (hasFailed && (data === undefined || reasonOf(error))) return <NotLoaded error={error} load={load} />;
  if (data === undefined) return skeleton;
  return (
    <>
      {hasFailed ? <NotFresh onRetry={load} style={noticeStyle} /> : null}
      {children(data as NonNullable<Data>)}
    </>
  );
}
