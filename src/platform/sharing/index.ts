import { setStringAsync } from 'expo-clipboard';
import { Platform, Share } from 'react-native';
import type { Shared } from './types';

/** Whether the customer went through with it. Android's sheet has no place of its own for a link. */
export async function share({ title, subject, message, url }: Shared): Promise<boolean> {
  const content = Platform.OS === 'ios' ? { message, url } : { message: [message, url].filter(Boolean).join('\n') };
  const { action } = await Share.share({ title, ...content } as Parameters<typeof Share.share>[0], {
    subject,
    dialogTitle: title,
  });
  return action === Share.sharedAction;
}

/** Nothing opens when the customer shares: the text is copied. */
export const sharesByCopying = (): boolean => false;

export const copyText = (text: string): Promise<boolean> => setStringAsync(text);
