/*
 * Holds the entries of the account menu and draws them in two forms: pictured shortcuts at the top
 * and plain rows below. The rows are data in OWN and APP, which the caller passes to
 * AccountMenuList together with the user; that list then decides by guest and country what shows.
 * AccountMenuTop has its own entries and asks for no user, so it is for the caller to show it to
 * signed-in customers. It reads the wallet's account from the store and does not load it.
 */
import { StyleSheet } from 'react-native';
import { getGameCampaign } from '@/api/games';
import { useMoney } from '@/components/business/useMoney';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Cupboard } from '@/components/services/Cupboard';
import { CText } from '@/components/text/CText';
import { useOffered } from '@/lib/backend/loaded';
import type { IconName } from '@/lib/built/icons';
import type { PictureName } from '@/lib/built/pictures';
import { HAS_EXTRAS } from '@/lib/constants/countries.ts';
import { byCountry } from '@/lib/globals';
import { go, type PlainScreen } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { FinancialAccountSelector } from '@/state/payments/wallet';
import { useAppSelector } from '@/state/store';
import { SettingRow } from './SettingRow';

/**
 * `opens` is the screen that a press goes to, and also the React key and the end of the test ID,
 * so a screen may stand only once in a list.
 */
interface Entry {
  opens: PlainScreen;
  label: TextKey;
  icon: IconName;
  /** Also there for guests. */
  isOpen?: boolean;
  /** Only in countries that have more than the usual. */
  isExtra?: boolean;
}

/** What customers come here for most. */
const THINGS: readonly (Omit<Entry, 'icon'> & { picture: PictureName; width: number })[] = [
  { opens: 'UserZupay', label: 'ACCOUNT_MENU.WALLET', picture: 'accountWallet', width: 54 },
  { opens: 'FavoriteListTasker', label: 'ACCOUNT_MENU.FAVORITE_TASKERS', picture: 'accountTaskers', width: 48 },
  { opens: 'ShareMyFriends', label: 'ACCOUNT_MENU.INVITE', picture: 'accountInvite', width: 58 },
  { opens: 'LuckyDraw', label: 'ACCOUNT_MENU.WHEEL', picture: 'accountWheel', width: 54 },
];

/**
 * A guest can get only the savings package out of these, and only in a country with extras.
 * Elsewhere the list comes out empty for guests, so the caller has to leave out the box around it.
 */
export const OWN: readonly Entry[] = [
  { opens: 'MyRewards', label: 'ACCOUNT_MENU.REWARDS', icon: 'gift' },
  { opens: 'SavingsPackage', label: 'SAVINGS_PACKAGE.TITLE', icon: 'comboVoucher', isOpen: true, isExtra: true },
  { opens: 'TaskHistory', label: 'ACCOUNT_MENU.HISTORY', icon: 'calendar-blank' },
  { opens: 'BlackListTasker', label: 'ACCOUNT_MENU.BLOCKED_TASKERS', icon: 'ban' },
];

/**
 * Guests get the first three; deleting an account needs one.
 */
export const APP: readonly Entry[] = [
  { opens: 'HelpCenter', label: 'ACCOUNT_MENU.HELP', icon: 'headset', isOpen: true },
  { opens: 'Setting', label: 'ACCOUNT_MENU.SETTINGS', icon: 'gear', isOpen: true },
  { opens: 'AboutUs', label: 'ACCOUNT_MENU.ABOUT', icon: 'icInformation', isOpen: true },
  { opens: 'DeleteAccount', label: 'ACCOUNT_MENU.DELETE_ACCOUNT', icon: 'trash' },
];

export function AccountMenuTop() {
  const { t, locale } = useTranslations();
  const money = useMoney();
  const game = useOffered(getGameCampaign, locale).data;
  const account = useAppSelector(FinancialAccountSelector.financialAccount);
  // The wheel shows only once a campaign of its type has come. While the campaign loads, or when
  // there is none, `game` has no such type and the entry stays away; the others pass at once.
  const isThere = ({ opens }: (typeof THINGS)[number]) => opens !== 'LuckyDraw' || game?.gameType === 'LUCKY_DRAW';
  // Only the wallet carries an amount. It stays undefined until the account is in the store, so a
  // balance not yet known is not shown as zero.
  const things = THINGS.filter(isThere).map(({ opens, label, picture, width }) => ({
    key: opens,
    label: t(label),
    amount: opens === 'UserZupay' && account ? money(account.FMainAccount) : undefined,
    object: <Picture name={picture} width={width} />,
    onPress: () => go(opens),
    testID: `menu${opens}`,
  }));
  return <Cupboard things={things} />;
}

interface AccountMenuListProps {
  entries: readonly Entry[];
  user: User | null;
  /**
   * Count of new gifts, used on the row for MyRewards alone. Left out, it counts as 0 and no badge
   * shows.
   */
  bageReward?: number;
}

export function AccountMenuList({ entries, user, bageReward = 0 }: AccountMenuListProps) {
  const { t } = useTranslations();
  // Both conditions must hold. A guest in a country without extras: TaskHistory fails the first,
  // SavingsPackage passes it by `isOpen` but fails the second, HelpCenter passes both.
  const shown = entries.filter(({ isOpen, isExtra }) => (isOpen || user) && (!isExtra || byCountry(HAS_EXTRAS)));
  // The last row is found in `shown`, not in `entries`: for a guest, APP shrinks from four rows to
  // three, and AboutUs at index 2 becomes the last.
  return shown.map(({ opens, label, icon }, index) => (
    <SettingRow
      key={opens}
      title={t(label)}
      leftImageUrl={icon}
      badge={opens === 'MyRewards' && bageReward > 0 ? <NewRewards count={bageReward} /> : null}
      isLast={index === shown.length - 1}
      onPress={() => go(opens)}
      testID={`menu${opens}`}
    />
  ));
}

/**
 * Drawn only for a count above 0. The text takes the number under the name `t`.
 */
function NewRewards({ count }: { count: number }) {
  const { t } = useTranslations();
  return (
    <BlockView style={styles.badge}>
      <CText bold size={12} color={THEME.COLOR.white} testID="bageReward">
        {t('ACCOUNT_MENU.NEW_REWARDS', { t: count })}
      </CText>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.COLOR.red,
  },
});
