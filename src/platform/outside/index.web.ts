import { type Mail, mailLink } from './mail';

/** Browsers don't say whether a program was there for an address; but whatever opens takes the focus. */
const PATIENCE = 1500;
const losesFocus = (): Promise<boolean> =>
  new Promise((resolve) => {
    const end = () => {
      clearTimeout(timer);
      window.removeEventListener('blur', end);
      resolve(!document.hasFocus());
    };
    const timer = setTimeout(end, PATIENCE);
    window.addEventListener('blur', end);
  });

/** Pages open in a tab that cannot reach back into the app; phone and mail addresses go to their programs. */
export async function openOutside(address: string): Promise<boolean> {
  if (/^(tel|mailto):/i.test(address)) {
    window.location.assign(address);
    return losesFocus();
  }
  if (!/^https?:/i.test(address)) return false;
  window.open(address, '_blank', 'noopener,noreferrer');
  return true;
}

export const composeMail = (mail: Mail): Promise<boolean> => openOutside(mailLink(mail));
