/*
 * Registers these texts for six languages when it is imported; it exports nothing.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/tet';
import id from '@/texts/id/tet';
import ko from '@/texts/ko/tet';
import ms from '@/texts/ms/tet';
import th from '@/texts/th/tet';
import vi from '@/texts/vi/tet';

addTexts({ en, id, ko, ms, th, vi });
