import type { AddCardRequest, CardVerificationResult, PaymentCard } from '../src/lib/records/money.ts';
import { decryptCard } from './cardCipher.ts';
import { findCustomer } from './customers.ts';
import { refuse } from './failures.ts';
import { notify } from './messages.ts';
import type { World } from './model.ts';
import type { Task } from './records.ts';

/** A card that waits for its owner's yes. */
export interface CardCheck {
  customerId: string;
  card: PaymentCard;
  way: Way;
  isDecided?: boolean;
}

/**
 * What the bank of a Vietnamese card asks, by the card's last digits:
 *
 * | number | asks |
 * |---|---|
 * | any other | to confirm on its page, after a look at the device |
 * | 5555 5555 5555 4444 | nothing more than a look at the device |
 * | 4000 0000 0000 0028 | the same, and says no |
 * | 4000 0000 0000 0036 | to confirm on its page of the first version |
 * | 4000 0000 0000 0044 | nothing: it takes no part, and the card is refused |
 */
const WAYS = { '4444': 'device', '0028': 'refused', '0036': 'firstVersion', '0044': 'none' } as const;
type Way = (typeof WAYS)[keyof typeof WAYS] | 'challenge';

const wayOf = (number: string): Way => WAYS[number.slice(-4) as keyof typeof WAYS] ?? 'challenge';

/** The last digit of a card number checks the others. */
function isCardNumber(number: string): boolean {
  const sum = [...number].reverse().reduce((total, digit, index) => {
    const value = Number(digit) * (index % 2 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return sum % 10 === 0;
}

/** Only once its month is over. */
function isExpired(world: World, card: Pick<PaymentCard, 'expiryMonth' | 'expiryYear'>) {
  const year = Number(card.expiryYear);
  const end = Date.UTC(year < 100 ? 2000 + year : year, Number(card.expiryMonth), 1);
  return end <= Number(world.clock.now());
}

export const isGood = (world: World, card: PaymentCard) => card.status === 'ACTIVE' && !isExpired(world, card);

/** The provider opens what the device has encrypted; what does not fit together is no card. */
export function beginCardCheck(world: World, customerId: string, request: AddCardRequest): string {
  const secrets = decryptCard(request.encryptedCard);
  const fits = secrets?.number.endsWith(request.number) && isCardNumber(secrets.number);
  if (!secrets || !fits || isExpired(world, request)) refuse('CARD_INVALID');
  const { holderName, number, type, expiryMonth, expiryYear } = request;
  const id = world.id('card');
  const card = { _id: id, type, number, holderName, expiryMonth, expiryYear, status: 'ACTIVE' } as const;
  world.cardChecks.set(id, { customerId, card, way: wayOf(number) });
  return id;
}

export const cardPage = (address: string, page: string, id?: string) =>
  `${address}/card-provider/${page}${id ? `?id=${id}` : ''}`;

/** How a Vietnamese card is checked: from here on the issuer's bank asks. */
export function firstStep(world: World, id: string, address: string): CardVerificationResult {
  const way = world.cardChecks.get(id)?.way;
  if (way === 'none') refuse('CARD_NO_3DS');
  if (way === 'firstVersion') {
    const issuerUrl = cardPage(address, 'issuer');
    return { issuerUrl, paRequest: id, md: id, termUrl: cardPage(address, 'return') };
  }
  return {
    result: '3D_SECURE_2',
    transactionId: id,
    threeDSServerTransID: id,
    threeDSMethodURL: cardPage(address, 'device'),
    medialLink: cardPage(address, 'device'),
  };
}

export function secondStep(world: World, id: string, address: string): CardVerificationResult {
  const check = world.cardChecks.get(id);
  if (!check) refuse('TRANSACTION_NOT_FOUND');
  if (check.way === 'refused') {
    decideCard(world, id, false);
    return { result: 'REFUSED', refusalReason: '3d-secure: Authentication failed' };
  }
  if (check.way === 'device') {
    decideCard(world, id, true);
    return { result: 'SUCCESS' };
  }
  const fields = {
    threeDSServerTransID: id,
    acsTransID: id,
    messageVersion: '2.1.0',
    acsURL: cardPage(address, 'challenge'),
  };
  const named = Object.entries(fields).map(([name, value]) => [`threeds2.threeDS2ResponseData.${name}`, value]);
  return { additionalData: Object.fromEntries(named) };
}

const ADDED = {
  title: {
    vi: 'Đã thêm thẻ',
    en: 'Card added',
    ko: '카드 추가 완료',
    th: 'เพิ่มบัตรแล้ว',
    id: 'Kartu ditambahkan',
    ms: 'Kad ditambah',
  },
  content: {
    vi: 'Từ giờ bạn có thể thanh toán bằng thẻ này.',
    en: 'You can pay with it from now on.',
    ko: '이제 이 카드로 결제할 수 있어요.',
    th: 'ใช้บัตรนี้ชำระเงินได้แล้ว',
    id: 'Sekarang kamu bisa bayar pakai kartu ini.',
    ms: 'Anda boleh membayar dengan kad ini sekarang.',
  },
};
/** Any kind that the app shows as a banner. */
const CARD_NOTICE = 30;

/** The customer has answered the bank. Only the first answer counts. */
export function decideCard(world: World, id: string, isAccepted: boolean, isTold = false): boolean {
  const check = world.cardChecks.get(id);
  const customer = check && findCustomer(world, check.customerId);
  if (!customer || check.isDecided) return false;
  check.isDecided = true;
  if (!isAccepted) return true;
  customer.cards.push({ ...check.card, isDefault: customer.cards.length === 0 });
  if (isTold) notify(world, check.customerId, CARD_NOTICE, { cardId: id, ...ADDED });
  return true;
}

const OPEN = ['NEW', 'POSTED', 'WAITING_ASKER_CONFIRMATION', 'CONFIRMED'];

/** What is still to be paid with a card keeps it; what repeats by itself is named, for it would go on for ever. */
export function checkUnused(world: World, cardId: string) {
  const schedule = world.schedules.find(({ payment, status }) => payment?.cardId === cardId && status === 'ACTIVE');
  if (schedule) refuse('CARD_IN_USE', { data: { scheduleId: schedule._id, serviceText: schedule.service.text } });
  const pack = world.heldPackages.find(
    ({ payment, isCancelled, expiredDate }) =>
      payment?.cardId === cardId && !isCancelled && Date.parse(expiredDate) > Number(world.clock.now()),
  );
  const sold = pack && world.packages[pack.country].find(({ combo }) => combo._id === pack.packageId);
  if (sold) refuse('CARD_IN_USE', { data: { serviceText: sold.combo.title } });
  const isToPay = ({ payment, status }: Task) => payment?.cardId === cardId && OPEN.includes(status);
  if (world.tasks.some(isToPay)) refuse('CARD_IN_USE');
}
