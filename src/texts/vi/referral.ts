/*
 * Vietnamese texts for inviting friends with a referral code: sharing it, a three-step guide to
 * the gifts and the list of friends who joined.
 */
import type { Texts } from '@/texts/types';
import type en from '../en/referral';

/**
 * INVITE_ASKER_TEXT_HEAD and INVITE_ASKER_TEXT_TAIL belong around the code: the head ends with
 * "với mã" and the tail goes on with what the code brings, so neither makes sense alone. The
 * FRIEND and FRIENDS counts are separate keys with the same Vietnamese words, so a change to one
 * belongs in its twin.
 */
export default {
  REFERRAL_TITLE: 'Rủ bạn cùng dùng',
  REFERRAL_CODE_DESCRIPTION: 'Gửi mã của bạn, cả hai cùng có quà.',
  YOUR_REFERRAL: 'Mã của {{t}}',
  REFERRAL_OF_YOU: 'Mã của bạn',
  'REFERRAL.COPY': 'Sao chép mã của bạn',
  'REFERRAL.COPIED_TO_SEND': 'Đã sao chép. Bạn dán vào tin nhắn gửi bạn bè nhé.',
  SHARE_NOW: 'Chia sẻ ngay',
  INVITE_ASKER_TEXT_HEAD: 'Mình đặt người giúp việc nhà trên Vindaro. Bạn đăng ký với mã',
  INVITE_ASKER_TEXT_TAIL: 'để nhận quà trị giá {{t}} nhé.',
  TITLE_GUIDE_REFERRAL: 'Cách nhận quà',
  LABEL_STEP_1_REFERRAL: 'Gửi mã của bạn',
  DESCRIPTION_STEP_1_REFERRAL: 'Cho bạn thân, hàng xóm hay chị em.',
  LABEL_STEP_2_REFERRAL: 'Bạn ấy đăng ký với mã này',
  DESCRIPTION_STEP_2_REFERRAL: 'Quà chờ sẵn trong mục Ưu đãi của tôi.',
  LABEL_STEP_3_REFERRAL: 'Bạn ấy đặt lần đầu',
  DESCRIPTION_STEP_3_REFERRAL: 'Công việc hoàn thành là bạn có quà.',
  TITLE_LIST_FRIEND_REFERRAL: 'Bạn bè đã tham gia',
  TOTAL_NUMBER_FRIEND_REFERRAL: '**{{t}}** người bạn đã đăng ký',
  TOTAL_NUMBER_FRIENDS_REFERRAL: '**{{t}}** người bạn đã đăng ký',
  TOTAL_NUMBER_FRIEND_REFERRAL_USED_SERVICE: '**{{t}}** người đã đặt dịch vụ',
  TOTAL_NUMBER_FRIENDS_REFERRAL_USED_SERVICE: '**{{t}}** người đã đặt dịch vụ',
  'REFERRAL.HAS_BOOKED': 'Đã đặt dịch vụ',
  'REFERRAL.NOT_YET': 'Chưa đặt dịch vụ',
  LIST_FRIEND_EMPTY: 'Chưa có ai. Chỉ cần một tin nhắn là có người bạn đầu tiên.',
} satisfies Texts<typeof en>;
