/*
 * Pins how a saved place is written in one line, with the door number in front unless the street
 * already carries it.
 */
import { writePlace, writeStreet } from './place';

// Door "2" still goes before "No. 24": the number after "No." is compared whole, not by its
// beginning.
it.each([
  ['101', 'Sunrise City, Thủ Đức', '101, Sunrise City, Thủ Đức'],
  ['27', '27 Trần Quang Diệu, Thủ Đức', '27 Trần Quang Diệu, Thủ Đức'],
  ['24', 'Jl. Wijaya I No. 24, Kebayoran Baru', 'Jl. Wijaya I No. 24, Kebayoran Baru'],
  ['2', 'Jl. Wijaya I No. 24, Kebayoran Baru', '2, Jl. Wijaya I No. 24, Kebayoran Baru'],
  [undefined, 'Kỳ Đồng, Thủ Đức', 'Kỳ Đồng, Thủ Đức'],
])('names the door %s of %s once', (description, address, written) => {
  expect(writePlace({ description, address })).toBe(written);
});

it('tells flats apart by their door, also where only the street has room', () => {
  const flat = {
    description: '12.08',
    shortAddress: '208 Nguyễn Hữu Cảnh',
    address: '208 Nguyễn Hữu Cảnh, Bình Thạnh',
  };
  expect(writeStreet(flat)).toBe('12.08, 208 Nguyễn Hữu Cảnh');
});
