import { addTexts } from '@/lib/translations';
import en from '@/texts/en/games/wheel';
import id from '@/texts/id/games/wheel';
import ko from '@/texts/ko/games/wheel';
import ms from '@/texts/ms/games/wheel';
import th from '@/texts/th/games/wheel';
import vi from '@/texts/vi/games/wheel';

type WheelTexts = typeof en;
declare module '@/texts/types' {
  interface OwnTexts extends WheelTexts {}
}

addTexts({ en, id, ko, ms, th, vi });
