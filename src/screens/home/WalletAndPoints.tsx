/*
 * Draws a row with the wallet's balance and the customer's points, each half opening a screen of
 * its own. The balance is read from the financial account in the store, the points from the user
 * that is passed in, so either can change without the other. Drawing the row also runs two hooks
 * tied to the focus of the screen: one leads a customer in debt to the wallet, the other asks for
 * account and user again on return.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useMoney } from '@/components/business/useMoney';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView, PART } from '@/components/layout/BlockView';
import { Divider } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import { go, type PlainScreen } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import { getColorRank } from '@/lib/rules/people';
import { THEME } from '@/lib/theme';
import { formatMoney, getCurrency, withCurrency } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { FinancialAccountSelector } from '@/state/payments/wallet';
import { useAppSelector } from '@/state/store';
import { useDebtNotice } from './useDebtNotice';
import { useFreshBalance } from './useFreshBalance';

interface HalfProps {
  icon: ReactNode;
  text: string;
  /** What it is, where the text is only a number. */
  name?: string;
  color: string;
  /**
   * `go` gets this name and no parameters, hence the narrower type.
   */
  opens: PlainScreen;
  testID?: string;
}

/**
 * With a name the label reads as name, colon, text. Without one it stays undefined, and the text
 * has to speak for itself.
 */
function Half({ icon, text, name, color, opens, testID }: HalfProps) {
  return (
    <Touchable aria-label={name && `${name}: ${text}`} onPress={() => go(opens)} style={styles.half}>
      {icon}
      <CText flex bold color={color} numberOfLines={1} adjustsFontSizeToFit testID={testID}>
        {text}
      </CText>
      <Icon name="iconArrowRight" size={14} color={THEME.COLOR.grey} bold />
    </Touchable>
  );
}

export function WalletAndPoints({ user }: { user: User }) {
  const { t } = useTranslations();
  const money = useMoney();
  const { width } = useWindowDimensions();
  const settings = useAppSelector(AppSelector.settings);
  const account = useAppSelector(FinancialAccountSelector.financialAccount);
  // The 0 for a missing account serves the colour only. The text looks at `account` itself and
  // shows a dash with the currency, so a balance that is not there is not mistaken for an empty
  // wallet.
  const balance = account?.FMainAccount ?? 0;
  // Missing points count as 0, which is written in grey; from 1 on they are black.
  const points = user.point ?? 0;
  // Both hooks wait for focus events, so this row has to stand inside a screen of the navigator.
  useDebtNotice();
  useFreshBalance();
  return (
    <BlockView sideBySide style={styles.row}>
      <Half
        icon={<Icon name="imgZupayBorderless" size={20} />}
        name={t('PAYMENT_METHOD_CREDIT')}
        text={account ? money(balance) : withCurrency('–', getCurrency(settings, 2))}
        color={balance < 0 ? THEME.COLOR.red : THEME.COLOR.black}
        opens="UserZupay"
        testID="FMainAccount"
      />
      <Divider height={20} margin={{ horizontal: THEME.MARGIN.small3 }} />
      <Half
        icon={
          <Icon
            name="zupoint"
            size={Math.round(width * 0.048)}
            color={getColorRank(user.rankInfo?.rankName, settings?.settingSystem)}
          />
        }
        text={t('USER_ZUPOINTS', { t: formatMoney(points) })}
        color={points > 0 ? THEME.COLOR.black : THEME.COLOR.grey}
        opens="MemberDetail"
      />
    </BlockView>
  );
}

/**
 * The half's 49 and the border's 1 make up the row's least height of 50.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    marginHorizontal: 15,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
  },
  half: { ...PART, minHeight: 49, flexDirection: 'row', alignItems: 'center', gap: THEME.MARGIN.small2 },
});
