/*
 * Adds the laundry texts in six languages to the translations when it is imported, and exports
 * nothing.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/laundry';
import id from '@/texts/id/services/laundry';
import ko from '@/texts/ko/services/laundry';
import ms from '@/texts/ms/services/laundry';
import th from '@/texts/th/services/laundry';
import vi from '@/texts/vi/services/laundry';

addTexts({ en, id, ko, ms, th, vi });
