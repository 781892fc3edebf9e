import type { Locale } from '@/lib/constants/countries.ts';
import { hostOf, ownPage } from '@/lib/links';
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

// Anybody can send a message. In the app it opens pages of ours alone; all others open in the phone's browser, see
// `wayToPage`.
export const webPage: Screens = {
  BlogDetail: {
    load: () => import('./BlogDetail'),
    outside: ({ url = '', title = '' }) =>
      ownPage(url) && { blog: { url: { en: ownPage(url) }, title: { en: title || hostOf(url) } } },
  },
  WebviewDetail: {
    load: () => import('./WebviewDetail'),
    outside: ({ url = '' }) => ownPage(url) && { url: ownPage(url), title: hostOf(url) },
  },
};
