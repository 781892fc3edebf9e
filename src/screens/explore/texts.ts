/*
 * Adds the explore words in six languages as a side effect of being imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/explore';
import id from '@/texts/id/explore';
import ko from '@/texts/ko/explore';
import ms from '@/texts/ms/explore';
import th from '@/texts/th/explore';
import vi from '@/texts/vi/explore';

addTexts({ en, id, ko, ms, th, vi });
