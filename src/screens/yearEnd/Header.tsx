/*
 * Draws the bar over the slides: a row of segments for the progress, then the close button, the
 * title and the share button. It holds no state of its own; the index and the animated progress
 * come from the caller and pass on to `Indicator`.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { useReducedMotion } from '@/lib/device/motion';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

const { white } = THEME.COLOR;
const ICON = { bold: true, size: 32, color: white } as const;

/**
 * `progress` is read as a horizontal scale, so 0 is an empty segment and 1 a full one.
 */
interface IndicatorProps {
  count: number;
  index: number;
  progress: Animated.Value;
}

/**
 * Segments before the current one are full, those after it empty, and the current one grows from
 * the left with `progress`. With a count of 7 and an index of 2, places 0 and 1 are full, 2 is
 * growing and 3 to 6 are empty.
 */
function Indicator({ count, index, progress }: IndicatorProps) {
  // With reduced motion the current segment is drawn full at once instead of growing.
  const isReduced = useReducedMotion();
  return (
    <BlockView row gap={2} aria-hidden>
      {Array.from({ length: count }, (_, place) => (
        <View key={place} style={styles.segment}>
          {place > index ? null : (
            <Animated.View
              style={[styles.told, place === index && !isReduced && { transform: [{ scaleX: progress }] }]}
            />
          )}
        </View>
      ))}
    </BlockView>
  );
}

interface HeaderProps extends IndicatorProps {
  onClose: () => void;
  onShare: () => Promise<void>;
}

/** Over the slides: how far the story is, and the ways out. The first and the last slide have no title. */
export function Header({ onClose, onShare, ...told }: HeaderProps) {
  const { t } = useTranslations();
  const { top } = useInsets();
  const title = t('YEAR_END_SUMMARY.ZU_FEST');
  // With seven slides the title shows at indexes 1 to 5. Elsewhere the text is empty, but the
  // element stays, which keeps the buttons at the two ends and the heading's label in place.
  const hasTitle = told.index > 0 && told.index < told.count - 1;
  return (
    <View style={[styles.header, { top: top ? top + THEME.MARGIN.small2 : THEME.MARGIN.medium2 }]}>
      <Indicator {...told} />
      <BlockView row horizontal jBetween style={styles.row}>
        <IconButton {...ICON} name="icClose" label={t('CLOSE')} onPress={onClose} testID="btnCloseYear" />
        <CText
          flex
          bold
          center
          role="heading"
          aria-label={title}
          aria-level={1}
          size={16}
          color={white}
          numberOfLines={1}
          adjustsFontSizeToFit
        >
          {hasTitle ? title : ''}
        </CText>
        <IconButton {...ICON} name="share2" label={t('SHARE')} onPress={onShare} testID="btnShareSlide" />
      </BlockView>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', left: THEME.MARGIN.small2, right: THEME.MARGIN.small2 },
  row: { height: 44, marginTop: 7 },
  segment: { flex: 1, height: 3, borderRadius: 2, overflow: 'hidden', backgroundColor: 'rgba(235, 255, 239, 0.6)' },
  told: { height: 3, backgroundColor: white, transformOrigin: 'left' },
});
