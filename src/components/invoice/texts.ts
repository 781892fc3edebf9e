/*
 * Loaded for its effect alone: adds the invoice texts in six languages to the translations.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/invoice';
import id from '@/texts/id/invoice';
import ko from '@/texts/ko/invoice';
import ms from '@/texts/ms/invoice';
import th from '@/texts/th/invoice';
import vi from '@/texts/vi/invoice';

addTexts({ en, id, ko, ms, th, vi });
