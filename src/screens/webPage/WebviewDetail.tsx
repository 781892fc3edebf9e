import { useState } from 'react';
import { DataNotFound } from '@/components/blocks/StatePage';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { AnimationHelpers } from '@/lib/device/device';
import { openUrl } from '@/lib/links';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { isTextKey, useTranslations } from '@/lib/translations';
import { WebPage } from '@/platform/webPage';
import { OWN_POST_MESSAGE } from '@/platform/webPage/ownPostMessage';
import { WebviewProgressBar } from './WebviewProgressBar';

/** Addresses come from servers, links and push messages: only pages of the web are shown. */
const isWebAddress = (url: string | undefined): url is string => /^https?:\/\/[^/]/i.test(url?.trim() ?? '');

/** A page of the web that other screens open; what it posts goes back to them. */
export default function WebviewDetail({ route }: ScreenProps<'WebviewDetail'>) {
  const { t, locale } = useTranslations();
  const { url, localizationUrl, title = '', data } = route.params ?? {};
  const [process, setProcess] = useState(0);
  // The language of the moment of opening: a page under way is not torn away.
  const [address] = useState(localizationUrl ? localizationUrl[locale] || localizationUrl.en : url);
  const heading = isTextKey(title) ? t(title) : title;

  const hear = (text: string) => {
    let message: unknown;
    try {
      message = JSON.parse(text);
    } catch {
      return;
    }
    if (data?.response) data.response(message);
    else goBack();
  };

  return (
    <Screen title={heading} scroll={false} testID="webviewDetail">
      {isWebAddress(address) ? (
        <BlockView flex>
          <WebviewProgressBar process={process} />
          <WebPage
            url={address.trim()}
            title={heading}
            script={OWN_POST_MESSAGE}
            onMessage={hear}
            onProgress={(next) => {
              AnimationHelpers.runLayoutAnimation();
              setProcess(next);
            }}
            onStateChange={data?.onStateChange}
            onOtherLink={openUrl}
          />
        </BlockView>
      ) : (
        <DataNotFound title={t('WEB_PAGE.CANNOT_OPEN')} onGoBack={goBack} />
      )}
    </Screen>
  );
}
