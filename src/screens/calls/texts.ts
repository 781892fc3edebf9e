/*
 * Importing this module registers the call screens' texts in six languages, before any is looked
 * up.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/calls';
import id from '@/texts/id/calls';
import ko from '@/texts/ko/calls';
import ms from '@/texts/ms/calls';
import th from '@/texts/th/calls';
import vi from '@/texts/vi/calls';

addTexts({ en, id, ko, ms, th, vi });
