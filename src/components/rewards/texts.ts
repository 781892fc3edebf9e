/*
 * Registers the rewards texts in six languages as a side effect of being imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/rewards';
import id from '@/texts/id/rewards';
import ko from '@/texts/ko/rewards';
import ms from '@/texts/ms/rewards';
import th from '@/texts/th/rewards';
import vi from '@/texts/vi/rewards';

addTexts({ en, id, ko, ms, th, vi });
