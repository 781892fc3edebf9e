/*
 * Lays out one slide of the story from its data: a sky behind, the words on top, the picture under
 * them, and a board with a dark floor at the bottom. `StoryPage` works out the room for the header
 * and the floor and gives both to `Dawn`, so that the rings rise from the board's upper edge. The
 * words take the height they need, and `Scene` measures what is left and scales the picture to it.
 * `Words` draws each line according to its `look`.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Picture } from '@/components/images/Picture';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { CText, type CTextProps } from '@/components/text/CText';
import { Markdown } from '@/components/text/Markdown';
import { pictures } from '@/lib/built/pictures';
import { THEME } from '@/lib/theme';
import { formatMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { passBy } from '@/platform/focus';
import type { PicturedView } from '@/platform/viewPicture';
import type { Line, Look, Sky, Slide } from './slides';

export const NIGHT = '#190631';
const GOLD = '#FACC10';
const { white } = THEME.COLOR;
/** Beneath the board that everything stands on. */
const FLOOR = 70;
/**
 * Thickness of the board; it is part of the floor's depth, not added to it.
 */
const BOARD = 7;
/** From the top inset to the end of the header. */
const HEADER = 56;

/**
 * Looks that need nothing but text props. `figure` and `markdown` are left out because `Words`
 * draws them in branches of their own.
 */
const LOOKS: Record<Exclude<Look, 'figure' | 'markdown'>, CTextProps> = {
  title: { bold: true, size: 24, color: white },
  name: { bold: true, size: 32, color: GOLD },
  accent: { size: 16, color: GOLD },
  motto: { bold: true, italic: true, size: 16, color: GOLD },
  words: { bold: true, size: 16, color: white },
};

/** Rings of light around the place where the sun comes up, cut off by the board. */
function Dawn({ sky: { rings, day }, top, floor }: { sky: Sky; top: number; floor: number }) {
  const { width, height } = useWindowDimensions();
  // The height of the board's upper edge, measured from the top, provided the page is as tall as
  // the window.
  const foot = height - floor;
  // Tied to the width on narrow windows and to the height on flat ones. A window of 400 by 800
  // gives min(400, 360) = 360, so the first three rings get radii of about 248, 202 and 155.
  const unit = Math.min(width, 0.45 * height);
  // The negative bottom puts the centre on the sky's lower edge, where the overflow cuts off the
  // lower half. The colour is the React key, so the entries of `rings` must differ in colour.
  const ring = (radius: number, color: string) => (
    <View
      key={color}
      style={[
        styles.ring,
        { left: width / 2 - radius, bottom: -radius, width: 2 * radius, height: 2 * radius, borderRadius: radius },
        { backgroundColor: color },
      ]}
    />
  );
  // The order is the depth: the day's disc reaches up to the header and lies behind, then come the
  // rings from large to small, then the stars. Each ring is 0.13 of the unit smaller than the one
  // before, so a seventh would get a negative radius.
  return (
    <View style={[styles.sky, { height: foot }]}>
      {day ? ring(foot - top, day) : null}
      {rings.map((color, index) => ring((0.69 - 0.13 * index) * unit, color))}
      <Picture name="patternEndYear" width={width} fit="cover" style={styles.stars} />
    </View>
  );
}

interface WordsProps {
  line: Line;
  slide: Slide;
}

/** No word stands alone on the last line. */
const withCompany = (text: string) => text.replace(/ (\S+)$/, '\u00A0$1');

/**
 * Draws one line of a slide. Lines without a text key (divider, picture, plain) return first,
 * since the translation below needs `line.text`. The figure comes last, at 11.4 % of the window's
 * height but at most 96: a height of 800 gives 91, one of 900 gives 96.
 */
function Words({ line, slide: { isRight, isBright, figure } }: WordsProps) {
  const { t } = useTranslations();
  const { height } = useWindowDimensions();
  const side = isRight ? ({ right: true } as const) : ({ center: true } as const);
  // Spread after the look, so the dark colour wins over the look's own on bright slides.
  const dark = isBright && { color: NIGHT };
  if (line.look === 'divider') {
    return <View style={[styles.divider, isRight && styles.long, isBright && styles.dark]} />;
  }
  if (line.look === 'picture') return <Picture name={line.picture} height={line.height} style={styles.lettering} />;
  if ('plain' in line) return <CText {...LOOKS.name} {...side} value={line.plain} />;
  // Points pass no values to the translation, because their number is drawn as an element of its
  // own.
  const text = withCompany(t(line.text, line.look === 'points' ? {} : line.values));
  if (line.look === 'points') {
    return (
      <BlockView row center gap={6}>
        <CText {...LOOKS.words}>{text}</CText>
        <CText bold size={24} color={GOLD}>
          {formatMoney(line.points)}
        </CText>
        <Picture name="textZuPoint" height={16} label="zuPoint" />
      </BlockView>
    );
  }
  if (line.look === 'markdown') {
    return <Markdown text={text} textStyle={styles.markdown} strongStyle={styles.strong} linkStyle={styles.strong} />;
  }
  // Only `figure` gets past this line; the other looks left at this point are keys of `LOOKS`.
  if (line.look !== 'figure') return <CText {...LOOKS[line.look]} {...side} {...dark} value={text} />;

  // The number is as large as the window allows, what it counts stands below.
  const size = Math.min(96, Math.round(0.114 * height));
  // The translation must put the number on its first line. For "12\nhours of\ncleaning" the number
  // is "12" and the words below it are "hours of cleaning".
  const [number, ...counted] = text.split('\n');
  const color = figure?.color ?? GOLD;
  return (
    <View style={[isRight && styles.right, figure?.hasPlate && styles.plate]}>
      <CText bold {...side} color={color} style={{ fontSize: size, lineHeight: size, letterSpacing: -2 }}>
        {number}
      </CText>
      <CText bold {...side} size={20} color={color} value={counted.join(' ')} />
    </View>
  );
}

/** A picture that stands on the board, as large as the words leave room for. */
function Scene({ slide, children }: { slide: Slide; children?: (scale: number) => ReactNode }) {
  // Zero until the first layout. The scale is then 0 and nothing is drawn, but the outer view is
  // there to be measured.
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const { width, height } = pictures[slide.scene];
  // The smaller ratio wins, so the whole picture fits undistorted. A picture of 720 by 500 in a
  // room of 360 by 300 gets min(0.5, 0.6) = 0.5 and is drawn at 360 by 250.
  const scale = Math.min(room.width / width, room.height / height);
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)} style={styles.scene}>
      {scale > 0 ? (
        <View style={{ width: width * scale, height: height * scale }}>
          <Picture name={slide.scene} width={width * scale} height={height * scale} />
          {children?.(scale)}
        </View>
      ) : null}
    </View>
  );
}

/**
 * `ref` receives the root view of the page, or null when React detaches it.
 */
interface StoryPageProps {
  ref: (page: PicturedView | null) => void;
  slide: Slide;
  isShown: boolean;
  /** What belongs to the picture, drawn at its scale. */
  scene?: (scale: number) => ReactNode;
  /** What flies before the sky, behind the words. */
  air?: ReactNode;
  /** What stands beneath the board needs this much room. */
  floor?: number;
}

/**
 * Slides that are not shown stay mounted but are hidden from assistive technology. The root is not
 * collapsable, so that Android keeps a native view for the ref to point at.
 */
export function StoryPage({ ref, slide, isShown, scene, air, floor = 0 }: StoryPageProps) {
  const { width } = useWindowDimensions();
  const { top } = useInsets();
  const header = (top || THEME.MARGIN.small2) + HEADER;
  // Board and floor together. Without `floor` this is 70; a floor of 100 gives 107, of which the
  // board takes 7 and the dark view below it 100.
  const depth = Math.max(FLOOR, floor + BOARD);
  return (
    <View
      ref={(page) => {
        // The callback is a new function when `isShown` changes, so React calls it again, with
        // null and then with the view, and `passBy` gets the current state.
        passBy(page, !isShown);
        ref(page);
      }}
      collapsable={false}
      aria-hidden={!isShown}
      style={[styles.page, { width }]}
      testID={`slide_${slide.name}`}
    >
      <Dawn sky={slide.sky} top={header} floor={depth} />
      {air}
      <ScrollView
        alwaysBounceVertical={false}
        style={styles.reading}
        contentContainerStyle={[
          styles.words,
          slide.isRight && styles.right,
          { paddingTop: header + (slide.sky.day ? 44 : 24) },
        ]}
      >
        {slide.lines.map((line, index) => (
          <Words key={index} line={line} slide={slide} />
        ))}
      </ScrollView>
      <Scene slide={slide}>{scene}</Scene>
      <View style={styles.board} />
      <View style={{ height: depth - BOARD, backgroundColor: NIGHT }} />
    </View>
  );
}

/**
 * `right` follows `words` in the style list of the scroll view, so its alignment overrides the
 * centred one.
 */
const styles = StyleSheet.create({
  page: { height: '100%', overflow: 'hidden', backgroundColor: NIGHT },
  sky: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  ring: { position: 'absolute' },
  stars: { position: 'absolute', top: 0 },
  // Large words take the picture's room, and then scroll.
  reading: { flexGrow: 0, flexShrink: 1 },
  words: { alignItems: 'center', gap: 8, paddingHorizontal: THEME.MARGIN.large2 },
  right: { alignItems: 'flex-end' },
  lettering: { marginVertical: 8 },
  divider: { width: 64, height: 1, marginVertical: 6, backgroundColor: 'rgba(255, 255, 255, 0.4)' },
  long: { width: '60%' },
  dark: { backgroundColor: 'rgba(25, 6, 49, 0.4)' },
  markdown: { color: white, fontSize: 16, lineHeight: 24, textAlign: 'center' },
  strong: { color: GOLD, textDecorationLine: 'none' },
  plate: { paddingHorizontal: 24, paddingVertical: 12, borderRadius: 20, backgroundColor: NIGHT },
  scene: { flex: 1, marginTop: THEME.MARGIN.medium2, alignItems: 'center', justifyContent: 'flex-end' },
  board: { height: BOARD, backgroundColor: THEME.COLOR.lightOrange6 },
});
