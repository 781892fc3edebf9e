import type { QuickActions } from './types';

/** A page has no icon to press long. */
export const quickActions: QuickActions | undefined = undefined;
