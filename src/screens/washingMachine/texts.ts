/*
 * Registers the washing machine texts in six languages as an effect of being imported; it exports
 * nothing.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/washingMachine';
import id from '@/texts/id/services/washingMachine';
import ko from '@/texts/ko/services/washingMachine';
import ms from '@/texts/ms/services/washingMachine';
import th from '@/texts/th/services/washingMachine';
import vi from '@/texts/vi/services/washingMachine';

addTexts({ en, id, ko, ms, th, vi });
