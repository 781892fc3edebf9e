/*
 * Shows where a company's money has gone, and hands out the monthly allowance. `memberHistory`
 * lists the movements of one member and `statement` groups those of all members together with what
 * the company has paid in; both read them through `moneyOf` and keep one month of the company's
 * local time. `topUpsOf` works out which products the balance can pay for. `topUpSetting` reports
 * that plan, while `keepToppingUp` carries it out on the first of the month and then sets itself
 * up for the next.
 */
import type {
  BusinessService,
  BusinessTopUpSetting,
  BusinessTransactionGroup,
  MemberWalletTransaction,
  Month,
} from '../../src/lib/records/business.ts';
import type { IsoCode } from '../../src/lib/records/common.ts';
import { findCustomer } from '../customers.ts';
import { refuse } from '../failures.ts';
import { localTime, momentOf, zoneOf } from '../localTime.ts';
import type { World } from '../model.ts';
import { same, type Text, t } from '../world/texts.ts';
import { accountOf, topUp, topUpTotal } from './companies.ts';
import type { Company, Membership } from './state.ts';

type Kind = MemberWalletTransaction['name'];

/**
 * Also the list of known names: `kindOf` looks a movement's name up in these keys.
 */
const KINDS: Record<Kind, Text> = {
  RATING_TIP: t('Tip', 'Tiền tip', 'ทิป', 'Tip', 'Tip', '팁'),
  CANCEL_TASK: t('Cancellation fee', 'Phí hủy', 'ค่ายกเลิก', 'Biaya pembatalan', 'Caj pembatalan', '취소 수수료'),
  PAY_SUBSCRIPTION: t('Subscription', 'Gói định kỳ', 'แพ็กเกจรายเดือน', 'Langganan', 'Langganan', '정기 이용권'),
  TOP_UP_ZUPAY_BY_BUSINESS: t(
    'From your company',
    'Công ty nạp tiền',
    'บริษัทเติมเงินให้',
    'Dari perusahaanmu',
    'Daripada syarikat anda',
    '회사에서 충전',
  ),
  REVOKE_ZUPAY_BY_BUSINESS: t(
    'Back to your company',
    'Công ty thu hồi',
    'คืนให้บริษัท',
    'Kembali ke perusahaan',
    'Kembali ke syarikat',
    '회사로 회수',
  ),
  TASK: t('Booking', 'Công việc', 'การจอง', 'Pesanan', 'Tempahan', '예약'),
  COMBO_VOUCHER: t('Voucher bundle', 'Combo voucher', 'ชุดคูปอง', 'Paket voucher', 'Pakej baucar', '쿠폰 묶음'),
  REFUND_CANCEL_TASK: t('Refund', 'Hoàn tiền', 'คืนเงิน', 'Pengembalian dana', 'Bayaran balik', '환불'),
  REFUND_RATING_NOT_COMING: t('Refund', 'Hoàn tiền', 'คืนเงิน', 'Pengembalian dana', 'Bayaran balik', '환불'),
  REFUND_EXPIRED_TASK: t('Refund', 'Hoàn tiền', 'คืนเงิน', 'Pengembalian dana', 'Bayaran balik', '환불'),
  UPDATE_TASK: t(
    'Booking changed',
    'Đổi công việc',
    'เปลี่ยนการจอง',
    'Perubahan pesanan',
    'Pindaan tempahan',
    '예약 변경',
  ),
};

/** Wallets name some things otherwise. */
function kindOf(name: string, isIncome: boolean): Kind {
  // One wallet name covers both directions: money coming in is the refund, money going out is the
  // fee.
  if (name === 'CANCEL TASK') return isIncome ? 'REFUND_CANCEL_TASK' : 'CANCEL_TASK';
  return name in KINDS ? (name as Kind) : 'UPDATE_TASK';
}

/**
 * The month is that of the company's zone, not of UTC: 18:00 UTC on 31 January is already February
 * in a zone 7 hours ahead. Months count from 1 here.
 */
function isInMonth(world: World, country: IsoCode, date: string, { month, year }: Month): boolean {
  const [itsYear, itsMonth] = localTime(date, zoneOf(world, country)).date.split('-').map(Number);
  return itsYear === year && itsMonth === month;
}

/**
 * A customer can have wallets from several companies and for several products, so company, person
 * and account must all fit.
 */
const moneyOf = (world: World, company: Company, { customerId, service }: Membership) =>
  world.memberMoney
    .filter((one) => one.companyId === company._id && one.customerId === customerId)
    .flatMap(({ account, movement }) => (account === accountOf(service) ? movement : []));

export function memberHistory(
  world: World,
  company: Company,
  service: BusinessService,
  memberId: string,
  month: Month,
): MemberWalletTransaction[] {
  // The id alone is not enough, since a person has the same one for each product. Members who have
  // left are found too, so their history stays readable.
  const member =
    company.members.find((one) => one._id === memberId && one.service === service) ??
    refuse('BUSINESS_MEMBER_NOT_FOUND');
  return moneyOf(world, company, member)
    .filter(({ date }) => isInMonth(world, company.country, date, month))
    .map(({ _id, date: createdAt, type, amount, source, data, isReport }) => {
      const name = kindOf(source.name, type === 'D');
      // Transfers from and to the company belong to no booking, so their source must not pass for
      // a task.
      const isTask = name !== 'TOP_UP_ZUPAY_BY_BUSINESS' && name !== 'REVOKE_ZUPAY_BY_BUSINESS';
      return {
        _id,
        name,
        nameText: KINDS[name],
        createdAt,
        type: type === 'D' ? 'D' : 'C',
        amount,
        currency: world.settings[company.country].currency,
        ...(data?.serviceText && { serviceText: data.serviceText }),
        ...(isTask && source.value && { taskId: source.value }),
        isReport,
      };
    });
}

const GROUPS: Record<BusinessTransactionGroup['key'], Text> = {
  TOP_UP_ZUPAY: t('Paid in', 'Công ty nạp vào', 'บริษัทเติมเงิน', 'Isi saldo', 'Tambah nilai', '충전'),
  TOP_UP_MEMBER: t(
    'Given to members',
    'Chuyển cho thành viên',
    'โอนให้สมาชิก',
    'Diberikan kepada anggota',
    'Diberi kepada ahli',
    '구성원 지급',
  ),
  USED_ZUPAY_MEMBER: t(
    'Spent by members',
    'Thành viên đã dùng',
    'สมาชิกใช้ไป',
    'Dipakai anggota',
    'Digunakan ahli',
    '구성원 사용',
  ),
  REVOKE_ZUPAY_MEMBER: t(
    'Taken back from members',
    'Thu hồi từ thành viên',
    'รับคืนจากสมาชิก',
    'Ditarik dari anggota',
    'Ditarik balik daripada ahli',
    '구성원 회수',
  ),
};

/**
 * Whatever is not a transfer counts as spending, refunds included; those come in as `D` and so
 * lower the total.
 */
const groupOf = (name: string): BusinessTransactionGroup['key'] =>
  name === 'TOP_UP_ZUPAY_BY_BUSINESS'
    ? 'TOP_UP_MEMBER'
    : name === 'REVOKE_ZUPAY_BY_BUSINESS'
      ? 'REVOKE_ZUPAY_MEMBER'
      : 'USED_ZUPAY_MEMBER';

const transfer = t('Bank transfer', 'Chuyển khoản', 'โอนเงิน', 'Transfer bank', 'Pindahan bank', '계좌 이체');

const membersEver = ({ members }: Company, service: BusinessService) =>
  members.filter((member) => member.service === service);

export function statement(world: World, company: Company, service: BusinessService, month: Month) {
  // The sign moves into the type: -50 becomes an amount of 50 with type `C`. Funding belongs to no
  // product, so it shows in the statement of each.
  const paidIn = company.funding.map(({ amount, createdAt }) => ({
    key: 'TOP_UP_ZUPAY' as const,
    entry: { name: transfer, createdAt, amount: Math.abs(amount), type: amount < 0 ? ('C' as const) : ('D' as const) },
  }));
  // Whoever has come back has joined twice.
  const people = new Map(membersEver(company, service).map((member) => [member._id, member]));
  // One membership per person is enough, because `moneyOf` searches by customer and thus finds the
  // movements of each stay. Going through both would count them twice.
  const moved = [...people.values()].flatMap((member) => {
    const name = same(findCustomer(world, member.customerId)?.user.name ?? '');
    return moneyOf(world, company, member).map(({ date: createdAt, amount, type, source }) => {
      // Spending keeps the direction it has in the wallet, transfers turn round: an allowance that
      // is `D` for the member is `C` here.
      const key = groupOf(source.name);
      // From the company's side: what a member gets is gone.
      const isIncome = key === 'USED_ZUPAY_MEMBER' ? type === 'D' : type !== 'D';
      return { key, entry: { name, createdAt, amount, type: isIncome ? ('D' as const) : ('C' as const) } };
    });
  });
  const all = [...paidIn, ...moved].filter(({ entry }) => isInMonth(world, company.country, entry.createdAt, month));
  return Object.entries(GROUPS).map(([key, keyText]): BusinessTransactionGroup => {
    const transactions = all.filter((one) => one.key === key).map(({ entry }) => entry);
    transactions.sort((a, b) => (a.createdAt < b.createdAt ? 1 : -1));
    // Spending of 240 and a refund of 100 add up to -140, shown as 140. Subtracting from 0 rather
    // than negating keeps the total of an empty group from becoming -0.
    const sum = transactions.reduce((total, { amount, type }) => total + (type === 'D' ? amount : -amount), 0);
    // Below zero where more has gone the other way, as after a booking of last month that is cancelled in this one.
    const totalAmount = key === 'TOP_UP_MEMBER' || key === 'USED_ZUPAY_MEMBER' ? 0 - sum : sum;
    return { key: key as BusinessTransactionGroup['key'], keyText, totalAmount, transactions };
  });
}

// On the first of each month everybody gets the allowance, if there is enough for all.

function nextTopUp(world: World, company: Company): Date {
  const zone = zoneOf(world, company.country);
  const [year = 0, month = 0] = localTime(world.clock.now(), zone).date.split('-').map(Number);
  // The local month counts from 1 and `Date.UTC` from 0, so the unchanged number already means the
  // next month; 12 rolls over into January of the next year. On the first itself the result is a
  // month ahead, so a top-up that has just run does not plan itself again for the same day.
  const first = new Date(Date.UTC(year, month, 1)).toISOString().slice(0, 10);
  return momentOf(first, 0, 0, zone);
}

const levelsOf = ({ levels }: Company, service: BusinessService) =>
  levels.filter((level) => level.service === service).map(({ _id }) => _id);

/** One balance for all products: what the first gets is missing for the next. */
function topUpsOf(company: Company) {
  // With a balance of 100 and products that need 80, 50 and 10, `remain` is 20, -30 and 10. A
  // product that is too dear takes nothing, so a later, cheaper one can still be paid. The order
  // of `businessServices` decides who comes first.
  let balance = company.zuPay;
  return company.businessServices.map((service) => {
    const { zuPayTopup } = topUpTotal(company, service, levelsOf(company, service));
    const remain = balance - zuPayTopup;
    if (remain >= 0) balance = remain;
    return { service, remain };
  });
}

export function topUpSetting(world: World, company: Company, service: BusinessService): BusinessTopUpSetting {
  const at = nextTopUp(world, company);
  // A product that the company does not have counts as covered. Otherwise a `remain` of -30 is
  // reported as 30 missing.
  const { remain } = topUpsOf(company).find((one) => one.service === service) ?? { remain: 0 };
  const [year, month, day] = localTime(at, zoneOf(world, company.country)).date.split('-');
  return {
    isNotEnoughMoney: remain < 0,
    nextTime: `${day}/${month}/${year}`,
    amount: Math.max(0, -remain),
    remainingDay: Math.ceil((Number(at) - Number(world.clock.now())) / 86_400_000),
    dayInMonth: 'FIRST_DAY_IN_MONTH',
  };
}

export function keepToppingUp(world: World, company: Company) {
  world.clock.at(nextTopUp(world, company), `top-up ${company._id}`, () => {
    // The whole plan stands before the first payment, so each `remain` already allows for the
    // products ahead of it. The status is read when the time comes: a company that is not active
    // gets no top-up but keeps its place in the calendar.
    for (const { service, remain } of topUpsOf(company)) {
      if (company.status === 'ACTIVE' && remain >= 0) topUp(world, company, service, levelsOf(company, service));
    }
    keepToppingUp(world, company);
  });
}
