/*
 * Draws the form for a new card and holds none of its text: the caller owns the card and gets each
 * change as a function of the card before it. One table says how the fields are written, checked
 * and filled in by the system, and bind joins a row of it with the value and the change.
 * Submitting hands over the card as last drawn, with the number still in its groups.
 */
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Icon } from '@/components/images/Icon';
import { FormField, type FormFieldRow } from '@/components/inputs/FormField';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CardBrand } from '@/components/payments/CardBrand';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import {
  type CardInput,
  isCardNumber,
  isSecurityCode,
  readExpiry,
  typeOfCard,
  writeCardNumber,
  writeExpiry,
} from './cardInput';

/**
 * Lengths count written characters, not digits alone: 19 digits with four spaces make 23, and 7
 * leaves room for 12/2030, which writeExpiry shortens to 12/30. The holder's name is free text, so
 * it has no rule for writing or checking.
 */
const FIELDS: Record<keyof CardInput, FormFieldRow> = {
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
    // Called with the text alone, so the date is compared with the moment of the check.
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

export const NO_CARD: CardInput = { number: '', expiry: '', cvv: '', holderName: '' };

interface CardFormProps {
  card: CardInput;
  /**
   * Takes a function, because autofill may change number and expiry before the next render; built
   * from the drawn card, the second change would undo the first.
   */
  onChange: (change: (before: CardInput) => CardInput) => void;
  onSubmit: (card: CardInput) => Promise<void>;
}

export function CardForm({ card, onChange, onSubmit }: CardFormProps) {
  const { t } = useTranslations();
  // The row is spread after isRequired and could override it; value and onChangeText come later,
  // so no row can replace them.
  const bind = (name: keyof CardInput) => ({
    isRequired: true,
    ...FIELDS[name],
    testID: `card_${name}`,
    value: card[name],
    onChangeText: (text: string) => onChange((before) => ({ ...before, [name]: text })),
  });
  return (
    <Screen
      title={t('ADD_CARD')}
      testID="addCard"
      footer={<PrimaryButton title={t('ADD_CARD')} isSubmit onPress={() => onSubmit(card)} testID="btnSubmitCard" />}
    >
      <FormField
        {...bind('number')}
        leftIcon={
          <BlockView width={48} margin={{ left: THEME.MARGIN.small3 }} center>
            <CardBrand type={typeOfCard(card.number)} />
          </BlockView>
        }
      />
      <BlockView row gap={THEME.MARGIN.medium2}>
        <FormField {...bind('expiry')} placeholder={t('ADD_CARD.EXPIRY_HINT')} containerStyle={styles.half} />
        <FormField {...bind('cvv')} secureTextEntry containerStyle={styles.half} />
      </BlockView>
      <FormField {...bind('holderName')} />
      <BlockView row gap={THEME.MARGIN.small3} margin={{ top: THEME.MARGIN.medium2 }}>
        <Icon name="lock" size={20} color={THEME.COLOR.black3} />
        <CText flex size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
          {t('ADD_CARD.NOTE')}
        </CText>
      </BlockView>
    </Screen>
  );
}

const styles = StyleSheet.create({ half: { flex: 1 } });
