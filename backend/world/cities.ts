/*
 * Lists the cities of each country with their districts, time zones and status, ready to be
 * matched against the place names a map gives. `place` turns a list of spellings into a name and a
 * search key; `district` and `city` build on it, down to the sub-districts. The first spelling is
 * also what other data refers to: customer places and the price offers name a city by it, letter
 * for letter. The table is shared by the whole module, and `seedOf` hands out a clone of it, so it
 * should not be changed in place.
 */
import type { IsoCode } from '../../src/lib/records/common.ts';
import type { SupportCity, SupportDistrict } from '../../src/lib/records/foundation.ts';

/** The names after the first are other spellings that a map may answer with, in its own or the reader's language. */
type Names = [name: string, ...others: string[]];

/**
 * The key reads as a regular expression of alternatives: ['Quận 3', 'District 3', 'Quan 3'] gives
 * the name 'Quận 3' and the key 'Quận 3|District 3|Quan 3'. Nothing is escaped, so a spelling with
 * a bracket or another special sign would change the pattern, and an empty one would match any
 * text.
 */
const place = (names: Names) => ({ name: names[0], key: names.join('|') });

/**
 * The first argument is the district, each further one a sub-district with spellings of its own.
 * With none given, `subDistrict` is an empty list, not undefined: Quận 3 has [], while Thủ Đức has
 * three entries.
 */
const district = (names: Names, ...subDistricts: Names[]): SupportDistrict => ({
  ...place(names),
  subDistrict: subDistricts.map(place),
});

/**
 * Districts come as one array, unlike the loose sub-districts above, because the optional status
 * follows them. Left out, it is 'ACTIVE'; the last city of each country passes 'LOCKED'. The zone
 * is given per city, since one country can span several.
 */
const city = (
  names: Names,
  timezone: string,
  districts: SupportDistrict[],
  status: SupportCity['status'] = 'ACTIVE',
): SupportCity => ({ ...place(names), timezone, status, district: districts });

const VIETNAM = 'Asia/Ho_Chi_Minh';
const THAILAND = 'Asia/Bangkok';
/**
 * Also the zone of Medan, which lies on Sumatra but keeps the same time as Java, UTC+7.
 */
const JAVA = 'Asia/Jakarta';
/**
 * Bali runs on UTC+8, an hour ahead of Jakarta: 09:00 there is 10:00 here. A time in Indonesia
 * must therefore be read with the zone of its city, not of its country.
 */
const BALI = 'Asia/Makassar';
const MALAYSIA = 'Asia/Kuala_Lumpur';

/**
 * `Record` makes the compiler demand a list for each country. Bali gets a key written by hand,
 * since its short name is also the start of 'Balikpapan': the lookahead `(?!k)` refuses a 'Bali'
 * followed by k. That key must stand after the spread, or the one from `place` would win. Keep
 * first spellings equal to those in the price offers: `cityFactor` gives 0.9 for 'Hà Nội' but 1
 * for 'Hanoi'.
 */
export const cities: Record<IsoCode, SupportCity[]> = {
  VN: [
    city(['Hồ Chí Minh', 'Ho Chi Minh', 'Sài Gòn', 'Saigon', 'โฮจิมินห์', '호찌민', '호치민'], VIETNAM, [
      district(['Quận 3', 'District 3', 'Quan 3']),
      district(['Tân Bình', 'Quận Tân Bình', 'Tan Binh', 'Tan Binh District']),
      district(
        ['Thủ Đức', 'Thành phố Thủ Đức', 'Thu Duc', 'Thu Duc City'],
        ['Thảo Điền', 'Thao Dien'],
        ['An Phú', 'An Phu'],
        ['Hiệp Bình Chánh', 'Hiep Binh Chanh'],
      ),
    ]),
    city(['Hà Nội', 'Ha Noi', 'Hanoi', 'ฮานอย', '하노이'], VIETNAM, [
      district(['Cầu Giấy', 'Quận Cầu Giấy', 'Cau Giay', 'Cau Giay District']),
      district(['Ba Đình', 'Quận Ba Đình', 'Ba Dinh', 'Ba Dinh District']),
      district(
        ['Tây Hồ', 'Quận Tây Hồ', 'Tay Ho', 'Tay Ho District'],
        ['Quảng An', 'Quang An'],
        ['Xuân La', 'Xuan La'],
        ['Bưởi', 'Buoi'],
      ),
    ]),
    city(['Đà Nẵng', 'Da Nang', 'Danang', 'ดานัง', '다낭'], VIETNAM, [
      district(['Hải Châu', 'Quận Hải Châu', 'Hai Chau', 'Hai Chau District']),
      district(['Ngũ Hành Sơn', 'Quận Ngũ Hành Sơn', 'Ngu Hanh Son', 'Ngu Hanh Son District']),
      district(
        ['Sơn Trà', 'Quận Sơn Trà', 'Son Tra', 'Son Tra District'],
        ['An Hải Bắc', 'An Hai Bac'],
        ['Mân Thái', 'Man Thai'],
      ),
    ]),
    city(
      ['Cần Thơ', 'Can Tho', 'เกิ่นเทอ', '껀터'],
      VIETNAM,
      [
        district(['Ninh Kiều', 'Quận Ninh Kiều', 'Ninh Kieu'], ['Xuân Khánh', 'Xuan Khanh'], ['Tân An', 'Tan An']),
        district(['Cái Răng', 'Quận Cái Răng', 'Cai Rang']),
        district(['Bình Thủy', 'Quận Bình Thủy', 'Binh Thuy']),
      ],
      'LOCKED',
    ),
  ],
  TH: [
    city(['Bangkok', 'Krung Thep', 'กรุงเทพ', '방콕'], THAILAND, [
      district(
        ['Watthana', 'Vadhana', 'วัฒนา', 'เขตวัฒนา'],
        ['Khlong Toei Nuea', 'คลองเตยเหนือ'],
        ['Khlong Tan Nuea', 'คลองตันเหนือ'],
        ['Phra Khanong Nuea', 'พระโขนงเหนือ'],
      ),
      district(['Bang Rak', 'Bangrak', 'บางรัก', 'เขตบางรัก']),
      district(['Chatuchak', 'จตุจักร', 'เขตจตุจักร']),
    ]),
    city(['Chiang Mai', 'Chiangmai', 'เชียงใหม่', '치앙마이'], THAILAND, [
      district(
        ['Mueang Chiang Mai', 'Mueang Chiang Mai District', 'เมืองเชียงใหม่', 'อำเภอเมืองเชียงใหม่'],
        ['Suthep', 'สุเทพ'],
        ['Chang Khlan', 'ช้างคลาน'],
      ),
      district(['Hang Dong', 'Hang Dong District', 'หางดง', 'อำเภอหางดง']),
      district(['San Sai', 'San Sai District', 'สันทราย', 'อำเภอสันทราย']),
    ]),
    city(['Phuket', 'ภูเก็ต', '푸껫', '푸켓'], THAILAND, [
      district(
        ['Mueang Phuket', 'Mueang Phuket District', 'เมืองภูเก็ต', 'อำเภอเมืองภูเก็ต'],
        ['Rawai', 'ราไวย์'],
        ['Karon', 'กะรน'],
      ),
      district(['Kathu', 'Kathu District', 'กะทู้', 'อำเภอกะทู้']),
      district(['Thalang', 'Thalang District', 'ถลาง', 'อำเภอถลาง']),
    ]),
    city(
      ['Khon Kaen', 'ขอนแก่น', '콘깬'],
      THAILAND,
      [
        district(
          ['Mueang Khon Kaen', 'Mueang Khon Kaen District', 'เมืองขอนแก่น', 'อำเภอเมืองขอนแก่น'],
          ['Nai Mueang', 'ในเมือง'],
          ['Sila', 'ศิลา'],
        ),
        district(['Ban Phai', 'Ban Phai District', 'บ้านไผ่', 'อำเภอบ้านไผ่']),
        district(['Chum Phae', 'Chum Phae District', 'ชุมแพ', 'อำเภอชุมแพ']),
      ],
      'LOCKED',
    ),
  ],
  ID: [
    city(['Jakarta', 'จาการ์ตา', '자카르타'], JAVA, [
      district(
        ['Jakarta Selatan', 'Kota Jakarta Selatan', 'South Jakarta', 'South Jakarta City'],
        ['Kebayoran Baru'],
        ['Setiabudi', 'Setia Budi'],
        ['Tebet'],
      ),
      district(['Jakarta Pusat', 'Kota Jakarta Pusat', 'Central Jakarta', 'Central Jakarta City']),
      district(['Jakarta Barat', 'Kota Jakarta Barat', 'West Jakarta', 'West Jakarta City']),
    ]),
    {
      ...city(['Bali'], BALI, [
        district(
          ['Badung', 'Kabupaten Badung', 'Badung Regency'],
          ['Kuta Utara', 'North Kuta'],
          ['Kuta Selatan', 'South Kuta'],
          ['Mengwi'],
        ),
        district(['Denpasar', 'Kota Denpasar', 'Denpasar City']),
        district(['Gianyar', 'Kabupaten Gianyar', 'Gianyar Regency']),
      ]),
      // Balikpapan lies on another island.
      key: 'Bali(?!k)|บาหลี|발리',
    },
    city(['Bandung', 'บันดุง', '반둥'], JAVA, [
      district(['Coblong', 'Kecamatan Coblong'], ['Dago'], ['Lebak Siliwangi']),
      district(['Sukajadi', 'Kecamatan Sukajadi']),
      district(['Cicendo', 'Kecamatan Cicendo']),
    ]),
    city(
      ['Medan', 'เมดาน', '메단'],
      JAVA,
      [
        district(['Medan Baru', 'Kecamatan Medan Baru'], ['Padang Bulan'], ['Petisah Hulu']),
        district(['Medan Polonia', 'Kecamatan Medan Polonia']),
        district(['Medan Sunggal', 'Kecamatan Medan Sunggal']),
      ],
      'LOCKED',
    ),
  ],
  MY: [
    city(['Kuala Lumpur', 'กัวลาลัมเปอร์', '쿠알라룸푸르'], MALAYSIA, [
      district(['Bukit Bintang'], ['Pudu'], ['Imbi']),
      district(['Bangsar']),
      district(['Mont Kiara', "Mont'Kiara"]),
    ]),
    city(['Selangor', 'เซอลาโงร์', '슬랑오르'], MALAYSIA, [
      district(['Petaling Jaya'], ['Damansara Utama'], ['Ara Damansara']),
      district(['Shah Alam']),
      district(['Subang Jaya']),
    ]),
    city(['Penang', 'Pulau Pinang', 'ปีนัง', '페낭', '피낭'], MALAYSIA, [
      district(['George Town', 'Georgetown'], ['Pulau Tikus'], ['Jelutong']),
      district(['Bayan Lepas']),
      district(['Tanjung Bungah', 'Tanjong Bungah']),
    ]),
    city(
      ['Johor', 'ยะโฮร์', '조호르'],
      MALAYSIA,
      [
        district(['Johor Bahru', 'Johor Baru'], ['Tebrau'], ['Larkin']),
        district(['Iskandar Puteri']),
        district(['Pasir Gudang']),
      ],
      'LOCKED',
    ),
  ],
};
