import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import { go, hasScreen, type PlainScreen } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { SettingRow } from './SettingRow';

interface Entry {
  opens: PlainScreen;
  label: TextKey;
  icon: IconName;
  /** Also there for guests. */
  isOpen?: boolean;
}

/** What customers come here for most. */
const TOP: readonly Entry[] = [
  { opens: 'UserZupay', label: 'ACCOUNT_MENU.WALLET', icon: 'wallet-fill' },
  { opens: 'FavoriteListTasker', label: 'ACCOUNT_MENU.FAVORITE_TASKERS', icon: 'heart-fill' },
  { opens: 'ShareMyFriends', label: 'ACCOUNT_MENU.INVITE', icon: 'user-circle-fill' },
];

const LIST: readonly Entry[] = [
  { opens: 'MyRewards', label: 'ACCOUNT_MENU.REWARDS', icon: 'gift' },
  { opens: 'TaskHistory', label: 'ACCOUNT_MENU.HISTORY', icon: 'calendar-blank' },
  { opens: 'BlackListTasker', label: 'ACCOUNT_MENU.BLOCKED_TASKERS', icon: 'ban' },
  { opens: 'HelpCenter', label: 'ACCOUNT_MENU.HELP', icon: 'headset', isOpen: true },
  { opens: 'AboutUs', label: 'ACCOUNT_MENU.ABOUT', icon: 'icInformation', isOpen: true },
  { opens: 'Setting', label: 'ACCOUNT_MENU.SETTINGS', icon: 'gear', isOpen: true },
  { opens: 'DeleteAccount', label: 'ACCOUNT_MENU.DELETE_ACCOUNT', icon: 'trash' },
];

const shown = (entries: readonly Entry[], user: User | null) =>
  entries.filter(({ opens, isOpen }) => hasScreen(opens) && (isOpen || user));

/** One tile alone would be no row: it goes to the list. */
const isRow = (tiles: readonly Entry[]): boolean => tiles.length > 1;

export function AccountMenuTop({ user }: { user: User | null }) {
  const { t } = useTranslations();
  const entries = shown(TOP, user);
  if (!isRow(entries)) return null;
  return (
    <BlockView row style={styles.top}>
      {entries.map(({ opens, label, icon }) => (
        <Touchable key={opens} onPress={() => go(opens)} testID={`menu${opens}`} style={styles.tile}>
          <Icon name={icon} size={28} color={THEME.PRIMARY_COLOR} />
          <CText center size={12} numberOfLines={2}>
            {t(label)}
          </CText>
        </Touchable>
      ))}
    </BlockView>
  );
}

export function AccountMenuList({ user, bageReward }: { user: User | null; bageReward: number }) {
  const { t } = useTranslations();
  const tiles = shown(TOP, user);
  const entries = [...(isRow(tiles) ? [] : tiles), ...shown(LIST, user)];
  return (
    <BlockView style={styles.list}>
      {entries.map(({ opens, label, icon }) => (
        <SettingRow
          key={opens}
          title={t(label)}
          leftImageUrl={icon}
          badge={opens === 'MyRewards' && bageReward > 0 ? <NewRewards count={bageReward} /> : null}
          onPress={() => go(opens)}
          testID={`menu${opens}`}
        />
      ))}
    </BlockView>
  );
}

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
  top: { gap: THEME.MARGIN.small2, paddingHorizontal: THEME.MARGIN.medium2, paddingTop: THEME.MARGIN.large2 },
  tile: {
    flex: 1,
    // Labels of one and of two lines leave the icons on one height.
    alignItems: 'center',
    gap: 6,
    minHeight: 92,
    paddingTop: 14,
    paddingBottom: THEME.MARGIN.small2,
    paddingHorizontal: THEME.MARGIN.tiny3,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
  },
  list: { paddingHorizontal: THEME.MARGIN.medium2, paddingTop: THEME.MARGIN.small2 },
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.COLOR.red,
  },
});
