import type { Locale } from '@/lib/constants/countries.ts';
import type { Screens } from '@/lib/navigation';
import type { PartialLocalizedText } from '@/lib/records/common.ts';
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
    /** An article of our site. */
    BlogDetail: { blog: { url: PartialLocalizedText; title: PartialLocalizedText } };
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
  BlogDetail: {
    load: () => import('./BlogDetail'),
    outside: ({ url = '', title = '' }) =>
      hostOf(url) && { blog: { url: { en: url }, title: { en: title || hostOf(url) } } },
  },
  WebviewDetail: {
    load: () => import('./WebviewDetail'),
    // Anybody's page can come by a message: over it stands whose it is.
    outside: ({ url = '' }) => hostOf(url) && { url, title: hostOf(url) },
  },
};
