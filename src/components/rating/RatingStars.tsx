/*
 * Draws five stars, as a mere picture of a rating or, with `onChange`, as a radio group to give
 * one. The parent owns the count: a press reports the number of the star, and the new `count`
 * comes back as a prop, from which `useFilling` works out how many are lit at the moment.
 * `StarsWithLabel` puts the word for the count beside them.
 */
import './texts';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useReducedMotion } from '@/lib/device/motion';
import { THEME } from '@/lib/theme';
import { type PlainKey, useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Animation } from '../images/Animation';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

const STARS = [1, 2, 3, 4, 5];
/**
 * Milliseconds from one star to the next.
 */
const STEP = 40;

/**
 * The index is the count itself, so the first place stands for no stars and has no word.
 */
export const STAR_LABELS: readonly (PlainKey | undefined)[] = [
  undefined,
  'ONE_STAR_LABEL',
  'TWO_STAR_LABEL',
  'THREE_STAR_LABEL',
  'FOUR_STAR_LABEL',
  'FIVE_STAR_LABEL',
];

/** Light up one after the other, from the left; they go out at once. */
function useFilling(count: number): number {
  const isReduced = useReducedMotion();
  // Begins at the given count, so a rating that is there from the start appears in full.
  const [lit, setLit] = useState(count);
  // `lit` may be behind `count`, but no more than `count` is shown: going from 5 to 2 shows 2 at
  // once.
  const shown = isReduced ? count : Math.min(lit, count);
  // Each timer lights one star, and the new state starts the next. From 1 to 4 takes three steps,
  // 120 ms. The cleanup stops a pending step when the count changes meanwhile.
  useEffect(() => {
    if (shown === count) return undefined;
    const timer = setTimeout(() => setLit(shown + 1), STEP);
    return () => clearTimeout(timer);
  }, [shown, count]);
  return shown;
}

interface RatingStarsProps {
  count: number;
  /** Left out where the stars only show. */
  onChange?: (count: number) => void;
  size?: number;
  /** Begins the test id of each star. */
  testID?: string;
}

/** Five stars to give, or those that were given. */
export function RatingStars({ count, onChange, size = 44, testID = 'star' }: RatingStarsProps) {
  const { t } = useTranslations();
  const lit = useFilling(count);
  const label = (star: number) => t('RATING.STARS', { t: star });
  const draw = (star: number) => (
    <Icon name="star" size={size} color={star <= lit ? THEME.PRIMARY_COLOR : THEME.BORDER_LIGTH_GRAY} />
  );
  if (!onChange) {
    // To a screen reader this is one picture with one label, not five.
    return (
      <BlockView row gap={size / 5} role="img" aria-label={label(count)}>
        {STARS.map((star) => (
          <BlockView key={star}>{draw(star)}</BlockView>
        ))}
      </BlockView>
    );
  }
  // `aria-checked` goes by `count` and not by `lit`, so the choice is told before the stars have
  // filled. The animation for five lies on top and lets presses through.
  return (
    <BlockView>
      <BlockView row center role="radiogroup" aria-label={t('RATING.TITLE')}>
        {STARS.map((star) => (
          <Touchable
            key={star}
            role="radio"
            aria-checked={star === count}
            aria-label={label(star)}
            onPress={() => onChange(star)}
            style={{ width: size + 10, height: size + 6, ...styles.star }}
            testID={`${testID}${star}`}
          >
            {draw(star)}
          </Touchable>
        ))}
      </BlockView>
      {count === 5 ? (
        <BlockView center pointerEvents="none" style={StyleSheet.absoluteFill}>
          <Animation name="animStars" width={6 * size} height={6 * size} />
        </BlockView>
      ) : null}
    </BlockView>
  );
}

/** The same with what they mean in a word. */
export function StarsWithLabel(props: RatingStarsProps & { onChange: (count: number) => void }) {
  const { t } = useTranslations();
  // A count without a word, such as 0, shows the stars alone.
  const label = STAR_LABELS[props.count];
  return (
    <BlockView horizontal gap={THEME.MARGIN.tiny2}>
      <RatingStars {...props} />
      {label ? (
        <CText bold size={THEME.FONT_SIZE.medium2} aria-live="polite" testID="lbStarStatus">
          {t(label)}
        </CText>
      ) : null}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  star: { alignItems: 'center', justifyContent: 'center' },
});
