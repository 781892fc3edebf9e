/*
 * Tightens the shared record types for the backend's own use: fields that may be missing there are
 * required here. These are types alone, so nothing is checked or filled in at run time.
 */
import type * as account from '../src/lib/records/account.ts';
import type * as plans from '../src/lib/records/plans.ts';
import type * as rewards from '../src/lib/records/rewards.ts';
import type * as tasks from '../src/lib/records/task.ts';

// What lies here is whole. Only what is answered may lack something: see `promises`.

type Whole<Held, Names extends keyof Held> = Omit<Held, Names> & Required<Pick<Held, Names>>;

export type User = Whole<account.User, 'taskDone' | 'point'>;
export type Gift = Whole<rewards.Gift, 'title' | 'content' | 'image' | 'source'>;
export type SubscriptionPackage = Whole<plans.SubscriptionPackage, 'service' | 'costDetail'>;
export type Tasker = Whole<tasks.Tasker, 'name' | 'avatar'>;
export type CostDetail = Whole<tasks.CostDetail, 'finalCost'>;

type Related = NonNullable<tasks.Task['relatedTasks']>;

/**
 * Fields whose type holds other records are left out first and declared again, so that they refer
 * to the stricter types here.
 */
export interface Task
  extends Omit<
    Whole<tasks.Task, 'service' | 'status' | 'date'>,
    'costDetail' | 'newCostDetail' | 'dateOptions' | 'acceptedTasker' | 'forceTasker' | 'relatedTasks'
  > {
  costDetail?: CostDetail;
  newCostDetail?: CostDetail;
  dateOptions?: (Omit<tasks.DateOption, 'costDetail'> & { costDetail?: CostDetail })[];
  acceptedTasker?: Tasker[];
  forceTasker?: Tasker & { isResent?: boolean };
  /**
   * Text fields become plain text and the others lists of this stricter Task.
   */
  relatedTasks?: { [Name in keyof Related]: Related[Name] extends string | undefined ? string : Task[] };
}
