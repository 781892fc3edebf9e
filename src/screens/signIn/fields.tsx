/*
 * Supplies the headings and inputs that the sign-in screens share. PhoneField and PasswordField
 * put translated labels and defaults in front of the caller's props, so the order of the spreads
 * decides what a screen may override. PasswordField builds on Field, which takes the horizontal
 * padding away from the shared text input.
 */
import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { CTextInput, type CTextInputHandle, type CTextInputProps } from '@/components/inputs/CTextInput';
import { PhoneInput, type PhoneInputProps } from '@/components/inputs/PhoneInput';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

interface QuestionProps {
  title: string;
  /** The screen has no other title. */
  isAlone?: boolean;
  /**
   * A plain string is wrapped in grey text; other nodes are rendered as they are and bring their
   * own style.
   */
  children?: ReactNode;
}

/** The one question of a screen, and what helps to answer it. */
export const Question = ({ title, isAlone = false, children }: QuestionProps) => (
  <BlockView margin={{ bottom: THEME.MARGIN.medium2 }} gap={6}>
    <CText bold size={24} role="heading" aria-level={isAlone ? 1 : 2}>
      {title}
    </CText>
    {typeof children === 'string' ? <CText color={THEME.COLOR.black3}>{children}</CText> : children}
  </BlockView>
);

/** A form field on the grid of these screens. */
export const Field = ({ containerStyle, ...props }: CTextInputProps) => (
  <CTextInput {...props} containerStyle={[styles.field, containerStyle]} />
);

/**
 * The caller's props come last, so a screen can replace both the label and the validation.
 */
export function PhoneField(props: PhoneInputProps) {
  const { t } = useTranslations();
  return <PhoneInput label={t('SIGN_IN.PHONE')} validType="phone required" {...props} />;
}

interface PasswordFieldProps extends CTextInputProps {
  /**
   * Selects the autofill hints: a new password invites the system to suggest one, a current one to
   * fill in what it has stored.
   */
  isNew?: boolean;
  ref?: Ref<CTextInputHandle>;
}

export function PasswordField({ isNew = false, ...props }: PasswordFieldProps) {
  const { t } = useTranslations();
  // Belongs to this one field and starts out hidden.
  const [isShown, setShown] = useState(false);
  return (
    <Field
      label={t('SIGN_IN.PASSWORD')}
      secureTextEntry={!isShown}
      clearButtonMode="never"
      autoComplete={isNew ? 'new-password' : 'current-password'}
      textContentType={isNew ? 'newPassword' : 'password'}
      {...props}
      rightIcon={
        <IconButton
          name={isShown ? 'eye-slash' : 'eye'}
          size={22}
          label={t(isShown ? 'SIGN_IN.HIDE_PASSWORD' : 'SIGN_IN.SHOW_PASSWORD')}
          onPress={() => setShown(!isShown)}
        />
      }
    />
  );
}

/**
 * Field lists this style before containerStyle, so a caller can still set its own padding.
 */
const styles = StyleSheet.create({ field: { paddingHorizontal: 0 } });
