/*
 * Registers the business wordings of six languages once, when the module is first imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/business';
import id from '@/texts/id/business';
import ko from '@/texts/ko/business';
import ms from '@/texts/ms/business';
import th from '@/texts/th/business';
import vi from '@/texts/vi/business';

addTexts({ en, id, ko, ms, th, vi });
