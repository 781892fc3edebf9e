/*
 * Draws a row of rice bowls, one for each eater, before a window and a sun, with a counter below
 * that changes their number. The count belongs to the caller, and the bowls shrink and move
 * together as it grows.
 */
import { StyleSheet } from 'react-native';
import { Counter } from '@/components/choices/Counter';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

const TABLE = 322;
const BOWL = 45;
/** Between the middles of two bowls, while there is room. */
const PLACE = 68;

interface EatersProps {
  count: number;
  from: number;
  most: number;
  onChange: (count: number) => void;
}

/** As many bowls on the table as there are people. */
export function Eaters({ count, from, most, onChange }: EatersProps) {
  const { t } = useTranslations();
  // Up to 4 bowls stand 68 apart. From 5 on the table is shared out: 8 bowls get 322 / 8 = 40.25
  // each.
  const place = Math.min(PLACE, TABLE / count);
  // A bowl takes at most 80% of its place, so a gap always remains: with 8 bowls it is 32.2 wide
  // with 8.05 between, with 4 it is 45 with 23 between.
  const width = Math.min(BOWL, place * 0.8);
  return (
    <BlockView style={styles.block}>
      <BlockView style={styles.wall} aria-hidden>
        <BlockView style={styles.window} />
        <BlockView style={styles.sun} />
        <BlockView row gap={place - width}>
          {Array.from({ length: count }, (_, index) => (
            <Picture key={index} name="riceBowl" width={width} />
          ))}
        </BlockView>
      </BlockView>
      <BlockView height={8} backgroundColor={THEME.COLOR.lightOrange6} />
      <Counter
        isWide
        name={t('NUMBER_OF_PEOPLE_EATING')}
        quantity={count}
        from={from}
        least={from}
        most={most}
        onChange={onChange}
        testIDs={{ minus: 'btnMinus', plus: 'btnPlus', count: 'txtQuantity' }}
      />
    </BlockView>
  );
}

const WINDOW = 160;
const SUN = 96;
/**
 * Rounds the upper corners by half the width, so a height of half the width gives a half circle,
 * as for the sun with 96 by 48.
 */
const round = (side: number) => ({ width: side, borderTopLeftRadius: side / 2, borderTopRightRadius: side / 2 });

/**
 * The window is 86 high in a wall of 80, so its top 6 are cut off by the block's hidden overflow.
 */
const styles = StyleSheet.create({
  block: { overflow: 'hidden', borderRadius: THEME.BORDER_RADIUS_MS, backgroundColor: THEME.COLOR.lightOrange },
  wall: { height: 80, alignItems: 'center', justifyContent: 'flex-end', backgroundColor: THEME.COLOR.lightOrange4 },
  window: { ...round(WINDOW), position: 'absolute', bottom: 0, height: 86, backgroundColor: THEME.COLOR.lightOrange5 },
  sun: { ...round(SUN), position: 'absolute', bottom: 0, height: SUN / 2, backgroundColor: THEME.COLOR.yellow },
});
