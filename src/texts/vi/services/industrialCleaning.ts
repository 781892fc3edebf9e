/*
 * Vietnamese texts for booking industrial cleaning: the kind of place, its condition and area,
 * extra work on glass and floors, the equipment and the conditions of service.
 */
import type en from '../../en/services/industrialCleaning';
import type { Texts } from '../../types';

/**
 * The kit warning keeps the equipment list from reading as a promise, since the team brings only
 * what the job needs. The policy entries set out what the customer must provide or accept, and the
 * sixth asks for the true area because the price depends on it. INDUSTRIAL.HOW_MUCH is for an
 * extra without a quantity and offers two ways out: enter one or deselect the extra.
 */
export default {
  'INDUSTRIAL.CHOOSE_TYPE_SERVICE': 'Bạn cần vệ sinh nơi nào?',
  'INDUSTRIAL.CHOOSE_STATE': 'Hiện trạng thế nào?',
  'INDUSTRIAL.CHOOSE_AREA': 'Diện tích bao nhiêu?',
  'INDUSTRIAL.PLACE': 'Nơi làm',
  'INDUSTRIAL.STATE': 'Hiện trạng',
  'INDUSTRIAL.AREA': 'Diện tích',
  'INDUSTRIAL.PROCESS': 'Quy trình làm việc',
  'INDUSTRIAL.KITS': 'Dụng cụ và nước tẩy rửa',
  'INDUSTRIAL.WARNING_KITS_AND_CHEMICALS': 'Nhóm chỉ mang theo những thứ cần dùng, không phải tất cả danh sách này.',
  'INDUSTRIAL.MORE_OPTION': 'Cần làm thêm gì không?',
  'INDUSTRIAL.ENTER_AREA_GLASSES_CLEANING': 'Kính rộng bao nhiêu?',
  'INDUSTRIAL.ENTER_AREA_FLOOR_CLEANING': 'Sàn rộng bao nhiêu?',
  'INDUSTRIAL.TOTAL_SHORT': 'Thêm khoảng {{t}}',
  'INDUSTRIAL.MORE_SERVICE_DES': 'Bạn có thiết bị nào cần vệ sinh không? Bạn đánh dấu trước, đặt xong sẽ thấy ngay.',
  'INDUSTRIAL.CONDITIONS_FOR_USING': 'Điều kiện vệ sinh công nghiệp',
  'INDUSTRIAL.POLICY_CONTENT_1': 'Người đủ quyền quyết định có mặt khi nhóm đến và khi làm xong.',
  'INDUSTRIAL.POLICY_CONTENT_2': 'Có sẵn điện và nước.',
  'INDUSTRIAL.POLICY_CONTENT_3': 'Đồ quý và dễ vỡ đã được cất trước.',
  'INDUSTRIAL.POLICY_CONTENT_4': 'Nhóm chỉ dời đồ đạc nhẹ.',
  'INDUSTRIAL.POLICY_CONTENT_5': 'Đá marble, gỗ mộc và bề mặt dễ hỏng được nêu trong ghi chú.',
  'INDUSTRIAL.POLICY_CONTENT_6': 'Diện tích bạn nhập là diện tích thật, vì giá tính theo đó.',
  'INDUSTRIAL.POLICY_CONTENT_7': 'Bạn cùng nhóm kiểm tra trước khi nhóm về.',
  'INDUSTRIAL.HOW_MUCH': 'Bạn nhập thêm số lượng, hoặc bỏ chọn mục này nhé.',
} satisfies Texts<typeof en>;
