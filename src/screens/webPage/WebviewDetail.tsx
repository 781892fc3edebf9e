import { useState } from 'react';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { isTextKey, useTranslations } from '@/lib/translations';
import { OWN_POST_MESSAGE } from '@/platform/webPage/ownPostMessage';
import { PageScreen } from './PageScreen';

/** A page of the web that other screens open; what it posts goes back to them. */
export default function WebviewDetail({ route }: ScreenProps<'WebviewDetail'>) {
  const { t, locale } = useTranslations();
  const { url, localizationUrl, title = '', data } = route.params ?? {};
  // The language of the moment of opening: a page under way is not torn away.
  const [address] = useState(localizationUrl ? localizationUrl[locale] || localizationUrl.en : url);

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
    <PageScreen
      url={address}
      title={isTextKey(title) ? t(title) : title}
      script={OWN_POST_MESSAGE}
      onMessage={hear}
      onStateChange={data?.onStateChange}
      testID="webviewDetail"
    />
  );
}
