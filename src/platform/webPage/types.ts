import type { Ref } from 'react';

export interface PageState {
  url: string;
  isLoading: boolean;
}

export interface WebPageProps {
  url?: string;
  /** A document of our own in place of an address. */
  html?: string;
  title: string;
  /** Runs in the page once it has loaded. Browsers don't let one page reach into another. */
  script?: string;
  /** What the page posts, as it comes. */
  onMessage?: (text: string) => void;
  /** From 0 to 1. */
  onProgress?: (progress: number) => void;
  onStateChange?: (state: PageState) => void;
  /** The page did not come, or it has broken down. */
  onFail?: () => void;
  /** A link of the page that leads to no web page: a call, a mail, another app. */
  onOtherLink?: (url: string) => void;
}

export interface TalkingPageHandle {
  post: (text: string) => void;
  /** A function of the page, where it has one of that name. */
  call: (name: string) => void;
}

export interface TalkingPageProps {
  /** Only pages from the same place are talked with. */
  url: string;
  title: string;
  ref: Ref<TalkingPageHandle>;
  onMessage: (text: string) => void;
  onLoading: (isLoading: boolean) => void;
  /** It did not come, or it has broken down. */
  onFail: () => void;
  /** As of `WebPageProps`. */
  onOtherLink: (url: string) => void;
}
