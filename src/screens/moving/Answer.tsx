/*
 * Draws one tappable answer tile with a title, and a note below it if there is one. It holds no
 * choice of its own: the caller passes isChosen and reacts to onPress, so the tile changes only
 * when the caller's state does.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { chosenStyle } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';

interface AnswerProps {
  title: string;
  note?: string;
  isChosen: boolean;
  /** A second tap takes it back. */
  isOptional?: boolean;
  onPress: () => void;
  testID?: string;
}

/** One of several, two in a row. */
export const Answer = ({ title, note, isChosen, isOptional, onPress, testID }: AnswerProps) => {
  const ink = isChosen ? THEME.PRIMARY_COLOR : THEME.COLOR.black;
  return (
    <Touchable
      role={isOptional ? 'checkbox' : 'radio'}
      aria-checked={isChosen}
      onPress={onPress}
      testID={testID}
      style={[styles.tile, isChosen && styles.chosen]}
    >
      <CText bold size={THEME.FONT_SIZE.medium2} color={ink}>
        {title}
      </CText>
      {note ? (
        <CText size={THEME.FONT_SIZE.small} color={isChosen ? ink : THEME.COLOR.black3}>
          {note}
        </CText>
      ) : null}
    </Touchable>
  );
};

/**
 * Within chosen, the paddings follow the spread so that they win over chosenStyle; each is one
 * less than in tile, 15 to 14 and 8 to 7.
 */
const styles = StyleSheet.create({
  tile: {
    justifyContent: 'center',
    flex: 1,
    minHeight: 60,
    paddingHorizontal: 15,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: 8,
    backgroundColor: THEME.COLOR.white,
  },
  chosen: { ...chosenStyle, paddingHorizontal: 14, paddingVertical: 7 },
});
