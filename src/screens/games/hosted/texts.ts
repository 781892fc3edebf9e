/*
 * Registers the hosted games' texts in six languages, merely by being imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/games/hosted';
import id from '@/texts/id/games/hosted';
import ko from '@/texts/ko/games/hosted';
import ms from '@/texts/ms/games/hosted';
import th from '@/texts/th/games/hosted';
import vi from '@/texts/vi/games/hosted';

addTexts({ en, id, ko, ms, th, vi });
