/*
 * Registers the cleaning texts in six languages when imported, so the import alone is enough.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/cleaning';
import id from '@/texts/id/services/cleaning';
import ko from '@/texts/ko/services/cleaning';
import ms from '@/texts/ms/services/cleaning';
import th from '@/texts/th/services/cleaning';
import vi from '@/texts/vi/services/cleaning';

addTexts({ en, id, ko, ms, th, vi });
