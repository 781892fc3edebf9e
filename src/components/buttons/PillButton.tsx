import { StyleSheet } from 'react-native';
import { Colors } from '@/lib/constants/theme.ts';
import { THEME } from '@/lib/theme';
import { CText, type CTextProps } from '../text/CText';
import { Touchable, type TouchableProps } from './Touchable';

interface PillButtonProps extends Omit<TouchableProps, 'children'> {
  title: string;
  titleProps?: CTextProps;
  /** White, on the coloured ground of a note. */
  isOnNote?: boolean;
}

/** A small action beside what it changes or shows. */
export const PillButton = ({ title, titleProps, isOnNote, style, ...props }: PillButtonProps) => (
  <Touchable hitSlop={6} {...props} style={[styles.target, style]}>
    <CText
      bold
      center
      size={THEME.FONT_SIZE.small}
      color={Colors.primary800}
      {...titleProps}
      style={[styles.pill, isOnNote && styles.white]}
    >
      {title}
    </CText>
  </Touchable>
);

const styles = StyleSheet.create({
  // As high as a finger needs, around a smaller pill.
  target: { minWidth: 44, minHeight: 44, marginVertical: -6, justifyContent: 'center' },
  pill: {
    paddingVertical: 7,
    paddingHorizontal: THEME.MARGIN.medium,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.COLOR.lightOrange2,
    overflow: 'hidden',
  },
  white: { backgroundColor: THEME.COLOR.white },
});
