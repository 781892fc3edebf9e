import { StyleSheet } from 'react-native';
import type { PictureName } from '@/lib/built/pictures';
import { isTextLarge } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

interface QuestionBannerProps {
  question: string;
  /** Stands on the board. */
  picture: PictureName;
}

/** On top of a page of choices, from edge to edge: the question, and what it is about. */
export const QuestionBanner = ({ question, picture }: QuestionBannerProps) => (
  <BlockView vertical style={styles.band}>
    <BlockView style={styles.board} />
    <Picture name={picture} style={styles.picture} />
    <CText bold role="heading" size={THEME.FONT_SIZE.big} style={styles.question}>
      {question}
    </CText>
  </BlockView>
);

const HEIGHT = 130;
const BOARD = 18;
const WINDOW = 178;

const styles = StyleSheet.create({
  band: { minHeight: HEIGHT, paddingTop: 8, paddingBottom: BOARD + 8, backgroundColor: THEME.COLOR.lightOrange4 },
  board: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: BOARD,
    borderTopWidth: 6,
    borderTopColor: THEME.COLOR.lightOrange6,
    backgroundColor: THEME.COLOR.lightOrange,
  },
  picture: { position: 'absolute', bottom: BOARD, right: 0 },
  // Beside the window; large words stand above it.
  question: isTextLarge()
    ? { marginHorizontal: THEME.MARGIN.medium2, marginBottom: HEIGHT - BOARD }
    : { marginLeft: THEME.MARGIN.medium2, marginRight: WINDOW + THEME.MARGIN.medium2 },
});
