/*
 * Builds the home banners of a country from three fixed promotions and can switch their pictures
 * to another language. `campaignsOf` matches each promotion by name to the services it is given
 * and makes a banner with a picture in the country's language. `inLanguage` rewrites the end of
 * the picture's address, so it relies on the file name that `campaignsOf` and the country's
 * `picture` produce together.
 */
import type { MarketingCampaign } from '../../src/lib/records/campaigns.ts';
import type { ServiceName } from '../../src/lib/records/common.ts';
import type { Service } from '../../src/lib/records/services.ts';
import type { Country } from './countries.ts';
import { type Text, t } from './texts.ts';

interface Promotion {
  /**
   * Base name without language or extension. It also becomes part of the banner's `_id`, so it
   * must stay unique in the list.
   */
  picture: string;
  service: ServiceName;
  title: Text;
  content: Text;
}

/**
 * One object shared by the buttons of all banners, so changing it in place would show on each of
 * them.
 */
const book = t('Book', 'Đặt', 'จอง', 'Pesan', 'Tempah', '예약하기');

const promotions: Promotion[] = [
  {
    picture: 'promotionAirConditioner',
    service: 'AIR_CONDITIONER_SERVICE',
    title: t(
      'Clean filter, cool nights',
      'Máy lạnh sạch, cả nhà ngủ ngon',
      'แอร์สะอาด หลับสบายทั้งคืน',
      'AC bersih, tidur nyenyak',
      'Aircond bersih, tidur lena',
      '깨끗한 에어컨, 시원한 밤',
    ),
    content: t(
      'A technician cleans your AC within an hour.',
      'Thợ vệ sinh máy lạnh cho bạn trong một giờ.',
      'ช่างล้างแอร์ให้คุณภายในหนึ่งชั่วโมง',
      'Teknisi mencuci AC dalam satu jam.',
      'Juruteknik mencuci aircond dalam sejam.',
      '기사가 한 시간 안에 에어컨을 청소해 드려요.',
    ),
  },
  {
    picture: 'promotionCleaning',
    service: 'CLEANING',
    title: t(
      'Your Sunday belongs to you',
      'Chủ nhật là của riêng bạn',
      'วันอาทิตย์เป็นของคุณ',
      'Hari Minggu milikmu',
      'Hari Ahad milik anda',
      '일요일은 온전히 내 시간',
    ),
    content: t(
      'A tasker cleans your home. Book 2 hours or more.',
      'Tasker dọn nhà cho bạn, từ 2 tiếng.',
      'ผู้ให้บริการทำความสะอาดบ้าน เริ่มที่ 2 ชั่วโมง',
      'Mitra membersihkan rumahmu mulai 2 jam.',
      'Petugas mencuci rumah anda, bermula 2 jam.',
      '헬퍼가 2시간부터 집을 청소해 드려요.',
    ),
  },
  {
    picture: 'promotionSofa',
    service: 'SofaCleaning',
    title: t(
      'Sit down. It’s fresh again',
      'Ngả lưng thôi, sofa sạch rồi',
      'นั่งได้เลย โซฟาสะอาดแล้ว',
      'Duduk saja, sofanya sudah segar',
      'Duduklah, sofa sudah segar',
      '앉아 보세요, 다시 새것처럼',
    ),
    content: t(
      'Sofa, mattress and curtains, cleaned at your home.',
      'Vệ sinh sofa, nệm và rèm ngay tại nhà.',
      'ซักโซฟา ที่นอน และม่านถึงบ้าน',
      'Sofa, kasur, dan gorden dicuci di rumahmu.',
      'Sofa, tilam dan langsir dicuci di rumah anda.',
      '소파, 매트리스, 커튼을 집에서 청소해 드려요.',
    ),
  },
];

/**
 * The language a banner's picture starts with. The code must be two lower-case letters, as
 * `inLanguage` finds it by that pattern: 'promotionSofa-vi.svg' becomes 'promotionSofa-ko.svg' for
 * 'ko'.
 */
const languages = { VN: 'vi', TH: 'th', ID: 'id', MY: 'ms' } as const;

/** The banners of the home tab. Each leads into the booking of its service. */
export const campaignsOf = ({ isoCode, picture }: Country, services: readonly Service[]): MarketingCampaign[] =>
  promotions.flatMap(({ picture: name, service: serviceName, title, content }) => {
    const service = services.find((one) => one.name === serviceName);
    // An empty array adds nothing under `flatMap`, so a promotion whose service is not in the list
    // leaves neither a gap nor a button without a target.
    if (!service) return [];
    // The id comes from the service that was found, since a promotion knows only the name.
    const action = { navigateTo: 'PostTaskStep1', params: { serviceId: service._id, serviceName } };
    return {
      _id: `${isoCode.toLowerCase()}-${name}`,
      type: 'LINK',
      image: picture(`${name}-${languages[isoCode]}`),
      title,
      content,
      subContent: content,
      description: title,
      primaryButtonConfig: { text: book, action },
    };
  });

/** The banner's words are part of its picture: there is one for each language. */
export const inLanguage = (campaigns: readonly MarketingCampaign[], language: string): MarketingCampaign[] =>
  campaigns.map((campaign) => ({ ...campaign, image: campaign.image.replace(/-[a-z]{2}(?=\.svg$)/, `-${language}`) }));
