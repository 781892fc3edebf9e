/*
 * Registers the loyalty texts of six languages with the shared translations once it is imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/loyalty';
import id from '@/texts/id/loyalty';
import ko from '@/texts/ko/loyalty';
import ms from '@/texts/ms/loyalty';
import th from '@/texts/th/loyalty';
import vi from '@/texts/vi/loyalty';

addTexts({ en, id, ko, ms, th, vi });
