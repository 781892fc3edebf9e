import { useState } from 'react';
import { hostOf } from '@/lib/links';
import { THEME } from '@/lib/theme';
import { WebPage, type WebPageProps } from '@/platform/webPage';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { FailedState } from './StatePage';

/**
 * A page of the web below the name of its site: a title says what anybody likes, and pages lead on to others. One that does
 * not come can be tried again.
 */
export function SitePage({ onStateChange, ...page }: WebPageProps) {
  const [address, setAddress] = useState(page.url ?? '');
  const [hasFailed, setFailed] = useState(false);
  const host = hostOf(address);
  if (hasFailed) return <FailedState onRetry={() => setFailed(false)} />;
  return (
    <BlockView flex>
      {host ? (
        <CText center size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} numberOfLines={1} ellipsizeMode="head">
          {host}
        </CText>
      ) : null}
      <WebPage
        {...page}
        onFail={() => {
          setFailed(true);
          // Whoever waits for the page waits no longer.
          page.onProgress?.(1);
          onStateChange?.({ url: address, isLoading: false });
          page.onFail?.();
        }}
        onStateChange={(state) => {
          setAddress(state.url);
          onStateChange?.(state);
        }}
      />
    </BlockView>
  );
}
