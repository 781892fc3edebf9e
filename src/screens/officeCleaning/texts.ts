/*
 * Adds the office cleaning texts in six languages to the shared translations, as an effect of
 * being imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/officeCleaning';
import id from '@/texts/id/services/officeCleaning';
import ko from '@/texts/ko/services/officeCleaning';
import ms from '@/texts/ms/services/officeCleaning';
import th from '@/texts/th/services/officeCleaning';
import vi from '@/texts/vi/services/officeCleaning';

addTexts({ en, id, ko, ms, th, vi });
