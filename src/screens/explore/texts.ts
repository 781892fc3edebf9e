import { addTexts } from '@/lib/translations';
import en from '@/texts/en/explore';
import id from '@/texts/id/explore';
import ko from '@/texts/ko/explore';
import ms from '@/texts/ms/explore';
import th from '@/texts/th/explore';
import vi from '@/texts/vi/explore';

type ExploreTexts = typeof en;
declare module '@/texts/types' {
  interface OwnTexts extends ExploreTexts {}
}

addTexts({ en, id, ko, ms, th, vi });
