/*
 * Asks for the code that was sent to the phone of the waiting account and finishes the account
 * once the code is accepted. The waiting record comes from the store, and its login type picks the
 * path: password accounts get a proof and move on to VerifyCodeForm, the others are completed at
 * once with the social sign-up. Both paths end in signIn. Failures clear the code boxes, and what
 * they have to say runs after the loading has ended.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { validateActivationCode } from '@/api/activation';
import { Screen } from '@/components/layout/Screen';
import { CustomMarkDown } from '@/components/text/CustomMarkDown';
import { fontFamilySetup } from '@/components/text/textStyle';
import { isOutcomeUnknown } from '@/lib/backend/http';
import { LOGIN_TYPE_PASSWORD, VERIFY_USER_INACTIVE } from '@/lib/constants/account.ts';
import { handleError } from '@/lib/dialogs/errors';
import { getIsoCodeGlobal } from '@/lib/globals';
import { beginAnew, canGoBack, goBack, type ScreenProps } from '@/lib/navigation';
import type { ActivationAnswer } from '@/lib/records/account.ts';
import type { ApiError } from '@/lib/records/foundation.ts';
import { TrackFirebaseAnalytics } from '@/lib/reports/firebase';
import { CHANNEL_SLACK_NAME } from '@/lib/reports/reports';
import { trackingCleverTapLogin, trackingCleverTapRegisterSuccess } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { refactorPhoneNumber } from '@/lib/tools/phones';
import { useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { resetVerifyData, saveCorrections, type VerificationRecord, verifyPhoneNumber } from '@/state/session/signUp';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { CodeInput, type CodeInputHandle } from './CodeInput';
import { Question } from './fields';
import { ResendOTP } from './ResendOTP';
import { codeOf, showRefusal } from './refusals';
import { reportFailure } from './reports';
import { completeSocialSignUp } from './socialSignUp';
import { useSignIn } from './useSignIn';
import { VerifyCodeForm } from './VerifyCodeForm';

/** The account that waits; still known while its sign-in, which ends the waiting, leads away from here. */
function useWaitingAccount(): VerificationRecord | null {
  // Becomes null as soon as the record is reset, while this screen may still be rendering.
  const waiting = useAppSelector(verifyPhoneNumber.select(({ signUpUserData }) => signUpUserData));
  const [account, setAccount] = useState(waiting);
  // Setting state during render makes React render again at once. The comparison by identity ends
  // the loop, and the null check keeps the last record when the store is emptied.
  if (waiting && waiting !== account) setAccount(waiting);
  return waiting ?? account;
}

/**
 * These two login types still need a password after the code. The others arrive with a social
 * session and skip that step.
 */
const hasPassword = ({ loginType }: VerificationRecord): boolean =>
  loginType === LOGIN_TYPE_PASSWORD || loginType === VERIFY_USER_INACTIVE;

export default function VerifyPhoneNumber({ route }: ScreenProps<'VerifyPhoneNumber'>) {
  const { locale } = useTranslations();
  const dispatch = useAppDispatch();
  const params = route.params ?? {};
  const account = useWaitingAccount();
  const [proof, setProof] = useState<ActivationAnswer | null>(null);
  /** It serves once, and what comes after it may fail for want of an answer. */
  const acceptedCode = useRef('');
  // Lets the screen empty the boxes after a refused code, after a failed social completion and
  // when another code is requested.
  const input = useRef<CodeInputHandle>(null);
  const signIn = useSignIn(params);

  /** Back to what was typed, where it lies beneath: a wrong number is corrected there. */
  const giveUp = () => {
    // The reset empties the store, but useWaitingAccount still returns the last record, so the
    // screen keeps its content until the navigation leaves it.
    dispatch(resetVerifyData());
    if (canGoBack()) goBack();
    else beginAnew();
  };
  const frame = { onBack: giveUp, backTestID: 'cancelVerify' };
  // Without a record there is nothing to verify, so only the frame with its way back is drawn. The
  // hooks stand above this return because React needs them in the same order on each render.
  if (!account) return <Screen {...frame} />;

  const { phone, countryCode, loginType, email, infoLoginSocial } = account;
  // The route wins over the record. An empty string from the route counts as given: '' there
  // yields '' even if the record holds 'LAN'.
  const referralCode = params.referralCode ?? account.referralCode ?? '';
  const trackRegistration = () => {
    const name = infoLoginSocial?.name ?? '';
    trackingCleverTapRegisterSuccess({ registerWith: loginType, phone, email, name, referralCode });
    TrackFirebaseAnalytics.registerSuccess(phone);
  };

  const completeSocial = async () => {
    // An empty global code falls back to 'VN' as well, because || is used and not ??.
    const isoCode = getIsoCodeGlobal() || 'VN';
    const { isNewUser, session } = await completeSocialSignUp(account, { isoCode, locale, referralCode });
    if (isNewUser) trackRegistration();
    else {
      trackingCleverTapLogin(loginType, phone, countryCode);
      TrackFirebaseAnalytics.loginSuccess(phone);
    }
    await signIn(session);
  };
  const failSocial = async (failure: unknown) => {
    // A failure may be a wrapper with the backend's error inside; otherwise the failure itself is
    // treated as the error.
    const error = (failure as { error?: unknown }).error ?? failure;
    // With an unknown outcome the code stays accepted, so entering it again skips the validation
    // and retries the completion. After a definite refusal it is forgotten and the same digits are
    // validated anew.
    if (!isOutcomeUnknown(error as ApiError)) acceptedCode.current = '';
    reportFailure('Sign up social, error in verify-phone-number', CHANNEL_SLACK_NAME.SIGN_UP_ERROR, error, account);
    await showRefusal(error);
    // Comes after the dialog has been answered, so the reason is read before the screen goes away.
    if (codeOf(error) === 'USER_TYPE_INCORRECT') giveUp();
  };

  /** Resolves to what is left to say. */
  const check = async (code: string): Promise<(() => void) | undefined> => {
    // A code that was accepted before goes straight to the social completion. Sending it again
    // would fail, since it serves once.
    if (code !== acceptedCode.current) {
      const result = await validateActivationCode(phone, countryCode, code);
      // An answer without a userId is handled like a refusal, even if it is marked as a success.
      if (!result.isSuccess || !result.data.userId) {
        input.current?.clear();
        return () => handleError(result.error);
      }
      if (hasPassword(account)) {
        // An inactive account was registered earlier, so it is not counted as a registration here.
        if (loginType === LOGIN_TYPE_PASSWORD) trackRegistration();
        return () => setProof(result.data);
      }
      // Set before the completion starts, so that a lost answer there finds the code already
      // marked.
      acceptedCode.current = code;
    }
    try {
      await completeSocial();
      return undefined;
    } catch (failure) {
      input.current?.clear();
      return () => failSocial(failure);
    }
  };

  // The proof decides which step is shown: setting it opens the password form, and clearing it on
  // expiry returns to the code input.
  if (proof) {
    const username = refactorPhoneNumber(account.phone, account.countryCode);
    return (
      <VerifyCodeForm
        {...frame}
        proof={proof}
        username={username}
        onExpired={() => setProof(null)}
        onSignedIn={async (session) => {
          // The sign-in comes first and ends the waiting in the store. The corrections are then
          // saved from the record that this closure still holds.
          await signIn(session);
          await dispatch(saveCorrections(account));
        }}
      />
    );
  }
  return (
    <Screen {...frame}>
      <CodeExplanation account={account} supplier={account.supplier ?? params.supplier} />
      <CodeInput ref={input} onFilled={async (code) => (await withLoading(() => check(code)))?.()} />
      <ResendOTP record={account} onResend={() => input.current?.clear()} />
    </Screen>
  );
}

/**
 * Words the question by whether the supplier is known. With 'ZALO' the text names Zalo and shows
 * (+84)0912345678; without a supplier it shows only the number, with a non-breaking space that
 * keeps country code and number on one line.
 */
function CodeExplanation({
  account,
  supplier,
}: {
  account: VerificationRecord;
  supplier?: VerificationRecord['supplier'];
}) {
  const { t } = useTranslations();
  const { phone, countryCode } = account;
  return (
    <Question isAlone title={t('VERIFICATION_INPUT_CODE_TITLE')}>
      {supplier ? (
        <CustomMarkDown
          text={t('VALIDATE_OTP.CONTENT_VERIFY_PHONE_NUMBER')}
          params={[
            { key: 'supplier', value: t(`SUPPLIER.${supplier}`), style: styles.value },
            { key: 'phone', value: `(${countryCode})${phone}`, style: styles.value },
          ]}
        />
      ) : (
        <CustomMarkDown
          text={t('FILL_OTP')}
          params={[{ key: 't', value: `(${countryCode})\u00a0${phone}`, style: styles.value }]}
        />
      )}
    </Question>
  );
}

const styles = StyleSheet.create({
  value: { fontFamily: fontFamilySetup.montserratBold, color: THEME.PRIMARY_COLOR },
});
