/*
 * Registers the texts for ratings in six languages; importing it is all that is needed.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/rating';
import id from '@/texts/id/rating';
import ko from '@/texts/ko/rating';
import ms from '@/texts/ms/rating';
import th from '@/texts/th/rating';
import vi from '@/texts/vi/rating';

addTexts({ en, id, ko, ms, th, vi });
