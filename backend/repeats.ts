/**
 * What repeats by itself takes what its card shows, on the day that its card shows. What would be dearer or can't be taken
 * waits instead: its customer hears of it in time, and can pay another way or let it be.
 */

import { MESSAGES } from '../src/lib/constants/messages.ts';
import type { LocalizedText } from '../src/lib/records/common.ts';
import { notify, type PushText, pushText } from './messages.ts';
import type { World } from './model.ts';
import { type Text, t } from './world/texts.ts';

/** So long before, the customer can still do something about it. */
export const IN_TIME = 2 * 86_400_000;

/**
 * The keys are the languages of Text, the values what Intl needs to write them. British English
 * puts the day before the month, and the Thai suffix asks for the Gregorian calendar instead of
 * the Buddhist one.
 */
const LOCALES = { en: 'en-GB', vi: 'vi', th: 'th-TH-u-ca-gregory', id: 'id', ms: 'ms', ko: 'ko' };

/** "Thu 11 Mar", on the calendar of the place. */
export function dayText(date: Date | string, timeZone: string): Text {
  // The zone decides which day it is: 18:00 UTC on 1 March is already Tuesday 2 March in a place
  // at UTC+7. A date that can't be read makes format throw a RangeError.
  const write = (locale: string) =>
    new Intl.DateTimeFormat(locale, { weekday: 'short', day: 'numeric', month: 'short', timeZone }).format(
      new Date(date),
    );
  // Object.fromEntries loses the names of the keys, so the cast vouches for them. The compiler
  // won't notice when a language is missing from LOCALES, and the messages would then say
  // "undefined".
  return Object.fromEntries(Object.entries(LOCALES).map(([name, locale]) => [name, write(locale)])) as unknown as Text;
}

/** On the phone, in the inbox, and where the app is open, there too. */
export function tellOwner(
  world: World,
  customerId: string,
  text: PushText,
  data: Record<string, string> & { type: string },
) {
  // Not all news is about a task; without an id here, the inbox entry gets no taskId field at all.
  const { taskId } = data;
  // The inbox entry has the type of task news whatever data.type says.
  notify(world, customerId, MESSAGES.TASK.type, {
    title: text.title,
    content: text.body,
    ...(taskId && { taskId }),
  });
  // The push carries the whole of data, with its own type, while the inbox entry takes only the
  // task's id from it.
  pushText(world, customerId, text, data);
}

/**
 * Both are already written out in each language, so the messages below only put them in place and
 * never format a date or an amount.
 */
interface Due {
  day: Text;
  cost: Text;
}

/**
 * The arguments of t go by place: English, Vietnamese, Thai, Indonesian, Malay, Korean. Each line
 * must read the same language from day and cost; a mix-up would still compile, since all of them
 * are strings.
 */
export const bookedVisit = ({ day, cost }: Due): PushText => ({
  title: t(
    'Your weekly schedule',
    'Lịch hằng tuần của bạn',
    'ตารางประจำสัปดาห์ของคุณ',
    'Jadwal mingguanmu',
    'Jadual mingguan anda',
    '매주 반복 예약',
  ),
  body: t(
    `Next visit: ${day.en}, ${cost.en}.`,
    `Buổi tới: ${day.vi}, ${cost.vi}.`,
    `ครั้งต่อไป: ${day.th} ${cost.th}`,
    `Kunjungan berikutnya: ${day.id}, ${cost.id}.`,
    `Lawatan seterusnya: ${day.ms}, ${cost.ms}.`,
    `다음 방문: ${day.ko}, ${cost.ko}`,
  ),
});

/**
 * Gives the price along with the day, because the customer has to choose how to pay before a
 * tasker is looked for.
 */
export const unpaidVisit = ({ day, cost }: Due): PushText => ({
  title: t(
    'Your next visit isn’t paid yet',
    'Buổi tới chưa được thanh toán',
    'ครั้งต่อไปยังไม่ได้ชำระเงิน',
    'Kunjungan berikutnya belum dibayar',
    'Lawatan seterusnya belum dibayar',
    '다음 방문이 아직 결제되지 않았어요',
  ),
  body: t(
    `${day.en}, ${cost.en}. Choose how to pay, and we’ll look for a tasker.`,
    `${day.vi}, ${cost.vi}. Bạn chọn cách trả để Vindaro tìm Tasker nhé.`,
    `${day.th} ${cost.th} เลือกวิธีชำระเงิน แล้วเราจะหาผู้ให้บริการให้`,
    `${day.id}, ${cost.id}. Pilih cara bayar, lalu kami carikan mitra.`,
    `${day.ms}, ${cost.ms}. Pilih kaedah pembayaran, dan kami akan cari petugas.`,
    `${day.ko}, ${cost.ko}. 결제 수단을 선택하면 헬퍼를 찾아 드려요.`,
  ),
});

/**
 * Here cost is the new price and usual the one it is compared with, as in "260,000 instead of
 * 240,000". The Korean sentence names the usual price first, so its two values stand the other way
 * round.
 */
export const dearerVisit = ({ day, cost, usual }: Due & { usual: Text }): PushText => ({
  title: t(
    'Your next visit costs more',
    'Buổi tới có giá cao hơn',
    'ครั้งต่อไปราคาสูงขึ้น',
    'Kunjungan berikutnya lebih mahal',
    'Lawatan seterusnya lebih mahal',
    '다음 방문은 요금이 더 비싸요',
  ),
  body: t(
    `${day.en}: ${cost.en} instead of ${usual.en}. Book it if you’d like us to come.`,
    `${day.vi}: ${cost.vi} thay vì ${usual.vi}. Nếu vẫn cần, bạn đặt buổi này nhé.`,
    `${day.th} ${cost.th} จากปกติ ${usual.th} ถ้ายังต้องการ กดจองได้เลย`,
    `${day.id}: ${cost.id}, biasanya ${usual.id}. Kalau masih mau, pesan kunjungan ini, ya.`,
    `${day.ms}: ${cost.ms}, biasanya ${usual.ms}. Jika masih mahu, sila tempah lawatan ini.`,
    `${day.ko}: ${usual.ko} 대신 ${cost.ko}. 방문을 원하시면 예약해 주세요.`,
  ),
});

/**
 * Needs no cost, as nothing is to be paid. The day stands only in the title, and "that day" in the
 * body leans on it.
 */
export const noVisit = ({ day }: Pick<Due, 'day'>): PushText => ({
  title: t(
    `No visit on ${day.en}`,
    `${day.vi} không có buổi nào`,
    `${day.th} ไม่มีบริการ`,
    `Tidak ada kunjungan ${day.id}`,
    `Tiada lawatan pada ${day.ms}`,
    `${day.ko}에는 방문이 없어요`,
  ),
  body: t(
    'We can’t come that day. After it, your weekly schedule goes on.',
    'Hôm đó Vindaro chưa phục vụ được. Sau đó lịch hằng tuần vẫn tiếp tục.',
    'วันนั้นเราให้บริการไม่ได้ หลังจากนั้นตารางประจำสัปดาห์จะดำเนินต่อ',
    'Hari itu kami tidak bisa datang. Setelahnya jadwal mingguanmu berjalan lagi.',
    'Kami tidak dapat datang pada hari itu. Selepas itu jadual mingguan anda diteruskan.',
    '그날은 방문이 어려워요. 이후에는 매주 반복이 계속돼요.',
  ),
});

/**
 * Says what can't be taken yet while there is still time to top up or to look at the card. The
 * rewards test matches the whole English title, day included, so new wording has to change there
 * too.
 */
export const uncoveredPack = ({ day, cost }: Due): PushText => ({
  title: t(
    `Your saver pack renews on ${day.en}`,
    `Gói ưu đãi của bạn gia hạn vào ${day.vi}`,
    `แพ็กสุดคุ้มจะต่ออายุ ${day.th}`,
    `Paket hematmu diperpanjang ${day.id}`,
    `Pakej jimat anda diperbaharui ${day.ms}`,
    `${day.ko}에 알뜰 패키지가 갱신돼요`,
  ),
  body: t(
    `We can’t take ${cost.en} yet. Top up zuPay or check your card before then.`,
    `Hiện chưa trừ được ${cost.vi}. Bạn nạp zuPay hoặc kiểm tra thẻ trước ngày đó nhé.`,
    `ยังเก็บเงิน ${cost.th} ไม่ได้ เติมเงิน zuPay หรือตรวจสอบบัตรก่อนวันนั้น`,
    `${cost.id} belum bisa ditagih. Isi saldo zuPay atau cek kartumu sebelum hari itu, ya.`,
    `${cost.ms} belum dapat ditolak. Sila tambah nilai zuPay atau semak kad anda sebelum hari itu.`,
    `아직 결제할 수 없는 금액: ${cost.ko}. 그 전에 zuPay를 충전하거나 카드를 확인해 주세요.`,
  ),
});

/**
 * Tells of the charge and the new vouchers in one message. The rewards test looks for the amount
 * followed directly by ". Your new vouchers" in the English body.
 */
export const renewedPack = ({ name, cost }: { name: LocalizedText; cost: Text }): PushText => ({
  title: t(
    'Your saver pack has renewed',
    'Gói ưu đãi của bạn đã gia hạn',
    'แพ็กสุดคุ้มของคุณต่ออายุแล้ว',
    'Paket hematmu sudah diperpanjang',
    'Pakej jimat anda telah diperbaharui',
    '알뜰 패키지가 갱신됐어요',
  ),
  body: t(
    `${name.en}: ${cost.en}. Your new vouchers are here.`,
    `${name.vi}: ${cost.vi}. Bạn có voucher mới rồi nhé.`,
    `${name.th}: ${cost.th} คูปองใหม่มาแล้ว`,
    `${name.id}: ${cost.id}. Voucher barumu sudah ada.`,
    `${name.ms}: ${cost.ms}. Baucar baharu anda sudah ada.`,
    `${name.ko}: ${cost.ko}. 새 쿠폰이 도착했어요.`,
  ),
});

/**
 * For a renewal whose charge failed: cost is what could not be taken, not what was paid. The pack
 * doesn't come back by itself, so the text asks the customer to buy it again.
 */
export const endedPack = ({ name, cost }: { name: LocalizedText; cost: Text }): PushText => ({
  title: t(
    'Your saver pack has ended',
    'Gói ưu đãi của bạn đã hết hạn',
    'แพ็กสุดคุ้มของคุณสิ้นสุดแล้ว',
    'Paket hematmu sudah berakhir',
    'Pakej jimat anda telah tamat',
    '알뜰 패키지가 종료됐어요',
  ),
  body: t(
    `${name.en}: we couldn’t take ${cost.en}. Buy it again and pay another way.`,
    `${name.vi}: chưa trừ được ${cost.vi}. Bạn mua lại và chọn cách trả khác nhé.`,
    `${name.th}: เก็บเงิน ${cost.th} ไม่สำเร็จ ซื้ออีกครั้งและเลือกวิธีชำระอื่นได้`,
    `${name.id}: ${cost.id} gagal ditagih. Beli lagi dan pilih cara bayar lain, ya.`,
    `${name.ms}: ${cost.ms} tidak dapat ditolak. Sila beli lagi dan pilih kaedah bayaran lain.`,
    `${name.ko}: ${cost.ko} 결제가 되지 않았어요. 다시 구매하고 다른 결제 수단을 선택해 주세요.`,
  ),
});

/**
 * Speaks of a debt that remains, not of a visit or a pack, so the amount is all it needs. It also
 * tells the customer that paying comes before the next booking.
 */
export const refusedCard = (cost: Text): PushText => ({
  title: t(
    'We couldn’t charge your card',
    'Thẻ của bạn chưa thanh toán được',
    'ตัดบัตรไม่สำเร็จ',
    'Kartumu tidak bisa ditagih',
    'Kad anda tidak dapat dicaj',
    '카드 결제가 되지 않았어요',
  ),
  body: t(
    `${cost.en} is still due. Pay it before you book again.`,
    `Còn ${cost.vi} chưa thanh toán. Bạn trả trước khi đặt tiếp nhé.`,
    `ยังค้างชำระ ${cost.th} ชำระก่อนจองครั้งต่อไป`,
    `Masih ada tagihan ${cost.id}. Bayar dulu sebelum memesan lagi, ya.`,
    `Masih ada bayaran tertunggak ${cost.ms}. Sila bayar sebelum menempah lagi.`,
    `미납 금액: ${cost.ko}. 다음 예약 전에 결제해 주세요.`,
  ),
});

/**
 * One title serves both endings, and isPaid picks the body. True means that the last visit has
 * taken place; false means that the plan was not paid in time and nobody came. Both bodies point
 * to renewing.
 */
export const endedPlan = (name: LocalizedText, isPaid: boolean): PushText => ({
  title: t(
    'Your subscription has ended',
    'Gói định kỳ của bạn đã kết thúc',
    'แพ็กเกจรายเดือนของคุณสิ้นสุดแล้ว',
    'Langgananmu sudah berakhir',
    'Langganan anda telah tamat',
    '정기 이용권이 끝났어요',
  ),
  body: isPaid
    ? t(
        `${name.en}: that was the last visit. Renew it to go on.`,
        `${name.vi}: buổi cuối đã xong. Bạn gia hạn để tiếp tục nhé.`,
        `${name.th}: ครบทุกครั้งแล้ว ต่ออายุเพื่อใช้ต่อ`,
        `${name.id}: itu kunjungan terakhir. Perpanjang untuk lanjut, ya.`,
        `${name.ms}: itulah lawatan terakhir. Perbaharui untuk teruskan.`,
        `${name.ko}: 마지막 방문이 끝났어요. 계속하려면 갱신해 주세요.`,
      )
    : t(
        `${name.en}: it wasn’t paid in time, so nobody came. You can still renew it.`,
        `${name.vi}: chưa thanh toán kịp nên không có ai đến. Bạn vẫn gia hạn được nhé.`,
        `${name.th}: ชำระเงินไม่ทันเวลา จึงไม่มีใครไป ยังต่ออายุได้`,
        `${name.id}: tidak dibayar tepat waktu, jadi tidak ada yang datang. Masih bisa diperpanjang.`,
        `${name.ms}: tidak dibayar dalam masa, jadi tiada sesiapa datang. Masih boleh diperbaharui.`,
        `${name.ko}: 제때 결제되지 않아 방문이 없었어요. 지금도 갱신할 수 있어요.`,
      ),
});
