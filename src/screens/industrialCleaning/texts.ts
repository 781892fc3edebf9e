/*
 * Hands this service's texts in six languages to the app's translations as soon as the module is
 * imported; it exports nothing.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/industrialCleaning';
import id from '@/texts/id/services/industrialCleaning';
import ko from '@/texts/ko/services/industrialCleaning';
import ms from '@/texts/ms/services/industrialCleaning';
import th from '@/texts/th/services/industrialCleaning';
import vi from '@/texts/vi/services/industrialCleaning';

addTexts({ en, id, ko, ms, th, vi });
