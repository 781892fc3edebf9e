/*
 * Shows one article through `PageScreen`, with a share button in the header and a script that
 * hides parts of the site. The script is put together once, when the module loads, and its Android
 * branch is chosen then. The address and the heading follow the app's language, and the same two
 * values go to the page and to `share`.
 */
import { useState } from 'react';
import { Platform } from 'react-native';
import { HeaderIcon } from '@/components/layout/ScreenHeader';
import type { ScreenProps } from '@/lib/navigation';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { share } from '@/platform/sharing';
import { PageScreen } from './PageScreen';

/**
 * The selectors land inside a single-quoted string of the script, so one that contains a single
 * quote would end that string early and break the whole script.
 */
const HIDDEN = ['#vdrAppBanner', '.dialog-widget-content', '.elementor-section-wrap header', '#vdrButtonCall'];

/** What makes no sense within the app: the site's banner for it, its own header, its chat. */
const TIDY = `(function () {
  try {
    ${
      Platform.OS === 'android'
        ? `var waiting = setInterval(function () {
      try {
        if (window.Tawk_API.isChatHidden() === undefined) return;
        window.Tawk_API.hideWidget();
        clearInterval(waiting);
      } catch (error) {}
    }, 100);`
        : ''
    }
    var style = document.createElement('style');
    style.textContent = '${HIDDEN.map((part) => `${part} {display: none;}`).join(' ')}';
    document.body.appendChild(style);
    window.Tawk_API = window.Tawk_API || {};
    window.Tawk_API.onLoad = function () {
      window.Tawk_API.hideWidget();
    };
  } catch (error) {}
})();
true;`;

/** An article of our site, to read and to pass on. */
export default function BlogDetail({ route }: ScreenProps<'BlogDetail'>) {
  const { t, locale } = useTranslations();
  // Keeps the article of the first render, so later changes to the route's params do not replace
  // it.
  const [{ url, title }] = useState(route.params.blog);
  const address = getTextWithLocale(url, locale);
  const heading = getTextWithLocale(title, locale);
  return (
    <PageScreen
      isVeiled
      url={address}
      title={heading}
      script={TIDY}
      action={
        <HeaderIcon
          name="share-square"
          label={t('WEB_PAGE.SHARE')}
          onPress={() => share({ title: heading, message: heading, url: address }).catch(() => false)}
          testID="btnShareBlog"
        />
      }
      testID="blogDetail"
    />
  );
}
