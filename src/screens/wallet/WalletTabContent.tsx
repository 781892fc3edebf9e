/*
 * Shows the wallet's balance, the company accounts that exist, and the buttons for putting money
 * in. Mounting starts the load, while the account itself is read from the store, so a balance
 * already there is shown before the load ends or after it fails. The sign of the balance then
 * steers the color, the note and the buttons.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Spinner } from '@/components/blocks/Spinner';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BlockView } from '@/components/layout/BlockView';
import { BottomView, Card } from '@/components/layout/boxes';
import { LazyPart } from '@/components/loaded/LazyPart';
import { NotFresh } from '@/components/loaded/NotFresh';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { go } from '@/lib/navigation';
import type { BusinessService } from '@/lib/records/business.ts';
import type { FinancialAccount } from '@/lib/records/money.ts';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { type TextKey, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { inStore } from '@/state/inStore';
import { FinancialAccountSelector, getFinancialAccount } from '@/state/payments/wallet';
import { useAppSelector } from '@/state/store';
import { InfoZupay } from './InfoZupay';

/** Money of the customer's company; there where the account has it. */
const COMPANY: readonly { account: keyof FinancialAccount; label: TextKey; type: BusinessService }[] = [
  { account: 'zuPayBenefit', label: 'PAYMENT_METHOD_BENEFIT_ACCOUNT', type: 'zuBenefit' },
  { account: 'zuPayBusiness', label: 'PAYMENT_METHOD_FLEXIBLE_ACCOUNT', type: 'zuFlexible' },
];
/**
 * The import runs when LazyPart calls this, and LazyPart is rendered just for an account with an
 * amount, so other customers do not fetch this code here.
 */
const loadCompanyWallet = () => import('@/components/business/ZuPayBusinessItem');

/**
 * Made once at module level, so useLoaded is given the same function on each render.
 */
const loadWallet = inStore(getFinancialAccount);

/** What is in the wallet, and the way to put more into it. */
export function WalletTabContent() {
  const { t } = useTranslations();
  // Without an account the card shows a spinner until the load fails, then leaves the balance out.
  // With an account the balance stays after a failure, and the notice below is given no text of
  // its own.
  const account = useAppSelector(FinancialAccountSelector.financialAccount);
  const currency = getCurrency(useAppSelector(AppSelector.settings), 2);
  const { hasFailed, load } = useLoaded(loadWallet);

  const write = (amount: number) => writeMoney(amount, currency);
  // A missing account counts as 0 for the checks below, so no debt is announced before the balance
  // is known. The 0 itself is not written, since the balance is drawn only with an account.
  const balance = account?.FMainAccount ?? 0;
  // Zero is no debt. At -50 the balance turns red, the note appears, and paying the debt becomes
  // the main button while the ordinary top-up drops to an outline.
  const owes = balance < 0;
  return (
    <BlockView flex>
      <ScrollView contentContainerStyle={styles.content}>
        <Card>
          <BlockView row horizontal jBetween>
            <CText flexShrink color={THEME.COLOR.black3}>
              {t('MONEY_IN_ACCOUNT')}
            </CText>
            <InfoZupay />
          </BlockView>
          {account ? (
            <CText
              bold
              size={THEME.FONT_SIZE.big_2}
              color={owes ? THEME.COLOR.red : THEME.COLOR.black}
              numberOfLines={1}
              adjustsFontSizeToFit
              testID="walletBalance"
            >
              {write(balance)}
            </CText>
          ) : hasFailed ? null : (
            <BlockView left>
              <Spinner style={styles.waiting} />
            </BlockView>
          )}
          {owes ? <CText margin={{ top: THEME.MARGIN.small2 }}>{t('TOP_UP.DEBT_NOTE')}</CText> : null}
        </Card>
        {hasFailed ? (
          <NotFresh text={account ? undefined : 'STATE.FAILED_TITLE'} onRetry={load} style={styles.notice} />
        ) : null}
        {COMPANY.map(({ account: name, label, type }) => {
          // Undefined means that the customer has no such account, or that nothing is loaded yet.
          // An amount of 0 is still shown, which a plain truth check would hide.
          const amount = account?.[name];
          return amount === undefined ? null : (
            <LazyPart
              key={name}
              load={loadCompanyWallet}
              type={type}
              account={name}
              title={t(label)}
              balance={amount}
            />
          );
        })}
      </ScrollView>
      <BottomView gap={THEME.MARGIN.small3}>
        <PrimaryButton
          type={owes ? 'outline' : 'primary'}
          title={t('TOP_UP')}
          onPress={() => go('TopUp')}
          testID="btnTopUp"
        />
        {owes ? (
          <PrimaryButton
            title={t('TOP_UP.DEBT')}
            onPress={() => go('TopUp', { isDebtPayment: true })}
            testID="btnPayDebt"
          />
        ) : null}
      </BottomView>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  content: { padding: THEME.MARGIN.medium2 },
  waiting: { height: 36 },
  notice: { marginTop: THEME.MARGIN.medium2 },
});
