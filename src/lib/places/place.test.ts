import { writePlace } from './place';

it.each([
  ['101', 'Sunrise City, Thủ Đức', '101, Sunrise City, Thủ Đức'],
  ['27', '27 Trần Quang Diệu, Thủ Đức', '27 Trần Quang Diệu, Thủ Đức'],
  [undefined, 'Kỳ Đồng, Thủ Đức', 'Kỳ Đồng, Thủ Đức'],
])('names the door %s of %s once', (description, address, written) => {
  expect(writePlace({ description, address })).toBe(written);
});
