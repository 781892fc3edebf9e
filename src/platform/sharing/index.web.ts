import type { Shared, SharedPicture } from './types';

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

/** Whether the customer went through with it. Where the browser has no sheet for pictures, it saves this one. */
export async function sharePictureFile({ file, message }: SharedPicture): Promise<boolean> {
  const picture = await (await fetch(file)).blob();
  const files = [new File([picture], 'vindaro.png', { type: 'image/png' })];
  if (navigator.canShare?.({ files })) {
    return navigator.share({ files, text: message }).then(
      () => true,
      () => false,
    );
  }
  Object.assign(document.createElement('a'), { href: file, download: 'vindaro.png' }).click();
  return true;
}
