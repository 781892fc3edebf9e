/*
 * Registers the massage texts in six languages once, as a side effect of importing the module.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/massage';
import id from '@/texts/id/services/massage';
import ko from '@/texts/ko/services/massage';
import ms from '@/texts/ms/services/massage';
import th from '@/texts/th/services/massage';
import vi from '@/texts/vi/services/massage';

addTexts({ en, id, ko, ms, th, vi });
