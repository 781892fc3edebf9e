/*
 * Shows a bar with the number of chosen machines, which opens into a scrolling list of them. The
 * parent owns both the choice and the open state: the bar, the backdrop and the back action call
 * onToggle, and pressing a unit calls onChoose with it. With nothing chosen the whole bar is gone.
 */
import { Pressable, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { count } from '@/components/services/counted';
import { CText } from '@/components/text/CText';
import { useOnBack } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { type AirConditionerUnit, keyOf } from './slice';
import { capacityText } from './units';

interface RecapListProps {
  units: readonly AirConditionerUnit[];
  /**
   * Gets the unit itself, as it stands in the list, so the parent can lead to it.
   */
  onChoose: (unit: AirConditionerUnit) => void;
}

function RecapList({ units, onChoose }: RecapListProps) {
  const { t, locale } = useTranslations();
  return units.map((unit, index) => {
    const { type, hp, quantity, options } = unit;
    const title = getTextWithLocale(type.text, locale);
    const capacity = capacityText(hp);
    // The first option alone is shown. With no options or an empty list this is undefined, and the
    // second line is left out.
    const [extra] = options ?? [];
    // Label on the left, number on the right; shared by the quantity and the option so that both
    // look alike.
    const line = (label: string, value: number, testID: string) => (
      <BlockView row jBetween>
        <CText color={THEME.COLOR.black3}>{label}</CText>
        <CText testID={testID}>{value}</CText>
      </BlockView>
    );
    return (
      <Touchable
        key={keyOf(unit)}
        onPress={() => onChoose(unit)}
        testID={`${title}_${capacity}`}
        style={[styles.unit, index > 0 && styles.divided]}
      >
        <BlockView flex gap={THEME.MARGIN.tiny3}>
          <BlockView row jBetween gap={12}>
            <CText bold flexShrink color={THEME.PRIMARY_COLOR} testID={title}>
              {title}
            </CText>
            <CText bold right color={THEME.COLOR.black3} testID={capacity}>
              {capacity}
            </CText>
          </BlockView>
          {line(t('QUANTITY'), quantity, `${title}Services`)}
          {extra ? line(getTextWithLocale(extra.text, locale), extra.quantity, `${title}GasServices`) : null}
        </BlockView>
        <Icon name="icChange" size={18} color={THEME.PRIMARY_COLOR} />
      </Touchable>
    );
  });
}

interface RecapProps extends RecapListProps {
  isOpen: boolean;
  /**
   * Called for opening and closing alike, so the parent has to flip isOpen.
   */
  onToggle: () => void;
}

/** How many machines are chosen; open, which, with the way to each. */
export function Recap({ units, isOpen, onToggle, onChoose }: RecapProps) {
  const { t } = useTranslations();
  // Sizes the open view. At a height of 800 the list grows to 320 at most and scrolls beyond that;
  // the backdrop is 800 high and starts 800 plus a small margin above the bar, so it ends just
  // over it.
  const { height } = useWindowDimensions();
  const total = count(units);
  // isOpen may still be true when the last machine is removed. The total keeps the recap from
  // counting as open then, so it does not hold on to the back action.
  const isShown = isOpen && total > 0;

  // Back closes the list while it is shown; null gives the action up otherwise. As a hook it has
  // to come before the early return below.
  useOnBack(isShown ? onToggle : null, { escape: true });

  if (total === 0) return null;
  return (
    <BlockView margin={{ bottom: THEME.MARGIN.small3 }}>
      {isShown ? (
        <Pressable
          aria-label={t('CLOSE')}
          onPress={onToggle}
          style={[styles.backdrop, { height, top: -height - THEME.MARGIN.small3 }]}
        />
      ) : null}
      <Touchable onPress={onToggle} aria-expanded={isShown} testID="btnRecap" style={styles.head}>
        <CText bold flex testID="txtSelectedDevice">
          {t('SELECTED_DEVICE')}
        </CText>
        <BlockView center round={24} backgroundColor={THEME.PRIMARY_COLOR}>
          <CText bold size={THEME.FONT_SIZE.small} color={THEME.COLOR.white} testID="txtTotalAC">
            {total}
          </CText>
        </BlockView>
        <Icon bold name={isShown ? 'iconArrowDown' : 'iconArrowUp'} size={20} color={THEME.SECONDARY_COLOR} />
      </Touchable>
      {isShown ? (
        <ScrollView showsVerticalScrollIndicator={false} style={[styles.list, { maxHeight: height / 2.5 }]}>
          <RecapList units={units} onChoose={onChoose} />
        </ScrollView>
      ) : null}
    </BlockView>
  );
}

/**
 * The side padding that the backdrop and the list undo with negative offsets to reach the edges.
 * The list adds it again inside, so its rows stay in line with the bar.
 */
const EDGE = THEME.MARGIN.medium2;

const styles = StyleSheet.create({
  // Over all that stands above the bar.
  backdrop: { position: 'absolute', left: -EDGE, right: -EDGE, backgroundColor: 'rgba(0, 0, 0, 0.65)' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  list: { marginHorizontal: -EDGE, paddingHorizontal: EDGE, backgroundColor: THEME.BG_COLOR },
  unit: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: THEME.MARGIN.small3 },
  divided: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
});
