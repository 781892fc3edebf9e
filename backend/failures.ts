import type { LocalizedText } from '../src/lib/records/common.ts';

export interface Failure {
  status: number;
  body: unknown;
}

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
      vi: 'Mã xác thực không đúng. Vui lòng kiểm tra và nhập lại.',
      en: 'That code is not right. Please check it and try again.',
      ko: '인증번호가 올바르지 않습니다. 확인 후 다시 입력해 주세요.',
      th: 'รหัสไม่ถูกต้อง กรุณาตรวจสอบแล้วลองอีกครั้ง',
      id: 'Kode salah. Periksa lalu coba lagi.',
      ms: 'Kod tidak betul. Sila semak dan cuba lagi.',
    },
  },
  ACTIVATION_CODE_EXPIRED: {
    text: {
      vi: 'Mã xác thực đã hết hạn. Vui lòng yêu cầu mã mới.',
      en: 'This code has expired. Please ask for a new one.',
      ko: '인증번호가 만료되었습니다. 새 번호를 요청해 주세요.',
      th: 'รหัสหมดอายุแล้ว กรุณาขอรหัสใหม่',
      id: 'Kode sudah kedaluwarsa. Minta kode baru.',
      ms: 'Kod telah tamat tempoh. Sila minta kod baharu.',
    },
  },
  MAX_SMS_RESEND_ACTIVATION: {
    status: 429,
    text: {
      vi: 'Bạn đã yêu cầu quá nhiều mã. Vui lòng thử lại sau.',
      en: 'You have asked for too many codes. Please try again later.',
      ko: '인증번호를 너무 많이 요청했습니다. 잠시 후 다시 시도해 주세요.',
      th: 'คุณขอรหัสบ่อยเกินไป กรุณาลองใหม่ภายหลัง',
      id: 'Anda terlalu sering meminta kode. Coba lagi nanti.',
      ms: 'Anda telah meminta terlalu banyak kod. Sila cuba lagi nanti.',
    },
  },
  SERVICE_NOT_SUPPORT_IN_AREA: {
    text: {
      vi: 'Dịch vụ này chưa có ở khu vực của bạn.',
      en: 'This service is not available in your area yet.',
      ko: '아직 이 지역에서는 이용할 수 없는 서비스예요.',
      th: 'บริการนี้ยังไม่เปิดในพื้นที่ของคุณ',
      id: 'Layanan ini belum tersedia di daerahmu.',
      ms: 'Perkhidmatan ini belum ada di kawasan anda.',
    },
  },
  EMAIL_USED: {
    text: {
      vi: 'Email này đã được sử dụng.',
      en: 'This email address is already in use.',
      ko: '이미 사용 중인 이메일입니다.',
      th: 'อีเมลนี้ถูกใช้แล้ว',
      id: 'Email ini sudah digunakan.',
      ms: 'E-mel ini telah digunakan.',
    },
  },
};

export interface FailureDetails {
  status?: number;
  message?: string;
  errorText?: LocalizedText;
  data?: unknown;
  details?: unknown;
}

const mark = Symbol('failure');

/** Ends the operation: the app gets the code with the status and text of the table above. */
export function refuse(code: string, more: FailureDetails = {}): never {
  const row = FAILURES[code] ?? {};
  const { status = row.status ?? 400, errorText = row.text, details, ...rest } = more;
  const failure: Failure = { status, body: { error: { code, ...rest, errorText }, details } };
  throw Object.assign(new Error(code), { [mark]: failure });
}

/** The app signs out on a 401 whose body has no `error` record. */
export const SESSION_ENDED: Failure = { status: 401, body: { code: 'UNAUTHORIZED', message: 'The session has ended' } };

export const failureOf = (error: unknown): Failure | undefined =>
  error instanceof Error ? (error as Error & { [mark]?: Failure })[mark] : undefined;
