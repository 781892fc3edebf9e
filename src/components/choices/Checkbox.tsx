/*
 * Draws a checkbox with an optional title in one of two looks. The exported components only choose
 * an entry of `LOOKS`; `CheckboxBase` holds the state, through `useFollowing`, and draws the mark.
 * A press reports the opposite of what is shown and then shows it.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Colors } from '@/lib/constants/theme.ts';
import { THEME } from '@/lib/theme';
import { Touchable, type TouchableProps } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { useFollowing } from '../inputs/useFollowing';
import { CText } from '../text/CText';
import { FakeCheckbox } from './marks';

/**
 * `onPress` is left out because the press is handled here; callers listen through `onChecked`.
 */
export interface CheckboxProps extends Omit<TouchableProps, 'onPress' | 'style' | 'children'> {
  checked?: boolean;
  onChecked?: (checked: boolean) => void;
  title?: string;
  checkedColor?: string;
  /**
   * Drawn as it is in place of the mark, so `size` and `checkedColor` do not reach it.
   */
  checkedIcon?: ReactNode;
  uncheckedIcon?: ReactNode;
  size?: number;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

interface Look {
  color: string;
  size: number;
  /**
   * Gets a size and a color already settled: those of the caller where given, else those of the
   * look.
   */
  mark: (checked: boolean, size: number, color: string) => ReactNode;
}

const LOOKS: Record<'first' | 'second', Look> = {
  first: {
    color: THEME.PRIMARY_COLOR,
    size: 24,
    mark: (checked, size, color) => <FakeCheckbox checked={checked} size={size} colorChecked={color} />,
  },
  second: {
    color: Colors.secondary,
    size: 16,
    // The unchecked icon gets no color, so `checkedColor` shows only once the box is ticked.
    mark: (checked, size, color) =>
      checked ? <Icon name="icCheckedV2" size={size} color={color} /> : <Icon name="icUncheckedV2" size={size} />,
  },
};

/** Shows the new state at once, whatever the caller makes of it. */
function CheckboxBase({
  look,
  checked = false,
  onChecked,
  title,
  checkedColor,
  checkedIcon,
  uncheckedIcon,
  size,
  containerStyle,
  textStyle,
  ...props
}: CheckboxProps & { look: Look }) {
  const [isChecked, setChecked] = useFollowing(checked);
  const press = () => {
    // Both lines read `isChecked` of the same render, so caller and state get the same value: from
    // false, `onChecked(true)` and then `setChecked(true)`.
    onChecked?.(!isChecked);
    setChecked(!isChecked);
  };
  // What stands before the spread, such as `aria-label`, can be replaced by the caller; `onPress`
  // stands after it and cannot.
  return (
    <Touchable
      role="checkbox"
      aria-checked={isChecked}
      aria-label={title}
      {...props}
      onPress={press}
      style={[styles.row, containerStyle]}
    >
      {(isChecked ? checkedIcon : uncheckedIcon) ?? look.mark(isChecked, size ?? look.size, checkedColor || look.color)}
      {title ? <CText style={[styles.title, textStyle]}>{title}</CText> : null}
    </Touchable>
  );
}

export const Checkbox = (props: CheckboxProps) => <CheckboxBase look={LOOKS.first} {...props} />;

/** The same for screens of the second generation, with marks of its own. */
export const CheckBoxV2 = (props: Omit<CheckboxProps, 'checkedIcon' | 'uncheckedIcon' | 'size'>) => (
  <CheckboxBase look={LOOKS.second} {...props} />
);

/**
 * The height of 44 leaves room for a finger around marks of 24 or 16.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    minHeight: 44,
    backgroundColor: THEME.COLOR.white,
  },
  title: { flexShrink: 1, marginLeft: 12 },
});
