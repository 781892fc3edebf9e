import { StyleSheet } from 'react-native';
import type { PictureName } from '@/lib/built/pictures';
import { NORMALIZE_SIZE, normalize } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { Touchable } from '../buttons/Touchable';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

export interface WorkTimeItemProps {
  title: string;
  content1: string;
  content2?: string;
  image1: PictureName;
  image2?: PictureName;
  onPress: () => void;
  testID?: string;
}

const SIDE = 108;

/** One of two ways to book, told in a picture or two. */
export const WorkTimeItem = ({ title, content1, content2, image1, image2, onPress, testID }: WorkTimeItemProps) => (
  <Touchable testID={testID} onPress={onPress} style={styles.card}>
    <BlockView sideBySide gap={12}>
      <BlockView flexGrow flexShrink>
        <CText bold size={THEME.FONT_SIZE.medium2} color={THEME.PRIMARY_COLOR}>
          {title}
        </CText>
        <CText margin={{ top: 6 }}>{content1}</CText>
      </BlockView>
      <Picture name={image1} width={SIDE} height={SIDE} fit="cover" />
    </BlockView>
    {image2 ? (
      <BlockView sideBySide gap={12}>
        <Picture name={image2} width={SIDE} height={SIDE} fit="cover" />
        <CText flexGrow flexShrink>
          {content2}
        </CText>
      </BlockView>
    ) : null}
    <Picture name="nextIcon" width={40} height={40} style={styles.next} />
  </Touchable>
);

const GAP = normalize(NORMALIZE_SIZE.SIZE_16);

const styles = StyleSheet.create({
  card: {
    gap: 12,
    padding: GAP,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
  },
  next: { alignSelf: 'flex-end' },
});
