/*
 * Draws a box whose head shows whether something applies, in one of two ways. With children, a
 * press on the head opens or closes the body, and the box keeps that state itself. Without them,
 * the head is a switch and the press goes to onSwitch. Whether the option is on comes from the
 * parent in both cases.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { FakeSwitch } from '@/components/choices/marks';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { choiceStyle, chosenStyle } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import { AnimationHelpers } from '@/lib/device/device';
import { THEME } from '@/lib/theme';

interface OptionBoxProps {
  icon: IconName;
  label: string;
  /** What is chosen, as it stands there when the box is closed. */
  value?: string;
  /**
   * Owned by the parent; opening and closing the box doesn't change it.
   */
  isOn: boolean;
  /** Turns it on and off; for what has more to say, the box opens instead. */
  onSwitch?: () => void;
  /**
   * Read at the first render only, as the initial state. A later change neither opens nor closes
   * the box.
   */
  startsOpen?: boolean;
  /** Gets the way to close it again. */
  children?: (close: () => void) => ReactNode;
  testID?: string;
}

/** Something that applies or not, with what has to be said about it inside. */
export function OptionBox({
  icon,
  label,
  value,
  isOn,
  onSwitch,
  startsOpen = false,
  children,
  testID,
}: OptionBoxProps) {
  const [isOpen, setOpen] = useState(startsOpen);
  const toggle = () => {
    // Stands before the state change, because a layout animation has to be set up ahead of the
    // layout it animates.
    AnimationHelpers.runLayoutAnimation();
    // The children get this same function as their close. They are drawn only while the box is
    // open, so the isOpen it holds is true and a call sets false; a second call from the same
    // render sets false again and doesn't reopen it.
    setOpen(!isOpen);
  };
  // An open box is not marked, even when it is on: its value gives way to the arrow and drops out
  // of the spoken label. A closed one with label "Lift" and value "Yes" is read as "Lift, Yes".
  const isMarked = isOn && !isOpen;
  return (
    <BlockView style={[styles.box, isMarked && styles.chosen]}>
      <Touchable
        {...(children ? { 'aria-expanded': isOpen } : { role: 'switch' as const, 'aria-checked': isOn })}
        aria-label={[label, isMarked && value].filter(Boolean).join(', ')}
        onPress={children ? toggle : onSwitch}
        testID={testID}
        style={styles.head}
      >
        <Icon name={icon} size={24} color={THEME.PRIMARY_COLOR} />
        <CText flex size={THEME.FONT_SIZE.medium2}>
          {label}
        </CText>
        {!children ? (
          <FakeSwitch value={isOn} />
        ) : isMarked && value ? (
          <CText bold right size={THEME.FONT_SIZE.medium2} color={THEME.PRIMARY_COLOR} style={styles.value}>
            {value}
          </CText>
        ) : (
          <Icon bold name={isOpen ? 'iconArrowUp' : 'iconArrowDown'} size={18} color={THEME.COLOR.black3} />
        )}
      </Touchable>
      {isOpen && children ? <BlockView style={styles.body}>{children(toggle)}</BlockView> : null}
    </BlockView>
  );
}

/**
 * Padding falls from 1 to 0 when the box is marked, which evens out a border one unit thicker and
 * keeps the head from shifting.
 */
const styles = StyleSheet.create({
  box: { ...choiceStyle, padding: 1 },
  chosen: { ...chosenStyle, padding: 0 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 14,
    paddingVertical: 8,
  },
  value: { flexShrink: 1, maxWidth: '50%' },
  body: {
    gap: 12,
    marginHorizontal: 14,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
  },
});
