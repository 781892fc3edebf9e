/*
 * Sketches the home tab in shimmering blocks: a banner, eight tiles, a heading and one large block
 * that takes the height left over. The sizes are worked out once, when the module loads, so they
 * do not follow a window that is resized later.
 */
import { StyleSheet } from 'react-native';
import { Shimmer } from '@/components/blocks/Shimmer';
import { BlockView } from '@/components/layout/BlockView';
import { DeviceHelper } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

const { WIDTH, HEIGHT, STATUS_BAR_HEIGHT } = DeviceHelper.WINDOW;
const EDGE = THEME.MARGIN.medium;
/**
 * Rounded down so that four cells never exceed the row. With a WIDTH of 390 and an EDGE of 16 it
 * is 89, and the tiles' box of 356 holds exactly four before it wraps.
 */
const CELL = Math.floor((WIDTH - 2 * EDGE) / 4);
const TILE = Math.floor(CELL - 2.5 * EDGE);

/** The shape of the tab while a country's first settings are on their way. */
export function HomePlaceholder() {
  const { t } = useTranslations();
  return (
    <BlockView flex horizontal role="progressbar" aria-label={t('LOADING')} aria-busy>
      <Shimmer width={WIDTH} height={(HEIGHT + STATUS_BAR_HEIGHT) / 3.2} radius={15} style={styles.banner} />
      <BlockView row style={styles.tiles}>
        {Array.from({ length: 8 }, (_tile, index) => (
          <BlockView key={index} center width={CELL} height={CELL} gap={10}>
            <Shimmer width={TILE} height={TILE} radius={15} />
            <Shimmer width={TILE} height={10} />
          </BlockView>
        ))}
      </BlockView>
      <BlockView row jBetween align="flex-end" style={styles.heading}>
        <Shimmer width={50} height={20} />
        <Shimmer width={40} height={10} />
      </BlockView>
      <Shimmer width={WIDTH - 2 * EDGE} style={styles.content} radius={15} />
    </BlockView>
  );
}

/**
 * The undefined height of the content leaves its size to flex.
 */
const styles = StyleSheet.create({
  banner: { marginBottom: 10 },
  tiles: { width: CELL * 4, flexWrap: 'wrap' },
  heading: { width: WIDTH - 2 * EDGE, marginVertical: EDGE },
  content: { flex: 1, height: undefined },
});
