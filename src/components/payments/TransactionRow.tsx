/*
 * Draws one line of a list: an icon or picture, a title with a detail, and the amount with an
 * optional state beneath it. The content is built once and then put into a touchable or a plain
 * container, depending on `onPress`. Nothing is formatted here: texts, sign and colors arrive
 * finished from the caller.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import type { IconName } from '@/lib/built/icons';
import { isTextLarge } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView, MOST_OF_ROW } from '../layout/BlockView';
import { CText } from '../text/CText';
import { Detail } from '../text/Detail';

export interface TransactionRowProps {
  /** An icon stands in a circle, a picture by itself. */
  left: IconName | ReactElement;
  title: string;
  detail?: string;
  /** With its sign. */
  amount: string;
  /**
   * For the amount alone; the state brings its own.
   */
  color?: string;
  /** How it stands, where it may not be done. */
  state?: { text: string; color: string } | null;
  /**
   * Decides two things: whether the row can be pressed, and whether a caret stands at its end.
   */
  onPress?: () => void;
  /**
   * This and the two ids below are collected by the rest parameter `ids`, and so is any new prop
   * that isn't destructured by name.
   */
  testID?: string;
  titleTestID?: string;
  amountTestID?: string;
}

/** One movement of money in a list. */
export function TransactionRow({ left, title, detail, amount, color, state, onPress, ...ids }: TransactionRowProps) {
  const content = (
    <>
      {typeof left === 'string' ? (
        <BlockView center round={40} backgroundColor={THEME.COLOR.grey2}>
          <Icon name={left} size={20} />
        </BlockView>
      ) : (
        left
      )}
      <BlockView flex row horizontal jBetween columnGap={THEME.MARGIN.small3}>
        <BlockView flex style={MOST_OF_ROW}>
          <CText bold numberOfLines={2} testID={ids.titleTestID}>
            {title}
          </CText>
          <Detail>{detail}</Detail>
        </BlockView>
        <BlockView right={!isTextLarge()}>
          <CText bold color={color} testID={ids.amountTestID}>
            {amount}
          </CText>
          {state ? (
            <CText size={12} color={state.color}>
              {state.text}
            </CText>
          ) : null}
        </BlockView>
      </BlockView>
      {onPress ? <Icon bold name="caret-right" size={16} /> : null}
    </>
  );
  // Both containers share style and `testID`, so rows line up whether or not they can be pressed.
  return onPress ? (
    <Touchable onPress={onPress} style={styles.row} testID={ids.testID}>
      {content}
    </Touchable>
  ) : (
    <BlockView style={styles.row} testID={ids.testID}>
      {content}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 68,
    paddingVertical: THEME.MARGIN.small2,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
});
