/*
 * Leads a new player from control to control, with a card of words for each. `Tutorial` decides
 * whether to show at all; `Steps` measures the control that a `Spot` has put into `spots`, darkens
 * all around it and sets the card on the side with more room. Each press of the card's button
 * moves the index on, which measures and announces anew. After the last step `isReadTutorial` is
 * set in the slice, which takes the tutorial away.
 */
import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CachedImage } from '@/components/images/CachedImage';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { LayerContext } from '@/components/panels/layers';
import { CText } from '@/components/text/CText';
import { AnimationHelpers } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { holdFocus, say } from '@/platform/focus';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { GameButton } from './GameButton';
import { textColorOn, useGame } from './game';
import { gameCampaign } from './slice';

export interface TutorialStep {
  /** The name of the `Spot` that it shows. */
  of: string;
  title: string;
  text: string;
  /** Above the title, by its address. */
  picture?: string;
  /** "Next" when left out. */
  button?: string;
}

interface TutorialProps {
  steps: readonly TutorialStep[];
  /** From 1. */
  onStep?: (step: number) => void;
  /** Runs before the tutorial counts as read, and with that the game may ask for the check-in. */
  onEnd?: () => unknown;
}

/** Time to see the game as it is. */
const FIRST_LOOK = 300;

/** Shows a new player around: all is dark but one control, and a card tells what that is for. Last in the scene. */
export function Tutorial(props: TutorialProps) {
  // Shared by the games through the slice, so a tutorial finished in one does not show in the
  // next.
  const isRead = useAppSelector(gameCampaign.select((state) => state.isReadTutorial));
  const [hasBegun, begin] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => begin(true), FIRST_LOOK);
    // Leaving within the wait cancels it.
    return () => clearTimeout(timer);
  }, []);
  return hasBegun && !isRead ? (
    <LayerContext value>
      <Steps {...props} />
    </LayerContext>
  ) : null;
}

type Node = ComponentRef<typeof View>;
interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

/**
 * Gives the callback of `measureInWindow` as a promise, so that two measurements can be awaited
 * together.
 */
const whereIs = (node: Node) =>
  new Promise<Place>((resolve) => {
    node.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
  });

function Steps({ steps, onStep, onEnd }: TutorialProps) {
  const { t } = useTranslations();
  const { spots, look } = useGame();
  const { top, bottom } = useInsets();
  const window = useWindowDimensions();
  const dispatch = useAppDispatch();
  const [index, setIndex] = useState(0);
  const [spot, setSpot] = useState<Place & { below: number }>();
  // 0 until the card's first `onLayout`; the place is worked out again once the height is known.
  const [cardHeight, setCardHeight] = useState(0);
  const layer = useRef<Node>(null);
  const card = useRef<Node>(null);
  // `steps` must not be empty, as the first is read without a check. `goOn` raises the index only
  // while a further step exists.
  const { of, title, text, picture, button } = steps[index]!;

  // Once for the whole tutorial: the layer and the card stay mounted while the words in them
  // change.
  useEffect(() => (layer.current && card.current ? holdFocus(layer.current, card.current) : undefined), []);
  // As an effect event it reads the newest `onStep` and words, yet a change of these alone
  // announces nothing; only a new index does.
  const tell = useEffectEvent((step: number) => {
    onStep?.(step);
    // The first one is heard as it opens.
    if (step > 1) say(`${title}. ${text}`);
  });
  useEffect(() => tell(index + 1), [index]);

  // A window of another size has the control elsewhere.
  useEffect(() => {
    // Measuring takes time. If the step or the window changes meanwhile, the late answer is
    // dropped and cannot move the light back.
    let isOver = false;
    const [control, all] = [spots.get(of), layer.current];
    if (control && all)
      void Promise.all([whereIs(control), whereIs(all)]).then(([inner, outer]) => {
        if (isOver) return;
        // Both places are in window coordinates, but the styles count from the layer. With the
        // layer at 20 and 800 high, a control at 120 and 40 high gets y = 100 and below = 800 -
        // 100 - 40 = 660.
        const y = inner.y - outer.y;
        setSpot({ ...inner, x: inner.x - outer.x, y, below: outer.height - y - inner.height });
      });
    return () => {
      isOver = true;
    };
  }, [of, spots, window.width, window.height]);

  const goOn = async () => {
    AnimationHelpers.runLayoutAnimation();
    if (index < steps.length - 1) return setIndex(index + 1);
    // The order counts: the dispatch unmounts these steps, so `onEnd` finishes first. If it fails,
    // the dispatch is not reached and the tutorial stays open.
    await onEnd?.();
    dispatch(gameCampaign.actions.setIsReadTutorial(true));
  };

  // `y` is the room above the control and `below` the room beneath it. With 100 against 660 the
  // card goes beneath; with equal room it goes above.
  const isAbove = spot && spot.y < spot.below;
  // Until a control is measured, the card rests at the bottom. For a card above, take a window of
  // 800, a top inset of 40 and a control at 500, 100 high: its upper edge is 300 from the bottom.
  // A card of 200 may rise to 800 - 40 - 200 - 32 = 528, so 300 holds and `bottom` is 316. A card
  // of 500 is held at 228, so `bottom` is 244 and its top stays at 56, one `GAP` under the inset.
  const place = !spot
    ? { bottom: bottom + GAP }
    : isAbove
      ? { top: Math.max(spot.y + spot.height, top) + GAP }
      : // Where there is too little room above, it lies over what it tells about.
        { bottom: Math.min(spot.below + spot.height, window.height - top - cardHeight - 2 * GAP) + GAP };
  return (
    <View ref={layer} accessibilityViewIsModal style={[StyleSheet.absoluteFill, styles.layer]} testID="gameTutorial">
      <View
        pointerEvents="none"
        style={
          spot
            ? [
                styles.around,
                {
                  left: spot.x - VEIL,
                  top: spot.y - VEIL,
                  width: spot.width + 2 * VEIL,
                  height: spot.height + 2 * VEIL,
                },
              ]
            : [StyleSheet.absoluteFill, styles.veil]
        }
      />
      <View
        ref={card}
        role="dialog"
        aria-modal
        aria-label={title}
        tabIndex={-1}
        onLayout={({ nativeEvent }) => setCardHeight(nativeEvent.layout.height)}
        style={[styles.card, place]}
      >
        <CachedImage source={{ uri: look.row }} resizeMode="cover" style={StyleSheet.absoluteFill} />
        {picture ? <CachedImage source={{ uri: picture }} style={styles.picture} /> : null}
        <CText bold role="heading" aria-level={1} size={18} color={textColorOn(look.row, look)}>
          {title}
        </CText>
        <CText size={16} color={textColorOn(look.row, look)}>
          {text}
        </CText>
        <BlockView row horizontal jBetween margin={{ top: 8 }}>
          <BlockView row gap={6} aria-hidden>
            {steps.map((step, place) => (
              <View key={step.of} style={[styles.dot, place === index && styles.now]} />
            ))}
          </BlockView>
          <GameButton title={button ?? t('NEXT')} onPress={goOn} width={120} testID={`btnNext_${index + 1}`} />
        </BlockView>
      </View>
    </View>
  );
}

const GAP = 16;
/** More than any window is high. */
const VEIL = 2000;
const DARK = 'rgba(4, 6, 20, 0.8)';

/**
 * The frame is the control's size plus `VEIL` on each side, so a border of `VEIL` leaves just the
 * control open. The inner corners are rounded by 2015 - 2000 = 15. The layer's `overflow` cuts off
 * the rest.
 */
const styles = StyleSheet.create({
  layer: { overflow: 'hidden', zIndex: 1 },
  veil: { backgroundColor: DARK },
  // Its frame is the darkness, its inside the light.
  around: { position: 'absolute', borderWidth: VEIL, borderColor: DARK, borderRadius: VEIL + 15 },
  card: {
    position: 'absolute',
    left: THEME.MARGIN.medium2,
    right: THEME.MARGIN.medium2,
    gap: 4,
    padding: THEME.MARGIN.medium2,
    overflow: 'hidden',
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
  },
  picture: { alignSelf: 'center', width: 160, height: 110, marginBottom: 8 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: THEME.COLOR.lightOrange5 },
  now: { backgroundColor: THEME.PRIMARY_COLOR },
});
