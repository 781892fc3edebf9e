import { useImperativeHandle, useRef } from 'react';
import { Platform } from 'react-native';
import { WebView } from 'react-native-webview';
import { linkProps } from './linkProps';
import { OWN_POST_MESSAGE } from './ownPostMessage';
import type { TalkingPageProps } from './types';

export type { TalkingPageHandle } from './types';

const originOf = (url: string): string => {
  try {
    return new URL(url).origin;
  } catch {
    return '';
  }
};

/** A whole screen of the web that the app talks with: a game, a campaign. Pages from elsewhere hear and say nothing. */
export function TalkingPage({ url, ref, onMessage, onLoading, onFail, onOtherLink }: TalkingPageProps) {
  const view = useRef<WebView<object>>(null);
  const origin = originOf(url);
  // The page itself looks where it is: by the time the words arrive it may be another one.
  const whereItBelongs = (script: string) =>
    view.current?.injectJavaScript(`if (location.origin === ${JSON.stringify(origin)}) { ${script} } true;`);
  useImperativeHandle(ref, () => ({
    // Some pages listen at their document, as Android's own messages arrive there, others at their window: this reaches both.
    post: (text) =>
      whereItBelongs(
        `document.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(text)}, bubbles: true }));`,
      ),
    call: (name) => whereItBelongs(`if (typeof window.${name} === 'function') window.${name}();`),
  }));
  return (
    <WebView
      ref={view}
      source={{ uri: url }}
      {...linkProps(onOtherLink)}
      allowFileAccess={false}
      incognito
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      startInLoadingState
      injectedJavaScriptBeforeContentLoaded={`window.platformName = '${Platform.OS}'; true;`}
      injectedJavaScript={OWN_POST_MESSAGE}
      onMessage={({ nativeEvent }) => {
        if (originOf(nativeEvent.url) === origin) onMessage(nativeEvent.data);
      }}
      onLoadStart={() => onLoading(true)}
      onLoadEnd={() => onLoading(false)}
      onError={onFail}
      onHttpError={onFail}
      onRenderProcessGone={onFail}
      onContentProcessDidTerminate={onFail}
      style={{ flex: 1 }}
    />
  );
}
