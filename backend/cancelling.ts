/*
 * Works out what canceling a task costs, tells the customer so on a small page, and carries the
 * canceling out. `cancelFee` serves both the page and `cancelTask`, so the two agree as long as
 * task, reason and time are the same. What is held for the task pays the fee first: a rest goes
 * back, and a gap is shown as taken from the wallet. The customer's recent cancellations are
 * counted from the tasks themselves and can stop a further one.
 */
import { roundMoney } from '../src/lib/constants/prices.ts';
import type { Locale } from '../src/lib/records/common.ts';
import type { CancelCount, CancelResult, CancelTaskRequest } from '../src/lib/records/task.ts';
import { findCustomer } from './customers.ts';
import { refuse } from './failures.ts';
import type { World } from './model.ts';
import type { Task } from './records.ts';
import { moveTask } from './tasks.ts';
import { dueOf, heldFor, purseOf, returnsTo } from './wallets.ts';
import { moneyText, t } from './world/texts.ts';

/** The tasker's fault, not the customer's. */
const FREE_REASONS: readonly string[] = ['TASKER_NOT_COME', 'TASKER_NOT_COME_WITH_ANNOUCEMENT'];

const HOUR = 3_600_000;

/** Nothing until a tasker has agreed to come; then a fee, in the last hour a share of the price. */
export function cancelFee(world: World, task: Task, reason: string): number {
  if (task.status !== 'CONFIRMED' || FREE_REASONS.includes(reason)) return 0;
  const { settingSystem } = world.settings[task.isoCode ?? 'VN'];
  const price = dueOf(task);
  const share = (percent: number) => roundMoney(task.isoCode ?? 'VN', (price * percent) / 100);
  if (task.isPrepayTask) {
    const { cancelPrepayTaskFeeMinimum, cancelPrepayTaskFeeInPercentage } = settingSystem;
    // The minimum lifts a small share, and the price caps the result. With a minimum of 50,000 and
    // 30 percent, a price of 200,000 costs 60,000, while a price of 40,000 costs 40,000 and not
    // 50,000.
    return Math.min(price, Math.max(cancelPrepayTaskFeeMinimum, share(cancelPrepayTaskFeeInPercentage)));
  }
  // Laundry begins when it is fetched.
  const isLate = Date.parse(task.collectionDate ?? task.date) - Number(world.clock.now()) < HOUR;
  // A start that has already passed gives a negative difference and is late as well. Exactly one
  // hour before, the flat fee still holds.
  return isLate ? share(settingSystem.cancelTaskFeeInPercentage) : settingSystem.cancelTaskFee;
}

/**
 * A name without a value would be written as "undefined", so callers pass a value for each
 * placeholder of the text.
 */
const fill = (text: string, values: Record<string, string | number>) =>
  text.replace(/\{(\w+)\}/g, (_, name: string) => String(values[name]));

const FREE = t(
  'Canceling now is free.',
  'Hủy lúc này, bạn không mất phí.',
  'ยกเลิกตอนนี้ไม่มีค่ายกเลิก',
  'Kalau dibatalkan sekarang, gratis.',
  'Pembatalan sekarang adalah percuma.',
  '지금 취소하면 수수료가 없어요.',
);

const NOW = t(
  'Canceling now costs {fee}.',
  'Hủy lúc này, phí là {fee}.',
  'หากยกเลิกตอนนี้ ค่ายกเลิกคือ {fee}',
  'Biaya pembatalan saat ini {fee}.',
  'Caj pembatalan sekarang ialah {fee}.',
  '지금 취소하면 수수료가 {fee} 들어요.',
);

const BACK = t(
  '{back} goes back to {wallet}.',
  '{back} được hoàn về {wallet}.',
  'คืน {back} เข้า {wallet}',
  '{back} kembali ke {wallet}.',
  '{back} dipulangkan ke {wallet}.',
  '환불 {back} · {wallet}',
);

const FROM_ZUPAY = t(
  'It’s taken from your zuPay wallet.',
  'Phí được trừ từ ví zuPay của bạn.',
  'ค่ายกเลิกหักจากวอลเล็ต zuPay ของคุณ',
  'Biayanya diambil dari dompet zuPay kamu.',
  'Caj ini ditolak daripada dompet zuPay anda.',
  '수수료는 zuPay 지갑에서 빠져나가요.',
);

const BELOW_ZERO = t(
  'Your balance is then {balance}. Top it up before you book again.',
  'Khi đó số dư là {balance}. Bạn nạp thêm trước khi đặt tiếp nhé.',
  'ยอดเงินคงเหลือจะเป็น {balance} เติมเงินก่อนจองครั้งต่อไป',
  'Saldomu jadi {balance}. Isi dulu sebelum memesan lagi, ya.',
  'Baki anda menjadi {balance}. Tambah nilai sebelum membuat tempahan lagi.',
  '그러면 잔액이 {balance} 돼요. 다음 예약 전에 충전해 주세요.',
);

/** Where the fee comes from, or what comes back. */
function settlement(world: World, task: Task, fee: number) {
  // Negative when the fee is more than what is held. With 200,000 held and a fee of 60,000,
  // 140,000 goes back. With nothing held, a fee of 20,000 and 5,000 in the wallet, the balance
  // becomes -15,000 and both lines are shown.
  const back = heldFor(world, task) - fee;
  if (back > 0) return [{ text: BACK, amount: back }];
  const customer = findCustomer(world, task.askerId ?? '');
  if (back === 0 || !customer) return [];
  const balance = purseOf(customer, task.isoCode ?? 'VN').wallet.FMainAccount + back;
  const from = { text: FROM_ZUPAY, amount: -back };
  return balance < 0 ? [from, { text: BELOW_ZERO, amount: balance }] : [from];
}

/** What it costs now, as a page of its own in the customer's language. The app has told the rules. */
export function cancelPolicy(world: World, task: Task, reason: string, language: Locale): string {
  const { currency } = world.settings[task.isoCode ?? 'VN'];
  const money = (amount: number) => moneyText(amount, currency)[language];
  const fee = cancelFee(world, task, reason);
  const lines = [
    fee ? fill(NOW[language], { fee: money(fee) }) : FREE[language],
    ...settlement(world, task, fee).map(({ text, amount }) =>
      fill(text[language], { back: money(amount), balance: money(amount), wallet: returnsTo(task) }),
    ),
  ];
  return `<!doctype html><html lang="${language}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"></head><body style="font: 16px/1.5 system-ui, sans-serif; margin: 0">${lines.map((line) => `<p>${line}</p>`).join('')}</body></html>`;
}

const DAY = 24 * HOUR;
/** Of one month. */
const CANCELS = { warning: 3, lastWarning: 5, limit: 8 };

export function cancelCount(world: World, customerId: string): CancelCount {
  // The month is the last 30 days up to now, not a calendar month.
  const month = Number(world.clock.now()) - 30 * DAY;
  // A task without `cancelledAt` parses to NaN, which is never greater than `month`, so it is not
  // counted.
  const { length } = world.tasks.filter(
    ({ askerId, status, cancelledAt = '', isCancelledByBackend }) =>
      askerId === customerId && status === 'CANCELED' && !isCancelledByBackend && Date.parse(cancelledAt) > month,
  );
  // Up to 2 cancellations pass without a word, 3 and 4 bring the warning, and from 5 on the
  // account is said to be at risk. The limit itself is applied in `cancelTask`.
  if (length < CANCELS.warning) return { numberOfCanceledTasks: length };
  const error = length < CANCELS.lastWarning ? 'WARNING_CANCEL_MORE_TASK' : 'CAN_BLOCK_ACCOUNT';
  return { numberOfCanceledTasks: length, error };
}

export function checkCanCancel({ status }: Task): void {
  if (status === 'DONE') refuse('TASK_WAS_DONE');
  if (status === 'CANCELED' || status === 'EXPIRED') refuse('CanNotCancelTask');
}

export function cancelTask(world: World, task: Task, { reason, isRebooking }: Omit<CancelTaskRequest, 'taskId'>) {
  checkCanCancel(task);
  if (isRebooking) {
    // Rebooking returns before the limit and the fee: the task is open again without its taskers,
    // and as it is not CANCELED it does not add to the count.
    moveTask(world, task, 'POSTED', { acceptedTasker: [], forceTasker: undefined });
    return { isChangedToPosted: true } satisfies CancelResult;
  }
  // Counts only earlier cancellations, so with 7 behind them a customer can still cancel an eighth
  // time, but not a ninth.
  if (cancelCount(world, task.askerId ?? '').numberOfCanceledTasks >= CANCELS.limit) refuse('CAN_NOT_CANCEL_MORE_TASK');

  // Has to come before the move, because a task that is no longer CONFIRMED has no fee.
  const fee = cancelFee(world, task, reason);
  const paid = heldFor(world, task);
  const schedule = world.schedules.find(({ _id }) => _id === task.scheduleId);
  moveTask(world, task, 'CANCELED', {
    cancellationFee: fee,
    cancellationReason: reason,
    cancellationText: reason,
    isCancelledByBackend: false,
    ...(task.payment?.status && { payment: { ...task.payment, status: paid > 0 ? task.payment.status : 'CANCELED' } }),
  });
  // `refund` stops at 0 when the fee is higher than what was held. `refundIn` is named whenever
  // something was held, even if the fee uses it all up.
  const result: CancelResult = {
    isAskingCancelSchedule: schedule?.status === 'ACTIVE',
    isChangedToPosted: false,
    cancelFee: fee,
    refund: Math.max(0, paid - fee),
    ...(paid > 0 && { refundIn: returnsTo(task) }),
  };
  return result;
}
