/*
 * Registers the words that the games share, in six languages, as soon as it is imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/games/shared';
import id from '@/texts/id/games/shared';
import ko from '@/texts/ko/games/shared';
import ms from '@/texts/ms/games/shared';
import th from '@/texts/th/games/shared';
import vi from '@/texts/vi/games/shared';

addTexts({ en, id, ko, ms, th, vi });
