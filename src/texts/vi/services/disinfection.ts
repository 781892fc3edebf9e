/*
 * Vietnamese texts for booking disinfection: the place and area, how the team works and what the
 * customer does before and after.
 */
import type en from '../../en/services/disinfection';
import type { Texts } from '../../types';

/**
 * ASK_1 and ASK_2 are headings, and the numbered entries under them follow the order of events.
 * ASK_2_1 to ASK_2_3 come before spraying, ASK_2_4 and ASK_2_5 after it. The hour of drying in
 * ASK_1_6 and the hour to stay away in ASK_2_4 go together, so change them together.
 */
export default {
  DISINFECTION_SERVICE_PT_AREA: 'Diện tích bao nhiêu?',
  DISINFECTION_SERVICE_CHOOSE_PLACE: 'Bạn cần khử khuẩn nơi nào?',
  DISINFECTION_SERVICE_PLACE: 'Nơi phun',
  DISINFECTION_SERVICE_AREA: 'Diện tích',
  DISINFECTION_SERVICE_ASK_1: 'Vindaro khử khuẩn thế nào',
  DISINFECTION_SERVICE_ASK_1_1: 'Nhóm Tasker mặc đồ bảo hộ',
  DISINFECTION_SERVICE_ASK_1_2: 'Che đồ đạc cần giữ khô',
  DISINFECTION_SERVICE_ASK_1_3: 'Phun sương mịn lên sàn, tường và đồ đạc',
  DISINFECTION_SERVICE_ASK_1_4: 'Lau tay nắm cửa và công tắc',
  DISINFECTION_SERVICE_ASK_1_5: 'Phun thêm một lượt ở bếp và phòng tắm',
  DISINFECTION_SERVICE_ASK_1_6: 'Chờ khô khoảng một giờ',
  DISINFECTION_SERVICE_ASK_1_7: 'Kiểm tra từng phòng cùng bạn',
  DISINFECTION_SERVICE_ASK_2: 'Trước và sau khi phun',
  DISINFECTION_SERVICE_ASK_2_1: 'Cất thức ăn, chén dĩa và bàn chải đánh răng',
  DISINFECTION_SERVICE_ASK_2_2: 'Dọn trống bàn và kệ',
  DISINFECTION_SERVICE_ASK_2_3: 'Đưa trẻ nhỏ và thú cưng đi chỗ khác',
  DISINFECTION_SERVICE_ASK_2_4: 'Quay lại sau khi phun xong một giờ',
  DISINFECTION_SERVICE_ASK_2_5: 'Mở cửa sổ trước khi dùng phòng',
} satisfies Texts<typeof en>;
