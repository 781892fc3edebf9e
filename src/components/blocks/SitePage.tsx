import { useState } from 'react';
import { hostOf } from '@/lib/links';
import { THEME } from '@/lib/theme';
import { WebPage, type WebPageProps } from '@/platform/webPage';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

/** A page of the web below the name of its site: a title says what anybody likes, and pages lead on to others. */
export function SitePage({ onStateChange, ...page }: WebPageProps) {
  const [address, setAddress] = useState(page.url ?? '');
  const host = hostOf(address);
  return (
    <BlockView flex>
      {host ? (
        <CText center size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} numberOfLines={1} ellipsizeMode="head">
          {host}
        </CText>
      ) : null}
      <WebPage
        {...page}
        onStateChange={(state) => {
          setAddress(state.url);
          onStateChange?.(state);
        }}
      />
    </BlockView>
  );
}
