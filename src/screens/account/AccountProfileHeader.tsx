/*
 * Draws the top of the account tab: a coloured band with the customer or a half sun, and a card
 * that lies partly over it. One value, `user`, decides both halves together: Customer goes with
 * the card from the caller, the half sun with Welcome, which opens the login. The layout rests on
 * pairs of numbers that cancel each other out, PULL above the band and OVERLAP below it, so each
 * has to change in both of its places at once.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { AvatarProfile } from '@/components/blocks/Avatar';
import { HalfSun } from '@/components/blocks/HalfSun';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { cardStyle } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import { isTextLarge } from '@/lib/device/device';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { go } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

/** How far the first card reaches up into the band. */
const OVERLAP = 60;

/**
 * Size of the avatar, from which the rings around it follow. The white one is 6 larger, 78, and so
 * shows 3 on each side.
 */
const FACE = 72;
/**
 * 72 * 1.2 = 86.4, the yellow disc behind the white ring.
 */
const SUN = FACE * 1.2;

/** Who is signed in, with the way to the profile; for a guest the way to an account. The card lies over its lower edge. */
export function AccountProfileHeader({ user, card }: { user: User | null; card: ReactNode }) {
  // The band starts PULL above the page and gets the same PULL back as padding, so its content
  // stays in place. With an inset of 47 the padding is 400 + 47 plus the small margin, of which 47
  // plus the margin lie on the page: the colour runs behind the clock, the content starts below
  // it.
  const { top } = useInsets();
  return (
    <>
      <BlockView style={[styles.band, { paddingTop: PULL + top + THEME.MARGIN.small2 }]}>
        {user ? <Customer user={user} /> : <HalfSun />}
      </BlockView>
      <BlockView style={styles.card}>{user ? card : <Welcome />}</BlockView>
    </>
  );
}

function Customer({ user }: { user: User }) {
  const { t } = useTranslations();
  // The settings may not be in the store yet; the avatar then gets undefined for them.
  const settingSystem = useAppSelector(AppSelector.settings)?.settingSystem;
  return (
    <Touchable onPress={() => go('UserProfile')} testID="accountProfileHeader" style={styles.customer}>
      <BlockView style={styles.window}>
        <BlockView center round={SUN} backgroundColor={THEME.COLOR.yellow}>
          <BlockView center round={FACE + 6} backgroundColor={THEME.COLOR.white}>
            <AvatarProfile url={user.avatar} size={FACE} rankInfo={user.rankInfo} settingSystem={settingSystem} />
          </BlockView>
        </BlockView>
      </BlockView>
      <BlockView flex gap={2} margin={{ bottom: THEME.MARGIN.medium2 }}>
        <CText bold size={isTextLarge() ? THEME.FONT_SIZE.medium2 : THEME.FONT_SIZE.big} numberOfLines={2}>
          {user.name}
        </CText>
        <BlockView row horizontal gap={4}>
          <CText flexShrink bold>
            {t('SEE_PROFILE_ACCOUNT')}
          </CText>
          <Icon bold name="chevron-right" size={14} color={THEME.COLOR.black} />
        </BlockView>
      </BlockView>
    </Touchable>
  );
}

/**
 * Has the same test ID as the customer's header. The two never meet, as a user rules this one out.
 */
function Welcome() {
  const { t } = useTranslations();
  return (
    <BlockView style={styles.welcome}>
      <CText bold center size={THEME.FONT_SIZE.large}>
        {t('PROFILE_LOGIN_NO_USER_TITLE')}
      </CText>
      <PrimaryButton
        title={t('PROFILE_LOGIN_REGISTER')}
        onPress={() => ModalHelpers.showLogin()}
        testID="accountProfileHeader"
      />
    </BlockView>
  );
}

/** Also above, where the page is pulled down beyond its top. */
const PULL = 400;

/**
 * `paddingBottom` of the band and the negative margin of the card are both OVERLAP: the padding
 * keeps the band's content clear of the card that moves up over it. The window follows SUN: 86.4 +
 * 16 = 102.4 wide, which leaves 8 on each side of the disc, and 86.4 + 14 = 100.4 high, which
 * leaves 3 below and 11 above.
 */
const styles = StyleSheet.create({
  band: {
    alignItems: 'center',
    marginTop: -PULL,
    paddingBottom: OVERLAP,
    backgroundColor: THEME.COLOR.lightOrange,
  },
  customer: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    alignSelf: 'stretch',
    gap: THEME.MARGIN.medium2,
    paddingLeft: 36,
    paddingRight: THEME.MARGIN.medium2,
  },
  window: {
    width: SUN + 16,
    height: SUN + 14,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: 3,
    borderTopLeftRadius: SUN,
    borderTopRightRadius: SUN,
    backgroundColor: THEME.COLOR.lightOrange5,
  },
  card: { marginTop: -OVERLAP, marginHorizontal: THEME.MARGIN.medium2 },
  welcome: { ...cardStyle, gap: THEME.MARGIN.medium2, padding: THEME.MARGIN.medium2, paddingTop: THEME.MARGIN.large },
});
