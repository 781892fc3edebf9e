/*
 * Holds what the story pages share: the way to open a story, the dark page, its headings and the
 * cover. The choice of a story travels through the store and not through route parameters, so
 * openStory is the step that both pages go through.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '@/components/buttons/Touchable';
import { WayBack } from '@/components/buttons/WayBack';
import { FastImage } from '@/components/images/FastImage';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { go } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { store } from '@/state/store';
import { type ReadStory, tellingStory } from './slice';

export const WHITE = THEME.COLOR.white;

/**
 * The store comes first: StoryDetail reads the current story once, when it mounts, and would
 * otherwise take the one before. A caller already on that page passes its own way to open.
 */
export function openStory(story: ReadStory, open: () => void = () => go('StoryTellingDetail')): void {
  store.dispatch(tellingStory.actions.setStoryTellingDetail(story));
  open();
}

/** Stories are for the evening: a page under the night sky. */
export function Night({ children, testID }: { children: ReactNode; testID: string }) {
  // The insets keep the content off the lower edge and the button below the upper one. The button
  // stands outside the scrolling part and after it, so it stays in place and lies on top.
  const { top, bottom } = useInsets();
  return (
    <BlockView flex role="main" backgroundColor={THEME.THIRD_COLOR_1} testID={testID}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: bottom + 32 }}>
        {children}
      </ScrollView>
      <WayBack size={20} style={[styles.back, { top: top + THEME.MARGIN.tiny3 }]} />
    </BlockView>
  );
}

export const Heading = ({ children }: { children: string }) => (
  <CText bold role="heading" aria-level={2} size={THEME.FONT_SIZE.large} color={WHITE} style={styles.heading}>
    {children}
  </CText>
);

/**
 * The two accessibility props let the carousel pass on what withCopies gives for a slide.
 */
interface CoverProps extends Pick<TouchableProps, 'aria-hidden' | 'tabIndex' | 'testID'> {
  story: ReadStory;
  width: number;
  onPress: () => void;
  size?: number;
}

/**
 * The label carries the full title even where the visible one is cut after two lines. It comes
 * after the spread props, so they cannot replace it. The picture is 1.2 times as high as wide: 200
 * gives 240.
 */
export function Cover({ story, width, size = THEME.FONT_SIZE.medium, ...props }: CoverProps) {
  const { locale } = useTranslations();
  const title = getTextWithLocale(story.title, locale);
  return (
    <Touchable {...props} aria-label={title} style={{ width }}>
      <FastImage
        source={{ uri: story.image }}
        resizeMode="cover"
        style={{ width, height: width * 1.2, borderRadius: THEME.BORDER_RADIUS_MS }}
      />
      <CText bold size={size} color={WHITE} numberOfLines={2} style={styles.title}>
        {title}
      </CText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  back: {
    position: 'absolute',
    left: THEME.MARGIN.medium2,
    marginLeft: 0,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: '#FFFFFFD9',
  },
  heading: { marginHorizontal: THEME.MARGIN.medium2, marginTop: 28, marginBottom: THEME.MARGIN.small3 },
  title: { marginTop: THEME.MARGIN.small2 },
});
