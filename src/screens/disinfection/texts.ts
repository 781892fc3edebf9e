/*
 * Adds the disinfection texts in six languages as a side effect of the import, so it exports
 * nothing.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/disinfection';
import id from '@/texts/id/services/disinfection';
import ko from '@/texts/ko/services/disinfection';
import ms from '@/texts/ms/services/disinfection';
import th from '@/texts/th/services/disinfection';
import vi from '@/texts/vi/services/disinfection';

addTexts({ en, id, ko, ms, th, vi });
