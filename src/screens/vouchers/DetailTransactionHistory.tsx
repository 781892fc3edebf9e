/*
 * Shows one payment out of the history, wholly from the `item` in the route's params; nothing is
 * requested here. The item is first turned into a list of label and value pairs, and the second
 * card draws a row for each pair that has a value. The same `info` goes with both click reports,
 * so going back and asking for help can be matched to one payment.
 */
import './texts';
import { useMoney } from '@/components/business/useMoney';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { methodRow } from '@/lib/constants/payments.ts';
import { formatDate } from '@/lib/dates/dates';
import { go, type ScreenProps, useWayBack } from '@/lib/navigation';
import { trackingPackageClick } from '@/lib/reports/trackers';
import { checkTitleStatusTransactionSavingPackage, getValueByTypeSubAndCombo } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, type TextKey, useTranslations } from '@/lib/translations';
import { iconOf } from './parts';
import { infoOf, inkOf } from './transactions';

/** One payment for a pack. */
export default function DetailTransactionHistory({ route }: ScreenProps<'DetailTransactionHistory'>) {
  const { t, locale } = useTranslations();
  const write = useMoney();
  const { item } = route.params;
  const { type, title, createdAt, amount, status, paymentMethod, transactionId } = item;
  // An unknown payment method leaves this undefined, and the row for the method is then left out.
  const label = methodRow(paymentMethod)?.label;
  const state = checkTitleStatusTransactionSavingPackage(status).title;
  const info = infoOf(item);
  // Order here is the order on the page. A value may be undefined, and such a row is skipped when
  // drawn, so a payment without a `transactionId` shows no empty line for it. The third entry is a
  // text colour, which only the status sets. The text key also serves as React's key, so it must
  // not occur twice.
  const facts: readonly [TextKey, string | undefined, color?: string][] = [
    ['HISTORY_DETAIL_SAVINGS_PACKAGE.TYPE_SANG', getTextWithLocale(title, locale)],
    ['TIME', formatDate(locale, createdAt)],
    ['PAYMENT_METHOD_TITLE', label && t(label)],
    ['HISTORY_DETAIL_SAVINGS_PACKAGE.STATUS', state && t(state), inkOf(status)],
    ['HISTORY_DETAIL_SAVINGS_PACKAGE.CODE_PAYMENT', transactionId],
  ];
  // Passes a callback that reports the way back, in contrast to the help button, which reports by
  // itself.
  useWayBack(() => trackingPackageClick('DetailTransactionHistory', 'Back', info));
  return (
    <Screen
      title={t('TRANSACTION_DETAIL')}
      backgroundColor={THEME.BG_COLOR}
      footer={
        <PrimaryButton
          type="outline"
          title={t('HISTORY_DETAIL_SAVINGS_PACKAGE.SUPPORT')}
          onPress={() => {
            // Reported before the navigation, while this page is still the one in front.
            trackingPackageClick('DetailTransactionHistory', 'ChooseHelp', info);
            go('HelpCenter');
          }}
        />
      }
    >
      <Card style={{ alignItems: 'center', gap: 8, marginBottom: THEME.MARGIN.medium2 }}>
        <BlockView center round={56} backgroundColor={THEME.COLOR.grey2}>
          <Icon name={iconOf(type)} size={26} />
        </BlockView>
        <CText color={THEME.COLOR.black3}>{getValueByTypeSubAndCombo({ type }).title}</CText>
        <CText bold size={24} testID="packagePaymentAmount">
          {`-${write(amount)}`}
        </CText>
      </Card>
      <Card>
        {facts.map(([name, value, color]) =>
          value ? (
            <BlockView key={name} row jBetween gap={THEME.MARGIN.medium2} padding={{ vertical: 8 }}>
              <CText flexShrink color={THEME.COLOR.black3}>
                {t(name)}
              </CText>
              <CText bold right flex numberOfLines={2} color={color}>
                {value}
              </CText>
            </BlockView>
          ) : null,
        )}
      </Card>
    </Screen>
  );
}
