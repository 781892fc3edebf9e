/*
 * Registers the texts for plans in six languages as soon as it is imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/plans';
import id from '@/texts/id/plans';
import ko from '@/texts/ko/plans';
import ms from '@/texts/ms/plans';
import th from '@/texts/th/plans';
import vi from '@/texts/vi/plans';

addTexts({ en, id, ko, ms, th, vi });
