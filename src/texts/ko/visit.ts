/*
 * Korean texts for checking a helper at the door by scanning the booking's QR code. An incomplete
 * code or one from another booking leads to a new scan, while a helper who isn't the booked one
 * leads to a closed door and a call to support. Even a match still asks the customer to compare
 * the face.
 */
import type en from '../en/visit';
import type { Texts } from '../types';

export default {
  HOW_TO_USE: '예약한 헬퍼가 맞나요?',
  QR_CODE_1: '헬퍼에게 이 예약의 QR 코드를 보여 달라고 하세요.',
  QR_CODE_2: '스캔하면 Vindaro에서 보낸 헬퍼인지 바로 알 수 있어요.',
  DO_NOT_SHOW_AGAIN: '다시 보지 않기',
  'QR_CODE.AIM': '코드를 틀 안에 맞춰 주세요',
  'QR_CODE.NO_CAMERA': '지금 카메라를 쓸 수 없어요. 전화 주시면 함께 확인할게요.',
  PLEASE_SCAN_VINDARO_QR: 'Vindaro 헬퍼의 온전한 코드가 아니에요. 다시 보여 달라고 하세요.',
  'QR_CODE.OTHER_BOOKING': '다른 예약의 코드예요',
  'QR_CODE.ASK_FOR_THIS_ONE': '헬퍼에게 이 예약의 코드를 보여 달라고 한 뒤 다시 스캔해 주세요.',
  VERIFIED_WORKER: '예약한 헬퍼가 맞아요',
  'QR_CODE.COMPARE': '얼굴을 확인한 뒤 들어오게 해 주세요.',
  INCORRECT_TASKER: '예약한 헬퍼가 아니에요',
  UNVERIFIED_WORKER: '문을 열지 말고 고객센터로 전화해 주세요.',
  'INDUSTRIAL.LIST_TASK_COMPLETED': '모두 끝났어요.',
  'CHECKLIST.DONE': '완료',
} satisfies Texts<typeof en>;
