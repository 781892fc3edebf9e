/*
 * Draws one option whose title and mark change together when it is selected. It holds no state and
 * knows nothing of its neighbours, so the caller has to see to it that one option of a group is
 * selected at a time.
 */
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { CText } from '../text/CText';

export interface RadioButtonProps {
  title: string;
  isSelected?: boolean;
  /**
   * Colours both title and mark, but just while the option is selected.
   */
  selectedColor?: string;
  onPress?: () => void;
  testID?: string;
}

/** A row with a title and a radio mark. */
export const RadioButton = ({
  title,
  isSelected = false,
  selectedColor = THEME.SECONDARY_COLOR,
  onPress,
  testID,
}: RadioButtonProps) => (
  <Touchable role="radio" aria-checked={isSelected} testID={testID} onPress={onPress} style={styles.row}>
    <CText flex size={THEME.FONT_SIZE.medium2} bold={isSelected} color={isSelected ? selectedColor : THEME.COLOR.black}>
      {title}
    </CText>
    <Icon
      name={isSelected ? 'icRadioChecked' : 'icRadio'}
      size={24}
      color={isSelected ? selectedColor : THEME.COLOR.grey}
    />
  </Touchable>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', padding: 12 } });
