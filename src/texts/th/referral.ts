/*
 * Supplies the Thai wording for inviting friends: sharing a code, the three steps to a gift and
 * the list of friends who came. The English table is imported as a type, so it is erased at build
 * time and serves to check the keys.
 */
import type { Texts } from '@/texts/types';
import type en from '../en/referral';

/**
 * INVITE_ASKER_TEXT_HEAD ends with "sign up with the code" and TAIL goes on with "and get a gift
 * worth {{t}}", so the code belongs between them. The FRIEND and FRIENDS keys read the same
 * because Thai nouns have no plural, yet the check needs both.
 */
export default {
  REFERRAL_TITLE: 'ชวนเพื่อนมาด้วยกัน',
  REFERRAL_CODE_DESCRIPTION: 'แชร์รหัสของคุณ รับของขวัญทั้งคู่',
  YOUR_REFERRAL: 'รหัสของ {{t}}',
  REFERRAL_OF_YOU: 'รหัสของคุณ',
  'REFERRAL.COPY': 'คัดลอกรหัสของคุณ',
  'REFERRAL.COPIED_TO_SEND': 'คัดลอกแล้ว วางในข้อความถึงเพื่อนได้เลย',
  SHARE_NOW: 'แชร์เลย',
  INVITE_ASKER_TEXT_HEAD: 'เราจองคนช่วยดูแลบ้านกับ Vindaro สมัครด้วยรหัส',
  INVITE_ASKER_TEXT_TAIL: 'แล้วรับของขวัญมูลค่า {{t}} ได้เลย',
  TITLE_GUIDE_REFERRAL: 'รับของขวัญอย่างไร',
  LABEL_STEP_1_REFERRAL: 'ส่งรหัสของคุณ',
  DESCRIPTION_STEP_1_REFERRAL: 'ให้เพื่อน เพื่อนบ้าน หรือพี่น้อง',
  LABEL_STEP_2_REFERRAL: 'เพื่อนสมัครด้วยรหัสนี้',
  DESCRIPTION_STEP_2_REFERRAL: 'ของขวัญของเพื่อนรออยู่ในของรางวัลของฉัน',
  LABEL_STEP_3_REFERRAL: 'เพื่อนจองครั้งแรก',
  DESCRIPTION_STEP_3_REFERRAL: 'งานเสร็จเมื่อไร ของขวัญของคุณก็มาถึง',
  TITLE_LIST_FRIEND_REFERRAL: 'เพื่อนที่มาแล้ว',
  TOTAL_NUMBER_FRIEND_REFERRAL: 'เพื่อนสมัครแล้ว **{{t}}** คน',
  TOTAL_NUMBER_FRIENDS_REFERRAL: 'เพื่อนสมัครแล้ว **{{t}}** คน',
  TOTAL_NUMBER_FRIEND_REFERRAL_USED_SERVICE: 'จองแล้ว **{{t}}** คน',
  TOTAL_NUMBER_FRIENDS_REFERRAL_USED_SERVICE: 'จองแล้ว **{{t}}** คน',
  'REFERRAL.HAS_BOOKED': 'จองแล้ว',
  'REFERRAL.NOT_YET': 'ยังไม่ได้จอง',
  LIST_FRIEND_EMPTY: 'ยังไม่มีใคร ส่งข้อความหาเพื่อนคนแรกกันเลย',
} satisfies Texts<typeof en>;
