/*
 * Shows the stories as a carousel, with those already begun in a row below. On mounting, load
 * fetches the list into the store, and the page draws whatever the store holds, so stories kept
 * there appear before the answer comes. Shelf and ReadingStories get their lists as props and open
 * a story through openStory, which stores the choice before the detail page is shown.
 */
import './texts';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { getListStoryTellingAPI } from '@/api/stories';
import { useCarousel, withCopies } from '@/components/blocks/useCarousel';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { handleError } from '@/lib/dialogs/errors';
import { goBack } from '@/lib/navigation';
import { trackingCleverTapScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { store, useAppSelector } from '@/state/store';
import { Cover, Heading, Night, openStory, WHITE } from './parts';
import { type ReadStory, tellingStory } from './slice';

/**
 * Success replaces the stored stories. After a failure the page is left, but only once handleError
 * has finished, so going back does not overtake it.
 */
async function load(): Promise<void> {
  const result = await withLoading(getListStoryTellingAPI);
  if (result.isSuccess) {
    store.dispatch(tellingStory.actions.setListStoriesTelling(result.data));
  } else {
    await handleError(result.error);
    goBack();
  }
}

/**
 * Each slide takes 80% of the window with 10% at either end, so the current one stands in the
 * middle: 320 with 40 on both sides in a window of 400.
 */
function Shelf({ stories }: { stories: readonly ReadStory[] }) {
  const { width } = useWindowDimensions();
  const item = 0.8 * width;
  const edge = 0.1 * width;
  // A single story has no neighbour to go round to, so it gets no endless row. The hook and
  // withCopies must be given the same answer, or their positions would not agree.
  const isEndless = stories.length > 1;
  // The count is that of the real stories, without copies. The step has to equal the width of a
  // slide below. While place is compared with the index among the drawn slides, current is
  // compared with the index among the stories, for the dots. Keys come from withCopies because a
  // copy shares the _id of its story.
  const { current, place, rowProps, slideStyle } = useCarousel({
    count: stories.length,
    step: item,
    edge,
    isEndless,
    pause: 0,
  });
  return (
    <>
      <ScrollView {...rowProps} contentContainerStyle={{ paddingHorizontal: edge }}>
        {withCopies(stories, isEndless).map(({ slide: story, key, unseen }, index) => (
          // A browser would rest on the edge of what is drawn smaller.
          <BlockView key={key} style={slideStyle}>
            <BlockView width={item} horizontal style={index === place ? null : styles.aside}>
              <Cover
                {...unseen}
                story={story}
                width={item - THEME.MARGIN.medium2}
                size={THEME.FONT_SIZE.large}
                onPress={() => openStory(story)}
                testID={`story_${story._id}`}
              />
            </BlockView>
          </BlockView>
        ))}
      </ScrollView>
      <BlockView row center gap={6} style={styles.dots} aria-hidden>
        {stories.map(({ _id }, index) => (
          <BlockView key={_id} style={[styles.dot, index === current ? styles.here : null]} />
        ))}
      </BlockView>
    </>
  );
}

/**
 * These entries can carry currentTime, and openStory passes them on whole, so the detail page
 * continues at the stored place.
 */
function ReadingStories({ stories }: { stories: readonly ReadStory[] }) {
  const { t, locale } = useTranslations();
  const { width } = useWindowDimensions();
  if (stories.length === 0) return null;
  // A single story nearly fills the window with 95%; with several, each takes 80%, which leaves
  // the edge of the next one in sight. The margin is taken off in both cases.
  const item = (stories.length === 1 ? 0.95 : 0.8) * width - THEME.MARGIN.medium2;
  return (
    <>
      <Heading>{t('TELLING_STORY.READING_STORY')}</Heading>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {stories.map((story) => (
          <Touchable
            key={story._id}
            onPress={() => openStory(story)}
            testID={`reading_${story._id}`}
            style={[styles.reading, { width: item }]}
          >
            <FastImage
              source={{ uri: story.image }}
              resizeMode="cover"
              style={{ width: width / 3.5, height: width / 3, borderRadius: THEME.BORDER_RADIUS_MS }}
            />
            <BlockView flex gap={4}>
              <CText bold color={WHITE} numberOfLines={2}>
                {getTextWithLocale(story.title, locale)}
              </CText>
              <CText size={12} color={WHITE} numberOfLines={3}>
                {getTextWithLocale(story.description, locale)}
              </CText>
              <BlockView row horizontal gap={4}>
                <Icon name="eye" size={14} color={THEME.COLOR.yellow} />
                <CText flexShrink bold size={12} color={THEME.COLOR.yellow}>
                  {t('TELLING_STORY.WATCHING')}
                </CText>
              </BlockView>
            </BlockView>
          </Touchable>
        ))}
      </ScrollView>
    </>
  );
}

export default function StoryList() {
  const { t, locale } = useTranslations();
  const { width } = useWindowDimensions();
  const stories = useAppSelector(tellingStory.select(({ tellingStories }) => tellingStories));
  const started = useAppSelector(tellingStory.select(({ readingStoryList }) => readingStoryList));
  // Once for each mounting. The effect does not wait for load, which deals with a failed result
  // itself.
  useEffect(() => {
    trackingCleverTapScreenView({ screenName: 'FairyTaleList' });
    void load();
  }, []);
  // Malay gets an empty space of 110 in place of a header picture, Vietnamese has its own picture,
  // and the other languages share one. The shelf is left out while there are no stories, so the
  // carousel does not start with a count of 0.
  return (
    <Night testID="storyListScreen">
      {locale === 'ms' ? (
        <BlockView height={110} />
      ) : (
        <Picture
          name={locale === 'vi' ? 'bgHeaderTellingStory' : 'bgHeaderTellingStoryEN'}
          width={width}
          height={width / 1.2}
          fit="cover"
        />
      )}
      <CText bold role="heading" aria-level={1} size={THEME.FONT_SIZE.big} color={WHITE} style={styles.title}>
        {t('TELLING_STORY.TITLE')}
      </CText>
      {stories.length > 0 ? <Shelf stories={stories} /> : null}
      <ReadingStories stories={started} />
    </Night>
  );
}

/**
 * Scaling changes only what is drawn, not the layout: a slide at the side looks 10% smaller while
 * the step of the carousel stays right. A dot of 8 is drawn as 4.8; the current one needs its
 * empty transform to undo that scale and show its full 12 by 4.
 */
const styles = StyleSheet.create({
  title: { marginHorizontal: THEME.MARGIN.medium2, marginVertical: THEME.MARGIN.medium2 },
  aside: { opacity: 0.7, transform: [{ scale: 0.9 }] },
  dots: { marginTop: THEME.MARGIN.small3 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: WHITE, opacity: 0.4, transform: [{ scale: 0.6 }] },
  here: { width: 12, height: 4, opacity: 1, transform: [] },
  row: { gap: THEME.MARGIN.medium2, paddingHorizontal: THEME.MARGIN.medium2 },
  reading: { flexDirection: 'row', gap: THEME.MARGIN.small3 },
});
