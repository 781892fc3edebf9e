import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { Detail } from '../text/Detail';
import { Touchable, type TouchableProps } from './Touchable';

interface OpenRowProps extends Pick<TouchableProps, 'onPress' | 'testID'> {
  /** An icon or a picture. */
  left: ReactNode;
  title: string;
  titleTestID?: string;
  /** Nothing is chosen yet. */
  isEmpty?: boolean;
  detail?: string;
  /** Why it can't stay as it is; in place of the detail. */
  problem?: string | null;
}

/** What is chosen, and the way to the screen where it is chosen. */
export const OpenRow = ({ left, title, titleTestID, isEmpty = false, detail, problem, ...props }: OpenRowProps) => (
  <Touchable {...props} style={styles.row}>
    {left}
    <BlockView flex>
      <CText bold={!isEmpty} color={isEmpty ? THEME.COLOR.black3 : THEME.COLOR.black} testID={titleTestID}>
        {title}
      </CText>
      <Detail color={problem ? THEME.COLOR.red : undefined} numberOfLines={problem ? 2 : 1}>
        {problem || detail}
      </Detail>
    </BlockView>
    <Icon name="caret-right" size={16} bold />
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 56,
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingVertical: THEME.MARGIN.small2,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
  },
});
