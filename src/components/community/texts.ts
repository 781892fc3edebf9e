/*
 * Adds the community texts in six languages to the translations as a side effect of being
 * imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/community';
import id from '@/texts/id/community';
import ko from '@/texts/ko/community';
import ms from '@/texts/ms/community';
import th from '@/texts/th/community';
import vi from '@/texts/vi/community';

addTexts({ en, id, ko, ms, th, vi });
