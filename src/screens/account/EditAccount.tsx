/*
 * Lets a signed-in customer change photo, name and email address, and have the stored address
 * verified. Form keeps only what has been typed or chosen and lays it over the user from the
 * store, so untouched fields follow the account. Saving uploads the photo first, then sends just
 * the fields that differ, then loads the account again and leaves the screen. EmailState sits
 * inside the email input and compares what is typed with the stored address.
 */
import './texts';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { sendVerificationEmail, updateProfile } from '@/api/user';
import { AvatarProfile } from '@/components/blocks/Avatar';
import { NotLoggedIn } from '@/components/blocks/NotLoggedIn';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { CTextInput } from '@/components/inputs/CTextInput';
import { Screen } from '@/components/layout/Screen';
import { FaceToChange } from '@/components/panels/FaceToChange';
import { CText } from '@/components/text/CText';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { goBack } from '@/lib/navigation';
import { upLoadImages } from '@/lib/photos/uploads';
import type { User } from '@/lib/records/account.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { randomId } from '@/platform/random/id';
import { AppSelector, withLoading } from '@/state/app/app';
import { getUserInfo } from '@/state/session/appData';
import { useAppDispatch, useAppSelector } from '@/state/store';

/** Its address in the storage; nothing where the customer has been told that it failed. */
const storeFace = async (uri: string): Promise<string | undefined> =>
  (await upLoadImages([{ uri, name: `avatar-${randomId()}.jpg`, type: 'image/jpeg' }], 'avatar'))[0];

/** How it stands with the address that is typed: confirmed, or the way to it. Another one has to be saved first. */
function EmailState({ user, typed }: { user: User; typed: string }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // Only the first entry of `emails` counts here. Form can also fall back to `user.email`, and for
  // an address from there nothing is shown.
  const stored = user.emails?.[0];
  // An address being edited has no state of its own yet, so neither the tick nor the button
  // appears until it equals the stored one. Form passes the trimmed text, so a trailing space does
  // not hide them.
  if (!typed || typed !== stored?.address) return null;
  if (stored.verified) {
    return <Icon name="check-circle-fill" color={THEME.SECONDARY_COLOR} label={t('EDIT_ACCOUNT.EMAIL_CONFIRMED')} />;
  }
  const verify = async () => {
    const result = await withLoading(() => sendVerificationEmail(typed));
    if (!result.isSuccess) return handleError(result.error);
    await tell('EDIT_ACCOUNT.EMAIL_SENT', { values: { t: typed } });
    // The tick depends on the `user` prop, so it can only appear once the store holds a record in
    // which this address is verified.
    await dispatch(getUserInfo());
  };
  return (
    <Touchable onPress={verify} hitSlop={12} testID="btnVerifyEmail">
      <CText bold color={THEME.SECONDARY_COLOR}>
        {t('VERIFICATION_BUTTON')}
      </CText>
    </Touchable>
  );
}

function Form({ user }: { user: User }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // A third of the window's width, which counts as 430 at most: 390 gives 130, and a tablet of 800
  // gives 143.
  const side = Math.round(Math.min(useWindowDimensions().width, 430) / 3);
  const storedEmail = user.emails?.[0]?.address ?? user.email ?? '';
  // Over the account as it is by now.
  const [{ name = user.name, email = storedEmail }, type] = useState<{ name?: string; email?: string }>({});
  const [face, setFace] = useState<string>();

  // Trimmed copies are what gets compared and sent, while the inputs keep the raw text. With "Ann"
  // stored, typing "Ann " leaves the save button disabled. A cleared field stays cleared, because
  // the defaults above replace only undefined.
  const typed = { name: name.trim(), email: email.trim() };
  const hasChanged = Boolean(face) || typed.name !== user.name || typed.email !== storedEmail;

  // The order matters: the profile can only refer to a photo that has been stored. If the upload
  // gives no address, nothing else is saved either, and the screen stays as it is.
  const save = async () => {
    const avatar = face && (await withLoading(() => storeFace(face)));
    if (face && !avatar) return;
    // Spreading false adds nothing, so a changed name alone sends just `name`. A cleared address
    // differs from the stored one and goes out as an empty string.
    const result = await withLoading(() =>
      updateProfile({
        ...(typed.name !== user.name && { name: typed.name }),
        ...(typed.email !== storedEmail && { email: typed.email }),
        ...(avatar && { avatar }),
      }),
    );
    // After a failure the inputs and the chosen photo remain, so saving can be tried again. That
    // uploads the photo once more, under a new random name.
    if (!result.isSuccess) return handleError(result.error, { EMAIL_USED: 'MESSAGE_EMAIL_EXIST' });
    await withLoading(() => dispatch(getUserInfo()));
    ToastHelpers.showSuccess({ message: t('EDIT_ACCOUNT.SAVED') });
    goBack();
  };

  return (
    <Screen
      title={t('EDIT_ACCOUNT.TITLE')}
      footer={
        <PrimaryButton title={t('SAVE')} isSubmit disabled={!hasChanged} onPress={save} testID="btnSaveAccount" />
      }
      testID="editAccountScreen"
    >
      <FaceToChange label="EDIT_ACCOUNT.CHANGE_PHOTO" size={side} onChoose={setFace}>
        <AvatarProfile url={face ?? user.avatar} size={side} />
      </FaceToChange>
      <CTextInput
        label={t('FULL_NAME')}
        // Whatever the account is called already stays possible.
        validType={typed.name === user.name ? undefined : 'name required'}
        maxLength={40}
        value={name}
        onChangeText={(text) => type((others) => ({ ...others, name: text }))}
        autoComplete="name"
        textContentType="name"
        containerStyle={styles.field}
        testID="inputFullName"
      />
      <CTextInput
        label={t('EMAIL')}
        validType="email notRequired"
        value={email}
        onChangeText={(text) => type((others) => ({ ...others, email: text }))}
        inputMode="email"
        autoComplete="email"
        textContentType="emailAddress"
        rightIcon={<EmailState user={user} typed={typed.email} />}
        rightIconContainerStyle={styles.state}
        containerStyle={styles.field}
        testID="inputEmail"
      />
    </Screen>
  );
}

export default function EditAccount() {
  const { t } = useTranslations();
  // Form is mounted only when there is a user, which is why it reads `user.name` without checking.
  const user = useAppSelector(AppSelector.user);
  return user ? (
    <Form user={user} />
  ) : (
    <Screen title={t('EDIT_ACCOUNT.TITLE')} scroll={false}>
      <NotLoggedIn />
    </Screen>
  );
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 0 },
  state: { paddingRight: THEME.MARGIN.small3 },
});
