import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import type { PictureName } from '@/lib/built/pictures';
import { THEME } from '@/lib/theme';

export interface SettingRowProps {
  title: string;
  value?: string;
  leftImageUrl: IconName;
  rightImageUrl?: PictureName;
  /** Between title and value: a count. */
  badge?: ReactNode;
  /** False where nothing opens. */
  hasChevron?: boolean;
  testID?: string;
  onPress: () => unknown;
}

/** A row of the account's lists: what it is about, how it stands, and a way on. */
export function SettingRow({
  title,
  value,
  leftImageUrl,
  rightImageUrl,
  badge,
  hasChevron = true,
  testID,
  onPress,
}: SettingRowProps) {
  return (
    <Touchable onPress={onPress} testID={testID} style={styles.row}>
      <Icon name={leftImageUrl} size={24} color={THEME.COLOR.black3} />
      <CText flex numberOfLines={2}>
        {title}
      </CText>
      {badge}
      {rightImageUrl ? <Picture name={rightImageUrl} width={24} style={styles.flag} /> : null}
      {value ? <CText bold>{value}</CText> : null}
      {hasChevron ? <Icon bold name="chevron-right" size={16} color={THEME.COLOR.grey} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 56,
    paddingVertical: THEME.MARGIN.small2,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  flag: { borderRadius: 4 },
});
