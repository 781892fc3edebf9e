/*
 * Korean texts for booking disinfection: the kind of place, its area, how the work proceeds and
 * how to prepare.
 */
import type en from '../../en/services/disinfection';
import type { Texts } from '../../types';

/**
 * The ASK_1_ entries are steps in working order, from arriving in protective clothing to checking
 * the rooms with the customer, so a reordering changes what is promised. The ASK_2_ entries run
 * from clearing food away beforehand to airing the room afterwards.
 */
export default {
  DISINFECTION_SERVICE_PT_AREA: '공간이 얼마나 넓은가요?',
  DISINFECTION_SERVICE_CHOOSE_PLACE: '어떤 곳인가요?',
  DISINFECTION_SERVICE_PLACE: '장소',
  DISINFECTION_SERVICE_AREA: '넓이',
  DISINFECTION_SERVICE_ASK_1: '소독 과정',
  DISINFECTION_SERVICE_ASK_1_1: '보호복을 입고 방문',
  DISINFECTION_SERVICE_ASK_1_2: '젖으면 안 되는 가구 덮기',
  DISINFECTION_SERVICE_ASK_1_3: '바닥, 벽, 가구에 미세하게 분사',
  DISINFECTION_SERVICE_ASK_1_4: '손잡이와 스위치 닦기',
  DISINFECTION_SERVICE_ASK_1_5: '욕실과 주방은 한 번 더 소독',
  DISINFECTION_SERVICE_ASK_1_6: '한 시간쯤 말리기',
  DISINFECTION_SERVICE_ASK_1_7: '고객님과 함께 방마다 확인',
  DISINFECTION_SERVICE_ASK_2: '작업 전과 후',
  DISINFECTION_SERVICE_ASK_2_1: '음식, 그릇, 칫솔 치우기',
  DISINFECTION_SERVICE_ASK_2_2: '책상과 선반 비우기',
  DISINFECTION_SERVICE_ASK_2_3: '아이와 반려동물은 잠시 다른 곳으로',
  DISINFECTION_SERVICE_ASK_2_4: '작업이 끝나고 한 시간 뒤에 들어가기',
  DISINFECTION_SERVICE_ASK_2_5: '방을 쓰기 전에 창문 열기',
} satisfies Texts<typeof en>;
