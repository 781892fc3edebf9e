/*
 * Adds the deep cleaning texts in six languages as a side effect of the import, so it exports
 * nothing.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/deepCleaning';
import id from '@/texts/id/services/deepCleaning';
import ko from '@/texts/ko/services/deepCleaning';
import ms from '@/texts/ms/services/deepCleaning';
import th from '@/texts/th/services/deepCleaning';
import vi from '@/texts/vi/services/deepCleaning';

addTexts({ en, id, ko, ms, th, vi });
