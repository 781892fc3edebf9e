import { addTexts } from '@/lib/translations';
import en from '@/texts/en/dateOptions';
import id from '@/texts/id/dateOptions';
import ko from '@/texts/ko/dateOptions';
import ms from '@/texts/ms/dateOptions';
import th from '@/texts/th/dateOptions';
import vi from '@/texts/vi/dateOptions';

type DateOptionTexts = typeof en;
declare module '@/texts/types' {
  interface OwnTexts extends DateOptionTexts {}
}

addTexts({ en, id, ko, ms, th, vi });
