/*
 * Brings a payment to its end once the provider has spoken. The payment is looked up by id among
 * those waiting in the world; failing that, the id is taken for a task, and a payment is built
 * from the task on the spot. The outcome is noted first, then the payment's own settle changes the
 * records, and at last the customer hears of it over the chosen channels.
 */
import { MESSAGES } from '../src/lib/constants/messages.ts';
import type { Locale, LocalizedText, PaymentMethod } from '../src/lib/records/common.ts';
import type { NotificationSocketMessage } from '../src/lib/records/shell.ts';
import { notify, type PushText, pushText } from './messages.ts';
import type { World } from './model.ts';
import { moveTask } from './tasks.ts';
import { moneyText } from './world/texts.ts';

/**
 * Paid and failed are final; review leaves the payment open for a later word.
 */
export type Outcome = 'paid' | 'failed' | 'review';
/**
 * Also the default of settlePayment, so a channel added here is used by callers that name none,
 * once settlePayment handles it.
 */
export const REPORTS = ['page', 'payment', 'notification', 'push'] as const;
export type Report = (typeof REPORTS)[number];

/** Money that is on its way through a provider. */
export interface Payment {
  customerId: string;
  /** Kind of the frame that ends it, and what the frame says beside `success`. */
  notification: number;
  /**
   * A taskId in here also decides where the push message leads.
   */
  data: NonNullable<NotificationSocketMessage['data']>;
  /** What follows; runs once. */
  settle: (isPaid: boolean) => void;
  method?: PaymentMethod;
  /**
   * Amount and currency are shown only together; the currency is the sign that is printed, such as
   * ₫.
   */
  amount?: number;
  currency?: string;
  outcome?: Outcome;
  /** Whether the provider's page may say so. */
  isOnPage?: boolean;
}

const PUSHES: Record<'paid' | 'failed', PushText> = {
  paid: {
    title: {
      vi: 'Thanh toán thành công',
      en: 'Payment received',
      ko: '결제됐어요',
      th: 'ชำระเงินสำเร็จ',
      id: 'Pembayaran diterima',
      ms: 'Bayaran diterima',
    },
    body: {
      vi: 'Cảm ơn bạn.',
      en: 'Thank you.',
      ko: '감사해요.',
      th: 'ขอบคุณ',
      id: 'Terima kasih.',
      ms: 'Terima kasih.',
    },
  },
  failed: {
    title: {
      vi: 'Chưa thanh toán được',
      en: 'The payment didn’t go through',
      ko: '결제하지 못했어요',
      th: 'ชำระเงินไม่สำเร็จ',
      id: 'Pembayaran belum berhasil',
      ms: 'Bayaran tidak berjaya',
    },
    body: {
      vi: 'Bạn thử lại hoặc chọn cách trả khác nhé.',
      en: 'Try again or pay another way.',
      ko: '다시 시도하거나 다른 결제 수단을 선택해 주세요.',
      th: 'ลองอีกครั้งหรือเลือกวิธีชำระอื่น',
      id: 'Coba lagi atau pilih cara bayar lain.',
      ms: 'Cuba lagi atau pilih cara bayaran lain.',
    },
  },
};

/** "300,000 ₫ · Thank you." */
function withAmount(words: LocalizedText, { amount, currency: sign }: Payment): LocalizedText {
  // An amount of 0 counts as none, and the words stay without a sum.
  if (!amount || !sign) return words;
  const money = moneyText(amount, { sign, code: '' });
  return Object.fromEntries(
    Object.entries(money).map(([locale, sum]) => [locale, `${sum} · ${words[locale as Locale]}`]),
  ) as LocalizedText;
}

/** What happens to a task when its customer pays before the work. */
export function paymentOfTask(world: World, taskId: string): Payment | undefined {
  const task = world.tasks.find(({ _id }) => _id === taskId);
  // A task whose last try ended in ERROR passes, so it can still be paid.
  if (!task?.askerId || task.payment?.status === 'paid' || task.status === 'CANCELED') return undefined;
  return {
    customerId: task.askerId,
    notification: MESSAGES.PREPAYMENT.type,
    data: { taskId, isPrepayTask: true },
    settle(isPaid) {
      if (!task.payment) return;
      task.payment.status = isPaid ? 'paid' : 'ERROR';
      // The status is changed before the move, because the same payment object is handed on with
      // it.
      if (isPaid) moveTask(world, task, 'POSTED', { payment: task.payment });
    },
  };
}

/** The provider decides. Only its first word counts, later reports of the same payment change nothing. */
export function settlePayment(world: World, id: string, outcome: Outcome, reports: readonly Report[] = REPORTS) {
  const payment = world.payments.get(id) ?? paymentOfTask(world, id);
  if (!payment || payment.outcome === 'paid' || payment.outcome === 'failed') return payment;
  // Set before settle runs, so that a second report on a waiting payment already finds it decided.
  payment.outcome = outcome;
  payment.isOnPage = reports.includes('page');
  // Nothing is settled or sent yet; a later paid or failed still passes the check above.
  if (outcome === 'review') return payment;

  const isPaid = outcome === 'paid';
  payment.settle(isPaid);
  const { customerId, notification } = payment;
  // Success comes last, so it wins over a field of that name in the payment's data.
  const data = { ...payment.data, success: isPaid };
  const { title, body } = PUSHES[outcome];
  const content = withAmount(body, payment);
  if (reports.includes('payment')) world.sockets.send('v5/payment', { data }, customerId);
  if (reports.includes('notification')) notify(world, customerId, notification, { title, content, ...data });
  if (reports.includes('push')) {
    const taskId = payment.data.taskId;
    pushText(world, customerId, { title, body: content }, taskId ? { type: '1', taskId } : { type: '29' });
  }
  return payment;
}
