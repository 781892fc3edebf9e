/*
 * Registers the texts of the moving service in six languages as a side effect of being imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/moving';
import id from '@/texts/id/services/moving';
import ko from '@/texts/ko/services/moving';
import ms from '@/texts/ms/services/moving';
import th from '@/texts/th/services/moving';
import vi from '@/texts/vi/services/moving';

addTexts({ en, id, ko, ms, th, vi });
