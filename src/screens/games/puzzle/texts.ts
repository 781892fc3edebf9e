/*
 * Registers the puzzle's texts in six languages; importing it for this side effect is enough.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/games/puzzle';
import id from '@/texts/id/games/puzzle';
import ko from '@/texts/ko/games/puzzle';
import ms from '@/texts/ms/games/puzzle';
import th from '@/texts/th/games/puzzle';
import vi from '@/texts/vi/games/puzzle';

addTexts({ en, id, ko, ms, th, vi });
