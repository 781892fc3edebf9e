/*
 * Signs a customer in with phone and password. `submit` runs `logIn` within `withLoading`; `logIn`
 * does not reject on a failed sign-in but resolves to a function that shows what is left to say,
 * or to nothing. A full session goes to `complete`, an inactive account is offered activation, and
 * other outcomes are reported and shown as a refusal. The links to sign-up and to a forgotten
 * password hand on `callback` and `routeName`, so that the way back survives the detour.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { loginWithPassword } from '@/api/login';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { FROM_SCREENS, LOGIN_TYPE_PASSWORD } from '@/lib/constants/account.ts';
import { USER_STATUS } from '@/lib/constants/services.ts';
import { go, type ScreenProps } from '@/lib/navigation';
import type { Session, SignInAnswer } from '@/lib/records/account.ts';
import { TrackFirebaseAnalytics } from '@/lib/reports/firebase';
import { CHANNEL_SLACK_NAME } from '@/lib/reports/reports';
import { trackingCleverTapLogin } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { refactorPhoneNumber } from '@/lib/tools/phones';
import { useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { PasswordField, PhoneField, Question } from './fields';
import { offerActivation, showRefusal } from './refusals';
import { reportFailure } from './reports';
import { usePhone } from './usePhone';
import { useActivation, useSignIn } from './useSignIn';

/**
 * Narrows the answer to `Session`, which lets `logIn` pass it to `complete`. An empty token or
 * user id counts as missing.
 */
const hasSession = (answer: SignInAnswer): answer is Session => Boolean(answer.token && answer.userId);

export default function SignIn({ route }: ScreenProps<'SignIn'>) {
  const { t } = useTranslations();
  const { callback, routeName, phone: typed, countryCode: chosen } = route.params ?? {};
  const { phone, countryCode, isValid, field } = usePhone(typed, chosen);
  const [password, setPassword] = useState('');
  const complete = useSignIn({ callback });
  const activate = useActivation({ callback, routeName });
  // The password only has to be there: it is neither trimmed nor measured, so the server judges it
  // as typed.
  const isReady = isValid && password !== '';

  /** Resolves to what is left to say. */
  const logIn = async (): Promise<(() => void) | undefined> => {
    // Made outside the `try` because both the inactive answer and the refusal in the `catch` offer
    // it.
    const activatePhone = () => activate(phone, countryCode);
    try {
      const result = await loginWithPassword(refactorPhoneNumber(phone, countryCode), password);
      // Thrown so that a refused login and an unexpected error take the same path through the
      // `catch`, with one report and one message.
      if (!result.isSuccess) throw result.error;
      const { data } = result;
      if (data.userId) {
        trackingCleverTapLogin(LOGIN_TYPE_PASSWORD, phone, countryCode);
        TrackFirebaseAnalytics.loginSuccess(phone);
      }
      // Has to come before the check for a session: an inactive answer without a token would
      // otherwise end as an error and never offer activation.
      if (data.status === USER_STATUS.INACTIVE) return () => offerActivation(activatePhone);
      if (!hasSession(data)) throw new Error('A sign-in without a session');
      // Awaited inside the `try`, so that a failure while the sign-in is completed is reported and
      // shown as well.
      await complete(data, FROM_SCREENS.SIGN_IN_PASSWORD);
      return undefined;
    } catch (error) {
      reportFailure('Login error with password', CHANNEL_SLACK_NAME.SIGN_IN_ERROR, error, { phone, countryCode });
      return () => showRefusal(error, { activate: activatePhone });
    }
  };
  const submit = async () => {
    // The return key of the password field calls this too, even while the phone is still
    // incomplete.
    if (!isReady) return;
    Keyboard.dismiss();
    // The message is called after `withLoading` has settled. Shown from within `logIn`, a dialog
    // that waits for an answer would keep the loading going. After a full sign-in there is nothing
    // to call.
    (await withLoading(logIn))?.();
  };

  return (
    <Screen title={t('LOGIN')} testID="signInScreen">
      <Question title={t('SIGN_IN.TITLE')} />
      <PhoneField {...field} testID="signInPhone" />
      <PasswordField
        validType="required"
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={submit}
        testID="signInPassword"
      />
      <PrimaryButton title={t('LOGIN')} isSubmit onPress={submit} style={styles.submit} testID="signInBtnLogin" />
      <BlockView horizontal>
        <BlockView row wrap center>
          <CText color={THEME.COLOR.black3}>{t('DO_NOT_HAVE_AN_ACCOUNT')}</CText>
          <Link
            title={t('CREATE_ACCOUNT')}
            onPress={() => go('SignUp', { callback, routeName, from: FROM_SCREENS.SIGN_IN_AND_SIGN_UP })}
            testID="signInBtnSignUp"
          />
        </BlockView>
        <Link
          title={t('FORGOT_PASSWORD')}
          onPress={() => go('ForgotPassword', { callback, routeName, phone, countryCode })}
          testID="signInBtnForgotPassword"
        />
      </BlockView>
    </Screen>
  );
}

/**
 * The minimum height in `styles.link` makes the touch area taller than the line of text, and the
 * role tells screen readers that it leads elsewhere.
 */
const Link = ({ title, onPress, testID }: { title: string; onPress: () => void; testID: string }) => (
  <Touchable role="link" onPress={onPress} testID={testID} style={styles.link}>
    <CText bold color={THEME.SECONDARY_COLOR}>
      {title}
    </CText>
  </Touchable>
);

const styles = StyleSheet.create({
  submit: { marginTop: THEME.MARGIN.medium2, marginBottom: THEME.MARGIN.medium2 },
  link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 6 },
});
