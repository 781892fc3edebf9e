/*
 * Works out which fields of a payment's answer take the customer on to pay. `needsOf` looks up how
 * the method is taken, picks one function from the tables and hands it the address of the pay
 * page, the payment's id and the country. Many entries differ only in the field that carries this
 * address.
 */
import { type Gateway, methodRow } from '../src/lib/constants/payments.ts';
import type { IsoCode, PaymentMethod } from '../src/lib/records/common.ts';
import type { PrepaymentResult } from '../src/lib/records/money.ts';
import { ORIGIN } from './address.ts';
import { t } from './world/texts.ts';

/**
 * Milliseconds: 15 minutes for a code, a whole day for an account number.
 */
const QR_LIVES = 15 * 60_000;
const ACCOUNT_LIVES = 24 * 3_600_000;

const HOW_TO_TRANSFER = t(
  '1. Open your bank’s app.\n2. Choose **Virtual account** and enter the number.\n3. Check the amount and confirm.',
  '1. Mở ứng dụng ngân hàng.\n2. Chọn **Tài khoản ảo** rồi nhập số tài khoản.\n3. Kiểm tra số tiền và xác nhận.',
  '1. เปิดแอปธนาคาร\n2. เลือก**บัญชีเสมือน** แล้วใส่หมายเลข\n3. ตรวจสอบยอดเงินแล้วยืนยัน',
  '1. Buka aplikasi bankmu.\n2. Pilih **Virtual account** dan isi nomornya.\n3. Cek jumlahnya, lalu konfirmasi.',
  '1. Buka aplikasi bank anda.\n2. Pilih **Akaun maya** dan masukkan nombornya.\n3. Semak jumlahnya, kemudian sahkan.',
  '1. 은행 앱을 여세요.\n2. **가상 계좌**를 선택하고 번호를 입력하세요.\n3. 금액을 확인하고 이체하세요.',
);

type Needs = (page: string, id: string, country: IsoCode) => Partial<PrepaymentResult>;

/**
 * Keeps the digits of the id and fills them up to twelve: "a1b23" becomes 8808000000000123. An id
 * with more digits is not cut, so its number grows longer.
 */
const account: Needs = (_page, id) => ({
  virtualAccountNumber: `8808${id.replace(/\D/g, '').padStart(12, '0')}`,
  expiryTimer: ACCOUNT_LIVES,
  userManual: HOW_TO_TRANSFER,
});

/**
 * The record type demands an entry for each gateway, so a new one does not compile without its
 * fields.
 */
const NEEDS: Record<Gateway, Needs> = {
  app: (page) => ({ paymentUrl: page }),
  zaloPayApp: (page, id) => ({ token: id, url: page }),
  page: (page) => ({ data: page }),
  qrPicture: (page) => ({ data: `${page}/qr.png`, expiryTimer: QR_LIVES }),
  // Whoever reads the code lands on the page.
  qrText: (page) => ({ qrString: page, expiryTimer: QR_LIVES }),
  bank: (page) => ({ url: page }),
  account,
  ownAccount: () => ({}),
};

/** Providers with names of their own for the same. */
const OWN: { [Method in PaymentMethod]?: Needs } = {
  SHOPEE_PAY: (page, id, country) => ({
    redirect_url_http: page,
    redirect_url_app: `shopee${country.toLowerCase()}://pay/${id}`,
    request_id: id,
  }),
  MOMO: (page, id) => ({ payUrl: page, deeplink: `momo://pay/${id}` }),
  KREDIVO: (page) => ({ payUrl: page, paymentUrl: page }),
};

/** The part of a pay call's answer that leads the customer on. */
export function needsOf(method: PaymentMethod, country: IsoCode, id: string): Partial<PrepaymentResult> {
  const taken = methodRow(method)?.taken;
  // Methods that are unknown or not taken by a provider add no fields.
  if (taken?.by !== 'provider') return {};
  // The order decides: a bank in "ID" gets an account number before any table is asked, then a
  // method's own fields go before those of its gateway.
  const needs = taken.gateway === 'bank' && country === 'ID' ? account : (OWN[method] ?? NEEDS[taken.gateway]);
  return needs(`${ORIGIN}/pay/${id}`, id, country);
}
