/*
 * Shows a row of picture cards of which the middle one is full size and can be chosen. The parent
 * calls useOffers and passes the result in as carousel, so it can move the row too; width, edge
 * and offset from there drive both the resting places and the fading of the cards. press decides
 * between moving and choosing. With onRemove the cards act as checkboxes with a separate button to
 * take a choice back, without it as radio buttons.
 */
import { useRef, useState } from 'react';
import { Animated, Platform, StyleSheet, useWindowDimensions } from 'react-native';
import { useCarousel } from '@/components/blocks/useCarousel';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { AnimationHelpers } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { isReachedByKeys } from '@/platform/focus';

export interface Card {
  name: string;
  title: string;
  /** What was chosen of it. */
  kind?: string;
  price?: string;
  image: string;
  isChosen: boolean;
}

interface CarouselProps {
  /** The question that the cards answer. */
  label: string;
  cards: readonly Card[];
  /** Where it stands, to be moved from outside as well. */
  carousel: ReturnType<typeof useOffers>;
  onChoose: (name: string) => void;
  /** Several can be chosen, and each is taken back by its mark. */
  onRemove?: (name: string) => void;
}

/**
 * Height of a picture divided by its width.
 */
const SHAPE = 1.3;
/**
 * Side of the round mark, half of which hangs below the picture.
 */
const MARK = 44;
/** Neighbours are smaller, and keep silent. */
const FAR = 0.85;

/** The cards of a row, as wide as leaves something of the neighbours in sight. */
export function useOffers(count: number) {
  const window = useWindowDimensions();
  // The smaller limit wins. In a window of 400 by 800 that is 240 (60% of the width) rather than
  // 246 (from 40% of the height), and edge becomes 80 on each side. In a low, wide window the
  // height decides, so the picture does not fill the screen.
  const width = Math.round(Math.min(window.width * 0.6, (window.height * 0.4) / SHAPE));
  const edge = Math.round((window.width - width) / 2);
  // The initializer makes one animated value that lasts as long as the component; a new one per
  // render would lose the scroll position.
  const [offset] = useState(() => new Animated.Value(0));
  return { ...useCarousel({ count, step: width, edge, isEndless: false, pause: 0 }), width, edge, offset };
}

/**
 * Pictures to choose from. A tap brings a neighbour into the middle, and chooses what is there already; so does a screen
 * reader, which brings whatever it reads into the middle by itself.
 */
export function Carousel({ label, cards, carousel, onChoose, onRemove }: CarouselProps) {
  const { t } = useTranslations();
  const { current, show, rowProps, slideStyle, width, edge, offset } = carousel;
  // The row's own onScroll is taken out because Animated.event takes its place below and calls it
  // as listener. Dropping it there would keep the carousel from hearing of scrolls.
  const { onScroll, ...row } = rowProps;
  const height = Math.round(width * SHAPE);
  // The keyboard's place has come into the middle, though the row may not have told so yet.
  const reached = useRef(-1);
  // A card outside the middle is brought there and not chosen. The exception is a card just
  // reached by keyboard: current may still name the old one, and without reached the key press
  // would scroll instead of choosing.
  const press = (index: number, name: string) => {
    if (index !== current && index !== reached.current) return show(index);
    AnimationHelpers.runLayoutAnimation();
    onChoose(name);
  };
  // The padding of edge on both sides lets the first and the last card come to the middle. The
  // native driver is left out on the web.
  return (
    <Animated.ScrollView
      {...row}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
        useNativeDriver: Platform.OS !== 'web',
        listener: onScroll,
      })}
      role={onRemove ? 'group' : 'radiogroup'}
      aria-label={label}
      style={[row.style, styles.row]}
      contentContainerStyle={{ paddingHorizontal: edge }}
    >
      {cards.map((card, index) => {
        // Maps the scroll offset to a value for this card: the first number applies one place
        // before it, the second when it is in the middle, the third one place after. With a width
        // of 240, card 2 uses offsets 240, 480 and 720, so at 600 its scale is halfway between 1
        // and 0.85, or 0.925. Clamping keeps cards farther away at the outer values.
        const near = (outputRange: number[]) =>
          offset.interpolate({
            inputRange: [index - 1, index, index + 1].map((place) => place * width),
            outputRange,
            extrapolate: 'clamp',
          });
        const scale = near([FAR, 1, FAR]);
        const { name, title, kind, price, image, isChosen } = card;
        // Needs both a choice and a handler, so a chosen card in a radio group shows a check and
        // has no button of its own.
        const canRemove = isChosen && onRemove;
        const mark = (
          <Icon
            bold
            name={canRemove ? 'minus' : isChosen ? 'check' : 'icPlus2'}
            size={20}
            color={isChosen ? THEME.COLOR.white : THEME.SECONDARY_COLOR}
          />
        );
        // The removing button is a sibling of the card's Touchable, so pressing it does not also
        // press the card. A spacer of half a mark then stands in for the mark, which keeps the
        // words at the same height. Scaling starts from the middle of the picture, whatever the
        // length of the words below.
        return (
          // Rows rest by the place of a card, which its size must not change.
          <BlockView key={name} style={[slideStyle, { width }]}>
            <Animated.View style={{ transform: [{ scale }], transformOrigin: `50% ${height / 2}px` }}>
              <Touchable
                role={onRemove ? 'checkbox' : 'radio'}
                aria-checked={isChosen}
                aria-label={[title, kind, price].filter(Boolean).join(', ')}
                onFocus={(event) => {
                  // Focus that did not come from keys resets this to -1, so a tap on a neighbour
                  // still just moves the row.
                  reached.current = isReachedByKeys(event) ? index : -1;
                }}
                onPress={() => press(index, name)}
                testID={name}
                style={styles.card}
              >
                <BlockView style={[styles.frame, { width, height }, isChosen && styles.chosen]}>
                  <FastImage source={{ uri: image }} resizeMode="cover" style={{ width, height }} />
                </BlockView>
                {canRemove ? (
                  <BlockView height={MARK / 2} />
                ) : (
                  <BlockView center style={[styles.mark, isChosen && styles.marked]}>
                    {mark}
                  </BlockView>
                )}
                <Animated.View style={[styles.words, { opacity: near([0, 1, 0]) }]}>
                  <CText bold center size={THEME.FONT_SIZE.large} numberOfLines={2}>
                    {title}
                  </CText>
                  {kind ? (
                    <CText bold center color={THEME.SECONDARY_COLOR} numberOfLines={2}>
                      {kind}
                    </CText>
                  ) : null}
                  {price ? (
                    <CText bold center>
                      {price}
                    </CText>
                  ) : null}
                </Animated.View>
              </Touchable>
              {canRemove ? (
                <Touchable
                  aria-label={t('BEAUTY_SERVICE.REMOVE', { t: title })}
                  onPress={() => {
                    AnimationHelpers.runLayoutAnimation();
                    onRemove(name);
                  }}
                  testID={`remove_${name}`}
                  style={[
                    styles.mark,
                    styles.marked,
                    styles.above,
                    { top: height - MARK / 2, left: (width - MARK) / 2 },
                  ]}
                >
                  {mark}
                </Touchable>
              ) : null}
            </Animated.View>
          </BlockView>
        );
      })}
    </Animated.ScrollView>
  );
}

/**
 * The mark is pulled up by half its height in the normal flow. The absolute one sets that margin
 * back to 0, because its top already has the half taken off.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, marginHorizontal: -THEME.MARGIN.medium2 },
  // The row cuts off what lies around it.
  card: { alignItems: 'center', borderRadius: 60, outlineOffset: -2 },
  frame: { borderRadius: 60, overflow: 'hidden' },
  chosen: { borderWidth: 3, borderColor: THEME.SECONDARY_COLOR },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: MARK,
    height: MARK,
    marginTop: -MARK / 2,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: MARK / 2,
    backgroundColor: THEME.COLOR.white,
  },
  marked: { borderWidth: 3, borderColor: THEME.COLOR.white, backgroundColor: THEME.SECONDARY_COLOR },
  above: { position: 'absolute', marginTop: 0 },
  words: { alignItems: 'center', marginTop: 4 },
});
