/*
 * Hands the campaign texts of six languages to `addTexts` as soon as it is imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/campaigns';
import id from '@/texts/id/campaigns';
import ko from '@/texts/ko/campaigns';
import ms from '@/texts/ms/campaigns';
import th from '@/texts/th/campaigns';
import vi from '@/texts/vi/campaigns';

addTexts({ en, id, ko, ms, th, vi });
