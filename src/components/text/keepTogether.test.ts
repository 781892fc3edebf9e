/*
 * Checks where lines may break, by writing each blank that allows a break as a bar and each that
 * doesn't as a plain blank. The bars are put in first; otherwise the two kinds could no longer be
 * told apart.
 */
import { writeName } from '@/lib/tools/textHelpers';
import { keepTogether } from './keepTogether';

// With large text keepTogether returns its input untouched, so the cases need this to be false.
jest.mock('@/lib/device/device', () => ({ isTextLarge: () => false }));

/** Where a line may break. */
const breaks = (text: string): string =>
  text.replaceAll(' ', '|').replace(/-\u2060\u00a0|\u00a0/g, (blank) => blank.replace(/[^-]+/, ' '));

it.each([
  ['27 Trần Quang Diệu, Phường 14, Quận Tân Bình', '27|Trần|Quang|Diệu,|Phường 14,|Quận Tân Bình'],
  ['Quận 3, Thành phố Hồ Chí Minh', 'Quận 3,|Thành phố Hồ Chí Minh'],
  ['27 Long Street, Quận 3, Hồ Chí Minh', '27|Long|Street,|Quận 3,|Hồ Chí Minh'],
  ['from 31 Dec 2026 - 10:01 AM to 07/01/2027 - 22:01.', 'from|31 Dec 2026 - 10:01 AM|to|07/01/2027 - 22:01.'],
  ['to 7\u00a0Jan\u00a02027 - 10:01\u00a0AM.', 'to|7 Jan 2027 - 10:01 AM.'],
  ['3 h, 02:00 PM – 05:00 PM', '3|h,|02:00 PM|–|05:00 PM'],
])('breaks no line within a place, a date or an hour: %s', (text, expected) => {
  expect(breaks(keepTogether(text))).toBe(expected);
});

it('breaks no line within a given name', () => {
  const names = ['Nguyễn Thu Hà', 'Trần Thị Ngọc Lan', 'An Nguyen', 'Siti'];
  expect(names.map(writeName).map(breaks)).toEqual(['Nguyễn|Thu Hà', 'Trần|Thị|Ngọc Lan', 'An|Nguyen', 'Siti']);
});
