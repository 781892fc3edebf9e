import {
  approveRequestUpdateDetailV4,
  getIncreaseDurationExtraMoney,
  getUpdateDetailExtraMoneyV4,
  rejectRequestUpdateDetailV4,
} from '@/api/chat';
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import type { ServiceName } from '@/lib/constants/services.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { go } from '@/lib/navigation';
import { writeMoney } from '@/lib/tools/money';
import { withLoading } from '@/state/app/app';
import { loadTaskRow } from '@/state/booking/services';
import type { AppThunk } from '@/state/store';
import { refreshTasks } from '@/state/tasks/activity';
import { getConversation } from './slice';

// A tasker asks for more hours, or for something else to be done. Nothing changes without the customer's yes.

const TEXTS = {
  duration: {
    approve: {
      title: 'INCREASE_DURATION.TITLE_CONFIRM_APPROVE_REQUEST',
      text: 'INCREASE_DURATION.DESCRIPTION_CONFIRM_APPROVE_REQUEST',
    },
    reject: {
      title: 'INCREASE_DURATION.TITLE_CONFIRM_REJECT_REQUEST',
      text: 'INCREASE_DURATION.DESCRIPTION_CONFIRM_REJECT_REQUEST',
    },
  },
  detail: {
    approve: {
      title: 'CHAT_ACTION.TITLE_CONFIRM_APPROVE_REQUEST',
      text: 'CHAT_ACTION.DESCRIPTION_CONFIRM_APPROVE_REQUEST_UPDATE_DETAIL',
    },
    reject: {
      title: 'CHAT_ACTION.TITLE_CONFIRM_REJECT_REQUEST',
      text: 'CHAT_ACTION.DESCRIPTION_CONFIRM_REJECT_REQUEST_UPDATE_DETAIL',
    },
  },
} as const;

export interface AskedChange {
  kind: keyof typeof TEXTS;
  serviceName?: ServiceName;
  taskId: string;
  chatId: string;
  messageId: string;
}

async function isSure(kind: AskedChange['kind'], answer: 'approve' | 'reject'): Promise<boolean> {
  const { title, text } = TEXTS[kind][answer];
  const confirm = { text: 'CONFIRM', testID: 'btnConfirmAnswer' } as const;
  return (await ask(text, { close: 'CLOSE', confirm }, { title, isLocked: true })) === 'confirm';
}

/** The request shows its new state, and so does the task. */
const settle =
  (chatId: string): AppThunk =>
  (dispatch) => {
    void dispatch(getConversation({ chatId }));
    refreshTasks();
  };

export const rejectChange =
  ({ kind, chatId, messageId }: AskedChange): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!(await isSure(kind, 'reject'))) return;
    const result = await withLoading(() => rejectRequestUpdateDetailV4({ chatId, messageId }));
    dispatch(settle(chatId));
    if (!result.isSuccess) await handleError(result.error);
  };

export const approveChange =
  ({ kind, serviceName, taskId, chatId, messageId }: AskedChange): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!(await isSure(kind, 'approve'))) return;
    const extra = await withLoading(async () => {
      // More hours of a team are priced like any other change.
      const row = serviceName && (await loadTaskRow({ service: { name: serviceName } }));
      const isAny = kind === 'detail' || (row && row.card?.hasLeader);
      return (isAny ? getUpdateDetailExtraMoneyV4 : getIncreaseDurationExtraMoney)({ taskId, messageId });
    });
    if (!extra.isSuccess) return handleError(extra.error);

    const { extraMoney, paymentMethod, currency } = extra.data;
    if (extraMoney && paymentMethod === PAYMENT_METHOD.credit) {
      const money = writeMoney(extraMoney, currency?.sign ?? '');
      const answer = await ask(
        ['INCREASE_DURATION.TITLE_PAY_MORE', 'INCREASE_DURATION.MESSAGE_NOT_ENOUGH_MONEY'],
        { topUp: 'TOP_UP_SUBMIT', pay: { text: 'CONFIRM', testID: 'btnPayMore' } },
        { values: { money }, isLocked: true },
      );
      if (answer === 'topUp') go('UserZupay');
      if (answer !== 'pay') return;
    }
    const result = await withLoading(() => approveRequestUpdateDetailV4({ taskId, messageId }));
    dispatch(settle(chatId));
    if (!result.isSuccess) await handleError(result.error);
  };
