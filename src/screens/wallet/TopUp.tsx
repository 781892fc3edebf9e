/*
 * Puts money into the wallet, in one of two modes: an amount the customer types, or exactly what a
 * negative balance owes. The amount and the chosen method go through startPayment, whose result is
 * handed to useBegunPayment. That hook then tells the screen when it is waiting and when the
 * payment is over, which closes it. On every return to the screen the outcomes and the balance are
 * asked for again, since a payment may have been finished elsewhere.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { zuPayTopUpApi } from '@/api/wallet';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Picture } from '@/components/images/Picture';
import { Needed } from '@/components/inputs/needs';
import { BlockView, PART } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { ChosenMethod } from '@/components/payments/ChosenMethod';
import { useBegunPayment } from '@/components/payments/useBegunPayment';
import { CText } from '@/components/text/CText';
import { TYPE_OF_PAYMENT } from '@/lib/constants/payments.ts';
import { AnimationHelpers } from '@/lib/device/device';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { closeScreens, type ScreenProps } from '@/lib/navigation';
import type { ApiError } from '@/lib/records/foundation.ts';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { typesThousands } from '@/lib/tools/typedNumber';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { findAccount } from '@/state/payments/accountNumber';
import { askForOutcomes } from '@/state/payments/outcomes';
import { purchasePaymentOf } from '@/state/payments/payment';
import { startPayment } from '@/state/payments/startPayment';
import { FinancialAccountSelector, getFinancialAccount } from '@/state/payments/wallet';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { AmountTextInput } from './AmountTextInput';
import { InfoZupay } from './InfoZupay';
import { minTopUpOf } from './topUpAmount';
import { WalletPolicyTH } from './WalletPolicyTH';

/** Puts money into the wallet: an amount of the customer's own, or what the wallet owes. */
export default function TopUpScreen({ route }: ScreenProps<'TopUp'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const settings = useAppSelector(AppSelector.settings);
  const country = useAppSelector(AppSelector.isoCode);
  // An account that is not loaded counts as 0, which in debt mode means nothing to pay and a
  // disabled button.
  const balance = useAppSelector(FinancialAccountSelector.financialAccount)?.FMainAccount ?? 0;
  const isDebtPayment = route.params?.isDebtPayment === true;

  const minimum = minTopUpOf(settings, country);
  // A customer who looks for an account number again finds the amount and the bank that it was made for.
  const transfer = useAppSelector(findAccount({ type: 'TOPUP' }));
  // Runs only for the first render. Later changes of the parameters, the settings or the found
  // transfer do not overwrite what the customer has typed.
  const [typedAmount, setTypedAmount] = useState(() => {
    const lacking = route.params?.amount;
    // A lacking amount is raised to the minimum: 5,000 with a minimum of 10,000 starts at 10,000.
    // A missing or zero amount falls back to the earlier transfer, and without one to 0.
    const wanted = lacking ? Math.max(lacking, minimum) : (transfer?.amount ?? 0);
    // Rounded up to what can be typed.
    const step = typesThousands(country) ? 1000 : 1;
    // With a step of 1,000, 12,300 becomes 13,000. Rounding down would leave the customer short of
    // the amount that was lacking.
    return Math.ceil(wanted / step) * step;
  });
  const [isTyping, setTyping] = useState(false);
  // A balance of -50 gives a debt of 50; a balance of 30 gives 0 and not a negative payment. The
  // debt follows the balance, so it changes when the account is loaded again.
  const amount = isDebtPayment ? Math.max(0, -balance) : typedAmount;
  // Only a debt passes its amount here. For a typed amount, the change handler below resets the
  // begun payment instead.
  const { method, chooser, isOver, isWaiting, setBegun } = useBegunPayment({
    type: 'TOPUP',
    amount: isDebtPayment ? amount : undefined,
  });

  // Customers who return from a payment page see its outcome and their balance before they can pay again.
  const isFocused = useIsFocused();
  useEffect(() => {
    // The effect also runs when focus is lost, and this keeps it from asking then.
    if (!isFocused) return;
    void dispatch(askForOutcomes());
    void dispatch(getFinancialAccount());
  }, [dispatch, isFocused]);
  // Has no work on mount; the returned cleanup asks for the outcomes once more when the screen
  // goes away.
  useEffect(() => () => void dispatch(askForOutcomes()), [dispatch]);
  // The one place that closes the screen, so submit does not have to.
  useEffect(() => {
    if (isOver) closeScreens('TopUp');
  }, [isOver]);

  // Debts and testers are free of the minimum, as a debt may well be smaller. Until the settings
  // are loaded nobody counts as a tester.
  const isTooLittle = !isDebtPayment && !settings?.isTester && amount < minimum;
  const write = (cost: number) => writeMoney(cost, getCurrency(settings, 2));

  const refuse = (error: ApiError | null) =>
    handleError(error, {
      TOP_UP_CREDIT_MAXIMUM({ data }) {
        // The limit comes with the error. Both defaults keep this from throwing when the data or
        // the amount in it is missing.
        const { amount: most = 0 } = (data ?? {}) as { amount?: number };
        return tell('TOP_UP_ERROR_MAXIMUM_VALUE', { values: { cost: write(most) } });
      },
      refused: 'TOP_UP_PAYMENT_FAILED',
      passing: 'TOP_UP_PAYMENT_FAILED',
    });

  const submit = async () => {
    // Either gap stops the payment; the matching Needed block holds the text for it.
    if (!method || isTooLittle) return;
    const payment = purchasePaymentOf(method);
    // The flag is added only in debt mode; spreading false adds no key, so an ordinary top-up goes
    // out without it.
    const request = { amount, payment, ...(isDebtPayment && { isDebtPayment }) };
    const paid = { type: 'TOPUP', payment, amount, currency: getCurrency(settings, 2) } as const;
    const start = await dispatch(startPayment(() => zuPayTopUpApi(request), paid));
    // Set before the dialogs are awaited, so the hook already knows the result while a message is
    // open.
    setBegun(start);
    // Only a refusal and an immediate success speak here. Other states add no dialog and are left
    // to the hook.
    if (start.state === 'refused') await refuse(start.error);
    if (start.state === 'paid') await tell('TOP_UP_PAYMENT_SUCCESS');
  };

  const title = t(isDebtPayment ? 'TOP_UP.DEBT' : 'TOP_UP');
  return (
    <Screen
      title={title}
      action={<InfoZupay />}
      testID="topUp"
      footer={
        <PrimaryButton
          title={amount > 0 && !isDebtPayment ? t('TOP_UP.SUBMIT', { t: write(amount) }) : title}
          isSubmit
          busy={isWaiting}
          disabled={isDebtPayment && amount === 0}
          onPress={submit}
          testID="btnSubmitTopUp"
        />
      }
    >
      {isDebtPayment ? (
        <CText bold size={THEME.FONT_SIZE.big_2} testID="debtAmount">
          {write(amount)}
        </CText>
      ) : (
        <>
          <BlockView row horizontal jBetween gap={THEME.MARGIN.small2} style={styles.balance}>
            <Picture name="icZupay" width={24} height={24} />
            <CText style={PART} color={THEME.COLOR.black3}>
              {t('TOP_UP.REMAINING_AMOUNT')}
            </CText>
            <CText bold>{write(balance)}</CText>
          </BlockView>
          <CText bold role="heading" size={THEME.FONT_SIZE.large} style={styles.heading}>
            {t('TOP_UP.AMOUNT')}
          </CText>
          <Needed
            text={
              amount > 0
                ? isTooLittle && t('TOP_UP_ERROR_VALUE_NOT_ENOUGH', { cost: write(minimum) })
                : t('THIS_FIELD_IS_REQUIRED')
            }
          >
            <AmountTextInput
              value={amount}
              onChange={(next) => {
                setTypedAmount(next);
                // A payment begun for the old amount does not fit the new one, so it is dropped
                // with each change.
                setBegun(null);
              }}
              minTopUpSetting={minimum}
              setIsShow={(isNow) => {
                // Prepared before the state changes, so that the layout which follows is the one
                // that moves. Typing hides the policy below.
                AnimationHelpers.runLayoutAnimation();
                setTyping(isNow);
              }}
            />
          </Needed>
        </>
      )}
      <CText bold role="heading" size={THEME.FONT_SIZE.large} style={styles.heading}>
        {t('PAYMENT_METHOD_TITLE')}
      </CText>
      <Needed text={!method && t('CHOICE_IS_REQUIRED')}>
        <ChosenMethod {...chooser} type={TYPE_OF_PAYMENT.topUp} />
      </Needed>
      <WalletPolicyTH isHide={isTyping} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  balance: {
    minHeight: 44,
    paddingBottom: THEME.MARGIN.small3,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  heading: { marginTop: THEME.MARGIN.large3, marginBottom: THEME.MARGIN.small3 },
});
