import type { PartialLocalizedText } from '@/lib/records/common.ts';
import type { CardVerificationResult } from '@/lib/records/money.ts';
import { THEME } from '@/lib/theme';
import { toBase64 } from '@/lib/tools/base64';
import { asWords, type PlainKey } from '@/lib/translations';

// How a card's bank asks its owner: on a page, or by a form that the app has to post there.

export interface VerificationPage {
  /** The bank's own. */
  url?: string;
  /** Leads there. */
  html?: string;
  /** What the page posts is the outcome, or what the device tells about itself. */
  posts?: 'outcome' | 'device';
  /** When the customer leaves, the card may have been saved. */
  mayHaveSaved: boolean;
}

const isWebAddress = (address: string | undefined): address is string => /^https?:\/\/[^/]/i.test(address ?? '');

const MARKS: Readonly<Record<string, string>> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
const escape = (text = ''): string => text.replace(/[&<>"']/g, (mark) => MARKS[mark] ?? mark);

const encode = (record: Record<string, string | undefined>): string =>
  toBase64(new TextEncoder().encode(JSON.stringify(record)));

/** What a page of ours posts when its form could not be sent. */
export const FAILED = 'FORM_FAILED';

const POST = `function post(text) {
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else window.parent.postMessage(text, '*');
}`;

const TELL_DEVICE = `post(JSON.stringify({
  userAgent: navigator.userAgent,
  colorDepth: screen.colorDepth,
  screenHeight: screen.height,
  screenWidth: screen.width,
  timeZoneOffset: new Date().getTimezoneOffset(),
  language: navigator.language,
  javaEnabled: navigator.javaEnabled ? navigator.javaEnabled() : false,
  javaScriptEnabled: true,
  acceptHeader: 'text/html,application/xhtml+xml,application/xml;q=0.9,image/webp,image/apng,*/*;q=0.8'
}));`;

interface Form {
  action: string | undefined;
  id: '3dform' | '3dschallenge';
  fields: Record<string, string | undefined>;
  /** The answer shows in a frame within the page, which stays. */
  target?: string;
  /** Milliseconds. */
  wait?: number;
  /** Runs once it is sent. */
  after?: string;
}

/** Turns until the bank's page takes its place. */
const SPINNER = `<style>
  body { display: grid; place-items: center; height: 100vh; margin: 0; }
  i { width: 28px; height: 28px; border: 4px solid ${THEME.COLOR.lightOrange}; border-top-color: ${THEME.PRIMARY_COLOR}; border-radius: 50%; animation: turn 1s linear infinite; }
  @keyframes turn { to { transform: rotate(1turn); } }
</style><i></i>`;

const HEAD = '<meta charset="utf-8"><meta name="viewport" content="width=device-width">';

/** For banks that don't look at the device themselves. */
const DEVICE_PAGE = `<!doctype html><html><head>${HEAD}</head><body>${SPINNER}
<script>
${POST}
window.addEventListener('load', function () {
  ${TELL_DEVICE}
}, { once: true });
</script></body></html>`;

/** A page that sends its form by itself, once. Null where the form leads to no page of the web. */
function formPage({ action, id, fields, target, wait = 0, after = '' }: Form): string | null {
  if (!isWebAddress(action)) return null;
  const inputs = Object.entries(fields)
    .map(([name, value]) => `<input type="hidden" name="${name}" value="${escape(value)}">`)
    .join('');
  return `<!doctype html><html><head>${HEAD}</head><body>${SPINNER}
<form method="POST" action="${escape(action)}" id="${id}"${target ? ` target="${target}"` : ''}>${inputs}</form>
${target && target !== '_self' ? `<iframe name="${target}" hidden></iframe>` : ''}
<script>
${POST}
window.addEventListener('load', function () {
  setTimeout(function () {
    try {
      document.getElementById('${id}').submit();
      ${after}
    } catch (failure) {
      post('${FAILED}');
    }
  }, ${wait});
}, { once: true });
</script></body></html>`;
}

const CHALLENGE = 'threeds2.threeDS2ResponseData.';
const WAIT = 1000;

/** The next thing that the bank wants; null when the answer asks for nothing more, or for nothing that can be shown. */
export function pageOf(answer: CardVerificationResult): VerificationPage | null {
  const { result, redirectUrl, issuerUrl, additionalData } = answer;
  const form = (fields: Form, page: Omit<VerificationPage, 'html'>): VerificationPage | null => {
    const html = formPage(fields);
    return html === null ? null : { html, ...page };
  };
  if (result === '3D_SECURE_2') {
    const { threeDSServerTransID, threeDSMethodURL: action, medialLink: threeDSMethodNotificationURL } = answer;
    if (!isWebAddress(action)) return { html: DEVICE_PAGE, posts: 'device', mayHaveSaved: false };
    const threeDSMethodData = encode({ threeDSServerTransID, threeDSMethodNotificationURL });
    const fields = { threeDSMethodData };
    return form(
      { action, id: '3dform', target: '3DS2_WEBVIEW', fields, wait: WAIT, after: TELL_DEVICE },
      { posts: 'device', mayHaveSaved: false },
    );
  }
  if (issuerUrl) {
    const fields = { PaReq: answer.paRequest, MD: answer.md, TermUrl: answer.termUrl };
    return form({ action: issuerUrl, id: '3dform', fields }, { url: issuerUrl, posts: 'outcome', mayHaveSaved: true });
  }
  if (additionalData) {
    const read = (name: string) => additionalData[CHALLENGE + name];
    const creq = encode({
      threeDSServerTransID: read('threeDSServerTransID'),
      acsTransID: read('acsTransID'),
      messageVersion: read('messageVersion'),
      challengeWindowSize: '05',
      messageType: 'CReq',
    });
    const url = read('acsURL');
    return form(
      { action: url, id: '3dschallenge', target: '_self', fields: { creq }, wait: WAIT },
      { url, mayHaveSaved: false },
    );
  }
  return isWebAddress(redirectUrl) ? { url: redirectUrl, mayHaveSaved: true } : null;
}

const NOT_CONFIRMED = '3d-secure: Authentication failed';

/** How the bank has decided; null as long as it has not. Its page gives the reason in words of its own. */
export function wordsFor({ result, refusalReason }: CardVerificationResult): PlainKey | PartialLocalizedText | null {
  if (result === 'SUCCESS') return 'ADD_PAYMENT_CARD_SUCCESS';
  if (result === 'ERROR' || result === 'RETRIEVE_CARD_INFO_ERROR') return 'ADD_PAYMENT_CARD_ERROR';
  if (result !== 'REFUSED') return null;
  return refusalReason && refusalReason !== NOT_CONFIRMED
    ? { en: asWords(refusalReason) }
    : 'AUTHORISE_3D_AUTHENTICATE_FAIL';
}
