/*
 * Adds the beauty texts in six languages as a side effect of being imported; it exports nothing.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/beauty';
import id from '@/texts/id/services/beauty';
import ko from '@/texts/ko/services/beauty';
import ms from '@/texts/ms/services/beauty';
import th from '@/texts/th/services/beauty';
import vi from '@/texts/vi/services/beauty';

addTexts({ en, id, ko, ms, th, vi });
