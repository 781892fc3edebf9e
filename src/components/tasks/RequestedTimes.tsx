/*
 * Turns a change request into a before and an after for OldAndNew, plus a foot text. Whatever
 * dates or duration the request leaves unsaid come from the task, so both states stay complete
 * even if a single thing is to change. The foot joins the wording of the status with a sentence on
 * extra money, where that still applies.
 */
import '@/state/tasks/texts';
import type { ReactNode } from 'react';
import { StatusRequestData } from '@/lib/constants/chat.ts';
import type { ChatChangeRequest } from '@/lib/records/changeRequests.ts';
import type { Task } from '@/lib/records/task.ts';
import { contactOf } from '@/lib/rules/team';
import { currencyOf, zoneOf } from '@/lib/taskCountry';
import { writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { useTaskRow } from '@/state/booking/services';
import { moreMoney } from '@/state/tasks/newPrice';
import { wordsOfRequest } from '@/state/tasks/news';
import { OldAndNew } from './OldAndNew';

interface RequestedTimesProps {
  task: Task;
  request: ChatChangeRequest;
  children?: ReactNode;
}

/** Another time that the tasker who has accepted was asked for: waiting, agreed to or not. */
export function RequestedTimes({ task, request, children }: RequestedTimesProps) {
  const { t } = useTranslations();
  const isOpenEnded = useTaskRow(task)?.step4?.isOpenEnded;
  const tasker = contactOf(task.acceptedTasker);
  const { status, collectionDate, date, duration, costDetail, extraMoney } = request;
  const currency = (costDetail?.new?.currency ?? currencyOf(task)).sign;
  // Both sides go through the same steps: if the request holds just `date`, both durations are
  // task.duration. The cost is not filled in from the task and is null when costDetail lacks that
  // side. Missing dates are filtered out, so `dates` has two entries at most.
  const state = (which: 'old' | 'new') => ({
    dates: [collectionDate?.[which] ?? task.collectionDate, date?.[which] ?? task.date].filter(Boolean),
    duration: isOpenEnded ? undefined : (duration?.[which] ?? task.duration),
    cost: costDetail?.[which]?.finalCost ?? null,
  });
  // For a rejected or expired request the extra money goes unmentioned, even if the request still
  // carries it.
  const isOff = status === StatusRequestData.Rejected || status === StatusRequestData.Expired;
  const extra = extraMoney && !isOff ? moreMoney(writeMoney(extraMoney, currency), task.payment?.method) : undefined;
  return (
    <OldAndNew
      before={state('old')}
      after={state('new')}
      timezone={zoneOf(task)}
      currency={currency}
      tasker={tasker}
      foot={[wordsOfRequest(task, status), extra && t(extra.text, extra.values)].filter(Boolean).join('\n\n')}
      testID={`changeRequest_${status}`}
    >
      {children}
    </OldAndNew>
  );
}
