/*
 * Registers the taskers' texts in six languages as a side effect of being imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/taskers';
import id from '@/texts/id/taskers';
import ko from '@/texts/ko/taskers';
import ms from '@/texts/ms/taskers';
import th from '@/texts/th/taskers';
import vi from '@/texts/vi/taskers';

addTexts({ en, id, ko, ms, th, vi });
