/*
 * Holds the sentences that taskers write, each in six languages, and translates a sentence back
 * from its wording. Messages carry plain words without a key to their text, so a reverse index,
 * built once when the module loads, leads from any wording to the whole Text. It covers the lines
 * of TALK as well as those of SAID.
 */
import type { Locale } from '../../src/lib/records/common.ts';
import { type Text, t } from '../world/texts.ts';
import { TALK } from './talk.ts';

/** What taskers write. All of it can be translated. */
export const SAID = {
  hello: t(
    'Hello! How can I help?',
    'Chào bạn! Mình giúp gì được cho bạn?',
    'สวัสดี มีอะไรให้ช่วยไหม',
    'Halo! Ada yang bisa saya bantu?',
    'Hai! Ada apa yang boleh saya bantu?',
    '안녕하세요! 무엇을 도와드릴까요?',
  ),
  thanks: t('You’re welcome!', 'Không có gì đâu!', 'ยินดีเสมอ', 'Sama-sama!', 'Sama-sama!', '별말씀을요!'),
  time: t(
    'I’ll be there at the time we agreed. If anything changes, I’ll write.',
    'Mình sẽ đến đúng giờ đã hẹn. Có gì thay đổi mình sẽ nhắn.',
    'จะไปถึงตามเวลาที่นัดไว้ ถ้ามีอะไรเปลี่ยนจะแจ้งให้ทราบ',
    'Saya datang sesuai waktu yang disepakati. Kalau ada perubahan, saya kabari.',
    'Saya akan sampai pada masa yang dipersetujui. Jika ada perubahan, saya akan maklumkan.',
    '약속한 시간에 도착할게요. 바뀌면 바로 알려 드릴게요.',
  ),
  place: t(
    'I have the address, thank you. I’ll write when I’m nearby.',
    'Mình có địa chỉ rồi, cảm ơn bạn. Gần đến mình sẽ nhắn.',
    'มีที่อยู่แล้ว ขอบคุณ ใกล้ถึงจะส่งข้อความไป',
    'Alamatnya sudah ada, terima kasih. Saya kabari kalau sudah dekat.',
    'Alamat sudah ada, terima kasih. Saya akan maklumkan apabila hampir sampai.',
    '주소 확인했어요, 감사합니다. 근처에 가면 연락드릴게요.',
  ),
  photo: t(
    'Thanks for the photo, now I know what it looks like.',
    'Cảm ơn hình của bạn, giờ mình biết rồi.',
    'ขอบคุณสำหรับรูป เห็นภาพแล้ว',
    'Terima kasih fotonya, sekarang saya sudah tahu.',
    'Terima kasih untuk foto itu, sekarang saya sudah tahu.',
    '사진 감사합니다. 이제 어떤지 알겠어요.',
  ),
  video: t(
    'Thanks, I’ll watch it before I come.',
    'Cảm ơn bạn, mình sẽ xem trước khi đến.',
    'ขอบคุณ จะดูก่อนไป',
    'Terima kasih, saya tonton sebelum datang.',
    'Terima kasih, saya akan tonton sebelum datang.',
    '감사합니다. 가기 전에 볼게요.',
  ),
  position: t(
    'Thanks, I’ll find it.',
    'Cảm ơn bạn, mình sẽ tìm được.',
    'ขอบคุณ หาเจอแน่นอน',
    'Terima kasih, saya pasti ketemu.',
    'Terima kasih, saya akan jumpa tempatnya.',
    '감사합니다. 잘 찾아갈게요.',
  ),
  agreed: t(
    'Got it, thank you!',
    'Mình hiểu rồi, cảm ơn bạn!',
    'เข้าใจแล้ว ขอบคุณ',
    'Baik, terima kasih!',
    'Baik, terima kasih!',
    '알겠습니다, 감사합니다!',
  ),
  afterwards: t(
    'It was a pleasure. See you next time!',
    'Rất vui được giúp bạn. Hẹn gặp lại!',
    'ยินดีที่ได้ช่วย ไว้เจอกันใหม่',
    'Senang bisa membantu. Sampai jumpa lagi!',
    'Gembira dapat membantu. Jumpa lagi!',
    '도와드려서 기뻤어요. 또 만나요!',
  ),
  invitation: t(
    'I’d be happy to come again. Choose a service and a time that suits you.',
    'Mình rất vui được đến nữa. Bạn chọn dịch vụ và giờ phù hợp nhé.',
    'ยินดีไปอีกครั้ง เลือกบริการและเวลาที่สะดวกได้เลย',
    'Saya senang datang lagi. Pilih layanan dan waktu yang cocok untukmu.',
    'Saya sedia datang lagi. Pilih perkhidmatan dan masa yang sesuai.',
    '또 찾아뵙고 싶어요. 편한 서비스와 시간을 선택해 주세요.',
  ),
} satisfies Record<string, Text>;

/**
 * Each wording in each language becomes a key. Indonesian and Malay may share one, such as
 * "Sama-sama!", which does no harm within one text because both lead to the same entry. If two
 * different texts had a wording in common, the later one would win, and TALK comes after SAID.
 */
const known = new Map(
  [SAID, TALK]
    .flatMap((texts): Text[] => Object.values(texts))
    .flatMap((text) => Object.values(text).map((words) => [words, text] as const)),
);

/**
 * The language of the words need not be known: "Sama-sama!" with en gives "You’re welcome!". The
 * match is exact, so a sentence that somebody typed freely, or one that differs in a single
 * character, gives undefined, and the caller has to deal with that.
 */
export const translate = (words: string, language: Locale): string | undefined => known.get(words)?.[language];
