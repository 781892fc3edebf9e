import type { Locale } from '@/lib/constants/countries.ts';
import type { Screens } from '@/lib/navigation';
import type { PageState } from '@/platform/webPage';

declare module '@/lib/navigation' {
  interface RouteParams {
    WebviewDetail:
      | {
          url?: string;
          /** Addresses by language, in place of `url`. */
          localizationUrl?: Partial<Record<Locale, string>> | null;
          /** A key of the texts. */
          title?: string;
          data?: {
            /** Gets each message of the page; one screen back when left out. */
            response?: (message: unknown) => void;
            onStateChange?: (state: PageState) => void;
          };
        }
      | undefined;
  }
}

function hostOf(url: string): string {
  try {
    return new URL(url).host;
  } catch {
    return '';
  }
}

export const webPage: Screens = {
  WebviewDetail: {
    load: () => import('./WebviewDetail'),
    // Anybody's page can come by a message: over it stands whose it is.
    outside: ({ url = '' }) => hostOf(url) && { url, title: hostOf(url) },
  },
};
