/*
 * Registers the texts of the office carpet service in six languages as a side effect of being
 * imported; service.ts relies on this.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/officeCarpet';
import id from '@/texts/id/services/officeCarpet';
import ko from '@/texts/ko/services/officeCarpet';
import ms from '@/texts/ms/services/officeCarpet';
import th from '@/texts/th/services/officeCarpet';
import vi from '@/texts/vi/services/officeCarpet';

addTexts({ en, id, ko, ms, th, vi });
