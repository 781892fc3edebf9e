/*
 * Registers the chat's texts in six languages on import, after the modules of taskers and tasks
 * have run.
 */
import '@/components/taskers/texts';
import '@/state/tasks/texts';
import { addTexts } from '@/lib/translations';
import en from '@/texts/en/chat';
import id from '@/texts/id/chat';
import ko from '@/texts/ko/chat';
import ms from '@/texts/ms/chat';
import th from '@/texts/th/chat';
import vi from '@/texts/vi/chat';

addTexts({ en, id, ko, ms, th, vi });
