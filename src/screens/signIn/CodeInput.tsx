/*
 * Takes a code of six digits through one nearly invisible text field laid over six drawn boxes.
 * The field receives typing, paste and autofill, `change` reduces the text to digits, and the
 * boxes draw them with a blinking caret in the next empty one while the field has focus. A full
 * code closes the field and goes to `onFilled`; the owner can then call `clear` through the ref
 * for another try.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet, TextInput } from 'react-native';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { useReducedMotion } from '@/lib/device/motion';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

export const CODE_LENGTH = 6;
const BLINK = 500;

export interface CodeInputHandle {
  /** Empties the boxes for another try. */
  clear(): void;
}

interface CodeInputProps {
  ref?: Ref<CodeInputHandle>;
  onFilled: (code: string) => void;
}

/** Six boxes over one field, so that the phone can fill in the code of a message and people can paste one. */
export function CodeInput({ ref, onFilled }: CodeInputProps) {
  const { t } = useTranslations();
  const field = useRef<React.ComponentRef<typeof TextInput>>(null);
  const [code, setCode] = useState('');
  const [isFocused, setFocused] = useState(false);

  // Emptying `code` also lets the same six digits count again, since `change` ignores a code equal
  // to the held one. The focus has to be set anew because a full code took it away.
  useImperativeHandle(ref, () => ({
    clear: () => {
      setCode('');
      field.current?.focus();
    },
  }));

  const change = (text: string) => {
    // Pasted text may hold other characters: "12-34 567" becomes "1234567" and is cut to "123456".
    const digits = text.replace(/\D/g, '').slice(0, CODE_LENGTH);
    setCode(digits);
    // A seventh key press is cut back to the same six digits and must not report the code twice.
    if (digits.length < CODE_LENGTH || digits === code) return;
    field.current?.blur();
    onFilled(digits);
  };

  return (
    <BlockView margin={{ top: 8 }}>
      <BlockView row gap={8} aria-hidden importantForAccessibility="no-hide-descendants">
        {Array.from({ length: CODE_LENGTH }, (_, index) => {
          // With three digits typed the caret stands in the box of index 3, the fourth; with six
          // no index matches and no caret is drawn.
          const isNext = isFocused && index === code.length;
          return (
            <BlockView key={index} center style={[styles.box, isNext && styles.next]}>
              {isNext ? (
                <Caret />
              ) : (
                <CText bold size={20}>
                  {code[index]}
                </CText>
              )}
            </BlockView>
          );
        })}
      </BlockView>
      <TextInput
        ref={field}
        autoFocus
        value={code}
        onChangeText={change}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        inputMode="numeric"
        autoComplete={Platform.OS === 'android' ? 'sms-otp' : 'one-time-code'}
        textContentType="oneTimeCode"
        caretHidden
        aria-label={t('VERIFICATION_INPUT_CODE_TITLE')}
        testID="inputOTP"
        style={[StyleSheet.absoluteFill, styles.field]}
      />
    </BlockView>
  );
}

function Caret() {
  const isReduced = useReducedMotion();
  const [isShown, setShown] = useState(true);
  useEffect(() => {
    // Without the timer the caret stays as it is, and it is shown from the start.
    if (isReduced) return undefined;
    const timer = setInterval(() => setShown((shown) => !shown), BLINK);
    return () => clearInterval(timer);
  }, [isReduced]);
  return <BlockView width={2} height={24} backgroundColor={isShown ? THEME.PRIMARY_COLOR : undefined} />;
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    minHeight: 56,
    borderWidth: 1,
    borderColor: THEME.COLOR.lightGrey3,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.BG_COLOR2,
  },
  next: { borderColor: THEME.PRIMARY_COLOR },
  // Takes every touch and paste; what it holds is drawn by the boxes.
  field: { opacity: 0.01, outlineWidth: 0 },
});
