/*
 * Adds the care texts in six languages to the app's translations as soon as it is imported, so
 * importing it for its effect is enough.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/care';
import id from '@/texts/id/services/care';
import ko from '@/texts/ko/services/care';
import ms from '@/texts/ms/services/care';
import th from '@/texts/th/services/care';
import vi from '@/texts/vi/services/care';

addTexts({ en, id, ko, ms, th, vi });
