import { Linking } from 'react-native';

const SAFE = /^(https?:|tel:|mailto:|vindaro:)/i;

/** Texts come from servers and campaigns: their links may lead to pages, phones, mail and this app, to nothing else. */
export const isSafeLink = (url: string): boolean => SAFE.test(url.trim());

export function openLink(url: string): void {
  if (isSafeLink(url)) Linking.openURL(url.trim()).catch(() => {});
}
