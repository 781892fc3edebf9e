/*
 * Tells one story aloud, with its picture, its text and further stories below. StoryDetail takes
 * the story from the store once; Story picks the audio address for the current language and hands
 * both to Player. useNarrator owns the sound: an effect opens it, its callbacks move the state
 * that Player draws, and the cleanup of that effect stores where listening stopped. The reading
 * list in the store is what outlives the page, and ReadMore uses it to leave out stories already
 * begun.
 */
import './texts';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Spinner } from '@/components/blocks/Spinner';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { goBack, replaceWith } from '@/lib/navigation';
import { trackingCleverTapButtonClick, trackingCleverTapScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, translate, useTranslations } from '@/lib/translations';
import { openSound, type Sound } from '@/platform/sound';
import { store, useAppSelector } from '@/state/store';
import { Cover, Heading, Night, openStory, WHITE } from './parts';
import { type ReadStory, reading, tellingStory, writeLength } from './slice';

type Change = (list: ReadStory[]) => ReadStory[];
/**
 * Reads the list at the moment of the change and not from a render, so a cleanup that runs late
 * still builds on the newest list.
 */
const changeReading = (change: Change): void => {
  const { readingStoryList } = tellingStory.read(store.getState());
  store.dispatch(tellingStory.actions.setReadingStoriesList(change(readingStoryList)));
};

const clicked = (buttonId: 'btn_PlayFairyTale' | 'btn_PauseFairyTale') =>
  trackingCleverTapButtonClick({ params: { screenName: 'FairyTaleDetail', buttonId } });

/** Begins where the customer last stopped, and remembers where they stop now. */
function useNarrator(story: ReadStory, address: string) {
  const sound = useRef<Sound>(null);
  /** It has been played, and not to its end. */
  const isBegun = useRef(false);
  /** A sound that has failed stays silent: the next try opens another one. */
  const hasFailed = useRef(false);
  // Counts the sounds opened again after a failure. As a dependency of the effect below, a new
  // value closes the failed sound and opens another.
  const [tries, setTries] = useState(0);
  // In seconds; 0 until a sound has loaded.
  const [length, setLength] = useState(0);
  const [position, setPosition] = useState(story.currentTime ?? 0);
  const [isPlaying, setPlaying] = useState(false);
  const [isLoading, setLoading] = useState(false);

  // Seeking waits for this moment because the sound is not loaded earlier. A missing place, or 0,
  // leaves it at the beginning. As effect events, this and the next two see the latest state
  // without making the effect open the sound again.
  const onLoad = useEffectEvent(() => {
    setLoading(false);
    setLength(sound.current?.getDuration() ?? 0);
    if (story.currentTime) sound.current?.seek(story.currentTime);
  });
  const onEnd = useEffectEvent(() => {
    // Has to be cleared, or the cleanup would put the finished story back into the list that it
    // leaves here.
    isBegun.current = false;
    setPlaying(false);
    setPosition(0);
    changeReading((list) => reading.end(list, story));
  });
  const onFail = useEffectEvent(() => {
    hasFailed.current = true;
    // A failure while nothing is playing stays without a message; the next press on play tries
    // again.
    if (isPlaying) ToastHelpers.showError({ message: translate('STATE.FAILED_TITLE') });
    setLoading(false);
    setPlaying(false);
  });
  useEffect(() => {
    const opened = openSound(address, { onLoad: () => onLoad(), onEnd: () => onEnd(), onFail: () => onFail() });
    sound.current = opened;
    // A repeated try comes from a press on play, so the new sound starts by itself. The first one
    // waits for the customer.
    if (tries > 0) opened.play();
    // Runs on leaving the page, and also when the address changes with the language or another try
    // begins. Position and length must be read before the sound is closed.
    return () => {
      // Whole seconds: 30.9 is kept as 30, and 0.7 becomes 0, for which reading.leave changes
      // nothing.
      const stopped = Math.floor(opened.getPosition());
      const isKnown = opened.getDuration() > 0;
      opened.close();
      // Without a known length the position says nothing, and a story merely looked at, or heard
      // to its end, must not enter the list.
      if (isKnown && isBegun.current) changeReading((list) => reading.leave(list, story, stopped));
    };
  }, [address, story, tries]);
  // The position is asked for once a second and only while playing, so the bar moves in steps and
  // stands still during a pause.
  useEffect(() => {
    if (!isPlaying) return undefined;
    const timer = setInterval(() => setPosition(sound.current?.getPosition() ?? 0), 1000);
    return () => clearInterval(timer);
  }, [isPlaying]);

  const toggle = () => {
    if (isPlaying) {
      sound.current?.pause();
      clicked('btn_PauseFairyTale');
    } else {
      isBegun.current = true;
      // No length yet means that the sound is still loading; onLoad or onFail ends the waiting.
      setLoading(length === 0);
      // Puts the story into the list at the first play; one that is already there keeps its entry.
      changeReading((list) => reading.begin(list, story));
      // A new try plays through the effect, not here. The flag is read before it is cleared below,
      // and left standing it would open another sound at each later play.
      if (hasFailed.current) setTries(tries + 1);
      else sound.current?.play();
      hasFailed.current = false;
      clicked('btn_PlayFairyTale');
    }
    setPlaying(!isPlaying);
  };
  // In percent: 50 of 200 seconds give 25. Without a length it is 0, which avoids dividing by
  // zero, and a position past the end stays at 100.
  const progress = length > 0 ? Math.min(100, (100 * position) / length) : 0;
  // Pausing while the sound loads hides the spinner, so the button shows the play sign again.
  return { length, progress, isPlaying, isLoading: isLoading && isPlaying, toggle };
}

function PlaySign({ isPlaying }: { isPlaying: boolean }) {
  // The triangle is a box without content: its left border is coloured, and the transparent ones
  // above and below cut it to a point on the right.
  if (!isPlaying) return <BlockView style={styles.triangle} />;
  return (
    <BlockView row gap={6}>
      <BlockView style={styles.bar} />
      <BlockView style={styles.bar} />
    </BlockView>
  );
}

/**
 * The label of the button names what the next press does. Fill and knob share one percentage; the
 * knob is 20 wide and moved 10 to the left, so its centre sits on the end of the fill.
 */
function Player({ story, address }: { story: ReadStory; address: string }) {
  const { t } = useTranslations();
  const { length, progress, isPlaying, isLoading, toggle } = useNarrator(story, address);
  return (
    <BlockView row horizontal gap={THEME.MARGIN.medium2} style={styles.player}>
      <Touchable
        onPress={toggle}
        aria-label={t(isPlaying ? 'TELLING_STORY.PAUSE' : 'TELLING_STORY.PLAY')}
        style={styles.play}
        testID="btnPlayStory"
      >
        {isLoading ? <Spinner size="small" color={THEME.COLOR.black} /> : <PlaySign isPlaying={isPlaying} />}
      </Touchable>
      <BlockView flex>
        <CText bold color={WHITE} style={styles.time} testID="storyLength">
          {length > 0 ? writeLength(length) : '--:--'}
        </CText>
        <BlockView
          role="progressbar"
          aria-label={t('TELLING_STORY.PLAY')}
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={Math.round(progress)}
          style={styles.track}
        >
          <BlockView height={6} width={`${progress}%`} style={styles.fill} />
          <BlockView style={[styles.knob, { left: `${progress}%` }]} />
        </BlockView>
      </BlockView>
    </BlockView>
  );
}

/**
 * Offers what is neither open nor begun. A story is opened with replaceWith, because a mounted
 * StoryDetail keeps the one it started with.
 */
function ReadMore({ story }: { story: ReadStory }) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  const stories = useAppSelector(tellingStory.select(({ tellingStories }) => tellingStories));
  const started = useAppSelector(tellingStory.select(({ readingStoryList }) => readingStoryList));
  // Compared by _id, since entries of the reading list are copies with a place added and not the
  // same objects.
  const others = stories.filter(({ _id }) => _id !== story._id && !started.some((other) => other._id === _id));
  if (others.length === 0) return null;
  return (
    <>
      <Heading>{t('TELLING_STORY.READ_MODE')}</Heading>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {others.map((other) => (
          <Cover
            key={other._id}
            story={other}
            width={width / 2.5 - 16}
            onPress={() => openStory(other, () => replaceWith('StoryTellingDetail'))}
            testID={`more_${other._id}`}
          />
        ))}
      </ScrollView>
    </>
  );
}

/**
 * The shade appends 00 to the page colour for its clear end, which needs that colour as six hex
 * digits. Blank lines in the description separate its paragraphs.
 */
function Story({ story }: { story: ReadStory }) {
  const { locale } = useTranslations();
  const { width, height } = useWindowDimensions();
  useEffect(() => {
    // Reports the English title in any language, so one story keeps one name.
    trackingCleverTapScreenView({ screenName: 'FairyTaleDetail', itemName: story.title.en });
  }, [story]);
  return (
    <Night testID="storyDetailScreen">
      <BlockView height={1.2 * width}>
        <FastImage source={{ uri: story.image }} resizeMode="cover" style={{ width, height: 1.2 * width }} />
        <LinearGradient
          colors={[`${THEME.THIRD_COLOR_1}00`, THEME.THIRD_COLOR_1]}
          style={[styles.shade, { height: 0.14 * height }]}
        />
        <CText bold role="heading" aria-level={1} size={30} lineHeight={40} color={WHITE} style={styles.title}>
          {getTextWithLocale(story.title, locale)}
        </CText>
      </BlockView>
      <Player story={story} address={getTextWithLocale(story.audioUrl, locale)} />
      <BlockView gap={THEME.MARGIN.small3} margin={{ top: THEME.MARGIN.medium2 }}>
        {getTextWithLocale(story.description, locale)
          .split('\n\n')
          .map((paragraph) => (
            <CText key={paragraph} size={16} lineHeight={26} color={WHITE} style={styles.text}>
              {paragraph}
            </CText>
          ))}
      </BlockView>
      <ReadMore story={story} />
    </Night>
  );
}

export default function StoryDetail() {
  // Of the moment of opening: another story is another screen.
  const [story] = useState(() => tellingStory.read(store.getState()).currentStory);
  // Leaving is a side effect and cannot happen during rendering; until it is done the page draws
  // nothing.
  useEffect(() => {
    if (!story) goBack();
  }, [story]);
  return story ? <Story story={story} /> : null;
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  title: { position: 'absolute', left: THEME.MARGIN.medium2, right: THEME.MARGIN.medium2, bottom: 8 },
  player: { marginHorizontal: THEME.MARGIN.medium2, marginTop: THEME.MARGIN.small3 },
  play: {
    width: 64,
    height: 64,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: THEME.COLOR.yellow,
  },
  triangle: {
    marginLeft: 5,
    borderLeftWidth: 18,
    borderTopWidth: 11,
    borderBottomWidth: 11,
    borderLeftColor: THEME.COLOR.black,
    borderTopColor: 'transparent',
    borderBottomColor: 'transparent',
  },
  bar: { width: 5, height: 18, borderRadius: 2, backgroundColor: THEME.COLOR.black },
  time: { alignSelf: 'flex-end', marginBottom: 4, fontVariant: ['tabular-nums'] },
  track: { height: 6, marginBottom: 22, borderRadius: 3, backgroundColor: '#FFFFFF33' },
  fill: { borderRadius: 3, backgroundColor: THEME.COLOR.yellow },
  knob: {
    position: 'absolute',
    top: -7,
    width: 20,
    height: 20,
    marginLeft: -10,
    borderWidth: 4,
    borderColor: THEME.COLOR.orange2,
    borderRadius: 10,
    backgroundColor: THEME.COLOR.yellow,
  },
  text: { marginHorizontal: THEME.MARGIN.medium2 },
  row: { gap: THEME.MARGIN.medium2, paddingHorizontal: THEME.MARGIN.medium2 },
});
