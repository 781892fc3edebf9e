/*
 * Korean texts for laundry that is collected, washed and returned, with its times, prices and
 * fees.
 */
import type en from '../../en/services/laundry';
import type { Texts } from '../../types';

/**
 * The return time has to be later than the collection time. A quick return costs extra: t1 = 24
 * and t2 = 30 announce 30% more within 24 hours, while the _ID variant takes hour and fee instead.
 * Unlisted items are priced at collection, so LAUNDRY.WORDS_ALONE asks for at least one listed
 * item too.
 */
export default {
  'LAUNDRY.WHAT_TO_WASH': '무엇을 세탁할까요?',
  'LAUNDRY.NOT_LISTED': '목록에 없는 것이 있나요?',
  PLACE_HOLDER_OTHER_LAUNDRY: '무엇인지, 어떻게 세탁할지 적어 주세요',
  LAUNDRY_OTHER_DESCRIPTION: '가격은 수거할 때 헬퍼가 알려 드려요.',
  LAUNDRY_COMPENSATION_TEXT: '분실이나 손상이 있으면 24시간 안에 알려 주세요.',
  LAUNDRY_PROCESS_TITLE: '이렇게 세탁해요',
  SV_LR_SCR3_DATE_TIME_COLLECTION_TITLE: '언제 수거할까요?',
  SV_LR_SCR3_DATE_TIME_COLLECTION_TIME: '수거 시간',
  SV_LR_SCR3_DATE_TIME_RECEIPT_TITLE: '언제 돌려드릴까요?',
  SV_LR_SCR3_DATE_TIME_RECEIPT_TIME: '반환 시간',
  STEP3_LAUDRY_ERROR_TIME: '반환 시간은 수거 시간보다 늦게 선택해 주세요.',
  POST_LAUNDRY_TASK_IN_DAY: '{{t1}}시간 안에 반환하면 {{t2}}% 추가돼요.',
  POST_LAUNDRY_TASK_IN_DAY_ID: '{{hour}}시간 안에 반환하면 추가 요금이 있어요: {{fee}}',
  DAY_OF_DELIVERY: '수거일',
  DAY_OF_RECEIPT: '반환일',
  NOTE_CHECK_CLOTHES_LAUNDRY: '수거할 때 헬퍼와 함께 세탁물을 세어 주세요.',
  'LAUNDRY.WEIGHT': '{{t}}\u00a0kg',
  INCLUDE_FEE_SHIP: '수거·반환비 포함',
  LAUNDRY_EMERGENCY_FEE: '빠른 반환 추가 요금: {{cost}}',
  SV_LR_SCR4_CONFIRM_POPUP_NOTE_HOLDER: '약한 옷감, 얼룩, 섬유유연제 빼기…',
  'LAUNDRY.LEAST': '{{t}}부터',
  'LAUNDRY.WORDS_ALONE': '목록에서도 하나 이상 선택해 주세요. 이것만으로는 아직 가격이 없어요.',
} satisfies Texts<typeof en>;
