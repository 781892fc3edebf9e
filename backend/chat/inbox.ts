/*
 * Adds notices to the world's list, each tied to a customer.
 */
import type { InboxNotification } from '../../src/lib/records/shell.ts';
import type { World } from '../model.ts';

/** What the inbox keeps for a customer. */
export interface Notice extends InboxNotification {
  customerId: string;
}

/**
 * The spread comes last, so a caller can backdate a notice or mark it read.
 */
export const keepNotice = (world: World, notice: Omit<Notice, '_id' | 'createdAt'> & Partial<Notice>) =>
  world.notices.push({ _id: world.id('notice'), createdAt: world.clock.text(), isRead: false, ...notice });
