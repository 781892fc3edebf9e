/*
 * Registers the texts of this service in six languages as a side effect of being imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/airConditioner';
import id from '@/texts/id/services/airConditioner';
import ko from '@/texts/ko/services/airConditioner';
import ms from '@/texts/ms/services/airConditioner';
import th from '@/texts/th/services/airConditioner';
import vi from '@/texts/vi/services/airConditioner';

addTexts({ en, id, ko, ms, th, vi });
