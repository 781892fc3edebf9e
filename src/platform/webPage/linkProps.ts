import type { WebViewProps } from 'react-native-webview';

const isPage = (url: string): boolean => /^(?:https?:\/\/|about:)/i.test(url);

/** For web views: links to pages open in place, and `onOtherLink` gets the others. */
export const linkProps = (onOtherLink?: (url: string) => void) =>
  ({
    // With any other list, the kit would let the system open links.
    originWhitelist: ['*'],
    onShouldStartLoadWithRequest: ({ url }) => {
      if (!isPage(url)) onOtherLink?.(url);
      return isPage(url);
    },
    // On Android, a page that opens a new window would load into one that is never shown.
    setSupportMultipleWindows: false,
  }) satisfies WebViewProps;
