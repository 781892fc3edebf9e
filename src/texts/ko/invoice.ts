/*
 * Korean texts for requesting a tax invoice with a booking.
 */
import type en from '../en/invoice';
import type { Texts } from '../types';

/**
 * DESCRIPTION_VAT_2_TH asks for a 13-digit taxpayer number besides the company name and email.
 * DESCRIPTION_VAT_4 warns before booking that date and time will be fixed, the same rule
 * CAN_NOT_UPDATE_TASK_HAS_VAT_INVOICE gives when a change is refused.
 */
export default {
  OPTION_VAT_OFFICE_CLEANING: '세금계산서',
  DEMAND_NOW: '세금계산서 요청',
  TITLE_MODAL_DESCRIPTION_VAT: '세금계산서 안내',
  DESCRIPTION_VAT_1: '부가세가 포함된 가격이에요.',
  DESCRIPTION_VAT_2: '사업자등록증에 있는 회사명과 세금계산서를 받을 이메일을 입력해 주세요.',
  DESCRIPTION_VAT_2_TH: '등록된 회사명, 13자리 납세자 번호, 세금계산서를 받을 이메일을 입력해 주세요.',
  DESCRIPTION_VAT_4: '예약 후에는 날짜와 시간을 바꿀 수 없으니 먼저 확인해 주세요.',
  NAME_OF_COMPANY: '회사명',
  TAX_CODE_LABEL: '납세자 번호',
  'INVOICE.KEEP': '다음에도 사용하기',
  'INVOICE.ASK': '이 정보로 요청하기',
  'INVOICE.NONE': '세금계산서 필요 없음',
  'INVOICE.VAT_INCLUDED': '부가세 포함: {{t}}',
} satisfies Texts<typeof en>;
