/*
 * Makes the demo customer of a country: a user with addresses, points, rank and referral code,
 * plus a wallet and favourites. One row per country holds what differs, and `customerOf` adds the
 * rest, either the same everywhere or derived from the row. Ids are built from the country code
 * and a position, so the same input gives the same customer. The ranks passed in must be sorted by
 * rising points.
 */
import type { Location } from '../../src/lib/records/account.ts';
import type { IsoCode, ServiceName } from '../../src/lib/records/common.ts';
import type { RankSetting } from '../../src/lib/records/foundation.ts';
import type { User } from '../records.ts';
import { cities } from './cities.ts';
import type { Country } from './countries.ts';

export interface CustomerSeed {
  user: User;
  /** In the country's money. */
  wallet: number;
  favouriteServices: ServiceName[];
  /** Ids of taskers. */
  favouriteTaskers: string[];
}

/**
 * The part of an address that differs from place to place. Id, default mark, contact and phone are
 * filled in by `customerOf`, so that they agree with the rest of the row.
 */
type Place = Pick<Location, 'address' | 'shortAddress' | 'lat' | 'lng' | 'city' | 'district' | 'homeType'> & {
  description: string;
};

interface Row {
  name: string;
  /**
   * Written as dialled at home, with its leading 0 and apart from the country code. The last four
   * digits end up in the referral code.
   */
  phone: string;
  countryCode: string;
  language: User['language'];
  email: string;
  /** In ₫. */
  wallet: number;
  /** The first one is the default. */
  places: Place[];
}

/**
 * A place's `city` has to equal the first spelling in the cities table. 'Saigon' is a known
 * spelling there, yet the strict comparison in `customerOf` would miss it and leave the city out
 * of the user's list.
 */
const rows: Record<IsoCode, Row> = {
  VN: {
    name: 'Lê Mỹ Linh',
    phone: '0912345678',
    countryCode: '+84',
    language: 'vi',
    email: 'linh.le@example.com',
    wallet: 350_000,
    places: [
      {
        address: '27 Trần Quang Diệu, Phường 14, Quận 3, Thành phố Hồ Chí Minh',
        shortAddress: '27 Trần Quang Diệu',
        lat: 10.7865,
        lng: 106.6789,
        city: 'Hồ Chí Minh',
        district: 'Quận 3',
        homeType: 'HOME',
        description: '27',
      },
      {
        address: '118/5 Lê Văn Sỹ, Phường 1, Quận Tân Bình, Thành phố Hồ Chí Minh',
        shortAddress: '118/5 Lê Văn Sỹ',
        lat: 10.7956,
        lng: 106.6655,
        city: 'Hồ Chí Minh',
        district: 'Tân Bình',
        homeType: 'HOME',
        description: '118/5',
      },
      {
        address: '45 Trần Thái Tông, Dịch Vọng, Quận Cầu Giấy, Hà Nội',
        shortAddress: '45 Trần Thái Tông',
        lat: 21.0358,
        lng: 105.7891,
        city: 'Hà Nội',
        district: 'Cầu Giấy',
        homeType: 'APARTMENT',
        description: 'A1204',
      },
    ],
  },
  TH: {
    name: 'พลอย ศรีสุวรรณ',
    phone: '0812345678',
    countryCode: '+66',
    language: 'th',
    email: 'ploy.s@example.com',
    wallet: 360_000,
    places: [
      {
        address: '88 ซอยสุขุมวิท 39 แขวงคลองตันเหนือ เขตวัฒนา กรุงเทพมหานคร 10110',
        shortAddress: '88 ซอยสุขุมวิท 39',
        lat: 13.7367,
        lng: 100.5718,
        city: 'Bangkok',
        district: 'Watthana',
        homeType: 'APARTMENT',
        description: '1508',
      },
      {
        address: '15 ถนนนิมมานเหมินท์ ตำบลสุเทพ อำเภอเมืองเชียงใหม่ เชียงใหม่ 50200',
        shortAddress: '15 ถนนนิมมานเหมินท์',
        lat: 18.7969,
        lng: 98.9674,
        city: 'Chiang Mai',
        district: 'Mueang Chiang Mai',
        homeType: 'HOME',
        description: '15',
      },
    ],
  },
  ID: {
    name: 'Ayu Pratiwi',
    phone: '08123456789',
    countryCode: '+62',
    language: 'id',
    email: 'ayu.pratiwi@example.com',
    wallet: 350_000,
    places: [
      {
        address: 'Jl. Wijaya I No. 24, Kebayoran Baru, Kota Jakarta Selatan 12170',
        shortAddress: 'Jl. Wijaya I No. 24',
        lat: -6.2436,
        lng: 106.8106,
        city: 'Jakarta',
        district: 'Jakarta Selatan',
        homeType: 'HOME',
        description: '24',
      },
      {
        address: 'Jl. Raya Canggu No. 8, Kuta Utara, Kabupaten Badung, Bali 80361',
        shortAddress: 'Jl. Raya Canggu No. 8',
        lat: -8.6478,
        lng: 115.1385,
        city: 'Bali',
        district: 'Badung',
        homeType: 'VILLA',
        description: '8',
      },
    ],
  },
  MY: {
    name: 'Nurul Izzati',
    phone: '0123456789',
    countryCode: '+60',
    language: 'ms',
    email: 'nurul.izzati@example.com',
    wallet: 350_000,
    places: [
      {
        address: '12 Jalan Telawi 3, Bangsar, 59100 Kuala Lumpur',
        shortAddress: '12 Jalan Telawi 3',
        lat: 3.1312,
        lng: 101.6713,
        city: 'Kuala Lumpur',
        district: 'Bangsar',
        homeType: 'HOME',
        description: '12',
      },
      {
        address: '3 Jalan SS 21/39, Damansara Utama, 47400 Petaling Jaya, Selangor',
        shortAddress: '3 Jalan SS 21/39',
        lat: 3.1357,
        lng: 101.6218,
        city: 'Selangor',
        district: 'Petaling Jaya',
        homeType: 'APARTMENT',
        description: 'B-07-02',
      },
    ],
  },
};

/** The demo customer of a country. */
export function customerOf({ isoCode, money }: Country, ranks: RankSetting[]): CustomerSeed {
  const { name, phone, countryCode, language, email, wallet, places } = rows[isoCode];
  const id = `${isoCode.toLowerCase()}-customer-1`;
  const point = 1240;
  // Takes the last rank whose threshold is reached, which is the highest only if the ranks rise:
  // with 0, 500, 1000 and 2000, a customer with 1240 points gets the one at 1000. An empty list
  // gives undefined, and `rankInfo` is then undefined too.
  const rank = ranks.findLast((one) => one.point <= point);
  // Position decides both id and default: the first Vietnamese place becomes
  // 'vn-customer-1-place-1' and is the default. Reordering a row therefore moves the ids to other
  // addresses.
  const locations: Location[] = places.map((place, index) => ({
    ...place,
    _id: `${id}-place-${index + 1}`,
    isDefault: index === 0,
    isoCode,
    country: isoCode,
    contact: name,
    phoneNumber: phone,
    countryCode,
  }));
  // The user's cities are filtered from the table, not collected from the places, so each appears
  // once and in table order: three Vietnamese places give two cities. The referral code joins
  // language and phone, 'VILINK5678' for 'vi' and 0912345678, and `seedOf` passes it on to the
  // neighbours. The wallet leaves ₫ for the country's money only here.
  return {
    user: {
      _id: id,
      name,
      avatar: '',
      phone,
      countryCode,
      isoCode,
      language,
      email,
      emails: [{ address: email, verified: true }],
      status: 'ACTIVE',
      taskDone: 14,
      point,
      rankInfo: rank && { rankName: rank.rankName, point: rank.point, text: rank.text },
      locations,
      hospitalLocations: [],
      housekeepingLocations: [],
      cities: cities[isoCode]
        .filter((city) => places.some((place) => place.city === city.name))
        .map((city) => ({ city: city.name, country: isoCode })),
      taskNoteByServiceV3: [],
      referralCode: `${language.toUpperCase()}LINK${phone.slice(-4)}`,
      friendCode: '',
      createdAt: '2025-03-14T02:30:00Z',
      firstPostedTask: '2025-03-15T07:00:00Z',
    },
    wallet: money(wallet),
    favouriteServices: ['CLEANING', 'AIR_CONDITIONER_SERVICE', 'LAUNDRY'],
    favouriteTaskers: [1, 2, 4, 7, 10, 11].map((number) => `${isoCode.toLowerCase()}-tasker-${number}`),
  };
}
