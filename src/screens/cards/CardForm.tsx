import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Icon } from '@/components/images/Icon';
import { CTextInput, type CTextInputHandle, type CTextInputProps } from '@/components/inputs/CTextInput';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CardBrand } from '@/components/payments/CardBrand';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import {
  type CardInput,
  isCardNumber,
  isComplete,
  isSecurityCode,
  readExpiry,
  typeOfCard,
  writeCardNumber,
  writeExpiry,
} from './cardInput';

interface FieldRow extends Pick<CTextInputProps, 'autoComplete' | 'textContentType' | 'inputMode' | 'maxLength'> {
  label: TextKey;
  write?: (text: string) => string;
  isRight?: (text: string) => boolean;
  error?: TextKey;
}

const FIELDS: Record<keyof CardInput, FieldRow> = {
  number: {
    label: 'ADD_CARD.NUMBER',
    write: writeCardNumber,
    isRight: isCardNumber,
    error: 'ADD_CARD.NUMBER_WRONG',
    autoComplete: 'cc-number',
    textContentType: 'creditCardNumber',
    inputMode: 'numeric',
    maxLength: 23,
  },
  expiry: {
    label: 'ADD_CARD.EXPIRY',
    write: writeExpiry,
    isRight: (text) => readExpiry(text) !== null,
    error: 'ADD_CARD.EXPIRY_WRONG',
    autoComplete: 'cc-exp',
    textContentType: 'creditCardExpiration',
    inputMode: 'numeric',
    maxLength: 7,
  },
  cvv: {
    label: 'ADD_CARD.CVV',
    write: (text) => text.replace(/\D/g, ''),
    isRight: isSecurityCode,
    error: 'ADD_CARD.CVV_WRONG',
    autoComplete: 'cc-csc',
    textContentType: 'creditCardSecurityCode',
    inputMode: 'numeric',
    maxLength: 4,
  },
  holderName: {
    label: 'ADD_CARD.HOLDER',
    autoComplete: 'cc-name',
    textContentType: 'creditCardName',
    maxLength: 60,
  },
};

interface FieldProps extends CTextInputProps {
  name: keyof CardInput;
}

/** Says what is wrong when the customer has left it, not while typing. */
function Field({ name, value = '', onChangeText, containerStyle, ...props }: FieldProps) {
  const { t } = useTranslations();
  const { label, write, isRight, error, ...field } = FIELDS[name];
  const input = useRef<CTextInputHandle>(null);
  return (
    <CTextInput
      ref={input}
      label={t(label)}
      // The error shows where there is a rule; ours are checked here.
      validType="card"
      {...field}
      {...props}
      value={value}
      onChangeText={(text) => onChangeText?.(write ? write(text) : text)}
      onBlur={() => input.current?.setError(value && isRight && error && !isRight(value) ? t(error) : null)}
      containerStyle={[styles.field, containerStyle]}
      labelStyle={styles.label}
      errorStyle={styles.error}
      testID={`card_${name}`}
    />
  );
}

/** What is typed here stays here: it leaves with the form, and to the backend only encrypted. */
export function CardForm({ onSubmit }: { onSubmit: (card: CardInput) => Promise<void> }) {
  const { t } = useTranslations();
  const [card, setCard] = useState<CardInput>({ number: '', expiry: '', cvv: '', holderName: '' });
  const bind = (name: keyof CardInput) => ({
    name,
    value: card[name],
    onChangeText: (text: string) => setCard((before) => ({ ...before, [name]: text })),
  });
  return (
    <Screen
      title={t('ADD_CARD')}
      testID="addCard"
      footer={
        <PrimaryButton
          title={t('ADD_CARD')}
          disabled={!isComplete(card)}
          onPress={() => onSubmit(card)}
          testID="btnSubmitCard"
        />
      }
    >
      <Field
        {...bind('number')}
        leftIcon={
          <BlockView width={48} margin={{ left: THEME.MARGIN.small3 }} center>
            <CardBrand type={typeOfCard(card.number)} />
          </BlockView>
        }
      />
      <BlockView row gap={THEME.MARGIN.medium2}>
        <Field {...bind('expiry')} placeholder={t('ADD_CARD.EXPIRY_HINT')} containerStyle={styles.half} />
        <Field {...bind('cvv')} secureTextEntry containerStyle={styles.half} />
      </BlockView>
      <Field {...bind('holderName')} />
      <BlockView row gap={THEME.MARGIN.small3} margin={{ top: THEME.MARGIN.medium2 }}>
        <Icon name="lock" size={20} color={THEME.COLOR.black3} />
        <CText flex size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
          {t('ADD_CARD.NOTE')}
        </CText>
      </BlockView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 0, paddingVertical: 0, marginBottom: THEME.MARGIN.large },
  half: { flex: 1 },
  label: { marginBottom: THEME.MARGIN.small2 },
  error: { marginRight: 0, fontSize: THEME.FONT_SIZE.small, lineHeight: 18, textAlign: 'left' },
});
