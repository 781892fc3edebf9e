/*
 * Shows a login panel that is opened through a ref and told at that moment what should follow. The
 * options stay in state until the next opening, and each way out of the panel hands them on: to
 * the sign-in or sign-up screen as parameters, or to a social button as props. What is offered
 * depends on the settings in the store, on which screens exist and on which social buttons are
 * registered, so the panel may show fewer ways than the settings allow.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet } from 'react-native';
import {
  FROM_SCREENS,
  LOGIN_TYPE_APPLE,
  LOGIN_TYPE_FACEBOOK,
  LOGIN_TYPE_GOOGLE,
  LOGIN_TYPE_PASSWORD,
} from '@/lib/constants/account.ts';
import { RouteName } from '@/lib/constants/routes.ts';
import { HIT_SLOP } from '@/lib/constants/theme.ts';
import { normalize } from '@/lib/device';
import { type LoginModalHandle, type LoginModalOptions, socialButtons } from '@/lib/holders';
import { hasScreen, navigationRef } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app';
import { useAppSelector } from '@/state/store';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { BottomPanel } from './BottomPanel';

/**
 * Fixes the order of the social buttons; the settings only decide which of them remain.
 */
const SOCIAL = [LOGIN_TYPE_APPLE, LOGIN_TYPE_FACEBOOK, LOGIN_TYPE_GOOGLE] as const;

// Their parameters are declared by the screens, which lie above.
const goTo = navigationRef.navigateTo as (name: RouteName, params: object) => Promise<void>;

/** Offers to sign in or up wherever an account is needed, and remembers what comes after. */
export function ModalLoginGlobal({ ref }: { ref?: Ref<LoginModalHandle> }) {
  const { t } = useTranslations();
  const [isVisible, setVisible] = useState(false);
  // Starts empty, so both parts are undefined until the first opening.
  const [{ callBackLoggedIn, routeName }, setOptions] = useState<LoginModalOptions>({});
  // Missing settings count as an empty list, which hides the password button and all social ones.
  // Sign-up doesn't depend on it.
  const loginWith: readonly string[] = useAppSelector(AppSelector.settings)?.settingSystem?.loginWith ?? [];
  // Both conditions must hold: a kind the settings allow but which has no component is left out,
  // and so is a component the settings don't name. With none left, the heading above the row goes
  // too.
  const social = SOCIAL.filter((kind) => loginWith.includes(kind) && socialButtons[kind]);
  const close = () => setVisible(false);

  // No dependency list is given, so the handle is rebuilt on each render.
  useImperativeHandle(ref, () => ({
    open: (options = {}) => {
      // Set as a whole and not merged: opening with a route name alone clears the callback of the
      // time before. Closing leaves the options as they are.
      setOptions(options);
      setVisible(true);
    },
    close,
  }));

  // Shared by both buttons, so that neither can forget to close the panel or to pass on what comes
  // after.
  const leaveFor = (name: RouteName, params?: object) => {
    close();
    // The extra parameters come last and would win over the callback or route name if they had the
    // same keys. Sign-up adds only its origin. The promise isn't awaited.
    goTo(name, { callback: callBackLoggedIn, routeName, ...params });
  };

  return (
    <BottomPanel
      isVisible={isVisible}
      label={t('SIGN_IN_OR_SIGN_UP')}
      onLeave={close}
      header={
        <BlockView center style={styles.header}>
          <CText bold center role="heading" size={THEME.FONT_SIZE.medium2} padding={{ horizontal: 32 }}>
            {t('SIGN_IN_OR_SIGN_UP')}
          </CText>
          <Touchable
            testID="iconCloseModal"
            aria-label={t('CLOSE')}
            hitSlop={HIT_SLOP.L}
            onPress={close}
            style={styles.close}
          >
            <Icon name="icClose" size={22} color={THEME.COLOR.grey} />
          </Touchable>
        </BlockView>
      }
    >
      <BlockView padding={{ vertical: THEME.MARGIN.medium2 }} gap={THEME.MARGIN.medium2}>
        {loginWith.includes(LOGIN_TYPE_PASSWORD) && hasScreen(RouteName.SignIn) ? (
          <PrimaryButton
            testID="modalBtnLogin"
            title={t('LOGIN')}
            titleProps={{ size: 14 }}
            style={styles.button}
            onPress={() => leaveFor(RouteName.SignIn)}
          />
        ) : null}
        {hasScreen(RouteName.SignUp) ? (
          <PrimaryButton
            testID="ModalBtnSignUp"
            type="secondary"
            title={t('SIGN_UP')}
            titleProps={{ size: 14 }}
            style={styles.button}
            onPress={() => leaveFor(RouteName.SignUp, { from: FROM_SCREENS.SIGN_UP_PASSWORD })}
          />
        ) : null}
      </BlockView>
      {social.length > 0 ? (
        <>
          <CText center>{t('OR_CONNECT_USING')}</CText>
          <BlockView row center gap={THEME.MARGIN.medium2} margin={{ top: 24 }} padding={{ bottom: 24 }}>
            {social.map((kind) => {
              // Looked up again because the filter above doesn't tell the type checker that the
              // entry exists. The capital letter matters: JSX would take a lower-case name for a
              // built-in element.
              const Button = socialButtons[kind];
              return Button ? (
                <Button key={kind} callBackLoggedIn={callBackLoggedIn} routeName={routeName} closeModal={close} />
              ) : null;
            })}
          </BlockView>
        </>
      ) : null}
    </BottomPanel>
  );
}

const styles = StyleSheet.create({
  header: { padding: THEME.MARGIN.medium2, borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
  close: { position: 'absolute', right: THEME.MARGIN.medium2 },
  button: {
    borderRadius: THEME.BORDER_RADIUS,
    paddingVertical: normalize(14),
    marginHorizontal: normalize(16),
  },
});
