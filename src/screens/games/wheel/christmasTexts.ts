/*
 * Registers the Christmas texts in six languages as it is loaded, so importing it is enough.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/games/christmas';
import id from '@/texts/id/games/christmas';
import ko from '@/texts/ko/games/christmas';
import ms from '@/texts/ms/games/christmas';
import th from '@/texts/th/games/christmas';
import vi from '@/texts/vi/games/christmas';

addTexts({ en, id, ko, ms, th, vi });
