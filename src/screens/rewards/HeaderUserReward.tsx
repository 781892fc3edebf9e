/*
 * Builds a rewards header from two pieces: RankGround, a picture that fits the customer's tier,
 * and HeaderUserReward, a card with tier, points and number of gifts. Both take their look from
 * lookOfRank, which falls back to the member tier. Without a user in the store the card becomes an
 * invitation to log in, while the ground shows the member picture.
 */
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView, PART } from '@/components/layout/BlockView';
import { cardStyle, Divider } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import { RANK_TYPE, type RankName } from '@/lib/constants/rewards.ts';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { Colors } from '@/lib/constants/theme.ts';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { go, type PlainScreen } from '@/lib/navigation';
import { getRankUser } from '@/lib/rules/people';
import { THEME } from '@/lib/theme';
import { formatMoney } from '@/lib/tools/money';
import { getTextWithLocale, type TextKey, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

/** The settings' own colours are too light for words. */
const INKS: Record<RankName, string> = {
  MEMBER: Colors.primary800,
  SILVER: THEME.COLOR.black3,
  GOLD: '#8A5A00',
  PLATINUM: THEME.THIRD_COLOR_1,
};

/**
 * Joins the tier's entry in RANK_TYPE with its text colour from INKS, so that callers get pictures
 * and ink from a single object.
 */
export const lookOfRank = (rankName: string | undefined) => {
  // A missing name, or one that RANK_TYPE doesn't list, is treated as MEMBER, so a tier added on
  // the backend still gets a complete look. The cast is needed because the `in` test doesn't
  // narrow a string to RankName.
  const key = (rankName && rankName in RANK_TYPE ? rankName : 'MEMBER') as RankName;
  return { ...RANK_TYPE[key], ink: INKS[key] };
};

// In the pictures the sun stands here.
const SUN = { down: 134, of: 358 };

/** The morning of the customer's tier. The sun rises behind the edge of the card that begins at this height. */
export function RankGround({ width, edge }: { width: number; edge: number }) {
  const user = useAppSelector(AppSelector.user);
  // Goes by the rank stored on the user, whereas the card asks getRankUser, which is given the
  // system settings too.
  const { imageBackground } = lookOfRank(user?.rankInfo?.rankName);
  // The picture scales with the width, and the sun's place in it likewise: 134 down at width 358,
  // 268 at width 716. Subtracting that from edge brings the sun level with the card's top; edge
  // 200 at width 358 gives top 66. The ground ends 46 below the edge, as far down as the card's
  // rank row reaches at its least height.
  return (
    <BlockView aria-hidden style={[styles.ground, { height: edge + 46 }]}>
      <Picture
        name={imageBackground}
        width={width}
        style={{ position: 'absolute', top: edge - (SUN.down * width) / SUN.of }}
      />
    </BlockView>
  );
}

interface HalfProps {
  icon: IconName;
  label: TextKey;
  /**
   * Comes in as finished text, which lets the gift half show a dash when there is no number.
   */
  value: string;
  /**
   * Half navigates with this name and nothing else, so it has to be a screen that opens without
   * params.
   */
  opens: PlainScreen;
  testID: string;
}

const Half = ({ icon, label, value, opens, testID }: HalfProps) => {
  const { t } = useTranslations();
  // Label and value are held to one line and shrink to fit, because long translations and large
  // amounts have only half the card's width.
  return (
    <Touchable onPress={() => go(opens)} style={styles.half} testID={testID}>
      <Icon name={icon} size={24} color={THEME.PRIMARY_COLOR} />
      <BlockView flex>
        <CText bold size={12} color={THEME.COLOR.black3} numberOfLines={1} adjustsFontSizeToFit>
          {t(label)}
        </CText>
        <CText bold size={18} color={THEME.PRIMARY_COLOR} numberOfLines={1} adjustsFontSizeToFit>
          {value}
        </CText>
      </BlockView>
      <Icon name="caret-right" size={14} />
    </Touchable>
  );
};

/** Tier, points and gifts of the customer; a guest is invited. */
export function HeaderUserReward({ numberOfRewards }: { numberOfRewards: number | undefined }) {
  const { t, locale } = useTranslations();
  const user = useAppSelector(AppSelector.user);
  const system = useAppSelector(AppSelector.settings)?.settingSystem;
  // Guests are dealt with after the hooks above, so the hook order stays the same when someone
  // logs in. Past this branch, user is known to exist.
  if (!user) {
    return (
      <BlockView style={[styles.card, styles.guest]}>
        <CText center color={THEME.COLOR.black3}>
          {t('NO_USER_ZUPOINT_RANK_CONTNENT')}
        </CText>
        <PrimaryButton
          title={t('PROFILE_LOGIN_REGISTER')}
          onPress={() => ModalHelpers.showLogin({ routeName: 'UserRewards' })}
          testID={TEST_ID.HEADER_USER_REWARD.LOGIN_BTN}
        />
      </BlockView>
    );
  }
  // May be undefined, as the optional accesses below allow for: icon and ink are then those of
  // MEMBER.
  const rank = getRankUser(user, system);
  const { icon, ink } = lookOfRank(rank?.rankName);
  // An undefined numberOfRewards means the count isn't known and shows as a dash, while a real 0
  // shows as a number. A plain truthiness test would mix up the two.
  return (
    <BlockView style={styles.card}>
      <BlockView row center gap={8} style={styles.rank}>
        <Picture name={icon} width={22} height={22} />
        <CText flexShrink bold size={16} color={ink}>
          {getTextWithLocale(rank?.text, locale)}
        </CText>
      </BlockView>
      <BlockView sideBySide>
        <Half
          icon="zupoint"
          label="ZUPOINT"
          value={formatMoney(user.point)}
          opens="MemberDetail"
          testID={TEST_ID.USER_REWARD_SCREEN.ZU_POINT_BTN}
        />
        <Divider height={32} />
        <Half
          icon="gift"
          label="MY_REWARD_TITLE"
          value={numberOfRewards === undefined ? '–' : formatMoney(numberOfRewards)}
          opens="MyRewards"
          testID="btnMyRewards"
        />
      </BlockView>
    </BlockView>
  );
}

/**
 * The ground is absolutely placed and so takes no room in the layout; its hidden overflow cuts the
 * picture off at the rounded lower corners.
 */
const styles = StyleSheet.create({
  ground: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    overflow: 'hidden',
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
  },
  card: { ...cardStyle, marginHorizontal: THEME.MARGIN.medium2 },
  guest: { gap: THEME.MARGIN.small3, padding: THEME.MARGIN.medium2 },
  rank: { minHeight: 46, borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
  half: { ...PART, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 64, paddingHorizontal: 12 },
});
