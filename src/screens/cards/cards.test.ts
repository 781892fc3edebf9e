/*
 * Checks the card rules and the bank's pages as plain functions, without a screen. Two tables run
 * typed text through writing and checking; the rest calls pageOf and wordsFor with answers, reads
 * the returned HTML as text, and takes out its hidden fields, decoding them where they are
 * encoded.
 */
import { fromBase64 } from '@/lib/tools/base64';
import { isCardNumber, readExpiry, typeOfCard, writeCardNumber, writeExpiry } from './cardInput';
import { pageOf, wordsFor } from './verification';

// The last digit alone parts the valid 4111 number, whose sum is 30, from the wrong one with 31.
// Four zeros also give a sum divisible by 10, but are refused for having fewer than 13 digits.
it.each([
  ['4111111111111111', '4111 1111 1111 1111', 'visa', true],
  ['5555-5555-5555-4444', '5555 5555 5555 4444', 'mc', true],
  ['2223 0000 4841 0010', '2223 0000 4841 0010', 'mc', true],
  ['378282246310005', '3782 8224 6310 005', 'other', true],
  ['4111111111111112', '4111 1111 1111 1112', 'visa', false],
  ['0000', '0000', 'other', false],
])('reads the card number %s', (typed, written, type, isRight) => {
  expect([writeCardNumber(typed), typeOfCard(typed), isCardNumber(typed)]).toEqual([written, type, isRight]);
});

it.each([
  ['1230', '12/30', '2030'],
  ['5/27', '05/27', '2027'],
  ['527', '05/27', '2027'],
  ['12/2030', '12/30', '2030'],
  ['0127', '01/27', '2027'],
  ['1226', '12/26', undefined],
  ['1330', '13/30', undefined],
  ['12', '12', undefined],
])('reads the expiry date %s as %s', (typed, written, year) => {
  // Months count from 0, so this is 31 January 2027: 01/27 still holds, as it ends on 1 February,
  // while 12/26 has run out.
  const now = new Date(2027, 0, 31);
  expect([writeExpiry(typed), readExpiry(writeExpiry(typed), now)?.expiryYear]).toEqual([written, year]);
});

describe('the page of the card’s bank', () => {
  // Relies on escaped values: a raw quote would end the match early.
  const inputs = (html = '') =>
    [...html.matchAll(/name="(\w+)" value="([^"]*)"/g)].map(([, name, value]) => [name, value]);
  const decode = (text = '') => JSON.parse(new TextDecoder().decode(fromBase64(text)));

  it('gets the fields of the first version, whatever they hold', () => {
    // Written as it is, paRequest would close its attribute and open a tag.
    const answer = { issuerUrl: 'https://bank.example/?a=1&b=2', paRequest: '"><script>', md: 'm', termUrl: 't' };
    const page = pageOf(answer);
    expect(inputs(page?.html)).toEqual([
      ['PaReq', '&quot;&gt;&lt;script&gt;'],
      ['MD', 'm'],
      ['TermUrl', 't'],
    ]);
    expect(page?.html).toContain('action="https://bank.example/?a=1&amp;b=2"');
  });

  it('gets the fields of the second version', () => {
    const method = pageOf({
      result: '3D_SECURE_2',
      threeDSServerTransID: 's',
      threeDSMethodURL: 'https://bank.example',
      medialLink: 'https://back.example',
    });
    expect(decode(inputs(method?.html)[0]?.[1])).toEqual({
      threeDSServerTransID: 's',
      threeDSMethodNotificationURL: 'https://back.example',
    });
    const names = ['threeDSServerTransID', 'acsTransID', 'messageVersion'];
    const key = (name: string) => `threeds2.threeDS2ResponseData.${name}`;
    // Each field holds its own name, so two swapped fields would show. The acsURL has to be a web
    // address, or there would be no page.
    const additionalData = {
      ...Object.fromEntries(names.map((name) => [key(name), name])),
      [key('acsURL')]: 'https://bank.example',
    };
    expect(decode(inputs(pageOf({ additionalData })?.html)[0]?.[1])).toEqual({
      threeDSServerTransID: 'threeDSServerTransID',
      acsTransID: 'acsTransID',
      messageVersion: 'messageVersion',
      challengeWindowSize: '05',
      messageType: 'CReq',
    });
  });

  it('tells of the device where the bank has no page that looks at it', () => {
    const page = pageOf({ result: '3D_SECURE_2', transactionId: 't', threeDSServerTransID: 's' });
    expect(page).toMatchObject({ posts: 'device', html: expect.stringContaining('navigator.userAgent') });
    expect(page?.html).not.toContain('<form');
  });

  it.each([
    [{ redirectUrl: 'javascript:alert(1)' }],
    [{ issuerUrl: 'file:///etc/hosts' }],
    [{ result: 'SUCCESS' as const }],
  ])('is not there for %j', (answer) => {
    // The first two addresses are neither http nor https; the third answer asks for nothing more.
    expect(pageOf(answer)).toBeNull();
  });

  it('says in the app why it refuses, and leads nowhere by that', () => {
    const words = (refusalReason: string) => wordsFor({ result: 'REFUSED', refusalReason });
    expect(words('Not enough money')).toEqual({ en: 'Not enough money' });
    // The pattern finds the middle of a Markdown link or the start of an address, so neither may
    // be left.
    expect(words('[Blocked](https://other.example)')).not.toEqual({ en: expect.stringMatching(/\]\(|:\/\//) });
  });
});
