/*
 * Puts a web page between the app's header and a progress bar, or shows a not-found state when the
 * address is not http or https. `SitePage` reports its progress, which is kept here as a number
 * from 0 to 1 and drives both the bar and the optional veil. Links that the page does not keep for
 * itself go to `openUrl`.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SitePage } from '@/components/blocks/SitePage';
import { Spinner } from '@/components/blocks/Spinner';
import { DataNotFound } from '@/components/blocks/StatePage';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { AnimationHelpers } from '@/lib/device/device';
import { openUrl } from '@/lib/links';
import { goBack } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import type { WebPageProps } from '@/platform/webPage';
import { WebviewProgressBar } from './WebviewProgressBar';

/** Addresses come from servers, links and push messages: only pages of the web are shown. */
const isWebAddress = (url: string | undefined): url is string => /^https?:\/\/[^/]/i.test(url?.trim() ?? '');

/**
 * `script`, `onMessage` and `onStateChange` are not read here; they pass to `SitePage` through the
 * rest props.
 */
interface PageScreenProps extends Pick<WebPageProps, 'url' | 'title' | 'script' | 'onMessage' | 'onStateChange'> {
  /** At the right of the header. */
  action?: ReactNode;
  /** Covers the page until it is whole. */
  isVeiled?: boolean;
  testID: string;
}

/** A page of the web under a header of ours. */
export function PageScreen({ url, title, action, isVeiled = false, testID, ...page }: PageScreenProps) {
  const { t } = useTranslations();
  // Starts at 0, so a veiled page is covered from the first render, before any progress is
  // reported.
  const [process, setProcess] = useState(0);
  return (
    <Screen title={title} action={action} scroll={false} testID={testID}>
      {isWebAddress(url) ? (
        <BlockView flex>
          <WebviewProgressBar process={process} />
          <SitePage
            {...page}
            url={url.trim()}
            title={title}
            onProgress={(next) => {
              // Has to come before the state is set, as a layout animation applies to the next
              // layout change.
              AnimationHelpers.runLayoutAnimation();
              setProcess(next);
            }}
            onOtherLink={openUrl}
          />
          {isVeiled && process < 1 ? (
            <BlockView center style={styles.veil}>
              <Spinner />
            </BlockView>
          ) : null}
        </BlockView>
      ) : (
        <DataNotFound title={t('WEB_PAGE.CANNOT_OPEN')} onGoBack={goBack} />
      )}
    </Screen>
  );
}

/**
 * All four edges are pinned, so the veil covers the page while it goes on loading beneath.
 */
const styles = StyleSheet.create({
  veil: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: THEME.COLOR.white },
});
