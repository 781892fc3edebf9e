/*
 * Words the push messages about money that goes back to a customer: for a booking that has ended,
 * a canceled subscription and a lowered price. The three exported functions only build texts in
 * six languages and leave sending to their caller. They share one sentence about the amount and
 * its wallet. For an ended booking, the status and who canceled it decide the title, and what is
 * left of the payment decides the body, or that there is no message.
 */
import type { Currency } from '../src/lib/records/common.ts';
import type { TaskStatus } from '../src/lib/records/task.ts';
import type { PushText } from './messages.ts';
import type { Task } from './records.ts';
import { returnsTo } from './wallets.ts';
import { moneyText, type Text, t } from './world/texts.ts';

/**
 * A status without a row here gets no message, unless the customer has canceled: that title is
 * GIVEN_UP.
 */
const TITLES: Partial<Record<TaskStatus, Text>> = {
  EXPIRED: t(
    'No tasker could come',
    'Chưa có Tasker nào nhận việc',
    'ไม่มีผู้ให้บริการว่าง',
    'Tidak ada mitra yang bisa datang',
    'Tiada petugas yang dapat datang',
    '올 수 있는 헬퍼가 없었어요',
  ),
  CANCELED: t(
    'We had to cancel your booking',
    'Vindaro phải hủy công việc của bạn',
    'เราจำเป็นต้องยกเลิกการจองของคุณ',
    'Kami terpaksa membatalkan pesananmu',
    'Kami terpaksa membatalkan tempahan anda',
    '예약을 취소하게 됐어요',
  ),
};

const GIVEN_UP = t(
  'Your booking is canceled',
  'Công việc của bạn đã được hủy',
  'ยกเลิกการจองแล้ว',
  'Pesananmu sudah dibatalkan',
  'Tempahan anda telah dibatalkan',
  '예약이 취소됐어요',
);

const AGAIN = t(
  'You haven’t paid anything. Book again for another time.',
  'Bạn không mất phí. Đặt lại vào lúc khác nhé.',
  'ไม่มีค่าใช้จ่าย จองใหม่เวลาอื่นได้เลย',
  'Kamu tidak dikenai biaya. Pesan lagi di waktu lain, ya.',
  'Tiada bayaran dikenakan. Tempah lagi pada masa lain.',
  '청구된 금액은 없어요. 다른 시간으로 다시 예약해 주세요.',
);

const PLAN = t(
  'Your subscription is canceled',
  'Gói định kỳ của bạn đã được hủy',
  'ยกเลิกแพ็กเกจรายเดือนแล้ว',
  'Langgananmu sudah dibatalkan',
  'Langganan anda telah dibatalkan',
  '정기 이용권이 취소됐어요',
);

/**
 * `amount` is what goes back, after any fee. The callers for plans and cheaper bookings pass it
 * ready, and no check for zero is made here.
 */
function isBack(amount: number, wallet: string, currency: Currency): Text {
  const money = moneyText(amount, currency);
  return t(
    `${money.en} is back in ${wallet}.`,
    `${money.vi} đã được hoàn về ${wallet}.`,
    `คืน ${money.th} เข้า ${wallet} แล้ว`,
    `${money.id} sudah kembali ke ${wallet}.`,
    `${money.ms} telah dipulangkan ke ${wallet}.`,
    `환불 ${money.ko} · ${wallet}`,
  );
}

/** All visits that were still to come, in one word. */
export const endingOfPlan = (amount: number, wallet: string, currency: Currency): PushText => ({
  title: PLAN,
  body: isBack(amount, wallet, currency),
});

/** Of a change, perhaps long after the tasker was asked about it. */
export const costsLess = (amount: number, wallet: string, currency: Currency): PushText => ({
  title: t(
    'Your booking costs less now',
    'Giá công việc của bạn đã giảm',
    'การจองของคุณราคาลดลง',
    'Harga pesananmu turun',
    'Harga tempahan anda turun',
    '예약 금액이 줄었어요',
  ),
  body: isBack(amount, wallet, currency),
});

/** A booking that has ended, and where the money for it is now. Who has canceled it knows, and hears of the money only. */
export function endingOf(task: Task, status: TaskStatus, paid: number, currency: Currency): PushText | undefined {
  // Only an explicit `false` counts as the customer's own act. Where the field is not set, the
  // message is the one for a cancellation by Vindaro.
  const isOwn = status === 'CANCELED' && task.isCancelledByBackend === false;
  const title = isOwn ? GIVEN_UP : TITLES[status];
  // Paid 200 with a fee of 50 gives 150 back; without a fee the whole 200.
  const back = paid - (task.cancellationFee ?? 0);
  if (!title || (isOwn && back <= 0)) return undefined;
  // An expired booking with nothing paid has `back` 0 and gets AGAIN. An own cancellation cannot
  // come this far with 0.
  return { title, body: back > 0 ? isBack(back, returnsTo(task), currency) : AGAIN };
}
