/*
 * Moves a customer's points and keeps the tier in step with them. The balance is on the customer's
 * record and the movements are in world.points; the two are read together to tell how much was
 * ever earned. movePoints changes both, then has the tier worked out again and sends a message if
 * it is another one.
 */
import type { IsoCode, LocalizedText } from '../../src/lib/records/common.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import { pushText } from '../messages.ts';
import type { World } from '../model.ts';
import { t } from '../world/texts.ts';

const pointsOf = (world: World, { user }: Customer) => world.points.filter(({ customerId }) => customerId === user._id);

/** Spending points never costs a tier: all that were ever earned count. */
function lifetimePoints(world: World, customer: Customer): number {
  const spent = pointsOf(world, customer).reduce((total, { point }) => total + Math.max(0, -point), 0);
  // What is left plus what was spent: 300 earned and 100 spent leave 200, and 200 + 100 is 300
  // again.
  return customer.user.point + spent;
}

export function tierOf(world: World, country: IsoCode, customer: Customer) {
  const { rankSetting: tiers } = world.settings[country].settingSystem;
  const point = lifetimePoints(world, customer);
  // Relies on tiers that ascend by point. Below the first one the index is -1, which becomes 0, so
  // the lowest tier holds; without any tiers, current is undefined.
  const place = Math.max(
    0,
    tiers.findLastIndex((tier) => tier.point <= point),
  );
  return { point, current: tiers[place], next: tiers[place + 1] };
}

/** The customer's record carries the tier that the points have reached. */
export function setTier(world: World, customer: Customer) {
  const { current } = tierOf(world, customer.user.isoCode, customer);
  if (current) customer.user.rankInfo = { rankName: current.rankName, point: current.point, text: current.text };
  return current;
}

/** Earned, or spent when below 0: then the customer has to have them. */
export function movePoints(world: World, customer: Customer, point: number, reason: LocalizedText) {
  const { user } = customer;
  if (point === 0) return;
  if (user.point + point < 0) refuse('USER_NOT_ENOUGH_POINTS');
  // Read before the balance changes, as there is nothing to compare with afterwards.
  const before = tierOf(world, user.isoCode, customer).current;
  // Balance and movement both change before setTier: with only the balance lowered, the lifetime
  // sum would drop and could cost a tier.
  user.point += point;
  world.points.unshift({ customerId: user._id, point, reason, createdAt: world.clock.text() });
  const current = setTier(world, customer);
  if (!current || before?.rankName === current.rankName) return;
  const { text } = current;
  const { en, vi, th, id, ms = en, ko } = text;
  const title = t(
    `You’re ${en} now!`,
    `Bạn lên hạng ${vi} rồi!`,
    `คุณเป็นระดับ ${th} แล้ว!`,
    `Kamu sekarang ${id}!`,
    `Anda kini ${ms}!`,
    `이제 ${ko} 등급이에요!`,
  );
  const body = t(
    'See what your new tier offers.',
    'Xem hạng mới có ưu đãi gì nhé.',
    'ดูสิทธิ์ของระดับใหม่ได้เลย',
    'Lihat keuntungan level barumu.',
    'Lihat kelebihan tahap baharu anda.',
    '새 등급의 혜택을 확인해 보세요.',
  );
  pushText(world, user._id, { title, body }, { type: '32' });
}

/** The latest first. */
export const historyOf = (world: World, customer: Customer, kind: 'received' | 'used') =>
  pointsOf(world, customer)
    .filter(({ point }) => (kind === 'used' ? point < 0 : point > 0))
    .map(({ point, reason, createdAt }) => ({ point: Math.abs(point), reason, createdAt }));
