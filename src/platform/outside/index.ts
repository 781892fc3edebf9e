import { composeAsync, isAvailableAsync } from 'expo-mail-composer';
import { Linking } from 'react-native';
import { type Mail, mailLink } from './mail';

/** Hands an address to the app that is there for it; false when there is none. */
export const openOutside = (address: string): Promise<boolean> =>
  Linking.openURL(address).then(
    () => true,
    () => false,
  );

/** The composer inside the app; a phone without a mail account of its own asks its mail apps. False where there is none. */
export async function composeMail(mail: Mail): Promise<boolean> {
  if (!(await isAvailableAsync().catch(() => false))) return openOutside(mailLink(mail));
  await composeAsync({ recipients: [mail.to], subject: mail.subject, body: mail.body });
  return true;
}
