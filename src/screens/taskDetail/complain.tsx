/*
 * Opens the complaint already filed on a task, or lets the customer pick a reason and carries it
 * to the form for a new one.
 */
import { choose } from '@/components/panels/choose';
import { REASON_REPORT, TypeReport } from '@/lib/constants/feedback.ts';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { loadTaskRow } from '@/state/booking/services';

/** Leads to the complaint that was filed, or asks what a new one is about. */
export async function openComplaint(task: Task): Promise<void> {
  const { askerComplaint } = task;
  if (askerComplaint) return go('ComplaintReport', { task, askerComplaint });
  const row = await loadTaskRow(task);
  // `Other` is added by hand, so it stays among the kinds when the service has no row or lists
  // none.
  const kinds = [...(row?.complaint.kinds ?? []), TypeReport.Other];
  const reasons = REASON_REPORT.filter(({ title }) => kinds.includes(title)).map(({ title, text }) => ({
    name: title,
    title: text,
    testID: `report${title}`,
  }));
  const reason = await choose('TASK_HISTORY_REPORT_TITLE', reasons);
  if (reason) go('UserComplain', { task, reason: reason.name });
}
