/*
 * Adds the account texts in six languages as a side effect of being imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/myAccount';
import id from '@/texts/id/myAccount';
import ko from '@/texts/ko/myAccount';
import ms from '@/texts/ms/myAccount';
import th from '@/texts/th/myAccount';
import vi from '@/texts/vi/myAccount';

addTexts({ en, id, ko, ms, th, vi });
