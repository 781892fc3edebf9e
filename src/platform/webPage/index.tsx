import { WebView } from 'react-native-webview';
import { linkProps } from './linkProps';
import type { WebPageProps } from './types';

export type { PageState, WebPageProps } from './types';

/** A page of the web within the app. */
export const WebPage = ({
  url = '',
  html,
  script,
  onMessage,
  onProgress,
  onStateChange,
  onFail,
  onOtherLink,
}: WebPageProps) => (
  <WebView
    source={html === undefined ? { uri: url } : { html }}
    {...linkProps(onOtherLink)}
    allowFileAccess={false}
    // What a page has kept of one customer is nobody else's.
    incognito
    onError={onFail}
    onRenderProcessGone={onFail}
    onContentProcessDidTerminate={onFail}
    // Whoever shows the page has one of its own for this.
    renderError={() => <></>}
    injectedJavaScript={script}
    onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
    onLoadProgress={({ nativeEvent }) => onProgress?.(nativeEvent.progress)}
    onNavigationStateChange={(state) => onStateChange?.({ url: state.url, isLoading: state.loading })}
  />
);
