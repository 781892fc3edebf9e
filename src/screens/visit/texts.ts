import { addTexts } from '@/lib/translations';
import en from '@/texts/en/visit';
import id from '@/texts/id/visit';
import ko from '@/texts/ko/visit';
import ms from '@/texts/ms/visit';
import th from '@/texts/th/visit';
import vi from '@/texts/vi/visit';

type VisitTexts = typeof en;
declare module '@/texts/types' {
  interface OwnTexts extends VisitTexts {}
}

addTexts({ en, id, ko, ms, th, vi });
