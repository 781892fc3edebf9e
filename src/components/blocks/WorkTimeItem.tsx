/*
 * Draws a white card that can be pressed as a whole: a picture, a title above its explanation, and
 * a caret. It neither keeps nor shows a choice; the parent learns of the press through `onPress`
 * and decides what follows.
 */
import { StyleSheet } from 'react-native';
import type { PictureName } from '@/lib/built/pictures';
import { THEME } from '@/lib/theme';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

export interface WorkTimeItemProps {
  title: string;
  content: string;
  image: PictureName;
  onPress: () => void;
  testID?: string;
}

/** One of two ways to book. */
export const WorkTimeItem = ({ title, content, image, onPress, testID }: WorkTimeItemProps) => (
  <Touchable testID={testID} onPress={onPress} style={styles.card}>
    <Picture name={image} width={72} height={72} />
    <BlockView flex gap={THEME.MARGIN.tiny2}>
      <CText bold size={THEME.FONT_SIZE.medium2}>
        {title}
      </CText>
      <CText color={THEME.COLOR.black3}>{content}</CText>
    </BlockView>
    <Icon name="caret-right" size={16} bold />
  </Touchable>
);

/**
 * Picture and caret have fixed sizes and the texts between them take the width that is left, so a
 * long explanation wraps instead of pushing the caret out.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    padding: THEME.MARGIN.medium2,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
  },
});
