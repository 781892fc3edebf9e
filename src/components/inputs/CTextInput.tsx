import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { fontFamilySetup } from '../text/textStyle';
import { LineInput } from './LineInput';
import { Lack, useHeardName, useNeed } from './needs';
import { cleanText, findError } from './rules';
import { useCaret } from './useCaret';
import { useFocus } from './useFocus';

export interface CTextInputHandle {
  /** Null clears it. */
  setError(message?: string | null): void;
  focus(): void;
  /** Changes what `validation()` checks, not what is on the screen. */
  setText(text: string): void;
  /** Changes what is on the screen, and tells nobody. */
  setValue(text: string): void;
  validation(text?: string): void;
}

export interface CTextInputProps extends Omit<TextInputProps, 'onChangeText' | 'style'> {
  label?: ReactNode;
  upperCase?: boolean;
  /**
   * Names of rules, parted by blanks: name, email, notRequired, phone, password, required, money. "phone contact" is the
   * number of somebody who needs no account.
   */
  validType?: string;
  skipValidation?: boolean;
  /** What is wrong with the value, where the caller has rules of its own. */
  problem?: string | false | null;
  isRequired?: boolean;
  /** Dial code for the phone rule; that of the app's country when left out. */
  countryCode?: string;
  /** Gets the cleaned text; what it returns is checked in its place. */
  onChangeText?: (text: string) => unknown;
  /** After every check: true while something is wrong. */
  onDisabled?: (isWrong: boolean) => void;
  leftIcon?: ReactNode;
  rightIcon?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
  rightIconContainerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<TextStyle>;
  errorStyle?: StyleProp<TextStyle>;
  ref?: Ref<CTextInputHandle>;
}

/** The form field: checks what is typed or pasted, and says what is wrong. */
export function CTextInput({
  ref,
  label,
  upperCase,
  validType,
  skipValidation,
  problem,
  isRequired = validType?.includes('required'),
  countryCode,
  value,
  defaultValue,
  onChangeText,
  onBlur,
  onFocus,
  onDisabled,
  maxLength,
  leftIcon,
  rightIcon,
  containerStyle,
  inputContainerStyle,
  rightIconContainerStyle,
  inputStyle,
  labelStyle,
  errorStyle,
  ...props
}: CTextInputProps) {
  const { t } = useTranslations();
  const field = useRef<React.ComponentRef<typeof TextInput>>(null);
  const kept = useRef(defaultValue ?? value ?? '');
  const [typed, setTyped] = useState(defaultValue ?? '');
  // Text put on the screen from outside; it stays until the caller's value changes.
  const [placed, setPlaced] = useState<{ text: string; over?: string } | null>(null);
  const [error, setError] = useState<string | null>(null);
  const [isFocused, focusHandlers] = useFocus({ onFocus, onBlur });

  // What is there already is never cut.
  const [first] = useState((defaultValue ?? value ?? '').length);
  const longest = Math.max(maxLength || 200, first);
  const shown = placed && placed.over === value ? placed.text : (value ?? typed);
  const caret = useCaret(field, shown);

  const validate = (text: string): string | null | undefined => {
    if (!validType || skipValidation) return undefined;
    const key = findError(text, validType, countryCode);
    const message = key && t(key);
    setError(message);
    onDisabled?.(Boolean(message));
    return message;
  };

  const change = (text: string) => {
    caret.remember();
    setTyped(text);
    setPlaced(null);
    const cleaned = cleanText(text, shown, validType, countryCode).slice(0, longest);
    const answer = onChangeText?.(cleaned);
    const checked = typeof answer === 'string' && answer ? answer : cleaned;
    validate(checked);
    kept.current = checked;
  };

  useImperativeHandle(ref, () => ({
    setError: (message) => setError(message ?? null),
    focus: () => field.current?.focus(),
    setText: (text) => {
      kept.current = text;
    },
    setValue: (text) => {
      setTyped(text);
      setPlaced({ text, over: value });
    },
    validation: (text) => {
      validate(text || kept.current);
    },
  }));

  const broken = validType && !skipValidation ? findError(shown, validType, countryCode) : null;
  const lack = problem || (broken && t(broken));
  const { isTold, isHeard, place } = useNeed(Boolean(lack), field);
  const wrong = (validType && error) || (isTold && lack);
  const isWrong = Boolean(wrong);
  const title = typeof label === 'string' && upperCase ? label.toUpperCase() : label;
  const name = props['aria-label'] ?? (typeof label === 'string' && label ? label : props.placeholder);
  const heardName = useHeardName(name, isRequired);
  return (
    <BlockView ref={place} style={[styles.container, containerStyle]}>
      {title ? (
        <CText style={[styles.label, labelStyle]} onPress={() => field.current?.focus()} aria-hidden>
          {title}
        </CText>
      ) : null}
      <BlockView
        row
        horizontal
        style={[styles.box, isFocused && styles.focused, isWrong && styles.wrong, inputContainerStyle]}
      >
        {leftIcon}
        <LineInput
          returnKeyType="done"
          clearButtonMode="while-editing"
          placeholderTextColor={THEME.COLOR.grey}
          {...props}
          {...{ 'aria-invalid': isWrong }}
          // Phones know nothing like it.
          accessibilityHint={wrong || undefined}
          aria-label={heardName}
          ref={field}
          value={shown}
          // The marks between the digits of a pasted phone number or amount don't count.
          maxLength={/phone|money/.test(validType ?? '') ? undefined : longest}
          autoCapitalize="none"
          autoCorrect={false}
          caretHidden={false}
          selectionColor={THEME.PRIMARY_COLOR}
          underlineColorAndroid="transparent"
          onChangeText={change}
          {...focusHandlers}
          style={[styles.input, props.multiline && styles.lines, isWrong && { color: THEME.COLOR.red }, inputStyle]}
        />
        {rightIcon ? <BlockView style={rightIconContainerStyle}>{rightIcon}</BlockView> : null}
      </BlockView>
      {isWrong ? (
        // What is only half typed is wrong for a while: nobody is interrupted for that.
        <Lack isHeard={isHeard || (Boolean(error) && !isFocused)} style={errorStyle}>
          {wrong}
        </Lack>
      ) : null}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  container: { paddingHorizontal: 16, paddingVertical: 8 },
  label: { fontFamily: fontFamilySetup.montserratBold, fontWeight: '600', marginBottom: 12 },
  box: {
    minHeight: 48,
    borderWidth: 1,
    borderColor: THEME.COLOR.lightGrey3,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.BG_COLOR2,
  },
  focused: { borderColor: THEME.PRIMARY_COLOR },
  wrong: { borderColor: THEME.COLOR.red },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    paddingVertical: 0,
    paddingHorizontal: 16,
    fontFamily: fontFamilySetup.montserratMedium,
    fontSize: THEME.FONT_SIZE.medium2,
    color: THEME.COLOR.black,
    outlineWidth: 0,
  },
  lines: { height: undefined, minHeight: 40, paddingVertical: 12, textAlignVertical: 'top' },
});
