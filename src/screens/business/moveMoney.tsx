/*
 * Takes a transfer from the confirming dialog to the call that moves the money. The dialog and a
 * fresh total take turns until the confirmed figures are also the current ones; only then does the
 * move go out. Closing the dialog ends it without a message, while a failed call is reported and
 * the company reloaded. The direction comes in with the Operation, and the same test for missing
 * money decides about the dialog's text and its button.
 */
import { FactDivider, FactLine } from '@/components/booking/confirm/FactLine';
import { useMoney } from '@/components/business/useMoney';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { own, refreshCompany } from './company';
import type { Operation, Total } from './money';

/**
 * A remainder of -300 stops a top-up, which spends the company's money, but not a revoke, which
 * brings money back and only lessens the debt.
 */
const isShort = ({ isSpent }: Operation, { remain }: Total): boolean => isSpent && remain < 0;

function TotalFacts({ operation, total, hasChanged }: { operation: Operation; total: Total; hasChanged: boolean }) {
  const { t } = useTranslations();
  const money = useMoney();
  const { zuPay, moved, remain } = total;
  // At -300 a top-up shows 300 as missing, in red and without the sign; a revoke shows -300 as
  // what remains.
  const isMissing = isShort(operation, total);
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      {hasChanged ? (
        <CText center role="alert">
          {t('BUSINESS_ACCOUNT.TOTAL_CHANGED')}
        </CText>
      ) : null}
      <Card style={{ gap: THEME.MARGIN.small3 }}>
        <FactLine label={t('BUSINESS_ACCOUNT.CURRENT_ZUPAY')} value={money(zuPay)} testID="totalBefore" />
        <FactLine label={t(operation.moved)} value={money(moved)} testID="totalMoved" />
        <FactDivider />
        <FactLine label={t(isMissing ? 'BUSINESS_ACCOUNT.MISSING_ZUPAY' : 'BUSINESS_ACCOUNT.REMAINING_ZUPAY')}>
          <CText bold right flex color={isMissing ? THEME.COLOR.red : THEME.PRIMARY_COLOR} testID="totalAfter">
            {money(isMissing ? -remain : remain)}
          </CText>
        </FactLine>
      </Card>
    </BlockView>
  );
}

async function isConfirmed(operation: Operation, total: Total, hasChanged: boolean): Promise<boolean> {
  // With nothing to move or too little money, confirm becomes false and the dialog can only be
  // closed, so transfer ends before any call.
  const isPossible = total.moved > 0 && !isShort(operation, total);
  const answer = await ask(
    operation.question,
    { close: 'CLOSE', confirm: isPossible && { text: 'CONFIRM', testID: 'btnConfirmTransfer' } },
    { isLocked: true, content: <TotalFacts operation={operation} total={total} hasChanged={hasChanged} /> },
  );
  return answer === 'confirm';
}

/**
 * All three figures count. If somebody pays in meanwhile, moved stays the same, but the balance
 * that the customer agreed to does not.
 */
const isSame = (one: Total, other: Total): boolean =>
  one.zuPay === other.zuPay && one.moved === other.moved && one.remain === other.remain;

/**
 * Moves money between a company and its members, once. The customer confirms a total, and that is the one that moves: one
 * that has changed meanwhile is shown first. True when it has moved.
 */
export async function transfer(operation: Operation, levelIds: readonly string[], shown: Total): Promise<boolean> {
  // Read once, so that the totals and the move are for the same company and product even if
  // another is opened while the dialog waits.
  const of = own();
  let total = shown;
  // hasChanged is false on the first round only; a further round starts only after a total that
  // differed.
  for (let hasChanged = false; ; hasChanged = true) {
    if (!(await isConfirmed(operation, total, hasChanged))) return false;
    const now = await withLoading(() => operation.getTotal(of.businessId, of.businessService, levelIds));
    if (!now.isSuccess) return fail(now.error);
    // Confirmed 200 and now 250: the dialog comes back with 250, and the move goes out once that
    // is confirmed and still 250 when asked again.
    if (isSame(now.data, total)) break;
    total = now.data;
  }
  // Stands after the loop and is not repeated on failure: where only the answer was lost, a second
  // call could move the money twice.
  const result = await withLoading(() => operation.move({ ...of, levelIds }));
  return result.isSuccess || fail(result.error);
}

/**
 * Typed as false and not as boolean, for it is always the end of a transfer that did not succeed.
 */
async function fail(error: Parameters<typeof handleError>[0]): Promise<false> {
  await handleError(error);
  // Not waited for: the caller gets its false at once, and the lists catch up on their own.
  void refreshCompany();
  return false;
}
