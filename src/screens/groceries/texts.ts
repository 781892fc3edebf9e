/*
 * Registers the grocery words in six languages with the shared translations, as an effect of being
 * imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/groceries';
import id from '@/texts/id/services/groceries';
import ko from '@/texts/ko/services/groceries';
import ms from '@/texts/ms/services/groceries';
import th from '@/texts/th/services/groceries';
import vi from '@/texts/vi/services/groceries';

addTexts({ en, id, ko, ms, th, vi });
