import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/industrialCleaning';
import id from '@/texts/id/services/industrialCleaning';
import ko from '@/texts/ko/services/industrialCleaning';
import ms from '@/texts/ms/services/industrialCleaning';
import th from '@/texts/th/services/industrialCleaning';
import vi from '@/texts/vi/services/industrialCleaning';

type IndustrialCleaningTexts = typeof en;
declare module '@/texts/types' {
  interface OwnTexts extends IndustrialCleaningTexts {}
}

addTexts({ en, id, ko, ms, th, vi });
