/*
 * Adds the texts about task changes in six languages, as soon as it is imported.
 */
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/taskChanges';
import id from '@/texts/id/taskChanges';
import ko from '@/texts/ko/taskChanges';
import ms from '@/texts/ms/taskChanges';
import th from '@/texts/th/taskChanges';
import vi from '@/texts/vi/taskChanges';

addTexts({ en, id, ko, ms, th, vi });
