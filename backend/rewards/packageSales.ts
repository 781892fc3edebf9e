/*
 * Sells packages of vouchers, renews those that run by period and shows customers what they hold.
 * A purchase goes from buyPackage through charge to the outcome of the payment; once paid, it
 * reaches hand, which stores the package and lets fill give out the vouchers. For a subscription,
 * fill also sets two calls on the world's clock: a check ahead of the end and the renewal at the
 * end. A paid renewal calls fill again, which sets the next pair. The state lives in
 * world.heldPackages, world.gifts and world.packagePayments.
 */
import { MESSAGES } from '../../src/lib/constants/messages.ts';
import { canRenew } from '../../src/lib/constants/payments.ts';
import type { PaymentChoice } from '../../src/lib/records/booking.ts';
import type { IsoCode } from '../../src/lib/records/common.ts';
import type { ComboVoucherTransaction, UserComboVoucher } from '../../src/lib/records/rewards.ts';
import { isGood } from '../cards.ts';
import { type Customer, findCustomer } from '../customers.ts';
import { failureOf, refuse } from '../failures.ts';
import { pushText } from '../messages.ts';
import type { World } from '../model.ts';
import { pay } from '../providers.ts';
import { dayText, endedPack, IN_TIME, renewedPack, tellOwner, uncoveredPack } from '../repeats.ts';
import { purseOf } from '../wallets.ts';
import { moneyText, t } from '../world/texts.ts';
import { endOfDay, giveGift, isUsed } from './gifts.ts';
import type { VoucherPackage } from './packages.ts';
import type { HeldPackage } from './state.ts';

/**
 * Looks in one country's packages, so the id of another country's package is refused.
 */
export const findPackage = (world: World, country: IsoCode, id: string): VoucherPackage =>
  world.packages[country].find(({ combo }) => combo._id === id) ?? refuse('COMBO_VOUCHER_NOT_FOUND');

/**
 * A held package stores just the id of what was bought; price, days and vouchers are read from the
 * country's list each time.
 */
const packageOf = (world: World, { country, packageId }: HeldPackage) => findPackage(world, country, packageId);

/** The vouchers of a new period. */
export function fill(world: World, held: HeldPackage, days = packageOf(world, held).combo.numberOfDayDueDate) {
  const { combo, vouchers } = packageOf(world, held);
  // Package and vouchers get their end from the same days. heldPackageDetail relies on that to
  // tell this period's vouchers from older ones.
  held.expiredDate = endOfDay(world, held.country, days);
  const owner = { _id: held.ownerId, isoCode: held.country };
  for (const { present, quantity } of vouchers) {
    // Each voucher is a gift of its own, linked by packageId: a quantity of 5 makes five entries.
    for (let count = 0; count < quantity; count += 1) giveGift(world, owner, present, { days, packageId: held._id });
  }
  // The two calls stay on the clock when a customer cancels. Both functions look at isCancelled
  // when they run and then do nothing.
  if (combo.type === 'SUBSCRIPTION') {
    const end = Date.parse(held.expiredDate);
    world.clock.at(end - IN_TIME, `package ${held._id} ahead`, () => checkAhead(world, held));
    world.clock.at(end, `package ${held._id}`, () => renew(world, held));
  }
}

/**
 * The period starts when this runs, which for a purchase is when the payment settles. A free
 * package comes without a payment.
 */
function hand(world: World, country: IsoCode, { user }: Customer, { combo }: VoucherPackage, payment?: PaymentChoice) {
  const held: HeldPackage = {
    _id: world.id('package'),
    ownerId: user._id,
    country,
    packageId: combo._id,
    createdAt: world.clock.text(),
    expiredDate: '',
    renewals: [],
    // Paid in another way, it ends with its period.
    isCancelled: combo.type === 'SUBSCRIPTION' && !canRenew(payment?.method),
    payment,
  };
  // The expiredDate is still open at this point; fill sets it, so the two steps belong together.
  world.heldPackages.unshift(held);
  fill(world, held);
}

const priceText = ({ combo: { price = 0, currency } }: VoucherPackage) => moneyText(price, currency);

/** Whoever is short can still top up, or add a card. */
function checkAhead(world: World, held: HeldPackage) {
  const customer = findCustomer(world, held.ownerId);
  if (!customer || !held.payment || held.isCancelled) return;
  const { country, payment, ownerId, expiredDate } = held;
  const renewing = packageOf(world, held);
  // A card covers the renewal if the customer still has that very card and it passes isGood. For
  // other methods the main account must hold the price: if 49,000 is due, 49,000 is enough and
  // 48,999 brings the message.
  const { FMainAccount: balance } = purseOf(customer, country).wallet;
  const isCovered =
    payment.method === 'CARD'
      ? customer.cards.some((card) => card._id === payment.cardId && isGood(world, card))
      : balance >= (renewing.combo.price ?? 0);
  if (isCovered) return;
  // The day is told in the zone of the country's first city, or in UTC if it lists none.
  const day = dayText(expiredDate, world.cities[country][0]?.timezone ?? 'UTC');
  tellOwner(world, ownerId, uncoveredPack({ day, cost: priceText(renewing) }), { type: '29', navigateTo: 'UserZupay' });
}

function renew(world: World, held: HeldPackage) {
  const customer = findCustomer(world, held.ownerId);
  if (!customer || !held.payment || held.isCancelled) return;
  const renewing = packageOf(world, held);
  // Handles the outcome, also when charge itself is refused. Unpaid, it tells the owner and sets
  // nothing new on the clock, so the package ends. Paid, it notes the renewal and fills the next
  // period, which gives the same entry a new expiredDate.
  const end = (isPaid: boolean) => {
    const paid = { name: renewing.combo.title, cost: priceText(renewing) };
    const data = { type: '35', navigateTo: 'SavingsPackage' };
    if (!isPaid) return tellOwner(world, held.ownerId, endedPack(paid), data);
    held.renewals.push(world.clock.text());
    fill(world, held);
    pushText(world, held.ownerId, renewedPack(paid), data);
  };
  try {
    charge(world, held.country, customer, renewing, held.payment, end);
  } catch (error) {
    // A failure that the backend knows counts as an unpaid renewal. Other errors go on, so that a
    // fault in the program is not taken for missing money.
    if (!failureOf(error)) throw error;
    end(false);
  }
}

/** One payment, from the first try to its outcome, with its line in the history. */
function charge(
  world: World,
  country: IsoCode,
  customer: Customer,
  { combo }: VoucherPackage,
  payment: PaymentChoice,
  onEnd: (isPaid: boolean) => void,
) {
  const { _id: comboVoucherId, title, type, price: amount = 0 } = combo;
  const id = world.id('voucher-payment');
  // settle below changes this same object, so the history shows the outcome even if it comes after
  // the entry was stored.
  const entry: World['packagePayments'][number] = {
    _id: id,
    transactionId: id.toUpperCase(),
    ownerId: customer.user._id,
    country,
    type,
    title,
    createdAt: world.clock.text(),
    amount,
    status: 'WAITING',
    paymentMethod: payment.method,
  };
  // The same for each try of one customer at one package, unlike the payment's id.
  const subject = `${comboVoucherId} ${customer.user._id}`;
  // If this throws, nothing after it runs: earlier tries stay as they were and this one leaves no
  // line in the history.
  const answer = pay(world, country, customer, payment, {
    amount,
    notification: MESSAGES.VOUCHERS.type,
    data: { comboVoucherId },
    source: { name: 'COMBO_VOUCHER' },
    subject,
    settle(isPaid) {
      entry.status = isPaid ? 'PAID' : 'FAILED';
      onEnd(isPaid);
    },
  });
  // A new try closes the last one.
  for (const other of world.packagePayments) {
    // Runs before the new entry joins the list, which would otherwise close itself while it waits.
    // Tries for one package take their title from the same combo, so plain equality finds them.
    const isSame = other.ownerId === entry.ownerId && other.title === title;
    if (isSame && other.status === 'WAITING') other.status = 'FAILED';
  }
  world.packagePayments.unshift(entry);
  return answer;
}

export function buyPackage(world: World, country: IsoCode, customer: Customer, id: string, payment: PaymentChoice) {
  const bought = findPackage(world, country, id);
  // Free packages go through takeFreePackage, which has the limit of one for each customer.
  if (!bought.combo.price) refuse('PAYMENT_METHOD_NOT_ALLOWED');
  // The package is handed over in the callback, which may come after this function has returned.
  // An answer alone is no sign that the customer has the vouchers.
  const answer = charge(world, country, customer, bought, payment, (isPaid) => {
    if (isPaid) hand(world, country, customer, bought, payment);
  });
  return { ...answer, ...(payment.method === 'CREDIT' && { detail: bought.combo }) };
}

/** There for everybody once. */
export function takeFreePackage(world: World, country: IsoCode, customer: Customer, id: string) {
  const free = findPackage(world, country, id);
  if (free.combo.price) refuse('COMBO_VOUCHER_NOT_FREE');
  // Packages that have run out count as well, so a second one is refused even after the end.
  const isTaken = world.heldPackages.some(
    ({ ownerId, packageId }) => ownerId === customer.user._id && packageId === free.combo._id,
  );
  if (isTaken) refuse('COMBO_VOUCHER_CAN_GET_ONCE');
  hand(world, country, customer, free);
  return { detail: free.combo };
}

const heldBy = (world: World, country: IsoCode, { user }: Customer) =>
  world.heldPackages.filter((held) => held.ownerId === user._id && held.country === country);

/**
 * Over at the very moment of expiredDate, which is also when renew is called. Until that renewal
 * is paid, a subscription reads as expired.
 */
const isOver = (world: World, { expiredDate }: HeldPackage) => Date.parse(expiredDate) <= Number(world.clock.now());

/**
 * The status is worked out at each reading, so nothing has to mark a package as expired. The lists
 * stay empty here; heldPackageDetail puts its own in their place.
 */
function shown(world: World, held: HeldPackage): UserComboVoucher {
  const { _id, packageId, isCancelled, expiredDate } = held;
  const { type, title, content, thumbnail, price, currency } = packageOf(world, held).combo;
  const status = isOver(world, held) ? 'EXPIRED' : 'ACTIVE';
  return {
    _id,
    comboVoucherId: packageId,
    type,
    title,
    content,
    thumbnail,
    status,
    isCancelled,
    expiredDate,
    price,
    currency,
    extendedHistories: [],
    cancellationReasons: [],
    vouchers: [],
  };
}

/**
 * A package is in exactly one of the two lists: true asks for those that are over, false for those
 * still running.
 */
export const listHeldPackages = (world: World, country: IsoCode, customer: Customer, isExpired: boolean) =>
  heldBy(world, country, customer)
    .filter((held) => isOver(world, held) === isExpired)
    .map((held) => shown(world, held));

const reasons = [
  t(
    'I rarely book',
    'Mình ít đặt dịch vụ',
    'ไม่ค่อยได้จอง',
    'Saya jarang memesan',
    'Saya jarang menempah',
    '예약을 잘 하지 않아요',
  ),
  t(
    'It costs too much',
    'Giá hơi cao',
    'ราคาแพงไป',
    'Harganya terlalu mahal',
    'Harganya terlalu mahal',
    '가격이 부담돼요',
  ),
  t(
    'The vouchers don’t suit me',
    'Voucher không hợp với mình',
    'คูปองไม่ตรงกับที่ต้องการ',
    'Vouchernya kurang cocok',
    'Baucarnya tidak sesuai',
    '쿠폰이 저와 맞지 않아요',
  ),
];

/**
 * Searches the customer's own packages, so somebody else's id is refused like an unknown one.
 */
const findHeld = (world: World, country: IsoCode, customer: Customer, id: string) =>
  heldBy(world, country, customer).find(({ _id }) => _id === id) ?? refuse('COMBO_VOUCHER_NOT_FOUND');

export function heldPackageDetail(world: World, country: IsoCode, customer: Customer, id: string): UserComboVoucher {
  const held = findHeld(world, country, customer, id);
  const { combo, vouchers } = packageOf(world, held);
  // Vouchers of earlier periods have the same packageId but drop out by date. After a renewal that
  // moves the end from 1 June to 1 July, those until 1 June no longer count.
  const left = world.gifts.filter(
    (gift) =>
      gift.packageId === id &&
      !isUsed(world, gift) &&
      Date.parse(gift.rule?.until ?? '') >= Date.parse(held.expiredDate),
  );
  // shown has to be spread first, as the fields after it replace its empty lists. What is left is
  // counted by title: of 5 vouchers with 3 used, remainQuantity is 2. Pictures are matched by
  // position, since packagesOf builds both lists in the same order.
  return {
    ...shown(world, held),
    createdAt: held.createdAt,
    extendedHistories: held.renewals,
    numberOfDayDueDate: combo.numberOfDayDueDate,
    cancellationReasons: reasons,
    vouchers: vouchers.map(({ present: { gift }, quantity }, index) => ({
      image: combo.vouchers?.[index]?.image ?? gift.image,
      title: gift.title,
      quantity,
      remainQuantity: left.filter((one) => one.gift.title === gift.title).length,
    })),
  };
}

/** It goes on until its period is over. */
export function cancelPackage(world: World, country: IsoCode, customer: Customer, id: string) {
  const held = findHeld(world, country, customer, id);
  // A package that is bought once, or one whose period is over, has nothing to cancel. The
  // vouchers of the running period are left alone.
  if (packageOf(world, held).combo.type !== 'SUBSCRIPTION' || isOver(world, held)) refuse('COMBO_VOUCHER_NOT_FOUND');
  held.isCancelled = true;
}

/**
 * Takes ownerId and country out of the copies; the stored entries keep them.
 */
export const listPackagePayments = (world: World, country: IsoCode, { user }: Customer): ComboVoucherTransaction[] =>
  world.packagePayments
    .filter((entry) => entry.ownerId === user._id && entry.country === country)
    .map(({ ownerId: _, country: __, ...entry }) => entry);
