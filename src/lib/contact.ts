import { composeMail, openOutside } from '@/platform/outside';
import { copyText } from '@/platform/sharing';
import { type IsoCode, LOCALE_CODES, type Locale } from './constants/countries.ts';
import { ask } from './dialogs/dialogs';
import { ToastHelpers } from './dialogs/holders';
import { byCountry, getIsoCodeGlobal } from './globals';
import { CUSTOMER_SUPPORT_PHONE, SOCIAL_VINDARO_LINK, WEBSITE_VINDARO_URL } from './operator';
import { translate } from './translations';

// Pages of the operator

type Page = 'term' | 'policy';

/** Only Vietnam has a page of its own for its language. */
const PAGES: Record<IsoCode, Record<Page, { vi?: string; path: string }>> = {
  VN: {
    term: { vi: '/dieu-khoan-su-dung/', path: '/en/terms/' },
    policy: { vi: '/chinh-sach-bao-mat/', path: '/en/privacy/' },
  },
  TH: { term: { path: '/th/terms-and-condition' }, policy: { path: '/th/privacy-policy-th/' } },
  ID: { term: { path: '/id/terms-indonesia/' }, policy: { path: '/id/privacy-indonesia/' } },
  MY: { term: { path: '/my/terms-and-condition-my/' }, policy: { path: '/my/privacy-policy-my/' } },
};

/** The terms of use and the privacy policy of the country, in every language. */
export function getLinksVindaro(): Record<Page, Record<Locale, string>> | undefined {
  const isoCode = getIsoCodeGlobal();
  const website = isoCode && WEBSITE_VINDARO_URL[isoCode];
  if (!website) return undefined;
  const { origin } = new URL(website);
  const addresses = (page: Page): Record<Locale, string> => {
    const { vi, path } = PAGES[isoCode][page];
    const entries = LOCALE_CODES.map((locale) => [locale, origin + ((locale === 'vi' && vi) || path)]);
    return Object.fromEntries(entries);
  };
  return { term: addresses('term'), policy: addresses('policy') };
}

// Contact

/** Where customers write to us about a booking or their account, if there is such a place. `whatsapp`: of the settings. */
export const supportLink = (whatsapp: string | undefined, country?: IsoCode): string | undefined =>
  byCountry(
    {
      VN: SOCIAL_VINDARO_LINK.ZALO.VN,
      TH: SOCIAL_VINDARO_LINK.LINE.TH,
      ID: whatsapp || SOCIAL_VINDARO_LINK.WHATSAPP.ID,
      MY: undefined,
    },
    country,
  );

/** Where no app calls or writes, the customer takes the number or the address along. */
async function offerCopy(contact: string): Promise<void> {
  const answer = await ask('CONTACT.NO_APP', { close: 'CLOSE', copy: 'CONTACT.COPY' }, { title: { en: contact } });
  if (answer === 'copy' && (await copyText(contact))) ToastHelpers.show({ message: translate('LABEL_COPY') });
}

/** Calls a number, else the customer support of the country. */
export async function callSupport(phone?: string | null): Promise<void> {
  const isoCode = getIsoCodeGlobal();
  const number = phone || (isoCode && CUSTOMER_SUPPORT_PHONE[isoCode]);
  // Digits only: dialled signs could change the settings of a phone line.
  if (number && !(await openOutside(`tel:${number.replace(/[^\d+]/g, '')}`))) await offerCopy(number);
}

export async function sendEmail(address: string, subject = 'subject', body = 'body'): Promise<void> {
  const isOpen = await composeMail({ to: address, subject, body }).catch(() => false);
  if (!isOpen) await offerCopy(address);
}
