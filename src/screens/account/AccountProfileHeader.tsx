import { StyleSheet } from 'react-native';
import { AvatarProfile } from '@/components/blocks/Avatar';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { go } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

/** Who is signed in, with the way to the profile; for a guest the way to an account. */
export function AccountProfileHeader({ user }: { user: User | null }) {
  const { t } = useTranslations();
  const { top } = useInsets();
  const settingSystem = useAppSelector(AppSelector.settings)?.settingSystem;

  const paddingTop = top + THEME.MARGIN.large2;

  if (!user) {
    return (
      <Touchable
        onPress={() => ModalHelpers.showLogin()}
        testID="accountProfileHeader"
        style={[styles.header, styles.guest, { paddingTop }]}
      >
        <AvatarProfile />
        <CText bold center size={18} numberOfLines={2}>
          {t('PROFILE_LOGIN_NO_USER_TITLE')}
        </CText>
        <BlockView style={styles.box}>
          <More label="PROFILE_LOGIN_REGISTER" />
        </BlockView>
      </Touchable>
    );
  }
  return (
    <Touchable
      onPress={() => go('UserProfile')}
      testID="accountProfileHeader"
      style={[styles.header, styles.customer, { paddingTop }]}
    >
      <AvatarProfile url={user.avatar} rankInfo={user.rankInfo} settingSystem={settingSystem} />
      <BlockView flex gap={6}>
        <CText bold size={18} numberOfLines={1}>
          {user.name}
        </CText>
        <More label="SEE_PROFILE_ACCOUNT" />
      </BlockView>
    </Touchable>
  );
}

function More({ label }: { label: TextKey }) {
  const { t } = useTranslations();
  return (
    <BlockView row horizontal gap={4}>
      <CText bold color={THEME.SECONDARY_COLOR}>
        {t(label)}
      </CText>
      <Icon bold name="chevron-right" size={14} color={THEME.SECONDARY_COLOR} />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  header: {
    outlineOffset: -2,
    alignItems: 'center',
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingBottom: THEME.MARGIN.large2,
    backgroundColor: THEME.COLOR.lightOrange8,
  },
  customer: { flexDirection: 'row', gap: THEME.MARGIN.medium2 },
  guest: { gap: THEME.MARGIN.small3 },
  box: {
    paddingVertical: 10,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
  },
});
