/*
 * Draws one row to press, with a picture, a title, an optional note and price, and a round mark in
 * the corner that shows whether it is chosen. It keeps no state: the parent passes isChosen and
 * changes it in the callbacks, which run right after a layout animation is asked for. The mark
 * sits inside the row as decoration, or becomes a button of its own when a chosen row can be
 * removed.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { AnimationHelpers } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/**
 * The row doesn't enforce isOnly: it sets the role and the mark, while the parent has to let one
 * choice replace another.
 */
interface OptionRowProps {
  title: string;
  /** What it is, or what was chosen of it. */
  note?: string;
  price?: string;
  image: string;
  isChosen: boolean;
  /** One of several. */
  isOnly?: boolean;
  onPress: () => void;
  /** Where a press on what is chosen changes it. */
  onRemove?: () => void;
  /**
   * The button that removes takes its own from this one, as remove_cut from cut.
   */
  testID?: string;
}

/** Something to add to a service, with its picture. */
export function OptionRow({
  title,
  note,
  price,
  image,
  isChosen,
  isOnly = false,
  onPress,
  onRemove,
  testID,
}: OptionRowProps) {
  const { t } = useTranslations();
  // Without onRemove a chosen row gets no second button, and a press on it calls onPress as
  // before.
  const canRemove = isChosen && onRemove;
  // With isOnly the chosen row has a check and the others an empty circle. Without it the sign
  // changes with the choice, so there is one in either case.
  const sign = isOnly ? 'check' : isChosen ? 'minus' : 'icPlus2';
  const mark = (
    <BlockView center style={[styles.mark, isChosen && styles.marked]}>
      {isOnly && !isChosen ? null : (
        <Icon bold name={sign} size={16} color={isChosen ? THEME.COLOR.white : THEME.SECONDARY_COLOR} />
      )}
    </BlockView>
  );
  // The animation is asked for before the change, so that it applies to the layout the change
  // brings about.
  const run = (change: () => void) => () => {
    AnimationHelpers.runLayoutAnimation();
    change();
  };
  // The button that removes lies over the row as its sibling, so a press on it is not a press on
  // the row. The row leaves out its own mark then, or there would be two in one place.
  return (
    <BlockView>
      <Touchable
        role={isOnly ? 'radio' : 'checkbox'}
        aria-checked={isChosen}
        aria-label={[title, note, price].filter(Boolean).join(', ')}
        onPress={run(onPress)}
        testID={testID}
        style={[styles.row, isChosen && styles.chosen]}
      >
        <FastImage source={{ uri: image }} resizeMode="cover" style={styles.picture} />
        <BlockView flex style={styles.words}>
          <CText bold size={THEME.FONT_SIZE.medium2} style={styles.title}>
            {title}
          </CText>
          {note ? <CText color={isChosen ? THEME.COLOR.black : THEME.COLOR.black3}>{note}</CText> : null}
          {price ? (
            <CText bold color={isChosen ? THEME.SECONDARY_COLOR : THEME.COLOR.black3}>
              {price}
            </CText>
          ) : null}
        </BlockView>
        {canRemove ? null : <BlockView style={styles.corner}>{mark}</BlockView>}
      </Touchable>
      {canRemove ? (
        <Touchable
          aria-label={t('BEAUTY_SERVICE.REMOVE', { t: title })}
          onPress={run(onRemove)}
          testID={`remove_${testID}`}
          style={styles.corner}
        >
          {mark}
        </Touchable>
      ) : null}
    </BlockView>
  );
}

/**
 * Side of the square that holds the mark, larger than the mark's 28 to be easier to hit. The title
 * keeps 44 - 8 = 36 free, which with the padding of 12 makes 48: the square and its distance of 4
 * from the edge.
 */
const CORNER = 44;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    minHeight: 108,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    overflow: 'hidden',
    backgroundColor: THEME.COLOR.white,
  },
  chosen: { borderColor: THEME.SECONDARY_COLOR, backgroundColor: THEME.COLOR.lightGreen1 },
  picture: { width: 108, minHeight: 108 },
  words: { gap: 4, padding: 12 },
  title: { paddingRight: CORNER - 8 },
  corner: {
    position: 'absolute',
    top: 2,
    right: 4,
    width: CORNER,
    height: CORNER,
    alignItems: 'center',
    justifyContent: 'center',
  },
  mark: {
    width: 28,
    height: 28,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: 14,
    backgroundColor: THEME.COLOR.white,
  },
  marked: { borderWidth: 0, backgroundColor: THEME.SECONDARY_COLOR },
});
