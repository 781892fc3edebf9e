/*
 * Registers these texts for six languages when it is imported; it exports nothing itself.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/dateOptions';
import id from '@/texts/id/dateOptions';
import ko from '@/texts/ko/dateOptions';
import ms from '@/texts/ms/dateOptions';
import th from '@/texts/th/dateOptions';
import vi from '@/texts/vi/dateOptions';

addTexts({ en, id, ko, ms, th, vi });
