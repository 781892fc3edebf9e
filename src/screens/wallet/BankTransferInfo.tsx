/*
 * Shows a customer how to finish a bank transfer: the bank, the virtual account number, the amount
 * and the time that is left. Everything comes in through the route parameters, and only the
 * countdown changes by itself. When the countdown reaches zero the payment details give way to
 * TimeIsUp. PaymentSocket stands outside that choice, so it stays mounted for the same payment
 * before and after the deadline.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useTimeLeft } from '@/components/blocks/useCountdown';
import { useMoney } from '@/components/business/useMoney';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { PaymentSocket } from '@/components/payments/PaymentSocket';
import { TimeIsUp } from '@/components/payments/TimeIsUp';
import { CText } from '@/components/text/CText';
import { Detail } from '@/components/text/Detail';
import { Markdown } from '@/components/text/Markdown';
import { BANKS_INDONESIA } from '@/lib/constants/payments.ts';
import { isTextLarge } from '@/lib/device/device';
import { tell } from '@/lib/dialogs/dialogs';
import { showToast } from '@/lib/dialogs/showToast';
import { closeScreens, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { copyText } from '@/platform/sharing';

/**
 * Length of a day in seconds, the unit in which the remaining time is counted here.
 */
const DAY = 86_400;

/**
 * Rounds down before padding, so 3.07 gives "03" and a unit counts only once it is complete.
 */
const two = (number: number) => String(Math.floor(number)).padStart(2, '0');

/** Hours, minutes and seconds within the day. */
const writeTime = (seconds: number): string =>
  [(seconds % DAY) / 3600, (seconds % 3600) / 60, seconds % 60].map(two).join(':');

/**
 * Splits whole days off and leaves the rest to writeTime, which drops them again by its remainder.
 * With 93,784 seconds left, days is 1 and the rest is 7,384 seconds, written as 02:03:04. Below
 * one day the prefix is empty.
 */
function CountdownTag({ left }: { left: number }) {
  const { t } = useTranslations();
  const days = Math.floor(left / DAY);
  return (
    <BlockView row horizontal gap={THEME.MARGIN.tiny3} style={styles.tag} role="timer">
      <Icon name="clock" size={16} color={THEME.PRIMARY_COLOR} bold />
      <CText flexShrink bold color={THEME.PRIMARY_COLOR} testID="countdown">
        {days > 0 ? `${t('COUNTDOWN.DAYS', { count: days })} ` : ''}
        {writeTime(left)}
      </CText>
    </BlockView>
  );
}

interface ClipBoardItemProps {
  label: string;
  value: string;
  /**
   * Only for the eye; when it is left out the customer sees the same text that is copied.
   */
  displayValue?: string;
  testID: string;
}

/** What the customer types into the app of their bank. */
function ClipBoardItem({ label, value, displayValue = value, testID }: ClipBoardItemProps) {
  const { t } = useTranslations();
  // Copies value and not displayValue, so an amount of 150000 reaches the clipboard as plain
  // digits, whatever form it has on the screen. The toast does not wait for the copy to finish.
  const copy = () => {
    showToast(t('LABEL_COPY'));
    void copyText(value);
  };
  return (
    <Touchable onPress={copy} style={styles.item} testID={testID}>
      <Detail>{label}</Detail>
      <BlockView row horizontal gap={THEME.MARGIN.small2}>
        <CText bold flex size={THEME.FONT_SIZE.large2} numberOfLines={1} adjustsFontSizeToFit>
          {displayValue}
        </CText>
        <Icon name="copy" size={20} color={THEME.PRIMARY_COLOR} />
      </BlockView>
    </Touchable>
  );
}

/**
 * The right side may be null, as it is for a bank that is not in the list; the label then stands
 * alone.
 */
const BlockItem = ({ label, right }: { label: string; right: ReactNode }) => (
  <BlockView row horizontal jBetween style={styles.item}>
    <CText style={styles.label} color={THEME.COLOR.black3}>
      {label}
    </CText>
    {right}
  </BlockView>
);

/** Where to transfer the money, how much, and until when. */
export default function BankTransferInfoScreen({ route }: ScreenProps<'BankTransferInfo'>) {
  const { t, locale } = useTranslations();
  const { width } = useWindowDimensions();
  const write = useMoney();
  // A missing amount is shown as 0 and a missing account number as an empty text, so the rows
  // below always get a value of the right type.
  const { amount = 0, currency, payment, userManual, virtualAccountNumber = '', paymentId, taskId } = route.params;
  // Matched by exact name. Without a match bank is undefined: the row then shows payment.text, or
  // an empty label if that is missing too, and no picture.
  const bank = BANKS_INDONESIA.find(({ name }) => name === payment.bank);
  // Also decides whether the button for the instructions exists: an empty text hides it.
  const manual = getTextWithLocale(userManual, locale);
  // Has three meanings below. Undefined hides the deadline row but keeps the payment details, 0
  // replaces them with TimeIsUp, and any other number feeds the countdown. The comparison with 0
  // must stay strict, or the two cases without time to show could be confused.
  const left = useTimeLeft(route.params.expiryTimer);
  const leave = () => closeScreens('BankTransferInfo');
  const explain = () => tell('HOW_TO_PAY', { content: <Markdown text={manual} /> });

  return (
    <Screen
      title={t('PAYMENT_METHOD_BANK_TRANSFER')}
      backgroundColor={THEME.BG_COLOR}
      contentStyle={styles.content}
      footer={<PrimaryButton type="outline" title={t('BTN_BACK')} onPress={leave} testID="btnLeaveTransfer" />}
      testID="bankTransferInfo"
    >
      <PaymentSocket paymentId={paymentId} />
      {left === 0 ? (
        <TimeIsUp paymentId={paymentId} taskId={taskId} />
      ) : (
        <>
          <BlockView center>
            <Picture name="imgBankTransfer" width={width * 0.35} />
          </BlockView>
          {left === undefined ? null : (
            <BlockItem label={t('FINAL_PAYMENT_DEADLINE')} right={<CountdownTag left={left} />} />
          )}
          <BlockItem
            label={payment.text ?? (bank ? t(bank.text) : '')}
            right={bank ? <Picture name={bank.icon} width={width / 8} /> : null}
          />
          <ClipBoardItem label={t('VIRTUAL_ACCOUNT_NUMBER')} value={virtualAccountNumber} testID="copyAccount" />
          <ClipBoardItem
            label={t('TOTAL_PAYMENT')}
            value={String(amount)}
            displayValue={write(amount, currency)}
            testID="copyAmount"
          />
          <BlockView style={styles.note}>
            <CText>{t('BANK_TRANSFER_DESCRIPTION')}</CText>
          </BlockView>
          {manual ? (
            <Touchable onPress={explain} style={styles.manual} testID="btnHowToPay">
              <Icon name="icInformation" size={20} color={THEME.SECONDARY_COLOR} />
              <CText color={THEME.SECONDARY_COLOR} style={styles.link}>
                {t('HOW_TO_PAY')}
              </CText>
            </Touchable>
          ) : null}
        </>
      )}
    </Screen>
  );
}

/**
 * isTextLarge is asked once, when this module is first evaluated, and not on each render. With
 * large text the label has no fixed share of the row; otherwise it takes 40%.
 */
const styles = StyleSheet.create({
  content: { gap: THEME.MARGIN.small3 },
  item: {
    minHeight: 56,
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingVertical: THEME.MARGIN.small2,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.white,
  },
  label: isTextLarge() ? {} : { width: '40%' },
  tag: {
    paddingHorizontal: THEME.MARGIN.small3,
    paddingVertical: THEME.MARGIN.tiny2,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  note: {
    padding: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.PRIMARY_COLOR,
    borderRadius: THEME.BORDER_RADIUS,
  },
  manual: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 6, minHeight: 44 },
  link: { textDecorationLine: 'underline' },
});
