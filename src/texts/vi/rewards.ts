/*
 * Vietnamese texts for exchanging points for rewards and for sending a Lunar New Year envelope to
 * a favorite tasker.
 */
import type { Texts } from '@/texts/types';
import type en from '../en/rewards';

/**
 * In GET_GIFT_NOT_ENOUGH the second placeholder comes first: {{t2}} is the balance and {{t1}} the
 * shortfall. With 30 points held and 50 needed, t2 is 30 and t1 is 20, and swapping them would
 * state wrong amounts. In REWARDS.PRICE_CHANGED, {{t}} is the whole new cost, not the difference.
 */
export default {
  REDEEM: 'Đổi điểm',
  DISCOUNT_REWARD: 'Giảm',
  'REWARDS.DAYS': '{{t}} ngày',
  CONFIRED_GET_GIFT_TITLE: 'Đổi ưu đãi này',
  CONFIRED_GET_GIFT: 'Ưu đãi này cần {{t}} zuPoint.',
  GET_GIFT_NOT_ENOUGH: 'Bạn có {{t2}} zuPoint, cần thêm {{t1}} nữa. Mỗi lần đặt đều được cộng điểm.',
  'REWARDS.PRICE_CHANGED': 'Giá vừa thay đổi. Ưu đãi này giờ cần {{t}} zuPoint.',
  'LI_XI_TET.TITLE': 'Chúc mừng năm mới',
  'LI_XI_TET.DESCRIPTION': 'Gửi Tasker một bao lì xì nhé.',
  'LI_XI_TET.SEND': 'Gửi lì xì',
  'LI_XI_TET.MORE': 'Đổi điểm lấy thêm',
  'LI_XI_TET.GIVE': 'Gửi cho Tasker',
  'LI_XI_TET.CONFIRMED': 'Chọn bao lì xì',
  'LI_XI_TET.COMPLETED': 'Đã gửi lì xì',
  'LI_XI_TET.THANKS': 'Cảm ơn bao lì xì của bạn!',
  'LI_XI_TET.ENVELOPE': 'Trong bao lì xì: {{t}}',
  'LI_XI_TET.TITLE_REDEEM': 'Lì xì',
  'LI_XI_TET.GIFT_GONE': 'Bao lì xì này đã được gửi rồi.',
  'LI_XI_TET.CONTENT_CONFIRM': 'Bạn muốn gửi cho ai?',
  'LI_XI_TET.CONTENT_EMPTY': 'Lì xì dành cho Tasker yêu thích. Bạn thêm một người trước nhé.',
  'LI_XI_TET.ADD_TASKER': 'Thêm Tasker yêu thích',
  'LI_XI_TET.CONTENT_BANNER': 'Chúc Tết bằng một bao lì xì',
  'LI_XI_TET.LI_XI_NOW': 'Gửi ngay',
} satisfies Texts<typeof en>;
