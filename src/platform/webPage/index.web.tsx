import { useEffect, useEffectEvent, useRef } from 'react';
import { within } from '../network/within';
import type { WebPageProps } from './types';

export type { PageState, WebPageProps } from './types';

const OWN = 'about:srcdoc';

/** Browsers tell nothing between the start and the end. */
const BEGUN = 0.3;
const PATIENCE = 20_000;

/** A frame does not tell that nothing has come. Its site is asked, not the page: that may be good for one visit only. */
const isReachable = (url: string): Promise<boolean> =>
  within(PATIENCE, (signal) => fetch(new URL('/', url), { mode: 'no-cors', signal })).then(
    () => true,
    () => false,
  );

/** A page of the web in a frame of its own: it sees nothing of the app, and only its own messages are heard. */
export function WebPage({ url = OWN, html, title, onMessage, onProgress, onStateChange, onFail }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);

  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source && source === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data);
  });
  useEffect(() => {
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, []);

  const begin = useEffectEvent(async (isGone: () => boolean) => {
    onProgress?.(BEGUN);
    onStateChange?.({ url, isLoading: true });
    if (url !== OWN && !(await isReachable(url)) && !isGone()) onFail?.();
  });
  useEffect(() => {
    let isGone = false;
    void begin(() => isGone);
    return () => {
      isGone = true;
    };
  }, []);

  return (
    <iframe
      ref={frame}
      {...(html === undefined ? { src: url } : { srcDoc: html })}
      title={title}
      sandbox="allow-scripts allow-forms"
      referrerPolicy="no-referrer"
      onLoad={() => {
        onProgress?.(1);
        onStateChange?.({ url, isLoading: false });
      }}
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
