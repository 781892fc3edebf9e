import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { Detail } from '@/components/text/Detail';
import type { IconName } from '@/lib/built/icons';
import type { PictureName } from '@/lib/built/pictures';
import { THEME } from '@/lib/theme';

export interface SettingRowProps {
  title: string;
  /** Below the title. */
  detail?: string;
  value?: string;
  leftImageUrl: IconName;
  rightImageUrl?: PictureName;
  rightImageWidth?: number;
  /** Between title and value: a count. */
  badge?: ReactNode;
  /** False where nothing opens. */
  hasChevron?: boolean;
  /** Nothing below it to be parted from. */
  isLast?: boolean;
  testID?: string;
  onPress: () => unknown;
}

/** A row of the account's lists: what it is about, how it stands, and a way on. */
export function SettingRow({
  title,
  detail,
  value,
  leftImageUrl,
  rightImageUrl,
  rightImageWidth = 24,
  badge,
  hasChevron = true,
  isLast = false,
  testID,
  onPress,
}: SettingRowProps) {
  return (
    <Touchable onPress={onPress} testID={testID} style={[styles.row, isLast && styles.last]}>
      <Icon name={leftImageUrl} size={24} color={THEME.COLOR.black3} />
      {/* A value that has no room beside the title stands below it. */}
      <BlockView flex row wrap horizontal columnGap={THEME.MARGIN.small3}>
        <BlockView style={styles.title}>
          <CText numberOfLines={2}>{title}</CText>
          <Detail>{detail}</Detail>
        </BlockView>
        {badge}
        {rightImageUrl ? <Picture name={rightImageUrl} width={rightImageWidth} style={styles.flag} /> : null}
        {value ? (
          <CText bold numberOfLines={2} style={styles.value}>
            {value}
          </CText>
        ) : null}
      </BlockView>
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
  last: { borderBottomWidth: 0 },
  title: { flexGrow: 1, flexShrink: 1 },
  flag: { borderRadius: 4 },
  value: { flexShrink: 1, minWidth: 0 },
});
