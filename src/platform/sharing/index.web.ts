import type { Shared } from './types';

export const copyText = (text: string): Promise<boolean> =>
  navigator.clipboard.writeText(text).then(
    () => true,
    () => false,
  );

/** Nothing opens when the customer shares: the text is copied. */
export const sharesByCopying = (): boolean => !navigator.share;

/** Whether the customer went through with it. Where the browser has no sheet, the text is copied to be pasted. */
export async function share({ title, message, url }: Shared): Promise<boolean> {
  if (sharesByCopying()) return copyText([message, url].filter(Boolean).join('\n'));
  return navigator.share({ title, text: message, url }).then(
    () => true,
    () => false,
  );
}
