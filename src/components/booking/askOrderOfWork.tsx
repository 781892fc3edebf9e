import { ask } from '@/lib/dialogs/dialogs';
import { useTranslations } from '@/lib/translations';
import { settlePrice } from '@/state/booking/price';
import { reportClick } from '@/state/booking/serviceClicks';
import type { AppThunk } from '@/state/store';
import { BlockView } from '../layout/BlockView';
import { CountedCard } from '../services/CountedCard';
import { CText } from '../text/CText';
import { fitStart } from './confirm/checkStart';

/** Two people are served by two taskers at once, or by one after the other. */
export type OrderOfWork = 'SIMULTANEOUSLY' | 'SEQUENCE';

const ORDERS = [
  {
    order: 'SIMULTANEOUSLY',
    title: 'TITLE_OPTION_EXECUTION_1',
    text: 'MASSAGE.DESCRIPTION_OPTION_EXECUTION_1',
    testID: 'btnChooseSameTime',
  },
  {
    order: 'SEQUENCE',
    title: 'TITLE_OPTION_EXECUTION_2',
    text: 'DESCRIPTION_OPTION_EXECUTION_2',
    testID: 'btnChooseOther',
  },
] as const;

interface OrdersProps {
  /** The customer asks for one tasker, who can't be in two places. */
  hasTasker?: boolean;
  onChoose: (order: OrderOfWork) => void;
}

export function Orders({ hasTasker, onChoose }: OrdersProps) {
  const { t } = useTranslations();
  return (
    <BlockView gap={8}>
      <CText testID="txtChooseExecutionOder" margin={{ bottom: 8 }}>
        {t('CHOOSE_EXECUTION_ODER_DESCRIPTION')}
      </CText>
      {ORDERS.slice(hasTasker ? 1 : 0).map(({ order, title, text, testID }) => (
        <CountedCard
          key={order}
          isOnly
          title={t(title)}
          note={t(text)}
          isChosen={false}
          onChoose={() => onChoose(order)}
          testID={testID}
        />
      ))}
    </BlockView>
  );
}

/**
 * Asks before the start is checked, since the answer decides how long the job takes. False where the customer turns back,
 * or no day is long enough.
 */
export const askOrderOfWork =
  (store: (order: OrderOfWork) => { type: string }): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const hasTasker = Boolean(getState().postTask.forceTasker._id);
    const order = await ask<OrderOfWork>('CHOOSE_EXECUTION_ODER', (answer) => (
      <Orders hasTasker={hasTasker} onChoose={answer} />
    ));
    if (!order) return false;
    dispatch(reportClick('ChooseWorkingTime', 'ChooseTypeExecutionOrder', { type: order }));
    dispatch(store(order));
    await dispatch(settlePrice());
    return dispatch(fitStart());
  };
