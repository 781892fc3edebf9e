/*
 * Takes the new password and exchanges it, together with the proof earned by the code, for a
 * session. The session goes to the parent through onSignedIn, which finishes the sign-in. A
 * refusal stays here and is told by handleError, except that an expired proof is also reported to
 * the parent through onExpired.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { setPassword } from '@/api/activation';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Screen, type ScreenFrameProps } from '@/components/layout/Screen';
import { handleError } from '@/lib/dialogs/errors';
import type { ActivationAnswer, Session } from '@/lib/records/account.ts';
import { validatePassword } from '@/lib/tools/validation';
import { useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { PasswordField, Question } from './fields';

interface VerifyCodeFormProps extends ScreenFrameProps {
  proof: ActivationAnswer;
  username: string;
  /** The proof serves once and for some minutes; without it another code is needed. */
  onExpired: () => void;
  onSignedIn: (session: Session) => Promise<void>;
}

/** The phone is proven: the account gets its password, and the customer is in. */
export function VerifyCodeForm({ proof, username, onExpired, onSignedIn, ...frame }: VerifyCodeFormProps) {
  const { t } = useTranslations();
  const [password, changePassword] = useState('');
  const isReady = validatePassword(password);

  const save = async () => {
    // The button and the keyboard's submit both call save and neither is disabled here, so this
    // check keeps an invalid password from being sent.
    if (!isReady) return;
    Keyboard.dismiss();
    const result = await withLoading(async () => {
      const answer = await setPassword(proof, password, username);
      // Awaited inside withLoading, so one loading phase covers both the request and the sign-in
      // that follows it.
      if (answer.isSuccess) await onSignedIn(answer.data);
      return answer;
    });
    if (result.isSuccess) return;
    // Runs before the message: the parent drops the proof and renders the code input again, and
    // the error is then told there.
    if (result.error?.code === 'ACTIVATION_CODE_EXPIRED') onExpired();
    await handleError(result.error);
  };

  return (
    <Screen
      {...frame}
      footer={<PrimaryButton title={t('PASSWORD_STEP.SAVE')} isSubmit onPress={save} testID="btnSetPassword" />}
    >
      <Question isAlone title={t('PASSWORD_STEP.TITLE')}>
        {t('PASSWORD_STEP.DESCRIPTION')}
      </Question>
      <PasswordField
        isNew
        autoFocus
        validType="password"
        value={password}
        onChangeText={changePassword}
        onSubmitEditing={save}
        testID="inputPassword"
      />
    </Screen>
  );
}
