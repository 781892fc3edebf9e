import { openUrl } from '@/lib/links';

const SAFE = /^\s*(https?:|tel:|mailto:|vindaro:)/i;

/** Texts come from servers and campaigns: their links may lead to pages, phones, mail and this app, to nothing else. */
export function openLink(url: string): void {
  if (SAFE.test(url)) void openUrl(url.trim());
}
