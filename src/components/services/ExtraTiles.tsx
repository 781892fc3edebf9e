/*
 * Lists extras as tiles in a grid under a heading, some with a button that explains them. The
 * caller owns the choice: a tap hands the extra to onChange, and the chosen list that comes back
 * decides which tiles are marked.
 */
import { StyleSheet } from 'react-native';
import { isTextLarge } from '@/lib/device/device';
import type { ServiceRequirement } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { IconButton } from '../buttons/IconButton';
import { ExtraTile } from '../choices/ChoiceTile';
import { BlockView } from '../layout/BlockView';
import { Grid } from '../layout/Grid';
import { CText } from '../text/CText';

interface ExtraTilesProps {
  /**
   * Each type may occur once, as it is the key of its tile.
   */
  offered: readonly ServiceRequirement[];
  /**
   * Matched by type, so a copy of an extra marks its tile as well.
   */
  chosen: readonly ServiceRequirement[];
  /** Its time or fee. */
  adds: (extra: ServiceRequirement) => string;
  /** Explains what its name does not say. */
  help?: (extra: ServiceRequirement) => (() => unknown) | undefined;
  /**
   * Called on a tap whether the extra is chosen or not; adding or removing it is up to the caller.
   */
  onChange: (extra: ServiceRequirement) => unknown;
}

/** On the smallest phones. */
const MOST_IN_ROW = 4;

/** What else the tasker can do or bring; each adds time or a fee. */
export function ExtraTiles({ offered, chosen, adds, help, onChange }: ExtraTilesProps) {
  // Stays above the early return, because React needs the same hooks on each render, also when the
  // list becomes empty.
  const { t, locale } = useTranslations();
  // The heading goes too, and the grid is never given 0 columns.
  if (offered.length === 0) return null;
  // Up to four extras share one row, with a column for each; five get 3 columns and stand as 3 and
  // 2. Large text widens the gap from 4 to 16.
  return (
    <BlockView>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {t('SV_HC_SCR2_DETAIL_EXTRA_SV_TITLE')}
      </CText>
      <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} margin={{ bottom: THEME.MARGIN.medium2 }}>
        {t('SV_HC_SCR2_DETAIL_EXTRA_SV_NOTE')}
      </CText>
      <Grid columns={offered.length > MOST_IN_ROW ? 3 : offered.length} gap={isTextLarge() ? 16 : 4}>
        {offered.map((extra, index) => {
          const title = getTextWithLocale(extra.text, locale);
          // Undefined where the caller gives no help at all or has none for this extra; then the
          // button is left out.
          const explain = help?.(extra);
          // The button is the tile's sibling, not its child, so that asking for help doesn't
          // choose the extra.
          return (
            <BlockView key={extra.type} flex>
              <ExtraTile
                title={title}
                icon={{ uri: extra.icon }}
                adds={`+${adds(extra)}`}
                isChosen={chosen.some(({ type }) => type === extra.type)}
                onPress={() => onChange(extra)}
                testID={`chooseServies-${index}`}
              />
              {explain ? (
                <IconButton
                  name="icQuestion"
                  size={18}
                  color={THEME.SECONDARY_COLOR}
                  label={`${t('EXTRA.ABOUT')}: ${title}`}
                  onPress={explain}
                  style={styles.help}
                  testID={`aboutExtra-${index}`}
                />
              ) : null}
            </BlockView>
          );
        })}
      </Grid>
    </BlockView>
  );
}

// On the corner of the picture, beside what is chosen by a tap.
const styles = StyleSheet.create({ help: { position: 'absolute', top: -10, left: '50%', marginLeft: 18 } });
