/*
 * Lets the customer type an amount of money with the currency, and where it applies three more
 * zeros, standing around the digits. useNumberField links the typed text to the numeric amount and
 * to onChange, while useCaret looks after the caret in the same field. An invisible copy of the
 * text gives the row its width, and the real input lies on top of it. Focus is told both to the
 * box, for its border, and to the parent through setIsShow.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput } from 'react-native';
import { ToldAmount } from '@/components/inputs/ToldAmount';
import { useCaret } from '@/components/inputs/useCaret';
import { useNumberField } from '@/components/inputs/useNumberField';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { fontFamilySetup } from '@/components/text/textStyle';
import { THEME } from '@/lib/theme';
import { getCurrency, withCurrency, writeMoney } from '@/lib/tools/money';
import { typesThousands } from '@/lib/tools/typedNumber';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

interface AmountTextInputProps {
  value: number;
  onChange: (amount: number) => void;
  minTopUpSetting: number;
  /** Whether the customer is typing. */
  setIsShow: (isTyping: boolean) => void;
}

const MAX_DIGITS = 5;

/** The currency stands where the language has it. */
const AMOUNT = '#';

/** An amount to type, with its currency and the zeros that nobody has to type. */
export function AmountTextInput({ value: amount, onChange, minTopUpSetting, setIsShow }: AmountTextInputProps) {
  const { t } = useTranslations();
  const currency = getCurrency(useAppSelector(AppSelector.settings), 2);
  const field = useRef<React.ComponentRef<typeof TextInput>>(null);
  const hasZeros = typesThousands(useAppSelector(AppSelector.isoCode));
  const { value, onChangeText, settle, showsZeros } = useNumberField({
    unit: 'money',
    maxDigits: MAX_DIGITS,
    hasZeros,
    value: amount,
    onChange,
  });
  const caret = useCaret(field, value);
  const [isFocused, setFocused] = useState(false);
  // Sends a placeholder through withCurrency to learn on which side the currency stands: a result
  // of '#₫' gives '' before and '₫' after.
  const [before = '', after = ''] = withCurrency(AMOUNT, currency).split(AMOUNT);
  const hint = t('TOP_UP_MIN_VALUE', {
    minMoney: writeMoney(minTopUpSetting, currency),
  });
  // Keeps the box's border and the parent's flag in step, so focus and blur should both go through
  // here.
  const follow = (isTyping: boolean) => {
    setFocused(isTyping);
    setIsShow(isTyping);
  };
  // Draws nothing while the field is empty, so that the currency does not stand beside the hint.
  const part = (text: string) =>
    value && text ? (
      <CText bold aria-hidden size={THEME.FONT_SIZE.big} color={THEME.PRIMARY_COLOR}>
        {text}
      </CText>
    ) : null;
  // A press anywhere in the box focuses the field, but the box itself takes no focus and is no
  // accessible element, so that the input is met directly. With showsZeros, a typed 50 reads as
  // 50,000 because ",000" is drawn after it.
  return (
    <Pressable
      onPress={() => field.current?.focus()}
      accessible={false}
      tabIndex={-1}
      focusable={false}
      style={[styles.box, (isFocused || value !== '') && styles.filled]}
      testID="btnFocusTextInputTopUp"
    >
      {part(before)}
      <BlockView style={value ? null : styles.wide}>
        {/* Gives the field the width of its text, so that the rest follows it. */}
        <CText bold size={THEME.FONT_SIZE.big} aria-hidden style={styles.measure}>
          {value || ' '}
        </CText>
        <TextInput
          ref={field}
          value={value}
          onChangeText={(text) => {
            // The caret has to be remembered before onChangeText, which can change the text it
            // stands in.
            caret.remember();
            onChangeText(text);
          }}
          onFocus={() => follow(true)}
          onBlur={() => {
            // The number is settled first, so that the parent hears that typing has ended only
            // afterwards.
            settle();
            follow(false);
          }}
          placeholder={value ? '' : hint}
          placeholderTextColor={THEME.COLOR.black3}
          inputMode="numeric"
          returnKeyType="done"
          selectionColor={THEME.PRIMARY_COLOR}
          aria-label={hasZeros ? `${t('TOP_UP.AMOUNT')} ${t('IN_THOUSANDS')}` : t('TOP_UP.AMOUNT')}
          style={[styles.input, value ? styles.typed : styles.hint]}
          testID="inputTopUp"
        />
      </BlockView>
      {part(showsZeros ? `,000${after}` : after)}
      <ToldAmount amount={amount ? writeMoney(amount, currency) : ''} />
    </Pressable>
  );
}

/**
 * The typed style has to keep the size of the invisible copy, THEME.FONT_SIZE.big, or the field
 * would no longer be as wide as its text. An opacity of 0 hides that copy but keeps its space,
 * which the absolutely placed input then fills.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.COLOR.lightGrey3,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.BG_COLOR2,
  },
  filled: { borderColor: THEME.PRIMARY_COLOR },
  wide: { flex: 1 },
  measure: { opacity: 0 },
  input: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, padding: 0, outlineWidth: 0 },
  typed: {
    fontFamily: fontFamilySetup.montserratBold,
    fontWeight: '600',
    fontSize: THEME.FONT_SIZE.big,
    lineHeight: 32,
    letterSpacing: -0.5,
    color: THEME.PRIMARY_COLOR,
  },
  hint: { fontFamily: fontFamilySetup.montserratMedium, fontSize: THEME.FONT_SIZE.medium2, color: THEME.COLOR.black },
});
