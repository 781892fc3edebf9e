/*
 * Asks for the phone of an account and sends a code to it, the first step to a new password.
 * `usePhone` holds number, country and validity. `sendCode` requests the code within `withLoading`
 * and, on success, stores the phone for verification before it opens the code screen. A failure
 * keeps the customer here, told at the field or by `showRefusal`.
 */
import { useRef } from 'react';
import { Keyboard } from 'react-native';
import { sendPasswordResetCode } from '@/api/activation';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import type { CTextInputHandle } from '@/components/inputs/CTextInput';
import { Screen } from '@/components/layout/Screen';
import { FROM_SCREENS, VERIFY_USER_INACTIVE } from '@/lib/constants/account.ts';
import { API_ERROR_CODE } from '@/lib/constants/api.ts';
import { go, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getPhoneNumber } from '@/lib/tools/phones';
import { useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { setVerifyUser } from '@/state/session/signUp';
import { useAppDispatch } from '@/state/store';
import { PhoneField, Question } from './fields';
import { showRefusal } from './refusals';
import { usePhone } from './usePhone';

export default function ForgotPassword({ route }: ScreenProps<'ForgotPassword'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // Phone and country only fill the field at first; the remaining params, such as `callback` and
  // `routeName` from the sign-in screen, travel on to the code screen.
  const { phone: typed = '', countryCode: chosen, ...after } = route.params ?? {};
  const { phone, countryCode, isValid, field: shown } = usePhone(typed, chosen);
  const field = useRef<CTextInputHandle>(null);

  const sendCode = async () => {
    // The return key of the field calls this too, with whatever has been typed so far.
    if (!isValid) return;
    Keyboard.dismiss();
    const result = await withLoading(() => sendPasswordResetCode(phone, countryCode));
    if (result.isSuccess) {
      // The phone is proven as that of an inactive account: the code leads to a new password.
      dispatch(
        setVerifyUser({ phone: getPhoneNumber(phone, countryCode), countryCode, loginType: VERIFY_USER_INACTIVE }),
      );
      const { supplier } = result.data;
      // `from` and `supplier` follow the spread, so they win over params of the same name.
      go('VerifyPhoneNumber', { ...after, from: FROM_SCREENS.FORGOT_PASSWORD, supplier });
    } else if (result.error?.code === API_ERROR_CODE.USER_NOT_FOUND) {
      // An unknown number can be corrected by typing, so the message belongs at the field.
      field.current?.setError(t('ERROR.USER_NOT_FOUND'));
    } else {
      await showRefusal(result.error);
    }
  };

  return (
    <Screen>
      <Question isAlone title={t('FORGOT_PASSWORD')}>
        {t('FORGOT_PASSWORD.DESCRIPTION')}
      </Question>
      <PhoneField ref={field} {...shown} onSubmitEditing={sendCode} testID="forgotPasswordPhone" />
      <PrimaryButton
        title={t('FORGOT_PASSWORD.SEND')}
        isSubmit
        onPress={sendCode}
        style={{ marginTop: THEME.MARGIN.medium2 }}
        testID="nextButtonForgotPass"
      />
    </Screen>
  );
}
