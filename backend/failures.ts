/*
 * Turns an error code into the HTTP status and body that the app receives. An operation calls
 * `refuse`, which looks the code up in the table, lets the caller's details override the row and
 * throws an error that carries the finished answer. Whoever catches it asks `failureOf` for that
 * answer, and gets undefined for an error of another origin. The answer hangs on a symbol known
 * only to this module, so both functions have to be used together.
 */
import type { LocalizedText } from '../src/lib/records/common.ts';

/**
 * A finished answer: nothing has to be looked up again once it exists.
 */
export interface Failure {
  status: number;
  body: unknown;
}

/**
 * Both fields are optional because `refuse` fills the gaps: a missing status becomes 400, a
 * missing text stays undefined.
 */
interface FailureRow {
  status?: number;
  /** Only for codes that the app shows no text of its own for. */
  text?: LocalizedText;
}

/** What is left out is a 400 without a text. */
const FAILURES: Record<string, FailureRow> = {
  ACCESS_KEY_INVALID: { status: 403 },
  USER_PERMISSION_DENIED: { status: 403 },
  USER_NOT_FOUND: { status: 404 },
  ACTIVATION_CODE_INVALID: {
    text: {
      vi: 'Mã xác thực chưa đúng. Bạn kiểm tra rồi nhập lại nhé.',
      en: 'That isn’t the code we sent. Check it and try again.',
      ko: '인증번호가 맞지 않아요. 확인하고 다시 입력해 주세요.',
      th: 'รหัส OTP ไม่ถูกต้อง ตรวจสอบแล้วลองอีกครั้ง',
      id: 'Kode OTP belum cocok. Cek dulu, lalu coba lagi.',
      ms: 'Kod OTP tidak sepadan. Semak dan cuba lagi.',
    },
  },
  ACTIVATION_CODE_EXPIRED: {
    text: {
      vi: 'Mã xác thực đã hết hạn. Bạn lấy mã mới nhé.',
      en: 'This code has expired. Ask for a new one.',
      ko: '인증번호가 만료됐어요. 새 번호를 받아 주세요.',
      th: 'รหัส OTP หมดอายุแล้ว ลองขอรหัสใหม่',
      id: 'Kode OTP sudah kedaluwarsa. Minta kode baru, ya.',
      ms: 'Kod OTP telah tamat tempoh. Sila minta kod baharu.',
    },
  },
  MAX_SMS_RESEND_ACTIVATION: {
    status: 429,
    text: {
      vi: 'Vindaro đã gửi nhiều mã đến số này. Bạn thử lại sau nhé.',
      en: 'We’ve already sent several codes to this number. Try again later.',
      ko: '이 번호로 인증번호를 여러 번 보냈어요. 나중에 다시 시도해 주세요.',
      th: 'เราส่งรหัสไปที่เบอร์นี้หลายครั้งแล้ว ลองอีกครั้งภายหลัง',
      id: 'Kami sudah beberapa kali mengirim kode ke nomor ini. Coba lagi nanti.',
      ms: 'Kami telah menghantar beberapa kod ke nombor ini. Cuba lagi nanti.',
    },
  },
  SERVICE_NOT_SUPPORT_IN_AREA: {
    text: {
      vi: 'Vindaro chưa phục vụ khu vực này. Bạn chọn địa chỉ khác nhé.',
      en: 'We don’t serve this area yet. Choose another address.',
      ko: '아직 서비스하지 않는 지역이에요. 다른 주소를 선택해 주세요.',
      th: 'พื้นที่นี้ยังไม่เปิดให้บริการ ลองเลือกที่อยู่อื่น',
      id: 'Area ini belum kami layani. Pilih alamat lain, ya.',
      ms: 'Kami belum beroperasi di kawasan ini. Sila pilih alamat lain.',
    },
  },
  USER_NOT_ENOUGH_POINTS: {
    text: {
      vi: 'Bạn chưa đủ điểm để đổi ưu đãi này.',
      en: 'You don’t have enough points for this yet.',
      ko: '포인트가 아직 부족해요.',
      th: 'คะแนนยังไม่พอสำหรับรายการนี้',
      id: 'Poinmu belum cukup untuk ini.',
      ms: 'zuPoint anda belum cukup untuk ini.',
    },
  },
  GIFT_NOT_FOUND: {
    text: {
      vi: 'Không tìm thấy món quà này nữa.',
      en: 'This gift is no longer there.',
      ko: '더 이상 없는 선물이에요.',
      th: 'ไม่มีของขวัญชิ้นนี้แล้ว',
      id: 'Hadiah ini sudah tidak ada.',
      ms: 'Hadiah ini sudah tiada.',
    },
  },
  INCENTIVE_CAN_GET_ONCE: {
    text: {
      vi: 'Bạn đã nhận ưu đãi này rồi. Mỗi người nhận miễn phí một lần.',
      en: 'You already have this one. It’s free just once.',
      ko: '이미 받은 선물이에요. 무료는 한 번만 받을 수 있어요.',
      th: 'คุณรับของขวัญชิ้นนี้แล้ว รับฟรีได้ครั้งเดียว',
      id: 'Kamu sudah punya hadiah ini. Gratisnya hanya sekali.',
      ms: 'Anda sudah ada hadiah ini. Percuma sekali sahaja.',
    },
  },
  COMBO_VOUCHER_NOT_FOUND: {
    text: {
      vi: 'Gói này không còn bán nữa.',
      en: 'This pack is no longer on sale.',
      ko: '더 이상 판매하지 않는 패키지예요.',
      th: 'แพ็กนี้ไม่มีขายแล้ว',
      id: 'Paket ini sudah tidak dijual.',
      ms: 'Pakej ini tidak lagi dijual.',
    },
  },
  GAME_OUT_OF_TURNS: {
    text: {
      vi: 'Bạn hết lượt chơi rồi. Làm nhiệm vụ để có thêm nhé.',
      en: 'You’re out of turns. Missions bring new ones.',
      ko: '기회를 다 썼어요. 미션을 하면 더 받을 수 있어요.',
      th: 'หมดสิทธิ์เล่นแล้ว ทำภารกิจเพื่อรับเพิ่ม',
      id: 'Kesempatanmu habis. Ambil misi untuk tambahan.',
      ms: 'Peluang anda habis. Buat misi untuk dapat lagi.',
    },
  },
  ALREADY_CHECKED_IN: {
    text: {
      vi: 'Hôm nay bạn đã điểm danh rồi.',
      en: 'You’ve already checked in today.',
      ko: '오늘은 이미 출석했어요.',
      th: 'วันนี้คุณเช็กอินแล้ว',
      id: 'Kamu sudah check-in hari ini.',
      ms: 'Anda sudah daftar masuk hari ini.',
    },
  },
  GAME_CAMPAIGN_NOT_FOUND: {
    text: {
      vi: 'Trò chơi này đã kết thúc.',
      en: 'This game has ended.',
      ko: '끝난 게임이에요.',
      th: 'เกมนี้จบแล้ว',
      id: 'Permainan ini sudah selesai.',
      ms: 'Permainan ini telah tamat.',
    },
  },
  BUSINESS_NOT_ENOUGH_MONEY: {
    text: {
      vi: 'Số dư của công ty chưa đủ cho tất cả thành viên.',
      en: 'The company’s balance isn’t enough for all members.',
      ko: '회사 잔액이 모든 구성원에게 지급하기에 부족해요.',
      th: 'ยอดเงินของบริษัทไม่พอสำหรับสมาชิกทุกคน',
      id: 'Saldo perusahaan belum cukup untuk semua anggota.',
      ms: 'Baki syarikat tidak cukup untuk semua ahli.',
    },
  },
  BUSINESS_NOT_ACTIVE: {
    text: {
      vi: 'Tài khoản doanh nghiệp chưa hoạt động.',
      en: 'The business account isn’t active.',
      ko: '비즈니스 계정이 아직 활성화되지 않았어요.',
      th: 'บัญชีธุรกิจยังไม่เปิดใช้งาน',
      id: 'Akun bisnis ini belum aktif.',
      ms: 'Akaun perniagaan ini tidak aktif.',
    },
  },
  BUSINESS_ALREADY_EXISTS: {
    text: {
      vi: 'Bạn đã đăng ký một công ty rồi.',
      en: 'You’ve already registered a company.',
      ko: '이미 등록한 회사가 있어요.',
      th: 'คุณลงทะเบียนบริษัทไว้แล้ว',
      id: 'Kamu sudah mendaftarkan perusahaan.',
      ms: 'Anda sudah mendaftarkan syarikat.',
    },
  },
  EMAIL_USED: {
    text: {
      vi: 'Email này đã có tài khoản. Bạn dùng email khác nhé.',
      en: 'Another account uses this email. Enter a different one.',
      ko: '이미 계정이 있는 이메일이에요. 다른 이메일을 입력해 주세요.',
      th: 'อีเมลนี้มีบัญชีแล้ว ลองใช้อีเมลอื่น',
      id: 'Email ini sudah dipakai akun lain. Isi email lain, ya.',
      ms: 'E-mel ini sudah ada akaun. Sila guna e-mel lain.',
    },
  },
};

/**
 * What a caller may add to a code. `status` and `errorText` win over the table; `message` and
 * `data` have no counterpart there.
 */
export interface FailureDetails {
  status?: number;
  message?: string;
  errorText?: LocalizedText;
  /**
   * Goes inside the `error` record, next to the code.
   */
  data?: unknown;
  /**
   * Goes beside the `error` record, at the top of the body.
   */
  details?: unknown;
}

/**
 * A symbol as key cannot collide with a property that some library puts on its errors, and it is
 * not exported, so an error gets the mark only through `refuse`.
 */
const mark = Symbol('failure');

/** Ends the operation: the app gets the code with the status and text of the table above. */
export function refuse(code: string, more: FailureDetails = {}): never {
  // A code need not be in the table. With the empty row it becomes a 400 that has only its code
  // and what the caller added.
  const row = FAILURES[code] ?? {};
  // Defaults in a destructuring apply to undefined only, so the order is caller, row, 400.
  // ACCESS_KEY_INVALID gives 403, GIFT_NOT_FOUND gives 400 with its text, and either gives 409
  // when the caller passes `status: 409`. `rest` is left with `message` and `data`.
  const { status = row.status ?? 400, errorText = row.text, details, ...rest } = more;
  // `errorText` and `details` may be undefined here; JSON leaves such keys out, so the app sees
  // them only when they have a value.
  const failure: Failure = { status, body: { error: { code, ...rest, errorText }, details } };
  // The code is also the error's message, so a log or stack trace names it even where nobody asks
  // for the failure. `Object.assign` copies symbol keys too, and returns the same Error with its
  // stack.
  throw Object.assign(new Error(code), { [mark]: failure });
}

/** The app signs out on a 401 whose body has no `error` record. */
export const SESSION_ENDED: Failure = { status: 401, body: { code: 'UNAUTHORIZED', message: 'The session has ended' } };

/**
 * Undefined for a thrown value that is no Error and for an Error without the mark, such as a
 * TypeError from a bug. The caller has to decide what to answer then.
 */
export const failureOf = (error: unknown): Failure | undefined =>
  error instanceof Error ? (error as Error & { [mark]?: Failure })[mark] : undefined;
