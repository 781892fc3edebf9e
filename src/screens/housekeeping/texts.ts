/*
 * Registers the housekeeping texts of six languages with the translations when the module is
 * imported; it exports nothing.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/housekeeping';
import id from '@/texts/id/services/housekeeping';
import ko from '@/texts/ko/services/housekeeping';
import ms from '@/texts/ms/services/housekeeping';
import th from '@/texts/th/services/housekeeping';
import vi from '@/texts/vi/services/housekeeping';

addTexts({ en, id, ko, ms, th, vi });
