/*
 * Lists what the task costs and how it is paid, or just the fee if it was cancelled. The figures
 * come from priceOf, and goods bought along the way are added from the service's own detail. The
 * main question is which line carries the payment method and its state: the total if one payment
 * covers everything, the service line if the goods are paid separately. A raised price has its own
 * pair of lines, each with its own method. All rows are drawn by the inner function line, so they
 * share layout and currency.
 */
import { StyleSheet } from 'react-native';
import { FactDivider } from '@/components/booking/confirm/FactLine';
import { BlockView, MOST_OF_ROW } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { useDetail } from '@/components/tasks/cards';
import { CText } from '@/components/text/CText';
import { isFromWallet, methodRow, PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import type { Task } from '@/lib/records/task.ts';
import { getStatusOfPayment } from '@/lib/rules/paymentDisplay';
import { isTaskCanceled, isTaskExpired } from '@/lib/rules/serviceRules';
import { currencyOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { writeMoney } from '@/lib/tools/money';
import { type TextKey, useTranslations } from '@/lib/translations';
import { areGoodsPaid, paymentStateOf } from '@/state/tasks/task';
import { priceOf } from './price';
import { SectionTitle } from './SectionTitle';

/**
 * Bank transfer has a wording of its own here, so it is tested before the general table. A task
 * without a known method gives undefined, and its line then shows no method.
 */
function methodLabel({ payment }: Task): TextKey | undefined {
  if (payment?.method === PAYMENT_METHOD.bankTransfer) return 'TASK_BANK_TRANSFER_PAYMENT_METHOD';
  return methodRow(payment?.method)?.label;
}

interface AmountProps {
  label: TextKey;
  /**
   * Drawn with its sign, so a discount is passed as a negative number.
   */
  amount: number;
  /** By which way it is paid, and how that went. */
  method?: TextKey;
  /**
   * Drawn inside the method's text, so a state without a method isn't shown. An empty one leaves
   * out the separating dot too.
   */
  state?: TextKey | '';
  color?: string;
  isTotal?: boolean;
  testIDs: { label?: string; amount: string };
}

/** What has been paid or is to be paid. */
export function TaskPaymentDetail({ task }: { task: Task }) {
  const { t } = useTranslations();
  const { sign: currency } = currencyOf(task);
  const { full, discount, raise, total } = priceOf(task);
  // Not every service has goods, and the function may yield nothing; both count as 0, which hides
  // the goods lines below.
  const goods = useDetail(task).goods?.(task) ?? 0;
  // The price from priceOf excludes goods, so they are added here: a total of 180 with goods of 50
  // gives 230.
  const sum = total + goods;
  // Without goods there is nothing to pay separately, so this is true and the total carries the
  // method.
  const isAllPaid = goods === 0 || areGoodsPaid(task);
  const method = methodLabel(task);
  const state = getStatusOfPayment(paymentStateOf(task));
  // Spread into one line at most, so the method and state aren't repeated. A raised price takes
  // only the method, on the line for what has been paid.
  const paid = { method, state };
  // Nobody has come, and nothing is due.
  if (isTaskExpired(task.status) || (isTaskCanceled(task.status) && !task.cancellationFee)) return null;

  // Whatever isn't named ends up in way, which is the method and state. A given color applies to
  // label and amount; without one, labels are pale except on the total, and the amount keeps its
  // default color.
  const line = ({ label, amount, color, isTotal, testIDs, ...way }: AmountProps) => (
    <BlockView row horizontal jBetween columnGap={THEME.MARGIN.medium2}>
      <BlockView flex style={MOST_OF_ROW}>
        <CText bold={isTotal} color={color ?? (isTotal ? undefined : THEME.COLOR.black3)} testID={testIDs.label}>
          {t(label)}
        </CText>
        {way.method ? (
          <CText size={12} color={THEME.COLOR.black3}>
            <CText size={12} color={THEME.COLOR.black3} testID="paymentMethod">
              {t(way.method)}
            </CText>
            {way.state ? ` · ${t(way.state)}` : null}
          </CText>
        ) : null}
      </BlockView>
      <CText
        bold
        right
        numberOfLines={1}
        adjustsFontSizeToFit
        size={isTotal ? 20 : undefined}
        color={color}
        testID={testIDs.amount}
      >
        {writeMoney(amount, currency)}
      </CText>
    </BlockView>
  );
  // Take full 200, discount 20, total 180 and goods 50 not yet paid: the lines read 200 with the
  // payment method, -20, goods 50 by receipt, and a total of 230 without a method. With neither a
  // full price nor a raise, goods bring a service fee line, so that the total can be followed. The
  // test ID finalCost moves: it marks the cancellation fee, the part already paid of a raised
  // price, or else the total.
  return (
    <BlockView>
      <SectionTitle text={t('PAYMENT_DETAIL')} />
      <Card style={styles.card}>
        {isTaskCanceled(task.status) ? (
          line({
            label: 'CANCELLATION_FEE',
            amount: task.cancellationFee ?? 0,
            color: THEME.COLOR.red,
            testIDs: { amount: 'finalCost' },
          })
        ) : (
          <>
            {full
              ? line({
                  label: 'PRICE_SERVICE',
                  ...(!isAllPaid && !raise && paid),
                  amount: full,
                  testIDs: { amount: 'cost' },
                })
              : null}
            {discount ? line({ label: 'DISCOUNT', amount: -discount, testIDs: { amount: 'discount' } }) : null}
            {raise ? (
              <>
                {line({ label: 'PAYMENT_STATUS_PAID', method, amount: raise.paid, testIDs: { amount: 'finalCost' } })}
                {line({
                  label: 'COST_CHANGE_FROM_BE',
                  method: task.payment && isFromWallet(task.payment.method) ? method : 'PAYMENT_METHOD_CASH',
                  amount: raise.extra,
                  color: THEME.PRIMARY_COLOR,
                  testIDs: { label: 'txtCostChange', amount: 'costChange' },
                })}
              </>
            ) : null}
            {goods ? (
              <>
                {full || raise
                  ? null
                  : line({
                      label: 'PRICE.SERVICE_FEE',
                      ...(!isAllPaid && paid),
                      amount: total,
                      testIDs: { amount: 'serviceFee' },
                    })}
                {line({
                  label: 'PRICE.GOODS',
                  ...(isAllPaid === false && { method: 'PRICE.GOODS_BY_RECEIPT' }),
                  amount: goods,
                  testIDs: { amount: 'goods' },
                })}
              </>
            ) : null}
            {full || raise || goods ? <FactDivider /> : null}
            {raise
              ? line({ label: 'TOTAL_PAYMENT', amount: sum, isTotal: true, testIDs: { amount: 'newFinalCost' } })
              : line({
                  label: 'TOTAL',
                  ...(isAllPaid && paid),
                  amount: sum,
                  isTotal: true,
                  testIDs: { amount: 'finalCost' },
                })}
          </>
        )}
      </Card>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  card: { padding: THEME.MARGIN.medium2, gap: THEME.MARGIN.tiny3 },
});
