/*
 * Registers the year-end texts of six languages as a side effect of being imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/yearEnd';
import id from '@/texts/id/yearEnd';
import ko from '@/texts/ko/yearEnd';
import ms from '@/texts/ms/yearEnd';
import th from '@/texts/th/yearEnd';
import vi from '@/texts/vi/yearEnd';

addTexts({ en, id, ko, ms, th, vi });
