/*
 * Registers the visit screens' wording in six languages, as a side effect of being imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/visit';
import id from '@/texts/id/visit';
import ko from '@/texts/ko/visit';
import ms from '@/texts/ms/visit';
import th from '@/texts/th/visit';
import vi from '@/texts/vi/visit';

addTexts({ en, id, ko, ms, th, vi });
