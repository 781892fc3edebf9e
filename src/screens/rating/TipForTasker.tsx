import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Chip } from '@/components/choices/Chip';
import { CTextInput } from '@/components/inputs/CTextInput';
import { ToldAmount } from '@/components/inputs/ToldAmount';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { CText } from '@/components/text/CText';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { TIP_VALUE } from '@/lib/constants/payments.ts';
import { THEME } from '@/lib/theme';
import { writeMoney } from '@/lib/tools/money';
import { readAmount, typesThousands, writeAmount } from '@/lib/tools/typedAmount';
import { useTranslations } from '@/lib/translations';

interface TipForTaskerProps {
  /** Of the task, wherever the customer is now. */
  isoCode: IsoCode;
  currency: string;
  onChangeTip: (tip: number | null) => void;
}

/** Tips are small: 20000 is not twenty million. */
const MOST_TIP_DIGITS = 4;

/** One of the proposed amounts, or another one. */
export function TipForTasker({ isoCode, currency, onChangeTip }: TipForTaskerProps) {
  const { t } = useTranslations();
  const [chosen, choose] = useState<number | null>(null);
  const [typed, type] = useState('');
  const proposed = TIP_VALUE.find((row) => row.isoCode === isoCode)?.tipValue ?? [];
  const hasZeros = typed !== '' && typesThousands(isoCode);
  const press = (key: number, tip: number) => {
    const isTakenBack = key === chosen;
    choose(isTakenBack ? null : key);
    type('');
    onChangeTip(isTakenBack ? null : tip);
  };
  const write = (text: string) => {
    const amount = writeAmount(text, typed, isoCode, MOST_TIP_DIGITS);
    type(amount);
    onChangeTip(readAmount(amount, isoCode));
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
        {proposed.map(({ key, tip }, index) => (
          <Chip
            key={key}
            title={`+\u00a0${writeMoney(tip, currency)}`}
            isAmount
            isChosen={key === chosen}
            onPress={() => press(key, tip)}
            style={styles.tip}
            testID={`tip${index}`}
          />
        ))}
      </Grid>
      {chosen === null ? (
        <>
          <CTextInput
            value={typed}
            aria-label={typesThousands(isoCode) ? `${t('OR_ENTER_VALUE')} ${t('IN_THOUSANDS')}` : t('OR_ENTER_VALUE')}
            onChangeText={write}
            validType="money"
            skipValidation
            selectTextOnFocus
            keyboardType="number-pad"
            placeholder={t('OR_ENTER_VALUE')}
            clearButtonMode="never"
            rightIcon={
              hasZeros ? (
                <CText aria-hidden size={THEME.FONT_SIZE.medium2}>
                  {',000'}
                </CText>
              ) : null
            }
            rightIconContainerStyle={styles.zeros}
            containerStyle={styles.field}
            inputStyle={hasZeros ? styles.typed : null}
            testID="inputTip"
          />
          <ToldAmount amount={typed && writeMoney(readAmount(typed, isoCode), currency)} />
        </>
      ) : null}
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
