import type { Hashtag } from '@/lib/records/campaigns.ts';

/** Stands for posts about everything. */
export const DEFAULT_TAG: Hashtag = {
  _id: 'DEFAULT_TAG',
  text: { vi: 'Đề xuất', en: 'Suggestions', ko: '추천', th: 'แนะนำ', id: 'Saran', ms: 'Cadangan' },
};
