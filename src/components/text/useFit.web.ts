import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react';
import type { Text } from 'react-native';

type TextRef = RefObject<React.ComponentRef<typeof Text> | null>;

/** Of all letters, also of those that are cut. Their elements would round it, and a hair's breadth cuts a letter. */
function widthOf(text: HTMLElement): number {
  const letters = document.createRange();
  letters.selectNodeContents(text);
  return letters.getBoundingClientRect().width;
}

function fit(text: HTMLElement, size: number): void {
  // Letters don't shrink evenly, so one step may fall short.
  for (let tried = size, step = 0; step < 4; step += 1) {
    text.style.fontSize = `${tried}px`;
    const [all, box] = [widthOf(text), text.getBoundingClientRect().width];
    // A box as wide as its letters may differ by the last digit.
    if (all <= box + 0.02) return;
    tried = Math.floor((10 * tried * box) / all - 1) / 10;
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
