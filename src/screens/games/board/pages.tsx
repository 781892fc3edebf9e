/*
 * Fills the screen with a centred, square animation until the game can be drawn. The variant gives
 * its side and a name for each country, and the label tells screen readers that something is
 * loading, since there are no words to see.
 */
import { StyleSheet } from 'react-native';
import { Animation } from '@/components/images/Animation';
import { BlockView } from '@/components/layout/BlockView';
import { byCountry } from '@/lib/globals';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import type { Variant } from './variants';

/** Until the game is there. */
export function Landing({ landing }: Variant) {
  const { t } = useTranslations();
  return (
    <BlockView flex center role="main" backgroundColor={THEME.COLOR.lightOrange8} testID="gameLanding">
      <Animation
        name={byCountry(landing.animation)}
        width={landing.side}
        height={landing.side}
        label={t('LOADING')}
        style={styles.landing}
      />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  // It moves beyond its own box.
  landing: { overflow: 'visible' },
});
