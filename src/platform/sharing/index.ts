import { setStringAsync } from 'expo-clipboard';
import { Platform, Share } from 'react-native';
import type { Shared, SharedPicture } from './types';

/** Whether the customer went through with it. Android's sheet has no place of its own for a link. */
export async function share({ title, subject, message, url }: Shared): Promise<boolean> {
  const content = Platform.OS === 'ios' ? { message, url } : { message: [message, url].filter(Boolean).join('\n') };
  const { action } = await Share.share({ title, ...content } as Parameters<typeof Share.share>[0], {
    subject,
    dialogTitle: title,
  });
  return action === Share.sharedAction;
}

/** Whether the customer went through with it, as far as the phone tells. Android's sheet takes the picture alone. */
export async function sharePictureFile({ file, message }: SharedPicture): Promise<boolean> {
  if (Platform.OS === 'ios') return (await Share.share({ url: file, message })).action === Share.sharedAction;
  const { shareAsync } = await import('expo-sharing');
  await shareAsync(file, { mimeType: 'image/png', dialogTitle: message });
  return true;
}

/** Nothing opens when the customer shares: the text is copied. */
export const sharesByCopying = (): boolean => false;

export const copyText = (text: string): Promise<boolean> => setStringAsync(text);
