import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Animation } from '@/components/images/Animation';
import { Picture } from '@/components/images/Picture';
import type { PictureName } from '@/lib/built/pictures';
import { useReducedMotion } from '@/lib/device/motion';
import type { YearEndReport } from '@/lib/records/campaigns.ts';
import { emblemOf, SlideName, ticketOf } from './slides';

const useNativeDriver = Platform.OS !== 'web';

interface ArtProps {
  scale: number;
  isShown: boolean;
}

/** Runs from 0 to its end whenever the slide comes up; there at once for who wants less motion. */
function useEntrance(isShown: boolean, end: number, duration: number): Animated.Value {
  const isReduced = useReducedMotion();
  const [value] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isReduced) value.setValue(end);
    if (isReduced || !isShown) return undefined;
    value.setValue(0);
    const entrance = Animated.timing(value, {
      toValue: end,
      duration,
      easing: Easing.out(Easing.quad),
      isInteraction: false,
      useNativeDriver,
    });
    entrance.start();
    return () => entrance.stop();
  }, [value, isShown, isReduced, end, duration]);
  return value;
}

/** The customer's ticket, before the street, which goes on at both sides. */
const Ticket = ({ picture, scale }: { picture: PictureName; scale: number }) => (
  <>
    {[-390, 390].map((left) => (
      <Picture key={left} name="bgScreen1" width={390 * scale} style={[styles.next, { left: left * scale }]} />
    ))}
    <View style={styles.foot}>
      <Picture name={picture} width={312 * scale} />
    </View>
  </>
);

// The windows of the house, five in a row, in the order in which they are lit. Those where something stands come first.
const WINDOWS = [
  7, 14, 3, 28, 17, 25, 12, 1, 20, 9, 23, 5, 18, 29, 2, 10, 26, 13, 6, 21, 4, 15, 24, 19, 8, 27, 0, 16, 11, 22,
];

/** Dark panes over the windows that no visit has lit. */
function DarkWindows({ visits, scale, isShown }: ArtProps & { visits: number }) {
  const lit = useEntrance(isShown, Math.min(visits, WINDOWS.length), 2500);
  return WINDOWS.map((place, order) => (
    <Animated.View
      key={place}
      style={[
        styles.pane,
        {
          left: (89 + 45 * (place % 5)) * scale,
          top: (49 + 44 * Math.floor(place / 5)) * scale,
          width: 32 * scale,
          height: 35 * scale,
          borderTopLeftRadius: 16 * scale,
          borderTopRightRadius: 16 * scale,
          opacity: lit.interpolate({
            inputRange: [order, order + 1],
            outputRange: [1, 0],
            extrapolate: 'clamp',
          }),
        },
      ]}
    />
  ));
}

/** The tier's emblem grows on its sun. */
function Emblem({ picture, scale, isShown }: ArtProps & { picture: PictureName }) {
  const size = useEntrance(isShown, 1, 2000);
  return (
    <View style={styles.middle}>
      <Animated.View style={{ transform: [{ scale: size }] }}>
        <Picture name={picture} width={117 * scale} />
      </Animated.View>
    </View>
  );
}

// Places on the tier's sun, 390 wide, with the spark's size.
const SPARKS = [
  [66, 96, 16],
  [300, 40, 22],
  [128, 34, 14],
  [338, 118, 18],
  [92, 168, 22],
  [262, 168, 14],
] as const;

/** Sparks that light up one after the other. */
function Glitter({ scale, isShown }: ArtProps) {
  const isReduced = useReducedMotion();
  const [time] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isShown || isReduced) return undefined;
    const round = Animated.timing(time, {
      toValue: SPARKS.length,
      duration: 3000,
      easing: Easing.linear,
      isInteraction: false,
      useNativeDriver,
    });
    const glitter = Animated.loop(round);
    glitter.start();
    return () => glitter.stop();
  }, [time, isShown, isReduced]);
  return SPARKS.map(([left, top, size], order) => (
    <Animated.View
      key={left}
      style={{
        position: 'absolute',
        left: left * scale,
        top: top * scale,
        opacity: isReduced
          ? 1
          : time.interpolate({
              inputRange: [order - 0.5, order + 0.5, order + 1.5],
              outputRange: [0.15, 1, 0.15],
              extrapolate: 'clamp',
            }),
      }}
    >
      <Picture name="yearSpark" width={size * scale} />
    </Animated.View>
  ));
}

interface SlideArtProps extends ArtProps {
  name: SlideName;
  report: Partial<YearEndReport>;
}

/** What moves or counts in the picture of a slide. */
export function SlideArt({ name, report, ...art }: SlideArtProps) {
  if (name === SlideName.Screen1) return <Ticket picture={ticketOf(report)} scale={art.scale} />;
  if (name === SlideName.Screen2) return <DarkWindows visits={report.totalTaskDone ?? 0} {...art} />;
  if (name !== SlideName.Screen5) return null;
  return (
    <>
      <Glitter {...art} />
      <Emblem picture={emblemOf(report)} {...art} />
    </>
  );
}

/** Falls while the slide shows; hangs in the air for who wants less motion. */
export function Confetti({ isShown }: { isShown: boolean }) {
  const { width, height } = useWindowDimensions();
  const isReduced = useReducedMotion();
  if (isReduced) return <Picture name="confettiAside" width={width} height={height} fit="cover" style={styles.air} />;
  if (!isShown) return null;
  return <Animation name="animConfettiStory" width={width} height={height} style={styles.air} />;
}

const styles = StyleSheet.create({
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center' },
  next: { position: 'absolute', bottom: 0 },
  pane: { position: 'absolute', backgroundColor: '#2D2B61' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  air: { position: 'absolute', top: 0, left: 0 },
});
