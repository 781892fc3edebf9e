/*
 * Imported for its effect: loading it adds the rebooking texts in six languages.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/rebooking';
import id from '@/texts/id/rebooking';
import ko from '@/texts/ko/rebooking';
import ms from '@/texts/ms/rebooking';
import th from '@/texts/th/rebooking';
import vi from '@/texts/vi/rebooking';

addTexts({ en, id, ko, ms, th, vi });
