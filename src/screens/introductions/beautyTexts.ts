/*
 * Registers the beauty care texts in six languages on import; IntroBeautyCare imports it for that
 * effect alone.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/beautyCare';
import id from '@/texts/id/services/beautyCare';
import ko from '@/texts/ko/services/beautyCare';
import ms from '@/texts/ms/services/beautyCare';
import th from '@/texts/th/services/beautyCare';
import vi from '@/texts/vi/services/beautyCare';

addTexts({ en, id, ko, ms, th, vi });
