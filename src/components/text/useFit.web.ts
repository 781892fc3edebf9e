import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react';
import type { Text } from 'react-native';

type TextRef = RefObject<React.ComponentRef<typeof Text> | null>;

function fit(text: HTMLElement, size: number): void {
  // Letters don't shrink evenly, so one step may fall short.
  for (let tried = size, step = 0; step < 4; step += 1) {
    text.style.fontSize = `${tried}px`;
    if (text.scrollWidth <= text.clientWidth) return;
    tried = Math.floor((10 * tried * text.clientWidth) / text.scrollWidth - 1) / 10;
  }
}

/** Shrinks a line of text from this size until its box holds it. */
export function useFit(size: number | false): TextRef | undefined {
  const ref: TextRef = useRef(null);
  useLayoutEffect(() => {
    if (size && ref.current) fit(ref.current as unknown as HTMLElement, size);
  });
  useEffect(() => {
    if (!size || !ref.current) return undefined;
    const text = ref.current as unknown as HTMLElement;
    const observer = new ResizeObserver(() => fit(text, size));
    observer.observe(text);
    // The letters of another font are wider.
    void document.fonts.ready.then(() => fit(text, size));
    return () => observer.disconnect();
  }, [size]);
  return size ? ref : undefined;
}
