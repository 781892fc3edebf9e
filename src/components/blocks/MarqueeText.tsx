import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, type StyleProp, type TextStyle } from 'react-native';
import { ConfigHelpers } from '@/lib/device/build';
import { useReducedMotion } from '@/lib/device/motion';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { fontFamilySetup } from '../text/textStyle';

interface Line {
  text: string;
  width: number;
}

/** The first line, and what has to pass by because it does not fit below it; null when all fits. */
export function splitLines(lines: readonly Line[], width: number): { first: string; rest: string } | null {
  const [first, second, ...more] = lines.map(({ text }) => text.trim());
  if (!first || !second) return null;
  const fits = more.length === 0 && (lines[1]?.width ?? 0) <= width;
  return fits ? null : { first, rest: [second, ...more].join(' ') };
}

export interface MarqueeTextProps {
  text: string;
  containerWidth: number;
  style?: StyleProp<TextStyle>;
}

/** Stands still when it fits; else everything after the first line passes by. */
export const MarqueeText = (props: MarqueeTextProps) => (
  <Marquee key={`${props.text} ${props.containerWidth}`} {...props} />
);

function Marquee({ text, containerWidth, style }: MarqueeTextProps) {
  const [split, setSplit] = useState<ReturnType<typeof splitLines>>(null);
  const isReduced = useReducedMotion();
  return (
    <BlockView width={containerWidth} overflow="hidden" aria-label={text} accessible>
      {split && !isReduced ? (
        <>
          <CText numberOfLines={1} style={style}>
            {split.first}
          </CText>
          <Passing text={split.rest} width={Math.round(1.5 * containerWidth)} style={style} />
        </>
      ) : (
        <CText
          numberOfLines={3}
          style={style}
          onTextLayout={({ nativeEvent }) => setSplit(splitLines(nativeEvent.lines, containerWidth))}
        >
          {text}
        </CText>
      )}
    </BlockView>
  );
}

function Passing({ text, width, style }: { text: string; width: number; style?: StyleProp<TextStyle> }) {
  const [offset] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (ConfigHelpers.isE2ETesting) return undefined;
    const animation = Animated.loop(
      Animated.timing(offset, {
        toValue: -width,
        duration: 10_000,
        easing: Easing.linear,
        useNativeDriver: Platform.OS !== 'web',
      }),
    );
    animation.start();
    return () => animation.stop();
  }, [offset, width]);
  return (
    <Animated.Text
      numberOfLines={1}
      style={[
        style,
        {
          width,
          fontFamily: fontFamilySetup.montserratMedium,
          color: THEME.COLOR.black,
          transform: [{ translateX: offset }],
        },
      ]}
    >
      {text}
    </Animated.Text>
  );
}
