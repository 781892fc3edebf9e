/*
 * Vietnamese texts for booking a massage for one or two people: the package and length, who should
 * come and the wait for a therapist.
 */
import type en from '../../en/services/massage';
import type { Texts } from '../../types';

/**
 * The gender choices come in two sets, single ones for one therapist and pairs for two. In the
 * FAV_TASKER warning, {{t}} is the least number of hours ahead: with 2, a booking made at 9:00 has
 * to start at 11:00 or later. Its wording speaks of a therapist, although the key speaks of a
 * tasker.
 */
export default {
  'MASSAGE.NUMBER_OF_CUSTOMER': 'Đặt cho mấy người?',
  'MASSAGE.CHOOSE_SERVICE_DESCRIPTION': 'Kỹ thuật viên mang theo đủ đồ cần dùng.',
  'MASSAGE.CHOOSE_LENGTH': 'Bạn mở gói massage đã chọn để chọn thời lượng nhé.',
  'MASSAGE.CHOOSE_FOR_YOUR_PARTNER': 'Người thứ hai chọn gì?',
  'MASSAGE.CHOOSE_SERVICE_FOR_PARTNER_DESCRIPTION': 'Có thể chọn gói massage khác.',
  'MASSAGE.SAME_YOUR_PARTNER': 'Cả hai giống nhau',
  'MASSAGE.CHOOSE_GENDER_THERAPIST': 'Bạn muốn ai đến?',
  'MASSAGE.CHOOSE_GENDER_THERAPIST_DESCRIPTION': 'Nếu bạn chọn, có thể mất thêm thời gian để tìm người.',
  'MASSAGE.MALE': 'Nam',
  'MASSAGE.FEMALE': 'Nữ',
  'MASSAGE.RANDOM': 'Ai cũng được',
  'MASSAGE.BOTH_MALE': 'Hai nam',
  'MASSAGE.BOTH_FEMALE': 'Hai nữ',
  'MASSAGE.MALE_AND_FEMALE': 'Một nam, một nữ',
  'MASSAGE.PICTURES': 'Hình ảnh',
  'MASSAGE.BENEFIT': 'Tốt cho',
  'MASSAGE.ACCESSORIES': 'Kỹ thuật viên mang theo',
  'MASSAGE.WORKING_PROCESS': 'Các bước thực hiện',
  'MASSAGE.THERAPIST': 'Kỹ thuật viên',
  'MASSAGE.PRICE': 'Giá',
  'MASSAGE.WHO_COMES': 'Người đến',
  'MASSAGE.WAITING_TASKER_ACCEPT': 'Đang chờ kỹ thuật viên nhận việc',
  'FAV_TASKER.WARNING_BOOKING_WITH_FAV_TASKER':
    'Kỹ thuật viên cần thời gian để trả lời. Bạn chọn giờ bắt đầu sau ít nhất {{t}} giờ nữa nhé.',
} satisfies Texts<typeof en>;
