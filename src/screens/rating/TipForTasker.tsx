/*
 * Lets the customer tip with one of the amounts proposed for the task's country or with a typed
 * one. The parent owns the amount and gets each change through onChangeTip; the only state here is
 * whether the last change was typed. From that and the current tip it derives which chip is
 * chosen, and the input field is shown only while no chip is. Chips and field thus write to the
 * same value, and the later one wins.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Chip } from '@/components/choices/Chip';
import { CTextInput } from '@/components/inputs/CTextInput';
import { ToldAmount } from '@/components/inputs/ToldAmount';
import { useNumberField } from '@/components/inputs/useNumberField';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { CText } from '@/components/text/CText';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { TIP_VALUE } from '@/lib/constants/payments.ts';
import { THEME } from '@/lib/theme';
import { writeMoney } from '@/lib/tools/money';
import { typesThousands } from '@/lib/tools/typedNumber';
import { useTranslations } from '@/lib/translations';

interface TipForTaskerProps {
  /** Of the task, wherever the customer is now. */
  isoCode: IsoCode;
  currency: string;
  /**
   * Null and 0 look the same here: no chip is chosen for a proposed amount above 0, and the field
   * has nothing to tell.
   */
  tip: number | null;
  onChangeTip: (tip: number | null) => void;
}

/** Tips are small: 20000 is not twenty million. */
const MAX_TIP_DIGITS = 4;

/** One of the proposed amounts, or another one. */
export function TipForTasker({ isoCode, currency, tip, onChangeTip }: TipForTaskerProps) {
  const { t } = useTranslations();
  // A typed amount may equal a proposed one on the way to a larger one. The field stays open meanwhile.
  const [isTyped, setIsTyped] = useState(false);
  // A country without a row in TIP_VALUE gets no chips, which leaves the typed amount as the only
  // way to tip.
  const proposed = TIP_VALUE.find((row) => row.isoCode === isoCode)?.tipValue ?? [];
  // Where 20 is typed for 20000 and a chip also offers 20000, isTyped keeps that chip from being
  // chosen. Otherwise the field would vanish under the customer's fingers before 200 could be
  // typed.
  const chosen = isTyped ? undefined : proposed.find((option) => option.tip === tip);
  // A chip's amount is not handed to the field, which starts from 0 once the chip is released.
  const typedTip = chosen ? 0 : (tip ?? 0);
  // showsZeros and settle are taken out because the rest is spread onto the input as its props.
  const { showsZeros, settle, ...field } = useNumberField({
    unit: 'money',
    country: isoCode,
    maxDigits: MAX_TIP_DIGITS,
    hasZeros: typesThousands(isoCode),
    value: typedTip,
    onChange: (amount) => {
      setIsTyped(true);
      onChangeTip(amount);
    },
  });
  // Pressing the chosen chip again takes the tip back as null. After typing, chosen is undefined,
  // so pressing the chip with the same amount selects it instead of clearing it.
  const pressProposed = (amount: number) => {
    setIsTyped(false);
    onChangeTip(amount === chosen?.tip ? null : amount);
  };
  return (
    <BlockView gap={THEME.MARGIN.small}>
      <BlockView>
        <CText bold role="heading" size={THEME.FONT_SIZE.large}>
          {t('TIP_FOR_TASKER')}
        </CText>
        <CText size={12} color={THEME.COLOR.black3} testID="txtDetailTIP">
          {t('DETAIL_TIP_TO_TASKER')}
        </CText>
      </BlockView>
      <Grid columns={proposed.length}>
        {proposed.map(({ key, tip: amount }, index) => (
          <Chip
            key={key}
            title={`+\u00a0${writeMoney(amount, currency)}`}
            isAmount
            isChosen={key === chosen?.key}
            onPress={() => pressProposed(amount)}
            style={styles.tip}
            testID={`tip${index}`}
          />
        ))}
      </Grid>
      {chosen ? null : (
        <>
          <CTextInput
            {...field}
            onBlur={settle}
            aria-label={typesThousands(isoCode) ? `${t('OR_ENTER_VALUE')} ${t('IN_THOUSANDS')}` : t('OR_ENTER_VALUE')}
            selectTextOnFocus
            keyboardType="number-pad"
            placeholder={t('OR_ENTER_VALUE')}
            clearButtonMode="never"
            rightIcon={
              showsZeros ? (
                <CText aria-hidden size={THEME.FONT_SIZE.medium2}>
                  {',000'}
                </CText>
              ) : null
            }
            rightIconContainerStyle={styles.zeros}
            containerStyle={styles.field}
            inputStyle={showsZeros ? styles.typed : null}
            testID="inputTip"
          />
          <ToldAmount amount={typedTip ? writeMoney(typedTip, currency) : ''} />
        </>
      )}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  tip: { flex: 1, paddingHorizontal: 4 },
  field: { paddingHorizontal: 0, paddingVertical: 0 },
  // The zeros follow the digits.
  typed: { textAlign: 'right', paddingRight: 0 },
  zeros: { flex: 1 },
});
