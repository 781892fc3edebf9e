/**
 * The providers that customers pay through: what each method needs to go on, and the page on which somebody accepts or
 * refuses the payment. Every pay call answers with `pay`; what follows a payment stands in its `settle`.
 */
import { crc32, deflateSync } from 'node:zlib';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { toQR } from 'toqr';
import { z } from 'zod';
import { isFromWallet, methodRow } from '../src/lib/constants/payments.ts';
import type { PaymentChoice } from '../src/lib/records/booking.ts';
import type { IsoCode, PaymentMethod } from '../src/lib/records/common.ts';
import type { PrepaymentResult, TransactionSource } from '../src/lib/records/money.ts';
import { serverAddress } from './answers.ts';
import type { Customer } from './customers.ts';
import { needsOf } from './gatewayNeeds.ts';
import type { World } from './model.ts';
import { type Payment, settlePayment } from './payments.ts';
import { takeFromWallet } from './wallets.ts';

/**
 * How long a card payment stays open before the clock settles it.
 */
const CHARGED_AFTER = 3_000;

/**
 * `notification`, `data` and `settle` go into the stored payment as they are. `settle` is called
 * here only where a wallet pays.
 */
export interface Purchase extends Pick<Payment, 'notification' | 'data' | 'settle'> {
  amount: number;
  /** What is paid once: a new try closes the last one. The task when left out. */
  subject?: string;
  /** For the history of the wallet, where that pays. */
  source?: TransactionSource;
}

/** Begins a payment, and ends it at once where a wallet pays. The answer is the app's gateway record. */
export function pay(
  world: World,
  country: IsoCode,
  customer: Customer,
  payment: PaymentChoice,
  { amount, source, subject, ...purchase }: Purchase,
): PrepaymentResult {
  const { method, bank, phoneNumber, countryCode = '', isSave } = payment;
  const { settings } = world;
  // The readable name of the bank comes from the top-up methods of the country; a bank that isn't
  // listed there goes by its own name.
  const text = settings[country].settingSystem.paymentMethods.topUp
    ?.flatMap(({ banks = [] }) => banks)
    .find(({ name }) => name === bank)?.text;
  const currency = settings[country].currency.sign;
  const answer = { payment: { method, ...(bank && { bank, text: text ?? bank }) }, amount, currency };
  // With neither a subject nor a task, nothing ties the tries together, and a new one leaves the
  // older ones open.
  const paidOnce = subject ?? purchase.data.taskId;
  // The money is taken first: should that throw, the older try stays open and `settle` doesn't
  // run. A wallet payment is never stored in `world.payments`, and its answer has nothing from
  // `needsOf`.
  if (isFromWallet(method)) {
    takeFromWallet(world, country, customer, method, amount, source);
    if (paidOnce) closePayment(world, paidOnce, customer);
    purchase.settle(true);
    return answer;
  }
  if (phoneNumber && isSave) customer.trueMoneyWallet = { phoneNumber, countryCode, isSave };
  const id = world.id('order');
  const entry: Payment = { ...purchase, customerId: customer.user._id, method, amount, currency };
  // The same entry is stored under its subject and under its own id, so that it can be found by
  // either. The old one has to be closed before the new one is set, or `closePayment` would find
  // the new one and remove it.
  if (paidOnce) {
    closePayment(world, paidOnce, customer);
    world.payments.set(paidOnce, entry);
  }
  world.payments.set(id, entry);
  if (method === 'CARD') {
    // The card must be one of this customer's and active. Any other is not refused here: the
    // payment begins as usual and fails after the same delay.
    const isGood = customer.cards.some(({ _id, status }) => _id === payment.cardId && status === 'ACTIVE');
    world.clock.after(CHARGED_AFTER, `charge ${id}`, () => settlePayment(world, id, isGood ? 'paid' : 'failed'));
  }
  // What the app needs to go on depends on the method, and carries the id of this try.
  return { ...answer, ...needsOf(method, country, id) };
}

/** The customer has turned back, or begins anew: what is not paid by now can no longer be. */
export function closePayment(world: World, id: string, { user }: Customer) {
  // `id` may be that of a try or of its subject. A payment with an outcome stays, `review`
  // included, and so does one of another customer.
  const payment = world.payments.get(id);
  if (!payment || payment.outcome || payment.customerId !== user._id) return;
  // Compares the entries themselves, since one payment stands under up to two keys; leaving one
  // behind would keep it payable. Deleting from a map while going through it is allowed.
  for (const [key, entry] of world.payments) if (entry === payment) world.payments.delete(key);
}

// The pages

const nameOf = (method?: PaymentMethod) => methodRow(method)?.name ?? 'Bank';

/**
 * The script asks for the state every second without sending an outcome, so it also shows a
 * decision made elsewhere. It stops after `paid` or `failed` but goes on during `review`, when the
 * buttons stay hidden only if the outcome is another one. `told` keeps an outcome from being shown
 * twice. Where `isOnPage` is set, the status is also posted to the app, through the web view or to
 * the parent window.
 */
const page = ({ method, amount = 0, currency = '' }: Payment) => `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${nameOf(method)}</title>
<style>
body { font: 16px/1.5 system-ui, sans-serif; margin: 0; padding: 48px 24px; color: #383838; text-align: center }
h1 { font-size: 24px }
button { display: block; width: 100%; min-height: 52px; margin: 12px 0; border: 1px solid #ccc; border-radius: 12px;
  background: #fff; font: inherit }
[value=paid] { background: #006f65; color: #fff; font-weight: bold }
</style>
<h1>${nameOf(method)}</h1>
<p>Vindaro asks for<br><strong style="font-size: 28px">${amount.toLocaleString('en')} ${currency}</strong></p>
<div id="choice">
<button value="paid">Pay</button><button value="failed">Refuse</button>
${method === 'BANK_TRANSFER' ? '<button value="review">Let the bank check it</button>' : ''}
</div>
<p id="end" role="status">Close this page to leave the payment open.</p>
<script>
const STATUS = { paid: '1', review: '7', failed: '-1' };
const TEXTS = { paid: 'Paid. Go back to the app.', review: 'The bank is checking it.', failed: 'Refused. Go back to the app.' };
const post = (text) =>
  window.ReactNativeWebView ? window.ReactNativeWebView.postMessage(text) : parent !== window && parent.postMessage(text, '*');
const ask = (outcome) =>
  fetch(location.pathname + '/state', { method: 'POST', headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ outcome }) }).then((answer) => answer.json());
let told;
const show = ({ outcome, isOnPage }) => {
  if (!outcome || outcome === told) return;
  told = outcome;
  document.getElementById('choice').hidden = outcome !== 'review';
  document.getElementById('end').textContent = TEXTS[outcome];
  if (isOnPage) post(JSON.stringify({ status: STATUS[outcome] }));
};
document.getElementById('choice').onclick = ({ target }) => target.value && ask(target.value).then(show);
setInterval(() => (told && told !== 'review') || ask().then(show, () => {}), 1000);
</script>`;

/**
 * In modules of the QR code: the white edge that readers need to find it.
 */
const BORDER = 4;
/**
 * Points of the picture for each module, across and down.
 */
const SCALE = 12;

/** A QR code as a picture of black and white points. */
export function qrPng(text: string): Buffer {
  const modules = toQR(text);
  // The modules come as one flat list, row after row, of a square.
  const side = Math.sqrt(modules.length);
  // A code of 21 modules a side gives (21 + 8) * 12 = 348 points.
  const size = (side + 2 * BORDER) * SCALE;
  const rows = Array.from({ length: size }, (_, y) => {
    // One byte for each point, all white, and one in front that PNG wants in every row: the
    // filter, where 0 means none.
    const row = Buffer.alloc(size + 1, 255);
    row[0] = 0;
    for (let x = 0; x < size; x++) {
      // From a point back to its module: point 48 is in module 0, while point 47 gives -1 and lies
      // in the border.
      const [column, line] = [x, y].map((point) => Math.floor(point / SCALE) - BORDER) as [number, number];
      const isInside = column >= 0 && line >= 0 && column < side && line < side;
      // The test for the border has to come first, as a column outside would otherwise read a
      // module of a neighbouring row. The 1 skips the filter byte.
      if (isInside && modules[line * side + column]) row[x + 1] = 0;
    }
    return row;
  });
  // A PNG chunk is its length, name, data and checksum. The length counts the data alone, while
  // the checksum covers the name too.
  const chunk = (name: string, data: Buffer) => {
    const body = Buffer.concat([Buffer.from(name), data]);
    const [length, sum] = [Buffer.alloc(4), Buffer.alloc(4)];
    length.writeUInt32BE(data.length);
    sum.writeUInt32BE(crc32(body));
    return Buffer.concat([length, body, sum]);
  };
  const header = Buffer.alloc(13);
  header.writeUInt32BE(size, 0);
  header.writeUInt32BE(size, 4);
  // Eight bits for each point. The bytes after it stay 0: greyscale, the usual compression and
  // filters, not interlaced.
  header[8] = 8;
  return Buffer.concat([
    Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(Buffer.concat(rows))),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

/**
 * Without an outcome a request only asks for the state; a word that isn't listed makes `parse`
 * throw.
 */
const decisionSchema = z.object({ outcome: z.enum(['paid', 'failed', 'review']).optional() });

export function serveProviders(app: FastifyInstance, world: World) {
  type Asked = FastifyRequest<{ Params: { id: string } }>;
  const quiet = { config: { call: false } } as const;
  const gone = 'This payment is no longer open. Go back to the app.';

  app.get('/pay/:id', quiet, async ({ params }: Asked, reply) => {
    // A closed try has left the map, so its old page answers with the short text in place of the
    // buttons.
    const payment = world.payments.get(params.id);
    return reply.type('text/html; charset=utf-8').send(payment ? page(payment) : gone);
  });
  // The picture holds only the address of the page, and whether the payment is still open shows
  // there.
  app.get('/pay/:id/qr.png', quiet, async (request: Asked, reply) =>
    reply.type('image/png').send(qrPng(`${serverAddress(request)}/pay/${request.params.id}`)),
  );
  app.post('/pay/:id/state', quiet, async ({ params, body }: Asked) => {
    const { outcome } = decisionSchema.parse(body);
    // For a payment that is gone both fields are undefined and drop out of the JSON, and the page
    // then leaves what it shows unchanged.
    const payment = outcome ? settlePayment(world, params.id, outcome) : world.payments.get(params.id);
    return { outcome: payment?.outcome, isOnPage: payment?.isOnPage };
  });
}
