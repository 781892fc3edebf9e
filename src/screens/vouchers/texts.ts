/*
 * Registers the voucher wording in six languages as a side effect of being imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/vouchers';
import id from '@/texts/id/vouchers';
import ko from '@/texts/ko/vouchers';
import ms from '@/texts/ms/vouchers';
import th from '@/texts/th/vouchers';
import vi from '@/texts/vi/vouchers';

addTexts({ en, id, ko, ms, th, vi });
