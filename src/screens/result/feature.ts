import type { ReactNode } from 'react';
import type { PictureName } from '@/lib/built/pictures';
import type { Screens } from '@/lib/navigation';

declare module '@/lib/navigation' {
  interface RouteParams {
    /** How something has ended: good news unless the picture says otherwise. */
    Success: {
      image?: PictureName;
      title?: string;
      subTitle?: string;
      /** Below the words. */
      chidden?: ReactNode;
      /** In place of the one button. */
      bottomButton?: ReactNode;
      /** "Back" when left out. */
      titleButtonBottom?: string;
      /** One screen back when left out. */
      onPress?: () => unknown;
      onGoBack?: () => void;
      btnBottomTestID?: string;
    };
  }
}

export const result: Screens = { Success: () => import('./Success') };
