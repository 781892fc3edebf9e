/*
 * Turns payment and savings-package values into what a screen shows or a request sends. Codes are
 * looked up in tables built once at load, and an unknown or missing code gives a blank, null or
 * neutral result instead of an error. `lookOf` joins the helpers for brand, card number and wallet
 * phone into one look, while `isBodyPayment` cuts the same option down to the fields its method
 * needs. Labels and status titles leave as translation keys; package, bundle and card descriptions
 * are translated at the call.
 */
import type { IconName } from '@/lib/built/icons';
import type { PictureName } from '@/lib/built/pictures';
import { THEME } from '@/lib/theme';
import { valueAt } from '@/lib/tools/objects';
import { hidePhoneNumber } from '@/lib/tools/phones';
import { type PlainKey, type TextKey, translate } from '@/lib/translations';
import type { Locale } from '../constants/countries.ts';
import {
  BANKS_INDONESIA,
  CARD_TYPE,
  methodRow,
  PARTNERS,
  PAYMENT_METHOD,
  type PaymentMethod,
  STATUS_OF_PREPAYMENT,
} from '../constants/payments.ts';
import { StatusTransactionSavingsPackage, TypeSavingsPackage } from '../constants/promotions.ts';
import type { User } from '../records/account.ts';
import type { Settings } from '../records/foundation.ts';
import type { PaymentCard } from '../records/money.ts';

type Maybe<Value> = Value | null | undefined;

export interface PaymentMethodOption {
  value: PaymentMethod;
  cardInfo?: { _id: string; type?: string; number?: string };
  /** `value`: the bank's name on the wire; `text`: its full name by language. */
  bankInfo?: { name?: string; value?: string; icon?: string; text?: Partial<Record<Locale, string>> };
  /** `isSave`: kept for the next time. */
  walletInfo?: { phoneNumber?: string; countryCode?: string; isSave?: boolean };
  bank?: string;
  /** The offer that comes with the method. */
  promotionPaymentMethodCode?: string;
}

/**
 * `cardId` goes with a card and the phone fields with TrueMoney, so leftovers of an earlier choice
 * stay out. `bank` follows whenever it is set, whatever the method.
 */
export interface PaymentBody {
  method: PaymentMethod;
  cardId?: string;
  phoneNumber?: string;
  countryCode?: string;
  bank?: string;
}

/** The chosen method as a request names it. */
export const isBodyPayment = ({ value, cardInfo, walletInfo, bank }: PaymentMethodOption): PaymentBody => ({
  method: value,
  ...(value === PAYMENT_METHOD.card && { cardId: cardInfo?._id }),
  ...(value === PAYMENT_METHOD.trueMoney && {
    phoneNumber: walletInfo?.phoneNumber,
    countryCode: walletInfo?.countryCode,
  }),
  ...(bank && { bank }),
});

/** The methods that are open at a path of the settings, in their order. */
export function getPaymentFromSetting<Method extends { status?: string }>(settings: unknown, path: string): Method[] {
  // The path may lead to nothing or to something that is no list; both give an empty list, so
  // callers can loop without a check. A method without a status counts as open.
  const methods = valueAt(settings, path);
  return Array.isArray(methods) ? methods.filter((method: Method) => method.status !== 'INACTIVE') : [];
}

interface Newcomer {
  settings: Pick<Settings, 'settingSystem'> | null;
  user: Pick<User, 'taskDone'> | null;
}

/** Some services don't take the very first payment in cash. */
export function refusesCash({ settings, user }: Newcomer, serviceName = ''): boolean {
  const cash = settings?.settingSystem?.paymentMethods.bookTask?.find(({ name }) => name === PAYMENT_METHOD.cash);
  const services: readonly string[] = cash?.applyFirstPayForServices ?? [];
  // The list names the services that do take cash first. With `['CLEANING']` and `taskDone` 0,
  // `LAUNDRY` is refused and `CLEANING` is not. An empty or absent list refuses nothing, nor does
  // a null user, and one finished task ends the rule.
  return user !== null && !user.taskDone && services.length > 0 && !services.includes(serviceName);
}

/**
 * Both Visa codes share one name. For a type that isn't listed, `lookOf` shows the raw type
 * instead.
 */
const BRANDS: Readonly<Record<string, 'Visa' | 'Mastercard' | undefined>> = {
  [CARD_TYPE.CARD_VISA]: 'Visa',
  [CARD_TYPE.CARD_VISA_DANKORK]: 'Visa',
  [CARD_TYPE.CARD_MASTER]: 'Mastercard',
};

/** As the brand spells itself; undefined where we don't know it. */
export const brandOfCard = (type?: Maybe<string>) => BRANDS[type ?? ''];

/** Its last digits, wherever a card is named. */
export const hideCardNumber = (number: string): string => `••••\u00a0${number.slice(-4)}`;

interface MethodLook {
  label: PlainKey;
  /** Our own and the common ones are lines, a brand has its sign. */
  icon?: IconName;
  picture?: PictureName;
  detail?: string;
}

export function lookOf({ value, bank: bankName, bankInfo, cardInfo, walletInfo }: PaymentMethodOption): MethodLook {
  const row = methodRow(value);
  // The bank chosen within a method. Without a match, the label and picture of the method's own
  // row are used.
  const bank = BANKS_INDONESIA.find(({ name }) => name === bankName);
  // A Visa whose number ends in 1234 reads "Visa •••• 1234". The filter drops a missing type or
  // number, so no stray space remains; with neither, the text is empty and the detail falls
  // through to the wallet's phone.
  const card = [brandOfCard(cardInfo?.type) ?? cardInfo?.type, cardInfo?.number && hideCardNumber(cardInfo.number)]
    .filter(Boolean)
    .join(' ');
  // The bank goes before the method's row, and an unknown method still gets a general label.
  // `detail` uses `||` because an empty name or card text must also give way to the next source.
  return {
    label: bank?.text ?? row?.label ?? 'PAYMENT_METHOD',
    icon: row?.line,
    picture: bank?.icon ?? row?.icon,
    detail: bankInfo?.name || card || showTrueMoneyAccount(walletInfo?.phoneNumber),
  };
}

/**
 * Month 3 and year 2030 read 03/30; a year already given as 30 stays 30.
 */
type Expiring = Pick<PaymentCard, 'expiryMonth' | 'expiryYear'>;

/** As it stands on the card: 12/30. */
export const expiryOf = ({ expiryMonth, expiryYear }: Expiring): string =>
  `${String(expiryMonth).padStart(2, '0')}/${String(expiryYear).slice(-2)}`;

/** What tells two cards apart that end alike. */
export const describeCard = (card: Expiring & Pick<PaymentCard, 'isDefault'>): string =>
  [`${translate('CARD_EXPIRE_DATE')} ${expiryOf(card)}`, card.isDefault && translate('CARD_SET_DEFAULT')]
    .filter(Boolean)
    .join(' · ');

export const isFromPartner = (source?: Maybe<string>): boolean =>
  (PARTNERS as readonly string[]).includes(source ?? '');

/**
 * An error has no `refund` text, so readers of that field must expect undefined.
 */
const PREPAYMENT_STATES: Readonly<Record<string, { label: TextKey; icon: IconName; refund?: TextKey } | undefined>> = {
  [STATUS_OF_PREPAYMENT.new]: {
    label: 'PAYMENT_STATUS_NEW',
    icon: 'paymentNew',
    refund: 'TRUE_MONEY_REFUND_STATUS_NEW',
  },
  [STATUS_OF_PREPAYMENT.error]: { label: 'PAYMENT_STATUS_ERROR', icon: 'paymentError' },
  [STATUS_OF_PREPAYMENT.paid]: {
    label: 'PAYMENT_STATUS_PAID',
    icon: 'paymentPaid',
    refund: 'TRUE_MONEY_REFUND_STATUS_PAID',
  },
};

export const getStatusOfPayment = (state?: Maybe<string>): TextKey | '' => PREPAYMENT_STATES[state ?? '']?.label ?? '';
export const getIconOfPayment = (state?: Maybe<string>): IconName | null =>
  PREPAYMENT_STATES[state ?? '']?.icon ?? null;
export const showTrueMoneyAccount = (phone?: Maybe<string>): string => hidePhoneNumber(phone);

// Savings packages

interface TransactionLook {
  title: TextKey | '';
  color: string;
}

const { COLOR, PRIMARY_COLOR } = THEME;

const TRANSACTIONS: Readonly<Record<string, TransactionLook | undefined>> = {
  [StatusTransactionSavingsPackage.PAID]: { title: 'SAVINGS_PACKAGE_HISTORY.STATUS_PAID', color: COLOR.green },
  [StatusTransactionSavingsPackage.FAILED]: { title: 'SAVINGS_PACKAGE_HISTORY.STATUS_FAILED', color: COLOR.red },
  [StatusTransactionSavingsPackage.WAITING]: { title: 'SAVINGS_PACKAGE_HISTORY.STATUS_WAITING', color: COLOR.yellow },
};

/**
 * Without a known status the title is empty and the color black, so callers needn't check for
 * undefined.
 */
export const checkTitleStatusTransactionSavingPackage = (status?: Maybe<string>): TransactionLook =>
  TRANSACTIONS[status ?? ''] ?? { title: '', color: COLOR.black };

/**
 * Not taken from `TypeSavingsPackage`; the table of packages and `getDataByType` both rely on this
 * one value.
 */
const SECRET_BOX = 'SECRET_BOX';

interface PackageLook {
  color: string;
  backgroundColor: string;
  icon: PictureName | IconName | '';
  /**
   * A translation key, not yet a text: the table is built once and mustn't fix the language at
   * that moment.
   */
  title: TextKey | '';
}

const PACKAGES: Readonly<Record<string, PackageLook | undefined>> = {
  [TypeSavingsPackage.COMBO_VOUCHER]: {
    color: COLOR.green,
    backgroundColor: COLOR.lightGreen1,
    icon: 'savingsPackageComboVoucher',
    title: 'SAVINGS_PACKAGE.COMBO_VOUCHER',
  },
  [TypeSavingsPackage.SUBSCRIPTION]: {
    color: PRIMARY_COLOR,
    backgroundColor: COLOR.lightOrange4,
    icon: 'savingsPackageSubscription',
    title: 'SAVINGS_PACKAGE.SUBSCRIPTION',
  },
  [SECRET_BOX]: {
    color: COLOR.blue,
    backgroundColor: COLOR.blue,
    icon: 'icSecretBoxNotRadiusBundleVoucher',
    title: 'SECRET_BOX',
  },
};

/** The chip of a package; its title is in the language of the moment. */
export function getValueByTypeSubAndCombo({ type }: { type?: Maybe<string> }): Omit<PackageLook, 'title'> & {
  title: string;
} {
  const look = PACKAGES[type ?? ''] ?? { color: COLOR.black, backgroundColor: '', icon: '', title: '' };
  // Translates at each call, so a change of language shows the next time. An empty title skips
  // `translate` and stays empty.
  return { ...look, title: look.title && translate(look.title) };
}

interface BundleLook {
  title: string;
  icon: PictureName | '';
  iconNotRadius: PictureName | '';
  color: string;
}

/**
 * Two pictures of the secret box, for places with and without rounded corners of their own are not
 * told apart here: the caller picks the field. Other types give blanks throughout, the color
 * included.
 */
export const getDataByType = (type?: Maybe<string>): BundleLook =>
  type === SECRET_BOX
    ? {
        title: translate('SECRET_BOX'),
        icon: 'icSecretBoxBundleVoucher',
        iconNotRadius: 'icSecretBoxNotRadiusBundleVoucher',
        color: COLOR.blue,
      }
    : { title: '', icon: '', iconNotRadius: '', color: '' };
