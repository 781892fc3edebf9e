/*
 * Korean texts for deep cleaning, where the home's size sets the crew and hours. Between two sizes
 * the customer is told to take the larger. The _ID warning adds that forming a team can take
 * longer on busy days.
 */
import type en from '../../en/services/deepCleaning';
import type { Texts } from '../../types';

export default {
  'DEEP_CLEANING.HOW_LARGE': '집이 얼마나 넓은가요?',
  'DEEP_CLEANING.OTHER_HOMES': '아직 서비스하지 않는 주거 형태예요. 다른 주소를 선택해 주세요.',
  DURATION_DESCRIPTION: '넓이에 따라 인원과 시간이 정해져요. 두 크기 사이라면 큰 쪽을 골라 주세요.',
  TIP_DEEP_CLEANING: '작은 물건과 귀중품은 미리 치워 주세요. 구석구석 청소할 수 있어요.',
  WARNING_DEEP_CLEANING: '예약이 많은 날에는 요금이 조금 오를 수 있어요.',
  WARNING_DEEP_CLEANING_ID: '예약이 많은 날에는 요금이 조금 오르고 팀을 구성하는 데 시간이 더 걸릴 수 있어요.',
} satisfies Texts<typeof en>;
