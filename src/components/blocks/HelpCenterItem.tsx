import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { THEME } from '@/lib/theme';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { CText } from '../text/CText';

export interface HelpCenterItemProps {
  dataItem: { title: string; content?: string; route?: string };
  index: number;
  onPress?: (route: string) => void;
  onRating?: () => void;
  titleItemStyle?: StyleProp<TextStyle>;
}

/** A row of a list that leads on. */
export default function HelpCenterItem({ dataItem, index, onPress, onRating, titleItemStyle }: HelpCenterItemProps) {
  const { title, content, route } = dataItem;
  const press = () => {
    if (route) onPress?.(route);
    onRating?.();
  };
  return (
    <Touchable onPress={press} style={[styles.row, index === 0 && styles.first]}>
      <CText flex size={THEME.FONT_SIZE.medium2} color={THEME.COLOR.grey} style={titleItemStyle}>
        {title}
      </CText>
      {content ? <CText color={THEME.PRIMARY_COLOR}>{content}</CText> : null}
      <Icon name="chevron-right" size={14} color={THEME.COLOR.grey} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 56,
    borderBottomWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    backgroundColor: THEME.COLOR.white,
  },
  first: { borderTopWidth: 1 },
});
