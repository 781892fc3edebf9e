import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { TalkingPageProps } from './types';

export type { TalkingPageHandle } from './types';

/** A frame tells nothing of a page that is not there. Servers that let nobody else read them are taken at their word. */
async function isThere(url: string): Promise<boolean> {
  const answer = await fetch(url).catch(() => fetch(url, { mode: 'no-cors' }).catch(() => null));
  return Boolean(answer && (answer.ok || answer.type === 'opaque'));
}

/** A whole screen of the web that the app talks with: a game, a campaign. Pages from elsewhere hear and say nothing. */
export function TalkingPage({ url, title, ref, onMessage, onLoading, onFail }: TalkingPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const { origin } = new URL(url, window.location.href);
  const post = (text: string) => frame.current?.contentWindow?.postMessage(text, origin);
  useImperativeHandle(ref, () => ({
    post,
    // Browsers let no page reach into another: it is asked to call its own function.
    call: (name) => post(JSON.stringify({ call: name })),
  }));

  const hear = useEffectEvent(({ source, origin: from, data }: MessageEvent) => {
    const isItsOwn = source === frame.current?.contentWindow && from === origin;
    if (source && isItsOwn && typeof data === 'string') onMessage(data);
  });
  const look = useEffectEvent(async (isGone: () => boolean) => {
    if (!(await isThere(url)) && !isGone()) onFail();
  });
  useEffect(() => {
    let isGone = false;
    void look(() => isGone);
    window.addEventListener('message', hear);
    return () => {
      isGone = true;
      window.removeEventListener('message', hear);
    };
  }, []);

  return (
    <iframe
      ref={frame}
      src={url}
      title={title}
      allow="autoplay"
      // It keeps its own origin, by which it is known.
      sandbox="allow-scripts allow-forms allow-same-origin"
      referrerPolicy="no-referrer"
      onLoad={() => onLoading(false)}
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
