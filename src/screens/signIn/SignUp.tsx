/*
 * Collects name, phone and, if wanted, email and referral code, and registers an account. The form
 * lives in local state, its validity is derived on each render, and `submit` registers, stores the
 * request for verification and opens the code screen. Another dial code goes through `useMove`,
 * which puts the form into the store for the new start in that country; there `useFirstForm` takes
 * it up and empties the store. `created` links a later submit to the account made by an earlier
 * one.
 */
import { type Ref, useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { register, type SignUpRecord } from '@/api/signUp';
import { Animation } from '@/components/images/Animation';
import type { CTextInputHandle } from '@/components/inputs/CTextInput';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { LOGIN_TYPE_PASSWORD } from '@/lib/constants/account.ts';
import type { PhoneCountry } from '@/lib/constants/countries.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { go, type ScreenProps } from '@/lib/navigation';
import { formatNumberPhone, getPhoneNumber, refactorPhoneNumber, validPhoneNumber } from '@/lib/tools/phones';
import { validateName, validEmail } from '@/lib/tools/validation';
import { useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { useChangeIsoCode } from '@/state/session/changeCountry';
import { setVerifyUser } from '@/state/session/signUp';
import { SignUpActions, type SignUpForm, SignUpSelector } from '@/state/session/signUpForm';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Field, PhoneField, Question } from './fields';
import { showRefusal } from './refusals';
import { SignUpTermsButton } from './SignUpTermsButton';
import { type CodeState, useReferralCheck } from './useReferralCheck';
import { useActivation, useOwnCountry } from './useSignIn';

/** What was typed before a change of country, else the code of the link that led here. */
function useFirstForm() {
  const dispatch = useAppDispatch();
  const { countryCode } = useOwnCountry();
  const kept = useAppSelector(SignUpSelector.getData);
  const linkCode = useAppSelector((state) => state.app.referralCode);
  // Formatted for the country in which the app runs now, which after a move is not the one where
  // the number was typed.
  const phone = formatNumberPhone(kept.phone ?? '', countryCode);
  // Later entries win: a kept referral code replaces that of the link, and the formatted phone
  // replaces the kept one. As state, this first result outlives the reset of the store below.
  const [form] = useState({ name: '', email: '', referralCode: linkCode, ...kept, phone });
  // The stored form serves a single mount; left there, it would fill the form again on a later
  // visit.
  useEffect(() => {
    dispatch(SignUpActions.resetData());
  }, [dispatch]);
  return form;
}

/** Accounts belong to a country: another dial code means that the app starts anew there, with what was typed. */
function useMove() {
  const dispatch = useAppDispatch();
  const { countryCode } = useOwnCountry();
  const { submitChangeIsoCode } = useChangeIsoCode();

  return async (chosen: PhoneCountry, form: SignUpForm) => {
    // The same dial code needs no move, so no question is asked.
    if (chosen.countryCode === countryCode) return;
    const answer = await ask(
      'DES_CHANGE_COUNTRY',
      { stay: 'BTN_BACK', change: { text: 'ANSWER.CHANGE', testID: 'btnChangeCountry' } },
      { title: 'CHANGE_COUNTRY', picture: 'imgChangeCountry' },
    );
    // Any other answer leaves the country and the typed form as they are.
    if (answer !== 'change') return;
    // Has to be stored before the change begins, because the local state of this screen does not
    // survive the new start.
    dispatch(SignUpActions.setData(form));
    // Kept for that start alone.
    if (!(await submitChangeIsoCode(chosen))) dispatch(SignUpActions.resetData());
  };
}

export default function SignUp({ route }: ScreenProps<'SignUp'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const country = useOwnCountry();
  const { isoCode, countryCode } = country;
  const first = useFirstForm();
  const [form, setForm] = useState(first);
  const { name, phone, email, referralCode } = form;
  // Takes the field first, so that the result fits `onChangeText`. Building on the former state
  // keeps two changes in a row from undoing each other.
  const change = (field: keyof typeof form) => (text: string) => setForm((former) => ({ ...former, [field]: text }));
  // A link may bring another code meanwhile; all else stays as it is typed.
  const linkCode = useAppSelector(({ app }) => app.referralCode);
  // Starts with the present code, so that the first render does not write it over a kept one that
  // `useFirstForm` has preferred.
  const [takenCode, takeCode] = useState(linkCode);
  // Set during the render, so the new code is in the form before anything is drawn. `takeCode`
  // makes the two equal again; without it the render would repeat endlessly. A link code that
  // becomes empty is noted but does not clear the field.
  if (linkCode !== takenCode) {
    takeCode(linkCode);
    if (linkCode) change('referralCode')(linkCode);
  }
  const fields = { name: useField(), phone: useField(), email: useField(), referralCode: useField() };
  const code = useReferralCheck(referralCode);
  const activate = useActivation(route.params);
  /** The account that this form has created. Its customer may come back from the code to correct something. */
  const created = useRef('');
  const askToMove = useMove();

  // Taken out because `fields` is a new object on each render, while the ref itself stays the same
  // and suits the dependencies of the effect.
  const { referralCode: codeField } = fields;
  useEffect(() => codeField.current?.setError(code.error ? t(code.error) : null), [code.error, codeField, t]);

  // `form` keeps the text as typed: trimming it there would swallow the space between two names at
  // the moment it is entered.
  const trimmed = { name: name.trim(), email: email.trim(), referralCode: referralCode.trim() };
  // An empty email passes, since it is optional; once filled in, it has to be valid.
  const isValid = {
    name: validateName(trimmed.name),
    phone: validPhoneNumber(phone, countryCode),
    email: !trimmed.email || validEmail(trimmed.email),
  };
  // Follows the order on the screen: if name and email are both wrong, the name is found and gets
  // the focus first.
  const firstWrong = (['name', 'phone', 'email'] as const).find((field) => !isValid[field]);
  // A check that is still running does not hold the form back; only a refused code does.
  const isReady = !firstWrong && code.state !== 'refused';

  /** The return key leads to what is still missing. */
  const onSubmitEditing = () => (firstWrong ? fields[firstWrong].current?.focus() : Keyboard.dismiss());
  const submit = async () => {
    // Leads to the first wrong field instead of sending. If only the referral code is refused,
    // `firstWrong` is undefined and just the keyboard closes.
    if (!isReady) return onSubmitEditing();
    Keyboard.dismiss();
    // `username` comes from the same function as the login name that the sign-in screen sends, so
    // the two have to stay in step. The spreads at the end leave out empty values: without an
    // email the request has no `email` key at all.
    const request: SignUpRecord = {
      name: trimmed.name,
      phone: getPhoneNumber(phone, countryCode),
      countryCode,
      language: locale,
      isoCode,
      username: refactorPhoneNumber(phone, countryCode),
      type: 'ASKER',
      loginType: LOGIN_TYPE_PASSWORD,
      referralCode,
      ...(trimmed.email && { email: trimmed.email }),
      ...(trimmed.referralCode && { signUpPromotionCode: trimmed.referralCode }),
    };
    const result = await withLoading(() => register(request));
    // The customer came back from the code screen and submitted again. The comparison is by
    // username, so a corrected name or email still belongs to the account made here, and
    // activation starts at once with the new data. With a different phone the refusal below
    // decides, with activation as one of its options.
    if (result.error?.code === 'USER_INACTIVE' && created.current === request.username) {
      await activate(request.phone, countryCode, request);
    } else if (result.isSuccess) {
      created.current = request.username;
      // The params of the next screen carry no phone, so the record has to be in the store before
      // it opens.
      dispatch(setVerifyUser(request));
      go('VerifyPhoneNumber', { ...route.params });
    } else {
      const { callback, routeName } = route.params ?? {};
      await showRefusal(result.error, {
        activate: () => activate(request.phone, countryCode),
        logIn: () => go('SignIn', { callback, routeName, phone, countryCode }),
      });
    }
    return undefined;
  };

  return (
    <Screen
      title={t('SIGN_UP')}
      footer={<SignUpTermsButton onPress={submit} testID="btnSignup" />}
      testID="signUpScreen"
    >
      <Question title={t('SIGN_UP.TITLE')} />
      <Field
        ref={fields.name}
        label={t('SIGN_UP.NAME')}
        validType="name required"
        value={name}
        onChangeText={change('name')}
        autoComplete="name"
        textContentType="name"
        onSubmitEditing={onSubmitEditing}
        testID="signUpName"
      />
      <PhoneField
        ref={fields.phone}
        country={country}
        chooser={{ isNotChangeSelectedValue: true, onChangeValue: (chosen) => askToMove(chosen, form) }}
        value={phone}
        onChangeText={change('phone')}
        onSubmitEditing={onSubmitEditing}
        testID="signUpPhone"
      />
      <Field
        ref={fields.email}
        label={t('SIGN_UP.EMAIL')}
        validType="email notRequired"
        value={email}
        onChangeText={change('email')}
        inputMode="email"
        autoComplete="email"
        textContentType="emailAddress"
        onSubmitEditing={onSubmitEditing}
        testID="signUpEmail"
      />
      <Field
        ref={fields.referralCode}
        label={t('SIGN_UP.REFERRAL_CODE')}
        validType="notRequired"
        problem={code.error && t(code.error)}
        value={referralCode}
        onChangeText={change('referralCode')}
        maxLength={30}
        rightIcon={<ValidateStatusIcon state={code.state} />}
        onSubmitEditing={onSubmitEditing}
        testID="signUpReferralCode"
      />
    </Screen>
  );
}

/**
 * A hook, so `SignUp` has to call it in the same order on every render and outside of conditions.
 */
const useField = () => useRef<CTextInputHandle>(null) satisfies Ref<CTextInputHandle>;

/**
 * Animation and text key for each state. `none` is excluded because it draws nothing; a state
 * added to `CodeState` without an entry here fails to compile.
 */
const STATUS = {
  checking: ['animCheckLoading', 'SIGN_UP.CHECKING_CODE'],
  accepted: ['animCheckPass', 'SIGN_UP.CODE_ACCEPTED'],
  refused: ['animCheckFail', 'REFERRAL_CODE_INVALID'],
} as const satisfies Record<Exclude<CodeState, 'none'>, readonly unknown[]>;

/** Tells beside the field what became of the code. */
function ValidateStatusIcon({ state }: { state: CodeState }) {
  const { t } = useTranslations();
  if (state === 'none') return null;
  // The animation's name serves as its key too, so a change from `checking` to `accepted` mounts a
  // new animation instead of altering the running one.
  const [name, label] = STATUS[state];
  return (
    <BlockView margin={{ right: 12 }}>
      <Animation key={name} name={name} width={20} height={20} label={t(label)} />
    </BlockView>
  );
}
