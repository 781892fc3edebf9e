/*
 * Korean texts for cleaning with professional equipment: the place, its condition and area, extra
 * work, tools and the terms of use.
 */
import type en from '../../en/services/industrialCleaning';
import type { Texts } from '../../types';

/**
 * The POLICY_CONTENT entries tell customers what they have to provide, such as water, power and
 * someone able to decide at arrival and at the end. The real area matters because the price
 * follows it. MORE_SERVICE_DES promises only that marked appliances are shown again after booking,
 * so marking one isn't presented as ordering it.
 */
export default {
  'INDUSTRIAL.CHOOSE_TYPE_SERVICE': '어디를 청소할까요?',
  'INDUSTRIAL.CHOOSE_STATE': '지금 상태가 어떤가요?',
  'INDUSTRIAL.CHOOSE_AREA': '얼마나 큰가요?',
  'INDUSTRIAL.PLACE': '장소',
  'INDUSTRIAL.STATE': '상태',
  'INDUSTRIAL.AREA': '면적',
  'INDUSTRIAL.PROCESS': '작업 방법',
  'INDUSTRIAL.KITS': '청소 도구와 세제',
  'INDUSTRIAL.WARNING_KITS_AND_CHEMICALS': '장소에 필요한 것만 챙겨 와요.',
  'INDUSTRIAL.MORE_OPTION': '더 필요한 게 있나요?',
  'INDUSTRIAL.ENTER_AREA_GLASSES_CLEANING': '유리 면적이 얼마나 되나요?',
  'INDUSTRIAL.ENTER_AREA_FLOOR_CLEANING': '바닥 면적이 얼마나 되나요?',
  'INDUSTRIAL.TOTAL_SHORT': '약 {{t}} 추가',
  'INDUSTRIAL.MORE_SERVICE_DES': '청소할 가전도 있나요? 표시해 두면 예약한 뒤 다시 보여 드려요.',
  'INDUSTRIAL.CONDITIONS_FOR_USING': '전문 장비 청소 이용 조건',
  'INDUSTRIAL.POLICY_CONTENT_1': '팀이 도착할 때와 끝날 때 결정할 수 있는 분이 계셔야 해요.',
  'INDUSTRIAL.POLICY_CONTENT_2': '물과 전기를 쓸 수 있어야 해요.',
  'INDUSTRIAL.POLICY_CONTENT_3': '귀중품과 깨지기 쉬운 물건은 미리 치워 주세요.',
  'INDUSTRIAL.POLICY_CONTENT_4': '팀은 가벼운 가구만 옮겨요.',
  'INDUSTRIAL.POLICY_CONTENT_5': '대리석, 원목처럼 약한 표면은 메모에 적어 주세요.',
  'INDUSTRIAL.POLICY_CONTENT_6': '요금은 면적에 따라 달라지니 실제 면적을 입력해 주세요.',
  'INDUSTRIAL.POLICY_CONTENT_7': '팀이 떠나기 전에 결과를 함께 확인해 주세요.',
  'INDUSTRIAL.HOW_MUCH': '수량을 입력하거나 선택을 해제해 주세요.',
} satisfies Texts<typeof en>;
