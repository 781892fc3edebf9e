import { StyleSheet, useWindowDimensions } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Animation } from '@/components/images/Animation';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { PAYMENT_METHOD_LIST } from '@/lib/constants/payments.ts';
import { formatDate } from '@/lib/dates/dates';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, type TextKey, useTranslations } from '@/lib/translations';

const Fact = ({ label, value }: { label: string; value: string }) => (
  <BlockView row jBetween gap={12} style={styles.fact}>
    <CText color={THEME.COLOR.black3}>{label}</CText>
    <CText bold style={styles.value}>
      {value}
    </CText>
  </BlockView>
);

/** A finished payment that a message led to. */
export default function PaymentResultScreen({ route }: ScreenProps<'PaymentResult'>) {
  const { t, locale } = useTranslations();
  const { width, height } = useWindowDimensions();
  const { content, date, paymentMethod } = route.params ?? {};
  const method = PAYMENT_METHOD_LIST.find(({ value }) => value === paymentMethod);
  return (
    <Screen
      title={t('PREPAYMENT.TITLE')}
      backgroundColor={THEME.BG_COLOR}
      contentStyle={{ paddingTop: height / 10 }}
      footer={<PrimaryButton title={t('CLOSE')} onPress={goBack} testID="btnClosePaymentResult" />}
      testID="paymentResult"
    >
      <BlockView horizontal gap={THEME.MARGIN.medium2} margin={{ bottom: THEME.MARGIN.large2 }}>
        <Animation name="animSuccess" width={width / 2} height={width / 2} />
        <CText bold center role="heading" size={THEME.FONT_SIZE.large} color={THEME.SECONDARY_COLOR}>
          {typeof content === 'string' ? content : getTextWithLocale(content, locale)}
        </CText>
      </BlockView>
      {date ? <Fact label={t('TIME')} value={formatDate(locale, date)} /> : null}
      {method ? <Fact label={t('PAYMENT_METHOD')} value={t(method.label as TextKey)} /> : null}
    </Screen>
  );
}

const styles = StyleSheet.create({
  fact: {
    padding: THEME.MARGIN.medium2,
    marginHorizontal: -THEME.MARGIN.medium2,
    backgroundColor: THEME.COLOR.white,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  value: { flexShrink: 1, textAlign: 'right' },
});
