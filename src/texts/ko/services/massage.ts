/*
 * Korean texts for booking a massage for one or two people: treatment, length, therapist's gender
 * and the visit itself.
 */
import type en from '../../en/services/massage';
import type { Texts } from '../../types';

/**
 * The partner texts concern the second person, who may take the same massage or another. A gender
 * preference may lengthen the search, which the description says up front.
 * FAV_TASKER.WARNING_BOOKING_WITH_FAV_TASKER counts from now: with t = 3 at 10:00, the start has
 * to be 13:00 or later.
 */
export default {
  'MASSAGE.NUMBER_OF_CUSTOMER': '몇 분이 받으세요?',
  'MASSAGE.CHOOSE_SERVICE_DESCRIPTION': '테라피스트가 필요한 것을 챙겨 와요.',
  'MASSAGE.CHOOSE_LENGTH': '선택한 마사지를 열어 이용 시간을 골라 주세요.',
  'MASSAGE.CHOOSE_FOR_YOUR_PARTNER': '다른 한 분은요?',
  'MASSAGE.CHOOSE_SERVICE_FOR_PARTNER_DESCRIPTION': '다른 마사지를 골라도 돼요.',
  'MASSAGE.SAME_YOUR_PARTNER': '두 분 모두 같게',
  'MASSAGE.CHOOSE_GENDER_THERAPIST': '누가 오면 좋을까요?',
  'MASSAGE.CHOOSE_GENDER_THERAPIST_DESCRIPTION': '원하는 분이 있으면 찾는 데 시간이 더 걸릴 수 있어요.',
  'MASSAGE.MALE': '남성',
  'MASSAGE.FEMALE': '여성',
  'MASSAGE.RANDOM': '상관없음',
  'MASSAGE.BOTH_MALE': '남성 2명',
  'MASSAGE.BOTH_FEMALE': '여성 2명',
  'MASSAGE.MALE_AND_FEMALE': '남성 1명, 여성 1명',
  'MASSAGE.PICTURES': '이런 모습이에요',
  'MASSAGE.BENEFIT': '이런 점이 좋아요',
  'MASSAGE.ACCESSORIES': '테라피스트가 가져오는 것',
  'MASSAGE.WORKING_PROCESS': '진행 순서',
  'MASSAGE.THERAPIST': '테라피스트',
  'MASSAGE.PRICE': '요금',
  'MASSAGE.WHO_COMES': '방문하는 분',
  'MASSAGE.WAITING_TASKER_ACCEPT': '테라피스트의 수락을 기다리는 중',
  'FAV_TASKER.WARNING_BOOKING_WITH_FAV_TASKER':
    '테라피스트가 답할 시간이 필요해요. 지금부터 {{t}}시간 이후로 시작 시간을 골라 주세요.',
} satisfies Texts<typeof en>;
