/*
 * Asks a customer who came with a social account for a phone and, if wanted, a referral code, then
 * sends an activation code. `submit` runs `sendCode` within `withLoading`: it checks the referral
 * code, stores the record for verification, requests the activation code and opens the code
 * screen, in this order. What is left to say comes back as a function and is called once the
 * loading is over. User and login type arrive in the route params and go into the record.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { sendActivationCode } from '@/api/activation';
import { checkReferralCode } from '@/api/signUp';
import { AvatarProfile } from '@/components/blocks/Avatar';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import type { CTextInputHandle } from '@/components/inputs/CTextInput';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { FROM_SCREENS } from '@/lib/constants/account.ts';
import { API_ERROR_CODE } from '@/lib/constants/api.ts';
import { DeviceHelper } from '@/lib/device/device';
import { go, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getPhoneNumber, refactorPhoneNumber } from '@/lib/tools/phones';
import { useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { setVerifyUser } from '@/state/session/signUp';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Field, PhoneField } from './fields';
import { codeOf, showRefusal } from './refusals';
import { usePhone } from './usePhone';
import { useOwnCountry } from './useSignIn';

/** The screen has arrived. */
const SETTLED = 700;

/** Whoever comes with an account of another service adds the phone, which every account here has. */
export default function UpdateProfileSocial({ route }: ScreenProps<'UpdateProfileSocial'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { user, loginType, callback, routeName } = route.params;
  const own = useOwnCountry();
  const { phone, countryCode, isValid, field: shown } = usePhone();
  const linkCode = useAppSelector((state) => state.app.referralCode);
  // The code of the link is a first value that the customer can change or remove.
  const [typedCode, setTypedCode] = useState(linkCode);
  const referralCode = typedCode.trim();

  const field = useRef<CTextInputHandle>(null);
  useEffect(() => {
    // Focus comes 700 ms after the mount. The cleanup stops the timer if the customer leaves
    // sooner.
    const timer = setTimeout(() => field.current?.focus(), SETTLED);
    return () => clearTimeout(timer);
  }, []);

  /** Resolves to what is left to say. */
  const sendCode = async (): Promise<(() => unknown) | undefined> => {
    // The code is optional, and one made of spaces alone is empty after the trim, so neither case
    // asks the server.
    if (referralCode) {
      const { isSuccess, error } = await checkReferralCode(referralCode);
      // A failed connection says nothing about the code and keeps its own error; other failures
      // are shown as an invalid code.
      const isUnknown = codeOf(error) !== API_ERROR_CODE.NETWORK_REQUEST_FAILED;
      // Returns before anything is stored or sent, so the customer stays on this screen and can
      // correct the code.
      if (!isSuccess) return () => showRefusal(isUnknown ? { code: 'REFERRAL_CODE_INVALID' } : error);
    }
    // Stored before the next screen opens, as that one gets no phone in its params.
    // `infoLoginSocial` later decides in `ResendOTP` which call requests another code.
    dispatch(
      setVerifyUser({
        name: user.name,
        phone: getPhoneNumber(phone, countryCode),
        countryCode,
        language: locale,
        isoCode: own.isoCode,
        username: refactorPhoneNumber(phone, countryCode),
        type: 'ASKER',
        loginType,
        referralCode,
        infoLoginSocial: user,
      }),
    );
    const { data, isSuccess, error } = await sendActivationCode(phone, countryCode, user.userId, locale);
    // After a failure there may be no data; `supplier` is then undefined and the code screen opens
    // all the same.
    const supplier = data?.supplier;
    go('VerifyPhoneNumber', { referralCode, callback, routeName, from: FROM_SCREENS.SIGN_UP_SOCIAL, supplier });
    // Another code can be asked for there.
    return isSuccess ? undefined : () => showRefusal(error);
  };
  const submit = async () => {
    // The return key of either field calls this too, so an incomplete phone has to be stopped
    // here.
    if (!isValid) return;
    Keyboard.dismiss();
    // `sendCode` has already navigated when an activation code could not be sent, so that message
    // follows the change of screen.
    (await withLoading(sendCode))?.();
  };

  return (
    <Screen title={t('SIGN_UP')} testID="socialSignUpScreen">
      <BlockView horizontal gap={THEME.MARGIN.small2} margin={{ bottom: THEME.MARGIN.medium2 }}>
        <AvatarProfile url={user.avatar} size={DeviceHelper.WINDOW.WIDTH / 4} />
        <CText bold center size={20} role="heading" aria-level={1}>
          {user.name}
        </CText>
        <CText center color={THEME.COLOR.black3}>
          {t('SIGN_UP.PHONE_MISSING')}
        </CText>
      </BlockView>
      <PhoneField ref={field} {...shown} onSubmitEditing={submit} testID="socialSignUpPhone" />
      <Field
        label={t('SIGN_UP.REFERRAL_CODE')}
        validType="notRequired"
        value={typedCode}
        onChangeText={setTypedCode}
        maxLength={20}
        onSubmitEditing={submit}
        testID="socialSignUpReferralCode"
      />
      <PrimaryButton
        title={t('NEXT')}
        isSubmit
        onPress={submit}
        style={{ marginTop: THEME.MARGIN.medium2 }}
        testID="btnSocialSignUp"
      />
    </Screen>
  );
}
