/*
 * Korean texts for building a list of washing machines to clean, which needs at least one entry.
 * {{number}} has to match between MACHINE and WASHING_MACHINE.REMOVE, or the button would name
 * another machine.
 */
import type en from '../../en/services/washingMachine';
import type { Texts } from '../../types';

export default {
  CHOOSE_WASHING_MACHINE: '어떤 세탁기를 청소할까요?',
  WEIGHT_OF_WASHING_TUB: '용량이 얼마인가요?',
  'WASHING_MACHINE.ADD': '이 세탁기 추가',
  'WASHING_MACHINE.NONE_YET': '세탁기를 1대 이상 추가해 주세요.',
  LIST_WASHING_MACHINE: '선택한 세탁기',
  MACHINE: '세탁기 {{number}}',
  'WASHING_MACHINE.REMOVE': '세탁기 {{number}} 빼기',
  WASHING_MACHINE_PROCESS: '{{type}} 세탁기 청소 과정',
} satisfies Texts<typeof en>;
