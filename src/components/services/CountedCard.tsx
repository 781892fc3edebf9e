import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { AnimationHelpers } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { Detail } from '../text/Detail';

interface CountedCardProps {
  title: string;
  /** What it is or costs. */
  note?: string;
  /** Stands before the title. */
  picture?: ReactNode;
  isChosen: boolean;
  /** One of several: choosing another one is the way out. */
  isOnly?: boolean;
  /** None of them is an answer, too: a second tap takes the choice back. */
  isOptional?: boolean;
  /** More was said in it than one tap takes: a second one leaves that, and the counter in it leads back to none. */
  isCounted?: boolean;
  /** It can't be chosen yet; the note says what is missing. */
  isOff?: boolean;
  /** Others stand in the same row: it is as high as the highest of them. */
  isBeside?: boolean;
  onChoose: (isChosen: boolean) => void;
  testID?: string;
  /** What belongs to it once it is chosen: how many, extras, a note. */
  children?: ReactNode;
}

/** Something to choose, which opens what has to be said about it. */
export function CountedCard({
  title,
  note,
  picture,
  isChosen,
  isOnly = false,
  isOptional = !isOnly,
  isCounted = false,
  isOff = false,
  isBeside = false,
  onChoose,
  testID,
  children,
}: CountedCardProps) {
  const choose = () => {
    if (isChosen && (isCounted || !isOptional)) return;
    AnimationHelpers.runLayoutAnimation();
    onChoose(!isChosen);
  };
  const ink = isOff ? THEME.COLOR.grey : THEME.COLOR.black;
  return (
    <BlockView
      style={[styles.card, isBeside && styles.even, isChosen && styles.chosen, isChosen && !children && styles.whole]}
    >
      <Touchable
        role={isOptional ? 'checkbox' : 'radio'}
        aria-checked={isChosen}
        aria-label={note ? `${title}, ${note}` : title}
        disabled={isOff}
        onPress={choose}
        testID={testID}
        style={[styles.head, isBeside && styles.even, { minHeight: note ? 66 : 54 }]}
      >
        {picture}
        <BlockView flex>
          <CText bold size={THEME.FONT_SIZE.medium2} color={isChosen ? THEME.PRIMARY_COLOR : ink}>
            {title}
          </CText>
          <Detail>{note}</Detail>
        </BlockView>
        {isOnly && !isChosen ? null : (
          <BlockView center style={[styles.box, isChosen && styles.ticked, isOnly && styles.round]}>
            {isChosen ? <Icon bold name="check" size={16} color={THEME.COLOR.white} /> : null}
          </BlockView>
        )}
      </Touchable>
      {isChosen && children ? <BlockView style={styles.body}>{children}</BlockView> : null}
    </BlockView>
  );
}

const EDGE = 15;

const styles = StyleSheet.create({
  card: {
    padding: 1,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: EDGE,
    backgroundColor: THEME.COLOR.white,
  },
  even: { flexGrow: 1 },
  // The wider frame takes the padding's place, so that nothing moves.
  chosen: { padding: 0, borderWidth: 2, borderColor: THEME.PRIMARY_COLOR },
  whole: { backgroundColor: THEME.COLOR.lightOrange2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: EDGE - 1, paddingVertical: 8 },
  box: { width: 24, height: 24, borderWidth: 2, borderColor: THEME.COLOR.ligthGray, borderRadius: 6 },
  ticked: { borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.PRIMARY_COLOR },
  round: { borderRadius: 12 },
  body: { paddingHorizontal: EDGE - 1, paddingBottom: EDGE - 1 },
});
