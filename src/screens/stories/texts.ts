/*
 * Adds the story texts in six languages; importing it is enough, as both pages do.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/stories';
import id from '@/texts/id/stories';
import ko from '@/texts/ko/stories';
import ms from '@/texts/ms/stories';
import th from '@/texts/th/stories';
import vi from '@/texts/vi/stories';

addTexts({ en, id, ko, ms, th, vi });
