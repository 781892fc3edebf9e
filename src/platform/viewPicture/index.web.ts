import type { PicturedView } from './types';

export type { PicturedView } from './types';

/** What shows in a view, or on the whole screen, as a PNG at an address of this page. Rejects when it cannot be drawn. */
export async function viewPicture(view?: PicturedView | null): Promise<string> {
  const { default: draw } = await import('html2canvas-pro');
  const element = (view as unknown as HTMLElement | null) ?? document.body;
  const canvas = await draw(element, { useCORS: true, logging: false });
  return new Promise((resolve, reject) => {
    canvas.toBlob((picture) =>
      picture ? resolve(URL.createObjectURL(picture)) : reject(new Error('The view could not be drawn')),
    );
  });
}
