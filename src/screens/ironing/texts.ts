/*
 * Adds the ironing texts in six languages to the translations. It exports nothing and works by
 * being imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/ironing';
import id from '@/texts/id/services/ironing';
import ko from '@/texts/ko/services/ironing';
import ms from '@/texts/ms/services/ironing';
import th from '@/texts/th/services/ironing';
import vi from '@/texts/vi/services/ironing';

addTexts({ en, id, ko, ms, th, vi });
