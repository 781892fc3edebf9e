/*
 * Shows the customer's referral code with ways to copy and share it, the gifts, a guide and the
 * friends who came. The referral setting is asked for at once, but the friends only for a
 * signed-in user who gets near the end of the page. To know when that is, the scroll view reports
 * its own height, its content's height and its offset, and `lookForEnd` weighs them up. A guest
 * sees the same page with a button to log in instead of one to share. The texts are imported for
 * their side effect, which registers them.
 */
import './texts';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { getReferralFriend, getReferralSetting } from '@/api/settings';
import { Shimmer } from '@/components/blocks/Shimmer';
import { IconButton } from '@/components/buttons/IconButton';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { PictureBar, usePicture } from '@/components/layout/PictureBar';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { ModalHelpers, ToastHelpers } from '@/lib/dialogs/holders';
import type { User } from '@/lib/records/account.ts';
import { trackingCleverTapScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { copyText } from '@/platform/sharing';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { card } from './card';
import { inviteFriends } from './invite';
import { ReferralGifts } from './ReferralGifts';
import { ReferredFriends } from './ReferredFriends';

/** How far the first card lies over the picture. */
const OVERLAP = 33;
/**
 * How many points before the bottom already count as the end, so that loading starts a little
 * early.
 */
const NEAR_END = 50;

/**
 * Copes with a guest and with a user who has no code: both see a fixed text where the code would
 * be, and no copy button.
 */
function CodeCard({ user }: { user: User | null }) {
  const { t } = useTranslations();
  const code = user?.referralCode;
  const copy = async () => {
    // The toast waits for `copyText` and is left out when that reports no success.
    if (code && (await copyText(code))) ToastHelpers.show({ message: t('LABEL_COPY') });
  };
  return (
    <BlockView style={[card, styles.codeCard]}>
      <CText bold role="heading" aria-level={1} size={24}>
        {t('REFERRAL_TITLE')}
      </CText>
      <CText color={THEME.COLOR.black3}>{t('REFERRAL_CODE_DESCRIPTION')}</CText>
      <BlockView row horizontal style={styles.code}>
        <BlockView flex>
          <CText size={12} color={THEME.COLOR.black3} numberOfLines={1}>
            {user?.name ? t('YOUR_REFERRAL', { t: user.name }) : t('REFERRAL_OF_YOU')}
          </CText>
          <CText
            bold
            size={24}
            color={THEME.PRIMARY_COLOR}
            numberOfLines={1}
            adjustsFontSizeToFit
            testID="referralCode"
          >
            {(code || 'VINDARO CODE').toUpperCase()}
          </CText>
        </BlockView>
        {code ? (
          <IconButton
            name="copy"
            size={24}
            color={THEME.COLOR.black3}
            label={t('REFERRAL.COPY')}
            onPress={copy}
            testID="btnCopyReferralCode"
          />
        ) : null}
      </BlockView>
    </BlockView>
  );
}

/**
 * Shown in this order. The heading doubles as the React key, so no two steps may share one.
 */
const STEPS: readonly (readonly [heading: TextKey, text: TextKey])[] = [
  ['LABEL_STEP_1_REFERRAL', 'DESCRIPTION_STEP_1_REFERRAL'],
  ['LABEL_STEP_2_REFERRAL', 'DESCRIPTION_STEP_2_REFERRAL'],
  ['LABEL_STEP_3_REFERRAL', 'DESCRIPTION_STEP_3_REFERRAL'],
];

/**
 * Draws the steps as a timeline: a round tick for each, with a bar below it that stretches as far
 * as the step's text reaches. The left column is hidden from screen readers, since it carries
 * nothing the texts don't say.
 */
function ReferralGuide() {
  const { t } = useTranslations();
  return (
    <BlockView style={card}>
      <CText bold role="heading" aria-level={2} size={18} margin={{ bottom: THEME.MARGIN.medium2 }}>
        {t('TITLE_GUIDE_REFERRAL')}
      </CText>
      {STEPS.map(([heading, text], index) => {
        // With three steps this is index 2. The last step has no bar and no space below, as
        // nothing follows for it to lead to.
        const isLast = index === STEPS.length - 1;
        return (
          <BlockView key={heading} row gap={12}>
            <BlockView horizontal aria-hidden>
              <BlockView center round={28} backgroundColor={THEME.COLOR.lightOrange}>
                <Icon bold name="check" size={14} color={THEME.PRIMARY_COLOR} />
              </BlockView>
              {isLast ? null : <BlockView flex width={2} backgroundColor={THEME.COLOR.lightOrange} />}
            </BlockView>
            <BlockView flex padding={{ bottom: isLast ? 0 : 20 }}>
              <CText bold size={16}>
                {t(heading)}
              </CText>
              <CText color={THEME.COLOR.black3}>{t(text)}</CText>
            </BlockView>
          </BlockView>
        );
      })}
    </BlockView>
  );
}

/** The customer's code, what it brings, and who has come with it. */
export default function ReferralScreen() {
  const { t, locale } = useTranslations();
  const { width } = useWindowDimensions();
  const { bottom } = useInsets();
  const user = useAppSelector(AppSelector.user);
  const settings = useAppSelector(AppSelector.settings);
  // `isGone` steers the bar on top, and `onScroll` has to be given the scroll events for that to
  // work.
  const { isGone, onScroll } = usePicture();
  // Only ever turned on, so scrolling back up doesn't take the friends away again.
  const [isNearEnd, setNearEnd] = useState(false);
  // Kept in a ref because the measurements arrive from callbacks and needn't cause a render
  // themselves. 0 means not yet measured.
  const heights = useRef({ page: 0, content: 0 });
  const setting = useLoaded(getReferralSetting);
  // Null stands in for the loader until there is a user and the end is near. Logging in while at
  // the end is enough to name the loader, as the user is read from the store on each render.
  const friends = useLoaded(user && isNearEnd ? getReferralFriend : null);
  // Reports the visit once, with the user known at that moment; a guest's null becomes undefined.
  const report = useEffectEvent(() => trackingCleverTapScreenView({ user: user ?? undefined, screenName: 'Referral' }));
  useEffect(() => report(), []);

  // Also where the page is shorter than the window and never scrolls.
  const lookForEnd = (offset = 0) => {
    // Layout and content size may be reported in either order, so each report comes through here,
    // and nothing is decided until both are above 0.
    const { page, content } = heights.current;
    // Before the setting has arrived or failed, the page holds a shimmer in place of the gifts,
    // and its height says little about where the end will be.
    const isDrawn = setting.data || setting.hasFailed;
    // With a window of 700 and content of 1500, the end counts as near from an offset of 750,
    // since 750 + 700 reaches 1500 - 50.
    if (page && content && isDrawn && offset + page >= content - NEAR_END) setNearEnd(true);
  };
  // Stays empty while loading, after a failure without data and when there are no gifts; the
  // gifts' card is then left out altogether.
  const gifts = setting.data?.gifts ?? [];
  const image = setting.data?.image;
  return (
    <BlockView flex role="main" backgroundColor={THEME.BG_COLOR}>
      <PictureBar isGone={isGone} title={t('ACCOUNT_MENU.INVITE')} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }) => {
          // No offset is passed, so this asks whether the top of the page is already near its end:
          // a window of 800 with content of 820 qualifies without any scrolling.
          heights.current.page = nativeEvent.layout.height;
          lookForEnd();
        }}
        onContentSizeChange={(_width, height) => {
          // Runs again whenever the content grows or shrinks, for instance when the gifts replace
          // the shimmer. That gives a short page its second chance once the setting is in.
          heights.current.content = height;
          lookForEnd();
        }}
        onScroll={(event) => {
          // Both need the event: the first for the bar, the second for the friends.
          onScroll(event);
          lookForEnd(event.nativeEvent.contentOffset.y);
        }}
        contentContainerStyle={{ paddingBottom: bottom + THEME.MARGIN.large2 }}
        testID="scrollReferral"
      >
        <FastImage
          source={image ? { uri: image } : 'imgReferralBanner'}
          resizeMode="cover"
          style={{ width: '100%', height: width / 2 }}
        />
        <BlockView style={styles.page}>
          <CodeCard user={user} />
          <PrimaryButton
            title={t(user ? 'SHARE_NOW' : 'SIGN_UP_NOW')}
            left={user ? <Icon bold name="share-network" size={18} color={THEME.COLOR.white} /> : undefined}
            onPress={() =>
              user ? inviteFriends(user, settings, locale) : ModalHelpers.showLogin({ routeName: 'ShareMyFriends' })
            }
            style={styles.share}
            testID="btnShareReferral"
          />
          {gifts.length ? <ReferralGifts gifts={gifts} /> : null}
          {setting.data || setting.hasFailed ? null : <Shimmer width="100%" height={300} radius={20} />}
          <ReferralGuide />
          <ReferredFriends friends={friends} isGuest={!user} />
        </BlockView>
      </ScrollView>
    </BlockView>
  );
}

/**
 * The negative top margin pulls the cards up over the banner's lower edge. They lie on top of it
 * because they come later in the scroll view.
 */
const styles = StyleSheet.create({
  page: { gap: THEME.MARGIN.medium2, marginTop: -OVERLAP, paddingHorizontal: THEME.MARGIN.medium2 },
  codeCard: { gap: 4 },
  code: {
    marginTop: 12,
    paddingVertical: 10,
    paddingLeft: THEME.MARGIN.medium2,
    paddingRight: 6,
    borderRadius: 15,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  share: { marginBottom: 8 },
});
