/*
 * Draws the top of the home tab: a greeting and a language chooser over a picture, with a white
 * box beneath them. HomeHeader reads the user from the store and fills the box either with the
 * last task and the wallet, or with an invitation to sign in. Both ways go through Frame, which
 * sets the padding, the picture and the refresh spinner, so guests and customers get the same
 * outline. Frame and HeaderPicture each work out their sizes from the window width and the top
 * inset, and they line up only as long as both use the same two values.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Parts } from '@/components/blocks/Parts';
import { Spinner } from '@/components/blocks/Spinner';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { ChooseLangageHeader } from '@/components/choosers/ChooseLangageHeader';
import { FastImage } from '@/components/images/FastImage';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { trackingCleverTapButtonClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { LastTask } from './LastTask';
import { WalletAndPoints } from './WalletAndPoints';

/** How far the built-in picture's sun reaches above the box, as a part of the width. */
const SKY = 0.1436;

/**
 * Placed absolutely, so it takes no room in the band. Frame puts it first among its children,
 * which lets the greeting and the box be painted over it.
 */
function HeaderPicture() {
  const { width } = useWindowDimensions();
  const { top } = useInsets();
  const { locale } = useTranslations();
  // Without a picture for the current language this is undefined, and the built-in one is drawn
  // instead.
  const address = useAppSelector((state) => state.app.configSpecialPreBooking?.appConfig.headerImage?.[locale]);
  // Half the width, plus the inset. At a width of 390 and an inset of 20 this is 215, while the
  // built-in picture is 242 high: its top margin becomes -27, and the clipped box hides the
  // uppermost 27.
  const height = Math.round(width / 2) + top;
  return (
    <BlockView absolute positionTop={0} positionLeft={0} width={width} height={height} overflow="hidden">
      <FastImage
        source={address ? { uri: address } : 'headerImage'}
        resizeMode="cover"
        // The built-in picture is the higher one: its foot is what the box stands on.
        style={
          address ? { width, height } : { width, height: (width * 242) / 390, marginTop: height - (width * 242) / 390 }
        }
      />
    </BlockView>
  );
}

/**
 * The greeting row grows with the window up to 62: a width of 390 gives 56, and one of 500 would
 * give 72 but stays at 62.
 */
function Frame({ greeting, children }: { greeting: string; children: ReactNode }) {
  const { width } = useWindowDimensions();
  const { top } = useInsets();
  const isRefreshing = useAppSelector((state) => state.app.isLoadingRefreshHome);
  return (
    <BlockView style={[styles.band, { paddingTop: top, paddingHorizontal: Math.round(width * 0.05) }]}>
      <HeaderPicture />
      {isRefreshing ? <Spinner color={THEME.COLOR.white} style={[styles.spinner, { top }]} /> : null}
      <BlockView row horizontal jBetween height={Math.min(62, Math.round(width * SKY))}>
        <CText
          bold
          adjustsFontSizeToFit
          size={THEME.FONT_SIZE.big}
          numberOfLines={1}
          role="heading"
          aria-level={1}
          style={styles.greeting}
          testID="txtHello"
        >
          {greeting}
        </CText>
        <ChooseLangageHeader />
      </BlockView>
      <BlockView style={styles.box}>{children}</BlockView>
    </BlockView>
  );
}

function GuestHeader() {
  const { t, locale } = useTranslations();
  const isoCode = useAppSelector(AppSelector.isoCode);
  // The report is not awaited, so the login opens at once however long the tracking takes.
  const signIn = () => {
    void trackingCleverTapButtonClick({
      user: { isoCode: isoCode ?? undefined, language: locale },
      params: { buttonId: 'btn_LoginFormHome' },
    });
    ModalHelpers.showLogin();
  };
  return (
    <Frame greeting={t('HELLO_APP')}>
      <BlockView padding={15} gap={THEME.MARGIN.small3}>
        <CText bold size={16}>
          {t('NO_UER_HOME_WELCOME')}
        </CText>
        <PrimaryButton
          title={t('PROFILE_LOGIN_REGISTER')}
          titleProps={{ testID: 'homeHeaderBtnLogin' }}
          onPress={signIn}
        />
      </BlockView>
    </Frame>
  );
}

export function HomeHeader() {
  const { t } = useTranslations();
  const user = useAppSelector(AppSelector.user);
  // Both hooks stand above this return, because their number must not change between renders.
  // GuestHeader and Frame are different components at the same place, so signing in or out builds
  // the header anew, including what LastTask has loaded.
  if (!user) return <GuestHeader />;
  return (
    <Frame greeting={t('HOME_HELLO_USER', { t: user.name })}>
      <Parts>
        <LastTask />
        <WalletAndPoints user={user} />
      </Parts>
    </Frame>
  );
}

const styles = StyleSheet.create({
  band: { backgroundColor: THEME.COLOR.lightOrange, paddingBottom: 18 },
  box: { borderRadius: THEME.BORDER_RADIUS_MEDIUM, backgroundColor: THEME.COLOR.white },
  // As far as the sun.
  greeting: { width: '49%' },
  spinner: { position: 'absolute', alignSelf: 'center' },
});
