import { type Mail, mailLink } from './mail';

/** Pages open in a tab that cannot reach back into the app; phone and mail addresses go to their programs. */
export async function openOutside(address: string): Promise<boolean> {
  if (/^(tel|mailto):/i.test(address)) {
    window.location.assign(address);
    return true;
  }
  if (!/^https?:/i.test(address)) return false;
  window.open(address, '_blank', 'noopener,noreferrer');
  return true;
}

export const composeMail = async (mail: Mail): Promise<void> => void (await openOutside(mailLink(mail)));
