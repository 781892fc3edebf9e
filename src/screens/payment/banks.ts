/*
 * Builds the list of Vietnamese banks and looks up Indonesian ones by name. The two look-ups
 * search BANKS_INDONESIA from the constants, not the list built here, and logoOf relies on
 * indonesianBank for its result.
 */
import type { PictureName } from '@/lib/built/pictures';
import { BANKS_INDONESIA } from '@/lib/constants/payments.ts';
import type { BankInfo } from './feature';

/**
 * One name serves three times: bank('ACB', …) gives name and value 'ACB' and the icon 'bankACB'.
 * Its spelling and capitals therefore have to fit the picture's name, and changing it changes the
 * value too.
 */
const bank = (name: string, vi: string, en: string): BankInfo & { name: string } => ({
  name,
  value: name,
  icon: `bank${name}`,
  text: { vi, en },
});

/** In the order of the letters' codes: capitals first. */
export const BANKS_VIETNAM = [
  bank('ACB', 'Ngân hàng Á Châu', 'Asia Commercial Joint Stock Bank'),
  bank(
    'Agribank',
    'Ngân hàng Nông nghiệp và Phát triển Nông thôn VN',
    'Vietnam Bank for Agriculture and Rural Development',
  ),
  bank('BIDV', 'Ngân hàng Đầu tư và Phát triển Việt Nam', 'JSC Bank for Investment and Development of Vietnam'),
  bank('DongABank', 'Ngân hàng thương mại cổ phần Đông Á', 'DongA Bank'),
  bank('Eximbank', 'Ngân hàng Xuất Nhập khẩu Việt Nam', 'Vietnam Export Import Commercial Joint Stock Bank'),
  bank(
    'HDBank',
    'Ngân hàng Phát triển Thành phố Hồ Chí Minh',
    'Ho Chi Minh City Development Joint Stock Commercial Bank',
  ),
  bank('MB', 'Ngân hàng Quân đội', 'Military Commercial Joint Stock Bank'),
  bank('MaritimeBank', 'Ngân hàng Hàng Hải Việt Nam', 'Vietnam Maritime Joint - Stock Commercial Bank'),
  bank('NamABank', 'Ngân hàng thương mại cổ phần Nam Á', 'Nam A Bank'),
  bank('Oceanbank', 'Ngân hàng Đại Dương', 'Ocean Bank'),
  bank('SHB', 'Ngân hàng Sài Gòn-Hà Nội', 'Saigon - Hanoi Commercial Joint Stock Bank'),
  bank('Sacombank', 'Ngân hàng Sài Gòn Thương Tín', 'Sai Gon Thuong Tin Commercial Joint Stock Bank'),
  bank('SaigonBank', 'Ngân hàng Sài Gòn Công Thương', 'Saigon Bank for Industry and Trade'),
  bank('Techcombank', 'Ngân hàng Kỹ Thương Việt Nam', 'VietNam Technological and Commercial Joint Stock Bank'),
  bank('VIB', 'Ngân hàng Quốc tế', 'Vietnam International and Commercial Joint Stock Bank'),
  bank('VPBank', 'Ngân hàng Việt Nam Thịnh Vượng', 'Vietnam Prosperity Bank'),
  bank('VietABank', 'Ngân hàng Việt Á', 'Viet A Bank'),
  bank('Vietcombank', 'Ngân hàng ngoại thương Việt Nam', 'JSC Bank for Foreign Trade of Vietnam'),
  bank('Vietinbank', 'Ngân hàng Công Thương Việt Nam', 'Vietnam Joint Stock Commercial Bank for Industry and Trade'),
];

/**
 * The match is exact, capitals included. An unknown or missing name gives undefined, on which the
 * list of virtual accounts leaves the bank out.
 */
export const indonesianBank = (name?: string) => BANKS_INDONESIA.find((known) => known.name === name);
/**
 * Passes that undefined on, so callers must be ready to have no logo.
 */
export const logoOf = (name?: string): PictureName | undefined => indonesianBank(name)?.icon;
