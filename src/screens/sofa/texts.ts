/*
 * Hands the sofa texts in six languages to the shared translations as a side effect of its import.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/services/sofa';
import id from '@/texts/id/services/sofa';
import ko from '@/texts/ko/services/sofa';
import ms from '@/texts/ms/services/sofa';
import th from '@/texts/th/services/sofa';
import vi from '@/texts/vi/services/sofa';

addTexts({ en, id, ko, ms, th, vi });
