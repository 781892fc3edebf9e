/*
 * Registers the water heater texts in six languages when it is imported; it exports nothing
 * itself.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/waterHeater';
import id from '@/texts/id/services/waterHeater';
import ko from '@/texts/ko/services/waterHeater';
import ms from '@/texts/ms/services/waterHeater';
import th from '@/texts/th/services/waterHeater';
import vi from '@/texts/vi/services/waterHeater';

addTexts({ en, id, ko, ms, th, vi });
