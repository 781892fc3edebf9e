/*
 * Loading this module is enough to hand the photo texts of six languages to the shared
 * translations.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/photos';
import id from '@/texts/id/photos';
import ko from '@/texts/ko/photos';
import ms from '@/texts/ms/photos';
import th from '@/texts/th/photos';
import vi from '@/texts/vi/photos';

addTexts({ en, id, ko, ms, th, vi });
