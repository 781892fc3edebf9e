/*
 * Registers the complaint texts in six languages as a side effect of being imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/complaint';
import id from '@/texts/id/complaint';
import ko from '@/texts/ko/complaint';
import ms from '@/texts/ms/complaint';
import th from '@/texts/th/complaint';
import vi from '@/texts/vi/complaint';

addTexts({ en, id, ko, ms, th, vi });
