/*
 * Puts the ways to sign in or up on one bottom panel and gives it two owners. LoginPanel draws the
 * buttons from the settings in the store and holds no state. ModalLogin feeds it from the props of
 * one screen, while ModalLoginGlobal feeds it from the options given when it is opened, so both
 * look alike and differ only in where the next step comes from. In either, the owner keeps
 * visibility and opens through its ref. Each button closes the panel first and then passes the
 * callback and the route name on to a screen or to the social sign-in.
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
import { normalize } from '@/lib/device/device';
import { type LoginModalHandle, type LoginModalOptions, socialSignInRef } from '@/lib/dialogs/holders';
import { go } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { socialSignIn } from '@/platform/socialSignIn';
import { AppSelector } from '@/state/app/app';
import { keepBooking } from '@/state/booking/leftBooking';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Touchable } from '../buttons/Touchable';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { BottomPanel, type BottomPanelProps } from './BottomPanel';
import type { ModalHandle } from './CModal';
import { SheetHead } from './SheetHead';

/**
 * The order here is the order on the panel, whatever order the settings have.
 */
const SOCIAL = [
  { provider: LOGIN_TYPE_APPLE, name: 'Apple', picture: 'socialApple' },
  { provider: LOGIN_TYPE_FACEBOOK, name: 'Facebook', picture: 'socialFacebook' },
  { provider: LOGIN_TYPE_GOOGLE, name: 'Google', picture: 'socialGoogle' },
] as const;

interface LoginPanelProps
  extends LoginModalOptions,
    Pick<BottomPanelProps, 'isVisible' | 'onLeave' | 'isLocked' | 'avoidsKeyboard' | 'style'> {
  /**
   * Must hide the panel; the cross and each button call it, the buttons before they start anything
   * else.
   */
  close: () => void;
}

/** The ways into an account that the country allows. */
function LoginPanel({ callBackLoggedIn, routeName, close, ...panel }: LoginPanelProps) {
  const { t } = useTranslations();
  // Until settings are there the list is empty: the password and social buttons are absent, and
  // sign-up alone remains.
  const loginWith: readonly string[] = useAppSelector(AppSelector.settings)?.settingSystem?.loginWith ?? [];
  // A provider needs both the setting and an entry in socialSignIn. With Google and Apple allowed
  // and both present, Apple still comes first and Facebook is dropped.
  const social = SOCIAL.filter(({ provider }) => loginWith.includes(provider) && socialSignIn[provider]);

  // Both screens get the same pair, so the next step is the same whether the customer signs in or
  // creates an account.
  const after = { callback: callBackLoggedIn, routeName };
  const signIn = () => {
    close();
    go('SignIn', after);
  };
  const signUp = () => {
    close();
    go('SignUp', { ...after, from: FROM_SCREENS.SIGN_UP_PASSWORD });
  };

  return (
    <BottomPanel
      {...panel}
      label={t('SIGN_IN_OR_SIGN_UP')}
      header={<SheetHead title={t('SIGN_IN_OR_SIGN_UP')} onClose={close} />}
    >
      <BlockView gap={THEME.MARGIN.small3} padding={{ horizontal: THEME.MARGIN.medium, bottom: THEME.MARGIN.medium2 }}>
        {loginWith.includes(LOGIN_TYPE_PASSWORD) ? (
          <PrimaryButton testID="modalBtnLogin" title={t('LOGIN')} onPress={signIn} />
        ) : null}
        <PrimaryButton testID="ModalBtnSignUp" type="secondary" title={t('SIGN_UP')} onPress={signUp} />
      </BlockView>
      {social.length > 0 ? (
        <>
          <CText center color={THEME.COLOR.black3}>
            {t('OR_CONNECT_USING')}
          </CText>
          <BlockView
            row
            center
            gap={THEME.MARGIN.medium2}
            margin={{ top: THEME.MARGIN.small3 }}
            padding={{ bottom: 24 }}
          >
            {social.map(({ provider, name, picture }) => (
              <Touchable
                key={provider}
                aria-label={name}
                testID={`modalBtnSocial-${provider}`}
                style={styles.social}
                onPress={() => {
                  // The panel goes before the provider starts. With nothing in the ref, the press
                  // only closes the panel.
                  close();
                  void socialSignInRef.current?.(provider, { callBackLoggedIn, routeName });
                }}
              >
                <Picture name={picture} width={SOCIAL_SIDE} height={SOCIAL_SIDE} />
              </Touchable>
            ))}
          </BlockView>
        </>
      ) : null}
    </BottomPanel>
  );
}

export interface ModalLoginProps {
  ref?: Ref<ModalHandle>;
  /** Runs when the sign-in or sign-up is complete. */
  callback?: LoginModalOptions['callBackLoggedIn'];
  routeName?: LoginModalOptions['routeName'];
  /** Runs whenever the panel hides. */
  onClose?: () => void;
  /** Runs before it when the customer taps outside. */
  closeModalAction?: () => void;
  noBackdropPress?: boolean;
  avoidKeyboard?: boolean;
  /**
   * Becomes the bottom margin of the panel; at 0 no style is passed at all.
   */
  extraHeight?: number;
}

/** The panel of one screen, which says what comes after the sign-in. */
export function ModalLogin({
  ref,
  callback,
  routeName,
  onClose,
  closeModalAction,
  noBackdropPress,
  avoidKeyboard = false,
  extraHeight = 0,
}: ModalLoginProps) {
  const [isVisible, setVisible] = useState(false);
  // Also what the ref exposes, so a close from outside runs onClose just as the cross does.
  const close = () => {
    setVisible(false);
    onClose?.();
  };
  // Without a dependency list the handle is renewed on each render, so its close calls the latest
  // onClose.
  useImperativeHandle(ref, () => ({ open: () => setVisible(true), close }));

  return (
    <LoginPanel
      isVisible={isVisible}
      callBackLoggedIn={callback}
      routeName={routeName}
      close={close}
      isLocked={noBackdropPress}
      onLeave={() => {
        // Only leaving through the panel itself comes this way. The cross and the buttons call
        // close directly and skip closeModalAction.
        closeModalAction?.();
        close();
      }}
      avoidsKeyboard={avoidKeyboard}
      style={extraHeight ? { marginBottom: extraHeight } : undefined}
    />
  );
}

/** The one that any code can open. */
export function ModalLoginGlobal({ ref }: { ref?: Ref<LoginModalHandle> }) {
  const [isVisible, setVisible] = useState(false);
  const [options, setOptions] = useState<LoginModalOptions>({});
  const close = () => setVisible(false);
  const dispatch = useAppDispatch();
  useImperativeHandle(ref, () => ({
    open: (given = {}) => {
      // Dispatched on every opening, before the customer can go on to another screen.
      dispatch(keepBooking());
      // Replaces the earlier options as a whole, so a callback from the last opening can't run
      // after this one. Opening without an argument leaves no callback and no route name.
      setOptions(given);
      setVisible(true);
    },
  }));
  // The options are spread first, so that they can't override visibility or closing.
  return <LoginPanel {...options} isVisible={isVisible} close={close} onLeave={close} />;
}

const SOCIAL_SIDE = normalize(28);

const styles = StyleSheet.create({
  social: {
    padding: THEME.MARGIN.small2,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
});
