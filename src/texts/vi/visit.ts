/*
 * Vietnamese wording for checking at the door, by scanning a QR code, whether the person is the
 * customer's Tasker. Separate texts cover an incomplete code, another job's code, a match and a
 * mismatch.
 */
import type en from '../en/visit';
import type { Texts } from '../types';

/**
 * A match still asks the customer to compare faces before inviting the person in, while
 * UNVERIFIED_WORKER says to keep the door shut and call.
 */
export default {
  HOW_TO_USE: 'Đây có phải Tasker của bạn?',
  QR_CODE_1: 'Bạn nhờ Tasker mở mã QR của công việc này nhé.',
  QR_CODE_2: 'Quét mã để biết đúng người Vindaro cử đến hay không.',
  DO_NOT_SHOW_AGAIN: 'Không hiện lại nữa',
  'QR_CODE.AIM': 'Đưa mã vào trong khung',
  'QR_CODE.NO_CAMERA': 'Hiện chưa dùng được máy ảnh. Bạn gọi cho Vindaro để kiểm tra nhé.',
  PLEASE_SCAN_VINDARO_QR: 'Đây chưa phải mã đầy đủ của Tasker Vindaro. Bạn nhờ họ mở lại mã nhé.',
  'QR_CODE.OTHER_BOOKING': 'Đây là mã của một công việc khác',
  'QR_CODE.ASK_FOR_THIS_ONE': 'Bạn nhờ Tasker mở mã của công việc này rồi quét lại nhé.',
  VERIFIED_WORKER: 'Đúng là Tasker của bạn',
  'QR_CODE.COMPARE': 'Bạn so khuôn mặt rồi mời vào nhà nhé.',
  INCORRECT_TASKER: 'Đây không phải Tasker của bạn',
  UNVERIFIED_WORKER: 'Bạn đừng mở cửa. Gọi ngay cho Vindaro nhé.',
  'INDUSTRIAL.LIST_TASK_COMPLETED': 'Mọi việc đã xong.',
  'CHECKLIST.DONE': 'đã xong',
} satisfies Texts<typeof en>;
