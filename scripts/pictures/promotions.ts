/*
 * Draws the advertising banners, one for each campaign in each of its six languages. The exported
 * function crosses the table of campaigns with their words, paints ground, pale disc, object and
 * three lines of text in that order, and hands the markup to `writeSvg`. Most languages have their
 * words turned into outlines, so those banners need no font where they are shown.
 */
import type { Locale } from '../../src/lib/constants/countries.ts';
import { themeColor } from './colors.ts';
import { transformShapes, writeShapes, writeSvg } from './drawing.ts';
import { letters, type Weight } from './letters.ts';
import { stand } from './scenes.ts';

/** The banners of the local backend's campaigns. As a marketing department's, they carry their words. */
const promotions: Record<string, { ground: string; object: string; words: Record<Locale, [string, string, string]> }> =
  {
    promotionAirConditioner: {
      ground: 'THIRD_COLOR_2',
      object: 'air-conditioner',
      words: {
        en: ['Clean filter,', 'cool nights', 'Done in an hour'],
        vi: ['Máy lạnh sạch,', 'cả nhà ngủ ngon', 'Xong trong một giờ'],
        th: ['แอร์สะอาด', 'หลับสบายทั้งคืน', 'เสร็จในหนึ่งชั่วโมง'],
        id: ['AC bersih,', 'tidur nyenyak', 'Selesai dalam satu jam'],
        ms: ['Aircond bersih,', 'tidur lena', 'Siap dalam sejam'],
        ko: ['깨끗한 에어컨,', '시원한 밤', '한 시간이면 돼요'],
      },
    },
    promotionCleaning: {
      ground: 'lightOrange5',
      object: 'potted-plant',
      words: {
        en: ['Your Sunday', 'belongs to you', 'Cleaning from 2 hours'],
        vi: ['Chủ nhật là', 'của riêng bạn', 'Giúp việc từ 2 tiếng'],
        th: ['วันอาทิตย์', 'เป็นของคุณ', 'เริ่มที่ 2 ชั่วโมง'],
        id: ['Hari Minggu', 'milikmu', 'Bersih-bersih mulai 2 jam'],
        ms: ['Hari Ahad', 'milik anda', 'Cuci rumah dari 2 jam'],
        ko: ['일요일은', '온전히 내 시간', '집 청소 2시간부터'],
      },
    },
    promotionSofa: {
      ground: '#F3D0D8',
      object: 'couch-and-lamp',
      words: {
        en: ['Sit down.', 'It’s fresh again', 'Cleaned at your home'],
        vi: ['Ngả lưng thôi,', 'sofa sạch rồi', 'Vệ sinh ngay tại nhà'],
        th: ['นั่งได้เลย', 'โซฟาสะอาดแล้ว', 'ซักให้ถึงบ้าน'],
        id: ['Duduk saja,', 'sofanya sudah segar', 'Dicuci di rumahmu'],
        ms: ['Duduklah,', 'sofa sudah segar', 'Dicuci di rumah anda'],
        ko: ['앉아 보세요,', '다시 새것처럼', '집에서 청소해요'],
      },
    },
  };

/**
 * The positions further down are fixed for this size: the disc's middle, 83, is half the height,
 * and its right edge at 284 + 92 = 376 is cut off at 332.
 */
const [WIDTH, HEIGHT] = [332, 166];

/** The app's font has no Thai and no Korean letters: there the device's own draws them. */
function line(text: string, locale: Locale, size: number, weight: Weight, baseline: number): string {
  const color = themeColor('black');
  // The words enter the markup as they stand, so they must hold no ampersand or angle bracket.
  if (locale === 'th' || locale === 'ko') {
    const thickness = weight === 'bold' ? 700 : 500;
    return `<text x="20" y="${baseline}" fill="${color}" font-family="sans-serif" font-size="${size}" font-weight="${thickness}">${text}</text>`;
  }
  // Outlines come at 1000 units to the font size: at size 18 the scale is 0.018. The shift by 20
  // and `baseline` puts them where the text element above would begin.
  const scale = size / 1000;
  return writeShapes(transformShapes(letters(text, color, weight).shapes, [scale, 0, 0, scale, 20, baseline]));
}

/** File names without their ending, each with its picture. */
export const promotionPictures = (): [string, string][] =>
  Object.entries(promotions).flatMap(([name, { ground, object, words }]) =>
    Object.entries(words).map(([locale, [first, second, small]]): [string, string] => {
      const language = locale as Locale;
      // A ground is either a hex colour, used as it is, or a name that the theme resolves; the
      // leading # decides.
      const color = ground.startsWith('#') ? ground : themeColor(ground);
      const content =
        `<rect width="${WIDTH}" height="${HEIGHT}" fill="${color}"/>` +
        '<circle cx="284" cy="83" r="92" fill="#FFFFFF" opacity=".45"/>' +
        stand(object, 266, 122, 88, 100) +
        line(first, language, 18, 'bold', 65) +
        line(second, language, 18, 'bold', 89) +
        line(small, language, 12, 'medium', 114);
      return [`${name}-${locale}`, writeSvg(WIDTH, HEIGHT, content)];
    }),
  );
