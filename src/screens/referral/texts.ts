/*
 * Registers the referral texts in six languages as a side effect of being imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/referral';
import id from '@/texts/id/referral';
import ko from '@/texts/ko/referral';
import ms from '@/texts/ms/referral';
import th from '@/texts/th/referral';
import vi from '@/texts/vi/referral';

addTexts({ en, id, ko, ms, th, vi });
