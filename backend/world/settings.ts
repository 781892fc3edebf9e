/*
 * Assembles the settings that the app receives for one country. Tables keyed by country or written
 * once as constants hold payment methods, banks, ranks, gift categories and contacts; small
 * functions turn each into the form the app expects, mostly by resolving picture names and
 * dropping what doesn't apply. settingsOf() calls them and adds the fixed numbers, with amounts
 * either converted by money() or listed per country. Services, photo storage and the card key come
 * from the caller and pass through unchanged.
 */
import type { IsoCode, PaymentMethod } from '../../src/lib/records/common.ts';
import type {
  Bank,
  PaymentMethodSetting,
  PaymentPurpose,
  PhotoStorage,
  RankSetting,
  SettingSystem,
  Settings,
  TransferInstruction,
} from '../../src/lib/records/foundation.ts';
import type { Service } from '../../src/lib/records/services.ts';
import { pageOf } from '../pages.ts';
import type { Country } from './countries.ts';
import { named, same, type Text, t } from './texts.ts';

/**
 * The base for the social links in communityGroup. The line and zalo links come from the support
 * table instead.
 */
const SITE = 'https://vindaro.example';

// Payment

const CARD_AND_WALLET = ['CREDIT', 'CARD'] as const;

/** The first of a list is the one that is chosen when nobody chooses. */
const methods: Record<IsoCode, Record<PaymentPurpose, readonly PaymentMethod[]>> = {
  VN: {
    bookTask: ['CASH', ...CARD_AND_WALLET, 'MOMO', 'ZALO_PAY', 'SHOPEE_PAY', 'VN_PAY', 'VIET_QR'],
    topUp: ['CARD', 'BANK_TRANSFER', 'MOMO', 'ZALO_PAY', 'SHOPEE_PAY', 'VN_PAY'],
    recharge: ['CARD', 'CREDIT', 'BANK_TRANSFER', 'MOMO', 'ZALO_PAY'],
    comboVoucher: [...CARD_AND_WALLET, 'MOMO', 'ZALO_PAY', 'SHOPEE_PAY', 'VN_PAY'],
    subscription: [...CARD_AND_WALLET, 'BANK_TRANSFER', 'MOMO', 'ZALO_PAY', 'SHOPEE_PAY', 'VN_PAY', 'DIRECT_TRANSFER'],
  },
  TH: {
    bookTask: ['CASH', ...CARD_AND_WALLET, 'TRUE_MONEY', 'PROMPT_PAY', 'SHOPEE_PAY'],
    topUp: ['CARD', 'TRUE_MONEY', 'PROMPT_PAY', 'SHOPEE_PAY'],
    recharge: ['CARD', 'CREDIT', 'PROMPT_PAY'],
    comboVoucher: [...CARD_AND_WALLET, 'TRUE_MONEY', 'PROMPT_PAY', 'SHOPEE_PAY'],
    subscription: [...CARD_AND_WALLET, 'TRUE_MONEY', 'PROMPT_PAY', 'SHOPEE_PAY'],
  },
  ID: {
    bookTask: ['CASH', ...CARD_AND_WALLET, 'GO_PAY', 'DANA', 'QRIS', 'KREDIVO', 'VIRTUAL_ACCOUNT'],
    topUp: ['CARD', 'BANK_TRANSFER', 'VIRTUAL_ACCOUNT', 'GO_PAY', 'DANA', 'QRIS', 'KREDIVO'],
    recharge: ['CARD', 'CREDIT'],
    comboVoucher: [...CARD_AND_WALLET, 'GO_PAY', 'DANA', 'QRIS', 'VIRTUAL_ACCOUNT'],
    subscription: [...CARD_AND_WALLET, 'GO_PAY', 'DANA', 'QRIS', 'KREDIVO', 'VIRTUAL_ACCOUNT'],
  },
  MY: {
    bookTask: ['CASH', ...CARD_AND_WALLET, 'DUIT_NOW', 'TOUCH_N_GO', 'SHOPEE_PAY'],
    topUp: ['CARD', 'DUIT_NOW', 'SHOPEE_PAY'],
    recharge: ['CARD', 'CREDIT'],
    comboVoucher: [...CARD_AND_WALLET, 'SHOPEE_PAY'],
    subscription: [...CARD_AND_WALLET, 'SHOPEE_PAY'],
  },
};

/** The plain sign that banks share. */
const BANK = 'bankACB';

/**
 * The icon is missing here because it depends on the country's picture(); paymentMethods() adds
 * it. The texts are plain strings, since bank names aren't translated.
 */
const indonesianBanks = [
  { name: 'bca', text: 'BCA' },
  { name: 'mandiri', text: 'Mandiri' },
  { name: 'bni', text: 'BNI' },
  { name: 'bri', text: 'BRI' },
  { name: 'cimb', text: 'CIMB Niaga' },
  { name: 'permata', text: 'PermataBank' },
];

/**
 * Shown only with SHOPEE_PAY, when booking a task in Vietnam; the conditions are in
 * paymentMethods().
 */
const firstPayment = t(
  'Discount on your first ShopeePay payment',
  'Giảm giá cho lần đầu trả bằng ShopeePay',
  'ส่วนลดเมื่อจ่ายด้วย ShopeePay ครั้งแรก',
  'Diskon untuk pembayaran pertama pakai ShopeePay',
  'Diskaun untuk bayaran pertama dengan ShopeePay',
  'ShopeePay 첫 결제 할인',
);

/**
 * Turns the bare method names of a country into rows with the details each one needs. The order of
 * the names is kept and matters, since the position decides the default.
 */
function paymentMethods(country: Country): SettingSystem['paymentMethods'] {
  // Built for every country but attached only to the rows that needsBank() picks. Those rows share
  // this one array.
  const banks: Bank[] = indonesianBanks.map((bank) => ({ ...bank, icon: country.picture(BANK) }));
  // A virtual account requires the choice of a bank wherever it is offered, a bank transfer only
  // in Indonesia. So BANK_TRANSFER in Vietnam's topUp carries no banks, while the same name in
  // Indonesia's topUp does.
  const needsBank = (name: PaymentMethod) =>
    name === 'VIRTUAL_ACCOUNT' || (name === 'BANK_TRANSFER' && country.isoCode === 'ID');
  // Each condition spreads either an object or false, and false adds no key, so fields that don't
  // apply are absent. For Vietnam's bookTask, CASH at index 0 gets isDefault and SHOPEE_PAY gets
  // the campaign. SHOPEE_PAY in Vietnam's topUp gets none, because hasOffers is false there, and
  // in Thailand the country check rules it out.
  const rows = (names: readonly PaymentMethod[], hasOffers = false): PaymentMethodSetting[] =>
    names.map((name, index) => ({
      name,
      ...(index === 0 && { isDefault: true }),
      ...(needsBank(name) && { banks }),
      ...(hasOffers &&
        name === 'SHOPEE_PAY' &&
        country.isoCode === 'VN' && { campaign: { description: firstPayment } }),
    }));
  // The Record type of methods makes the compiler demand a list for each country and purpose, so
  // this lookup needs no fallback.
  const { bookTask, topUp, recharge, comboVoucher, subscription } = methods[country.isoCode];
  return {
    bookTask: rows(bookTask, true),
    topUp: rows(topUp),
    recharge: rows(recharge),
    comboVoucher: rows(comboVoucher),
    subscription: rows(subscription),
  };
}

/**
 * Fills in what the accounts have in common, the bank and the holder. same() is used for the bank
 * because its name is identical in every language, yet the field expects a Text.
 */
const instruction = (city: string, branch: Text, accountNumber: string, icon: string): TransferInstruction => ({
  city,
  bankName: same('Vietcombank'),
  bankDepartment: branch,
  accountNumber,
  accountHolder: 'CONG TY VINDARO',
  bankIcon: icon,
});

/**
 * Two accounts, one for each of the country's two named cities. The branch texts name fixed
 * cities, so they must stay in step with mainCity and secondCity.
 */
function transferInstructions({ isoCode, mainCity, secondCity, picture }: Country): TransferInstruction[] {
  // An empty list and not undefined, because WholeSettings requires every field of SettingSystem.
  if (isoCode !== 'VN') return [];
  const icon = picture(BANK);
  return [
    instruction(mainCity, same('Chi nhánh Hồ Chí Minh'), '0071001234567', icon),
    instruction(secondCity, same('Chi nhánh Hà Nội'), '0011007654321', icon),
  ];
}

// Loyalty

const privileges = {
  collect: {
    icon: 'privilegeCollect',
    text: t(
      'Collect zuPoint with every booking',
      'Tích zuPoint với mọi công việc',
      'สะสม zuPoint ทุกครั้งที่จอง',
      'Kumpulkan zuPoint di setiap pesanan',
      'Kumpul zuPoint dengan setiap tempahan',
      '예약할 때마다 zuPoint 적립',
    ),
  },
  birthday: {
    icon: 'privilegeBirthday',
    text: t(
      'A gift on your birthday',
      'Quà mừng sinh nhật',
      'ของขวัญวันเกิด',
      'Hadiah ulang tahun',
      'Hadiah hari jadi',
      '생일 선물',
    ),
  },
  support: {
    icon: 'privilegeSupport',
    text: t(
      'Customer support answers you first',
      'Được ưu tiên hỗ trợ',
      'ฝ่ายบริการลูกค้าดูแลคุณก่อน',
      'Didahulukan oleh layanan pelanggan',
      'Keutamaan khidmat pelanggan',
      '고객센터 우선 상담',
    ),
  },
  guarantee: {
    icon: 'privilegeChange',
    text: t(
      'Free rescheduling up to an hour before',
      'Đổi lịch miễn phí trước giờ làm 1 tiếng',
      'เลื่อนเวลาฟรีจนถึง 1 ชั่วโมงก่อนเริ่ม',
      'Ubah jadwal gratis sampai 1 jam sebelumnya',
      'Tukar masa percuma hingga 1 jam sebelumnya',
      '시작 1시간 전까지 무료 일정 변경',
    ),
  },
};

/**
 * gives is typed by the keys of privileges, so a misspelt privilege fails to compile instead of
 * leaving a gap in rankSetting().
 */
const rank = (rankName: string, point: number, color: string, text: Text, gives: (keyof typeof privileges)[]) => ({
  rankName,
  point,
  color,
  text,
  gives,
});

/**
 * In rising order of points: 0, 500, 2000, 5000. The first must stay at 0 for a rank to exist
 * without any points. Nothing is inherited from the tier below, so each list repeats the earlier
 * privileges and adds one. A new privilege for SILVER has to be written into GOLD and PLATINUM as
 * well if they should keep it.
 */
const tiers = [
  rank('MEMBER', 0, '#cd7f32', t('Member', 'Thành viên', 'Member', 'Member', 'Ahli', '멤버'), ['collect']),
  rank('SILVER', 500, '#8a949c', t('Silver', 'Bạc', 'Silver', 'Silver', 'Perak', '실버'), ['collect', 'birthday']),
  rank('GOLD', 2000, '#e0a100', t('Gold', 'Vàng', 'Gold', 'Gold', 'Emas', '골드'), ['collect', 'birthday', 'support']),
  rank('PLATINUM', 5000, '#3e4989', t('Platinum', 'Bạch kim', 'Platinum', 'Platinum', 'Platinum', '플래티넘'), [
    'collect',
    'birthday',
    'support',
    'guarantee',
  ]),
];

/**
 * Takes gives out of each tier and puts privilege in its place, with the names resolved to texts
 * and pictures. SILVER, for example, ends up with two privileges, collect and birthday. Each
 * privilege is copied before its icon is overwritten, so the shared table keeps the picture names
 * for the next country.
 */
const rankSetting = ({ picture }: Country): RankSetting[] =>
  tiers.map(({ gives, ...tier }) => ({
    ...tier,
    privilege: gives.map((name) => ({ ...privileges[name], icon: picture(privileges[name].icon) })),
    webLink: { url: pageOf('rewards') },
  }));

/**
 * Six entries, of which giftCategoriesOf() removes one: HEALTH appears only in Malaysia,
 * LIXI_TASKER everywhere else. That filter compares these names, so renaming either one here
 * without changing it there would let both through in some country. The icons are still picture
 * names.
 */
const giftCategories = [
  {
    ...named(
      'FOOD',
      t('Food & drinks', 'Ăn uống', 'อาหารและเครื่องดื่ม', 'Makanan & minuman', 'Makanan & minuman', '음식·음료'),
    ),
    icon: 'tileHomeCooking',
  },
  {
    ...named('SHOPPING', t('Shopping', 'Mua sắm', 'ช้อปปิ้ง', 'Belanja', 'Beli-belah', '쇼핑')),
    icon: 'tileGroceryAssistant',
  },
  { ...named('BEAUTY', t('Beauty', 'Làm đẹp', 'ความงาม', 'Kecantikan', 'Kecantikan', '뷰티')), icon: 'tileBeautyCare' },
  {
    ...named(
      'VINDARO',
      t('Vindaro vouchers', 'Voucher Vindaro', 'คูปอง Vindaro', 'Voucher Vindaro', 'Baucar Vindaro', 'Vindaro 쿠폰'),
    ),
    icon: 'tileCleaning',
  },
  { ...named('LIXI_TASKER', t('Lucky money', 'Lì xì', 'อั่งเปา', 'Angpao', 'Angpau', '세뱃돈')), icon: 'imgLiXi' },
  { ...named('HEALTH', t('Health', 'Sức khỏe', 'สุขภาพ', 'Kesehatan', 'Kesihatan', '건강')), icon: 'tilePatientCare' },
];

/** Five in each country; Malaysia has no lucky money. */
const giftCategoriesOf = ({ isoCode, picture }: Country) =>
  giftCategories
    .filter(({ name }) => name !== (isoCode === 'MY' ? 'LIXI_TASKER' : 'HEALTH'))
    .map(({ name, text, icon }) => ({ name, text, iconForV3: picture(icon) }));

// Contacts

const support = {
  VN: { supportPhone: '1900 0000', supports: { zalo: 'https://zalo.me/0000000000' } },
  TH: { supportPhone: '02 000 0000', supports: { line: 'https://line.me/R/ti/p/@vindaro' } },
  ID: { supportPhone: '021 0000 0000', supports: { whatsapp: 'https://wa.me/620000000000' } },
  MY: { supportPhone: '03 0000 0000', supports: { whatsapp: 'https://wa.me/600000000000' } },
} as const;

// Settings

export interface SettingsInput {
  /** What a customer can start from. */
  services: Service[];
  /**
   * Handed to the app as AWS3Config without any change.
   */
  photoStorage: PhotoStorage;
  /** Encrypts card data on the device. */
  cardPublicKey: string;
}

/** What other backends may leave out as well. */
export type WholeSettings = Settings &
  Required<Pick<Settings, 'subscriptionSetting'>> & { settingSystem: Required<SettingSystem> };

/**
 * Creates a new object on each call and stores nothing, so the result depends only on its
 * arguments and the constants above.
 */
export function settingsOf(country: Country, { services, photoStorage, cardPublicKey }: SettingsInput): WholeSettings {
  // money and picture are taken off the country and called on their own, so a Country must provide
  // functions that don't rely on this.
  const { isoCode, currency, money, picture, mainCity, secondCity } = country;
  // One phone number and one chat service per country. The number is used twice below, as
  // supportPhone and as the hotline; the chat link is spread in beside the email address.
  const { supportPhone, supports } = support[isoCode];
  // The percentages are fractions: 0.05 is 5 % for two months, 0.15 is 15 % for twelve. The fields
  // ending in InPercentage below hold whole numbers such as 30, so the two can't be used in the
  // same formula. There are no entries between 4 and 12 months. Both cities get this same array.
  const discountByMonth = [
    { month: 2, discountPercentage: 0.05 },
    { month: 3, discountPercentage: 0.08 },
    { month: 4, discountPercentage: 0.1 },
    { month: 12, discountPercentage: 0.15 },
  ];
  // Most amounts start as one base figure and go through money(), but minTopUp is listed per
  // country and isn't converted. A new country therefore needs an entry there as well as in
  // methods and support. communitySetting is left out entirely for Malaysia, so readers must
  // expect it to be missing. Each theme name gives both an id and a picture name: 'Morning'
  // becomes 'theme-morning' and 'themeMorning', so the capital letter matters for the picture.
  return {
    services,
    currency,
    favouriteServices: [],
    settingSystem: {
      loginWith: ['password', 'apple', 'facebook', 'google'],
      minPostTaskTime: 60,
      defaultTaskTime: 14,
      paymentMethods: paymentMethods(country),
      numberOfTaskCanSeeRatingTasker: 20,
      costForChooseTasker: money(20_000),
      referralValue: money(50_000),
      cancelTaskFee: money(20_000),
      cancelTaskFeeInPercentage: 30,
      cancelPrepayTaskFeeMinimum: money(20_000),
      cancelPrepayTaskFeeInPercentage: 5,
      minTopUp: { VN: 200_000, TH: 200, ID: 200_000, MY: 100 }[isoCode],
      rankSetting: rankSetting(country),
      giftSetting: { category: giftCategoriesOf(country) },
      inviteDeeplink: {
        socialTitle: t(
          'A clean home, one tap away',
          'Nhà sạch chỉ với một chạm',
          'บ้านสะอาดแค่แตะเดียว',
          'Rumah bersih, cukup satu ketukan',
          'Rumah bersih, satu ketikan sahaja',
          '한 번의 터치로 깨끗한 집',
        ),
        socialDescription: t(
          'Join me on Vindaro and get a voucher for your first booking.',
          'Cùng mình dùng Vindaro và nhận voucher cho công việc đầu tiên nhé.',
          'มาใช้ Vindaro ด้วยกัน รับคูปองสำหรับการจองครั้งแรก',
          'Yuk, pakai Vindaro dan dapatkan voucher untuk pesanan pertamamu.',
          'Sertai saya di Vindaro dan dapatkan baucar untuk tempahan pertama.',
          'Vindaro에 가입하고 첫 예약 쿠폰을 받아 보세요.',
        ),
        socialImageLink: same(picture('imgReferralBanner')),
        defaultLanguage: 'en',
      },
      communityGroup: {
        facebook: `${SITE}/facebook`,
        youtube: `${SITE}/youtube`,
        instagram: `${SITE}/instagram`,
        line: isoCode === 'TH' ? support.TH.supports.line : '',
        zalo: isoCode === 'VN' ? support.VN.supports.zalo : '',
      },
      campaignSetting: { autoPlay: true, duration: 3000, loop: true },
      supportPhone,
      subscriptionPaymentInstruction: transferInstructions(country),
    },
    subscriptionSetting: {
      numberOfDaysPostTaskFromNow: 3,
      defaultTaskTime: 8,
      discount: [mainCity, secondCity].map((city) => ({ city, discountByMonth })),
    },
    askerSetting: { supports: { email: 'support@vindaro.example', hotline: supportPhone, ...supports } },
    taskerSettings: { avatarFrame: { premium: picture('imgBgAvatarPremium') } },
    ...(isoCode !== 'MY' && {
      communitySetting: {
        isTesting: false,
        postThemes: ['Morning', 'Garden', 'Paper', 'Petals', 'Rain', 'Tiles'].map((name) => ({
          _id: `theme-${name.toLowerCase()}`,
          themeImageUrl: picture(`theme${name}`),
        })),
        isVindaroHelpEnabled: true,
        isDisablePostNews: false,
      },
    }),
    googleMapWebServiceKey: 'local',
    AWS3Config: photoStorage,
    cardPaymentConfig: { publicKey: cardPublicKey },
    settingRating: 'ALWAYS',
    isHaveEventConfig: false,
  };
}
