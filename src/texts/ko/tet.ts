/*
 * Korean texts for booking ahead around Tet, glossed as the Vietnamese new year for Korean
 * readers.
 */
import type en from '../en/tet';
import type { Texts } from '../types';

export default {
  'TET.AHEAD': '뗏 미리 예약',
  'TET.AHEAD_WHY': '베트남 설 전후 좋은 시간은 먼저 마감돼요',
  'TET.INTRODUCTION': '**뗏**(베트남 설) 전후 날짜를 위한 예약이에요.',
  'TET.DAYS': '{{from}}부터 {{to}}까지',
} satisfies Texts<typeof en>;
