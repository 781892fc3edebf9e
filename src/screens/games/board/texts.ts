/*
 * Adds the board games' texts in six languages; importing it is enough.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/games/board';
import id from '@/texts/id/games/board';
import ko from '@/texts/ko/games/board';
import ms from '@/texts/ms/games/board';
import th from '@/texts/th/games/board';
import vi from '@/texts/vi/games/board';

addTexts({ en, id, ko, ms, th, vi });
