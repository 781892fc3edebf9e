/*
 * Turns a table of shops into a flat list and stocks each shop from the goods of its country. The
 * kind of a shop decides which goods it takes, from how many makers and at what price level.
 * Shelves are filled when a shop is first asked for and then kept, so the same product objects are
 * handed to each caller and must not be changed in place. Product ids start with the shop's id,
 * which lets a product be found without naming its shop.
 */
import type { IsoCode, Point } from '../../src/lib/records/common.ts';
import type { GroceryProduct, GroceryStore } from '../../src/lib/records/grocery.ts';
import { same, type Text, t, thai } from '../world/texts.ts';
import { type Good, goodsOf, shelfPrice } from './goods.ts';
import { drawingAddress } from './pictures.ts';

export interface ShopKind {
  text: Text;
  picture: string;
  /** What its prices are multiplied by. */
  factor: number;
  /** Categories and single shelves; a supermarket has them all. */
  sells?: readonly string[];
  /** How many makers there is room for. */
  makers: number;
}

/**
 * `satisfies` checks each entry against `ShopKind` but keeps the exact keys, which `Row` needs to
 * reject an unknown kind. The `sells` lists may mix category and shelf names, as `fill` compares
 * both.
 */
export const SHOP_KINDS = {
  supermarket: {
    text: t('Supermarket', 'Siêu thị', 'ซูเปอร์มาร์เก็ต', 'Supermarket', 'Pasar raya', '슈퍼마켓'),
    picture: 'convenience-store',
    factor: 1,
    makers: 4,
  },
  market: {
    text: t('Fresh market', 'Chợ', 'ตลาดสด', 'Pasar', 'Pasar basah', '재래시장'),
    picture: 'market-stall',
    factor: 0.9,
    sells: ['fresh', 'meats', 'eggs', 'tofu', 'staples', 'seasoning', 'nuts'],
    makers: 2,
  },
  corner: {
    text: t('Convenience store', 'Cửa hàng tiện lợi', 'ร้านสะดวกซื้อ', 'Minimarket', 'Kedai serbaneka', '편의점'),
    picture: 'corner-shop',
    factor: 1.08,
    sells: ['eggs', 'sausages', 'dairy', 'instant', 'drinks', 'breakfast', 'treats', 'freezer', 'home', 'care'],
    makers: 2,
  },
} satisfies Record<string, ShopKind>;

/**
 * `kind` is the entry of `SHOP_KINDS` itself, not its key, and `id` already carries the country.
 */
export interface Shop extends Point {
  id: string;
  country: IsoCode;
  city: string;
  kind: ShopKind;
  text: Text;
  address: string;
}

/**
 * A name given as a plain string goes through `same`; a `Text` is taken as it is.
 */
type Row = [id: string, kind: keyof typeof SHOP_KINDS, name: string | Text, address: string, lat: number, lng: number];

/**
 * By country, then city. The order counts: a shop's place in the flat list decides its offers, so
 * a row put in the middle shifts the offers of all shops after it. Ids must be unique within a
 * country.
 */
const ROWS: Partial<Record<IsoCode, Record<string, Row[]>>> = {
  VN: {
    'Hồ Chí Minh': [
      ['nang-mai', 'supermarket', 'Siêu thị Nắng Mai', '126 Nguyễn Đình Chiểu, Quận 3', 10.7788, 106.6915],
      ['ben-suong', 'market', 'Chợ Bến Sương', '41 Phạm Văn Hai, Tân Bình', 10.7928, 106.6618],
      ['goc-me', 'corner', 'Góc Me Mart', '64 Trần Quang Diệu, Quận 3', 10.7868, 106.6792],
      ['nang-mai-thao-dien', 'supermarket', 'Siêu thị Nắng Mai Thảo Điền', '80 Xuân Thủy, Thủ Đức', 10.8036, 106.7335],
    ],
    'Hà Nội': [
      ['nang-mai-cau-giay', 'supermarket', 'Siêu thị Nắng Mai Cầu Giấy', '302 Cầu Giấy, Cầu Giấy', 21.0338, 105.7962],
      ['ngo-sen', 'market', 'Chợ Ngõ Sen', '118 Đội Cấn, Ba Đình', 21.0358, 105.8222],
    ],
  },
  TH: {
    Bangkok: [
      [
        'suan-chao',
        'supermarket',
        thai('ซูเปอร์สวนเช้า', 'Suan Chao Supermarket'),
        '27 ซอยสุขุมวิท 39 วัฒนา',
        13.7362,
        100.5722,
      ],
      ['tha-lom', 'market', thai('ตลาดท่าลมเย็น', 'Tha Lom Yen Market'), '210 ถนนพหลโยธิน จตุจักร', 13.8118, 100.5608],
      ['pak-soi', 'corner', thai('ปากซอยมาร์ท', 'Pak Soi Mart'), '9 ซอยทองหล่อ 10 วัฒนา', 13.7334, 100.5826],
    ],
    'Chiang Mai': [
      [
        'suan-chao-nimman',
        'supermarket',
        thai('ซูเปอร์สวนเช้า นิมมาน', 'Suan Chao Nimman'),
        '48 ถนนนิมมานเหมินท์',
        18.7975,
        98.9679,
      ],
      ['kat-mok', 'market', thai('กาดหมอกเช้า', 'Kat Mok Chao Market'), '15 ถนนช้างคลาน', 18.7822, 98.9995],
    ],
  },
  ID: {
    Jakarta: [
      [
        'lumbung-pagi',
        'supermarket',
        'Lumbung Pagi Supermarket',
        'Jl. Cikini Raya No. 88, Jakarta Pusat',
        -6.1925,
        106.8395,
      ],
      ['pasar-salam', 'market', 'Pasar Daun Salam', 'Jl. Fatmawati Raya No. 51, Jakarta Selatan', -6.2745, 106.7972],
      ['warung-pojok', 'corner', 'Pojok Embun Mart', 'Jl. Teuku Umar No. 14, Jakarta Pusat', -6.1945, 106.8338],
    ],
    Bali: [
      [
        'lumbung-pagi-denpasar',
        'supermarket',
        'Lumbung Pagi Denpasar',
        'Jl. Teuku Umar No. 120, Denpasar',
        -8.6722,
        115.2075,
      ],
      ['pasar-kamboja', 'market', 'Pasar Kamboja Putih', 'Jl. Hayam Wuruk No. 33, Denpasar', -8.6568, 115.2272],
    ],
  },
};

/**
 * The country goes in front of the row's id: 'nang-mai' under VN becomes 'vn-nang-mai'.
 */
export const shops: readonly Shop[] = Object.entries(ROWS).flatMap(([country, cities]) =>
  Object.entries(cities).flatMap(([city, rows]) =>
    rows.map(
      ([id, kind, name, address, lat, lng]): Shop => ({
        id: `${country.toLowerCase()}-${id}`,
        country: country as IsoCode,
        city,
        kind: SHOP_KINDS[kind],
        text: typeof name === 'string' ? same(name) : name,
        address,
        lat,
        lng,
      }),
    ),
  ),
);

/**
 * An unknown distance leaves the field out altogether, while a distance of 0 is kept.
 */
export const storeOf = ({ id, text, kind, address }: Shop, distance?: number): GroceryStore => ({
  _id: id,
  text,
  type: { text: kind.text },
  address,
  image: drawingAddress(kind.picture),
  ...(distance !== undefined && { distance }),
});

// What stands on the shelves

export interface Product extends GroceryProduct {
  /**
   * Kept for what the customer's record does not carry, such as the names in the sold-out message;
   * `recordOf` leaves it out.
   */
  good: Good;
  isOnOffer: boolean;
}

/**
 * Multiplied in before `shelfPrice`, so the reduced price also goes through it.
 */
const OFFER = 0.8;

/** Each shop has offers of its own. */
const isOffer = (shop: Shop, index: number) => (index * 7 + shops.indexOf(shop)) % 13 === 0;

/**
 * `index` is the place in the country's whole list, counted before anything is left out. A good
 * therefore has the same SKU in each shop of the country, and adding goods in the middle of that
 * list moves SKUs and offers.
 */
function fill(shop: Shop): Product[] {
  const { sells, makers, factor } = shop.kind;
  return goodsOf(shop.country).flatMap((good, index) => {
    const isSold = !sells || sells.includes(good.category) || sells.includes(good.shelf);
    // A good without a maker counts as 0 and stays. With room for 2 makers, numbers 0 and 1 are
    // taken and 2 is dropped.
    if (!isSold || (good.maker ?? 0) >= makers) return [];
    // One place in thirteen is on offer: for the first shop 0, 13, 26, for the second 11, 24, 37,
    // since 11 * 7 + 1 = 78 = 6 * 13.
    const isOnOffer = isOffer(shop, index);
    // A good of 10,000 on offer at a market reaches `shelfPrice` as 10,000 * 0.9 * 0.8 = 7,200.
    // Maker 0 gets a SKU too, as only undefined is left out.
    return {
      _id: `${shop.id}/${good.id}`,
      text: good.text,
      price: shelfPrice(shop.country, good.price * factor * (isOnOffer ? OFFER : 1)),
      image: drawingAddress(good.picture),
      ...(good.maker !== undefined && { SKU: `${20_000 + index}` }),
      good,
      isOnOffer,
    };
  });
}

/**
 * Holds the shops' own lists only. Changed prices and sold-out marks live in the world's
 * `shelfChanges` and are laid over these on reading.
 */
const filled = new Map<string, Map<string, Product>>();

/** By id, as every shop opens. */
export function productsOf(storeId: string): ReadonlyMap<string, Product> {
  let products = filled.get(storeId);
  if (!products) {
    const shop = shops.find(({ id }) => id === storeId);
    // An unknown store gets an empty map, which is kept as well, so callers need no check for a
    // missing shop.
    products = new Map((shop ? fill(shop) : []).map((product) => [product._id, product]));
    filled.set(storeId, products);
  }
  return products;
}

/** A product's id begins with that of its shop. */
export const findProduct = (productId: string): Product | undefined =>
  productsOf(productId.split('/', 1)[0] ?? '').get(productId);
