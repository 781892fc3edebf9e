/*
 * Adds the cooking texts in six languages on import, so modules that show them import it for that
 * effect.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/homeCooking';
import id from '@/texts/id/services/homeCooking';
import ko from '@/texts/ko/services/homeCooking';
import ms from '@/texts/ms/services/homeCooking';
import th from '@/texts/th/services/homeCooking';
import vi from '@/texts/vi/services/homeCooking';

addTexts({ en, id, ko, ms, th, vi });
