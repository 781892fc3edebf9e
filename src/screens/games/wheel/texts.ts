/*
 * Hands the wheel's texts in six languages to the translations as a side effect of being imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/games/wheel';
import id from '@/texts/id/games/wheel';
import ko from '@/texts/ko/games/wheel';
import ms from '@/texts/ms/games/wheel';
import th from '@/texts/th/games/wheel';
import vi from '@/texts/vi/games/wheel';

addTexts({ en, id, ko, ms, th, vi });
