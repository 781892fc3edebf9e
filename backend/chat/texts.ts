/*
 * Holds the wording that chats show around what people write: labels, buttons, cards and refusals.
 * Each call of t takes its strings in one fixed order, English, Vietnamese, Thai, Indonesian,
 * Malay, Korean, and a swapped pair would compile and show the wrong language. Most of it is
 * constant data; actionsOf turns keys into rows of buttons, and promiseOf chooses its text by
 * whether there is a warranty. The texts leave here in all languages, and whoever shows one picks
 * the language, as the replies do with the customer's. The numbers of days come from the shared
 * feedback constants, so the sentences follow when those change.
 */
import {
  DAYS_SUPPORT_COMPLAIN as DAYS,
  DAYS_SUPPORT_GUARANTEED as WARRANTY_DAYS,
} from '../../src/lib/constants/feedback.ts';
import type { ChatAction } from '../../src/lib/records/chat.ts';
import { type Text, t } from '../world/texts.ts';

/** What stands in the list for a message without words. */
export const KINDS: Record<string, Text> = {
  image: t('Photo', 'Hình ảnh', 'รูปภาพ', 'Foto', 'Foto', '사진'),
  video: t('Video', 'Video', 'วิดีโอ', 'Video', 'Video', '동영상'),
  videoSummary: t('Video', 'Video', 'วิดีโอ', 'Video', 'Video', '동영상'),
  location: t('Location', 'Vị trí', 'ตำแหน่ง', 'Lokasi', 'Lokasi', '위치'),
  MESSAGE_MAP: t('Location', 'Vị trí', 'ตำแหน่ง', 'Lokasi', 'Lokasi', '위치'),
  callData: t('Call', 'Cuộc gọi', 'สายโทร', 'Panggilan', 'Panggilan', '통화'),
  preparedMessage: t('Message', 'Tin nhắn', 'ข้อความ', 'Pesan', 'Mesej', '메시지'),
  UPDATE_DATE_TIME: t('New time', 'Đổi lịch', 'เลื่อนเวลา', 'Jadwal baru', 'Masa baharu', '일정 변경'),
  INCREASE_DURATION: t('More hours', 'Thêm giờ', 'เพิ่มชั่วโมง', 'Tambah jam', 'Tambah jam', '시간 연장'),
  UPDATE_DETAIL: t(
    'Change to your booking',
    'Thay đổi công việc',
    'เปลี่ยนรายละเอียดการจอง',
    'Perubahan pesanan',
    'Perubahan tempahan',
    '예약 내용 변경',
  ),
  TASK_IS_CANCELLED: t('Canceled', 'Đã hủy', 'ยกเลิกแล้ว', 'Dibatalkan', 'Dibatalkan', '취소됨'),
};

/**
 * The keys do double duty: actionsOf looks up the title by key and sends the same key along as the
 * button's action. "satisfies" checks that each value is a Text but keeps the exact key names, so
 * actionsOf refuses an action without a title when compiling; a Record annotation would let any
 * string through. Two keys may share their wording, as both "Ask others" do, and still be
 * different actions. For a refused change, actionsOf gets UPDATE_TASK_AND_REMOVE_TASKER and
 * NAVIGATE_TO_UPDATE_TASK_SCREEN: the first becomes PRIMARY, the second SECONDARY, and both carry
 * the messageId passed in "more", which is spread last and can override the defaults.
 */
const TITLES = {
  BOOK_WITH_FAV: t('Book now', 'Đặt ngay', 'จองเลย', 'Pesan sekarang', 'Tempah sekarang', '예약하기'),
  REMIND_TASKER: t('Remind', 'Nhắc Tasker', 'เตือน', 'Ingatkan', 'Ingatkan', '알림 보내기'),
  SEND_TO_OTHER_TASKER: t('Ask others', 'Tìm người khác', 'หาคนอื่น', 'Cari yang lain', 'Cari lain', '다른 헬퍼'),
  CANCEL_TASK: t('Cancel', 'Hủy', 'ยกเลิก', 'Batalkan', 'Batalkan', '취소하기'),
  REJECT_REQUEST_CHANGE_DATE_OPTION: t('No, thanks', 'Không đổi', 'ไม่เปลี่ยน', 'Tidak', 'Tidak', '거절하기'),
  ACCEPT_REQUEST_CHANGE_DATE_OPTION: t('Accept', 'Đồng ý', 'ตกลง', 'Terima', 'Terima', '수락하기'),
  UPDATE_TASK_AND_REMOVE_TASKER: t(
    'Ask others',
    'Tìm người khác',
    'หาคนอื่น',
    'Cari yang lain',
    'Cari lain',
    '다른 헬퍼',
  ),
  NAVIGATE_TO_UPDATE_TASK_SCREEN: t(
    'Other time',
    'Chọn giờ khác',
    'เลือกเวลาอื่น',
    'Waktu lain',
    'Masa lain',
    '다른 시간',
  ),
} satisfies Record<string, Text>;

/** The first button of a row is the one that most people want. */
export const actionsOf = (keys: readonly (keyof typeof TITLES)[], more: Partial<ChatAction> = {}): ChatAction[] =>
  keys.map((key, index) => ({
    key,
    title: TITLES[key],
    type: index === 0 ? 'PRIMARY' : 'SECONDARY',
    isDisabled: false,
    ...more,
  }));

/**
 * A constant, because nothing in it depends on a booking; promiseOf has to be a function, since
 * its text differs with the warranty. Whoever imports this gets the same object, so a change made
 * to it in place would show in each later use. Copy it before adding fields, as wishes.ts does
 * when it spreads REFUSED into a new message.
 */
export const WELCOME = {
  title: t(
    'You can write at any time',
    'Bạn có thể nhắn bất cứ lúc nào',
    'ส่งข้อความได้ทุกเมื่อ',
    'Kamu bisa menulis kapan saja',
    'Anda boleh menulis bila-bila masa',
    '언제든지 메시지를 보내세요',
  ),
  text: t(
    'Ask your favorite tasker a question, or book the next visit.',
    'Bạn hỏi Tasker yêu thích hoặc đặt buổi tiếp theo nhé.',
    'ถามผู้ให้บริการคนโปรด หรือจองครั้งถัดไปได้เลย',
    'Tanya mitra favoritmu atau pesan kunjungan berikutnya.',
    'Tanya petugas kegemaran anda atau tempah lawatan seterusnya.',
    '단골 헬퍼에게 물어보거나 다음 방문을 예약하세요.',
  ),
};

/** As the forms of complaints say it: machines have a warranty beyond that. */
export const promiseOf = (hasWarranty: boolean) => ({
  title: t(
    'Something not right?',
    'Có điều gì chưa ổn?',
    'มีอะไรไม่เรียบร้อยไหม',
    'Ada yang kurang pas?',
    'Ada yang tidak kena?',
    '불편한 점이 있었나요?',
  ),
  text: hasWarranty
    ? t(
        `Report a problem within ${DAYS} days. The warranty lasts ${WARRANTY_DAYS} days.`,
        `Bạn báo cáo sự cố trong ${DAYS} ngày nhé. Vindaro bảo hành trong ${WARRANTY_DAYS} ngày.`,
        `แจ้งปัญหาได้ภายใน ${DAYS} วัน และเรารับประกันงาน ${WARRANTY_DAYS} วัน`,
        `Laporkan masalah dalam ${DAYS} hari. Garansi berlaku ${WARRANTY_DAYS} hari.`,
        `Laporkan masalah dalam ${DAYS} hari. Waranti sah selama ${WARRANTY_DAYS} hari.`,
        `${DAYS}일 안에 문제를 신고해 주세요. 보증 기간은 ${WARRANTY_DAYS}일이에요.`,
      )
    : t(
        `Report a problem within ${DAYS} days and we’ll look into it.`,
        `Bạn báo cáo sự cố trong ${DAYS} ngày, Vindaro sẽ xem ngay.`,
        `แจ้งปัญหาภายใน ${DAYS} วัน แล้วเราจะตรวจสอบให้`,
        `Laporkan masalah dalam ${DAYS} hari dan kami akan menanganinya.`,
        `Laporkan masalah dalam ${DAYS} hari dan kami akan menyemaknya.`,
        `${DAYS}일 안에 문제를 신고해 주시면 확인해 드릴게요.`,
      ),
  call: t(
    'Customer support',
    'Hỗ trợ khách hàng',
    'ฝ่ายบริการลูกค้า',
    'Layanan pelanggan',
    'Khidmat pelanggan',
    '고객센터',
  ),
});

/** For machines. */
export const WARRANTY = {
  title: t(
    'Your booking is under warranty',
    'Công việc của bạn được bảo hành',
    'การจองของคุณมีรับประกัน',
    'Pesananmu bergaransi',
    'Tempahan anda ada waranti',
    '예약에 보증이 적용돼요',
  ),
  description: t(
    `Something not right? **The warranty lasts ${WARRANTY_DAYS} days.**`,
    `Có điều gì chưa ổn? **Vindaro bảo hành trong ${WARRANTY_DAYS} ngày.**`,
    `มีอะไรไม่เรียบร้อยไหม **เรารับประกันงาน ${WARRANTY_DAYS} วัน**`,
    `Ada yang kurang pas? **Garansi berlaku ${WARRANTY_DAYS} hari.**`,
    `Ada yang tidak kena? **Waranti sah selama ${WARRANTY_DAYS} hari.**`,
    `불편한 점이 있었나요? **보증 기간은 ${WARRANTY_DAYS}일이에요.**`,
  ),
};

/** A favourite was asked to take a booking; the state of that request. */
export const REQUESTS = {
  waiting: {
    title: t(
      'Booking request',
      'Yêu cầu đặt lịch',
      'คำขอจอง',
      'Permintaan pesanan',
      'Permintaan tempahan',
      '예약 요청',
    ),
    text: t(
      'Only your favorite tasker can see this booking.',
      'Chỉ Tasker yêu thích thấy công việc này.',
      'มีเพียงผู้ให้บริการคนโปรดที่เห็นการจองนี้',
      'Hanya mitra favoritmu yang melihat pesanan ini.',
      'Hanya petugas kegemaran anda melihat tempahan ini.',
      '단골 헬퍼에게만 보이는 예약이에요.',
    ),
  },
  proposed: {
    title: t(
      'Another time?',
      'Đổi sang giờ khác nhé?',
      'เปลี่ยนเป็นเวลาอื่นได้ไหม',
      'Bisa di waktu lain?',
      'Boleh pada masa lain?',
      '다른 시간은 어때요?',
    ),
    text: t(
      'Your favorite tasker is busy then, but could come at this time.',
      'Tasker yêu thích bận lúc đó, nhưng có thể đến vào giờ này.',
      'ผู้ให้บริการคนโปรดไม่ว่างตอนนั้น แต่มาได้ในเวลานี้',
      'Mitra favoritmu sibuk saat itu, tetapi bisa datang di waktu ini.',
      'Petugas kegemaran anda sibuk ketika itu, tetapi boleh datang pada masa ini.',
      '단골 헬퍼가 그때는 바쁘지만 이 시간에는 갈 수 있어요.',
    ),
  },
  accepted: {
    title: t(
      'Request accepted',
      'Đã nhận việc',
      'รับงานแล้ว',
      'Permintaan diterima',
      'Permintaan diterima',
      '요청을 수락했어요',
    ),
    text: t(
      'Your favorite tasker is coming.',
      'Tasker yêu thích sẽ đến.',
      'ผู้ให้บริการคนโปรดจะมา',
      'Mitra favoritmu akan datang.',
      'Petugas kegemaran anda akan datang.',
      '단골 헬퍼가 방문해요.',
    ),
  },
  over: {
    title: t(
      'This request is over',
      'Yêu cầu này đã kết thúc',
      'คำขอนี้สิ้นสุดแล้ว',
      'Permintaan ini sudah berakhir',
      'Permintaan ini telah tamat',
      '요청이 종료됐어요',
    ),
    text: t(
      'Your favorite tasker is no longer asked.',
      'Tasker yêu thích không còn nhận yêu cầu này.',
      'ไม่ได้ขอผู้ให้บริการคนโปรดแล้ว',
      'Mitra favoritmu tidak lagi diminta.',
      'Petugas kegemaran anda tidak lagi diminta.',
      '더 이상 단골 헬퍼에게 요청하지 않아요.',
    ),
  },
};

/** The tasker cannot come at the new time. */
export const REFUSED = {
  title: t(
    'Your tasker can’t come then',
    'Tasker không đến được lúc đó',
    'ผู้ให้บริการมาตอนนั้นไม่ได้',
    'Mitramu tidak bisa datang saat itu',
    'Petugas anda tidak dapat datang ketika itu',
    '헬퍼가 그 시간에는 올 수 없어요',
  ),
  text: t(
    'Your booking stays as it was. Look for another tasker, or choose another time.',
    'Công việc vẫn giữ nguyên. Bạn tìm Tasker khác hoặc chọn giờ khác nhé.',
    'การจองยังเหมือนเดิม ลองหาผู้ให้บริการคนอื่นหรือเลือกเวลาอื่น',
    'Pesananmu tidak berubah. Cari mitra lain atau pilih waktu lain.',
    'Tempahan anda tidak berubah. Cari petugas lain atau pilih masa lain.',
    '예약은 그대로예요. 다른 헬퍼를 찾거나 다른 시간을 선택해 주세요.',
  ),
};

/**
 * A bare Text without a title, unlike the cards above. It holds one sentence in each language and
 * has no placeholders, so it can be shown as it is once the language is chosen.
 */
export const NOT_TRANSLATED = t(
  'We can’t translate this message yet.',
  'Vindaro chưa dịch được tin nhắn này.',
  'เรายังแปลข้อความนี้ไม่ได้',
  'Kami belum bisa menerjemahkan pesan ini.',
  'Kami belum dapat menterjemah mesej ini.',
  '이 메시지는 아직 번역할 수 없어요.',
);

/**
 * findWish sends this along with REQUEST_IS_ANSWERED when it finds no changes kept for a message.
 * That happens after a yes, but also when a newer request has taken the place of the old one or
 * when endWishes has cleared them, so the sentence is shown for requests that nobody really
 * answered. Keep the wording general enough for those cases.
 */
export const ANSWERED = t(
  'This request has already been answered.',
  'Yêu cầu này đã được trả lời.',
  'คำขอนี้ได้รับคำตอบแล้ว',
  'Permintaan ini sudah dijawab.',
  'Permintaan ini telah dijawab.',
  '이미 답변한 요청이에요.',
);
