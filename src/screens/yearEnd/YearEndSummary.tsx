/*
 * Plays the customer's year as a row of slides that moves sideways. `useSlides` turns the stored
 * report into slides, and `useStory` supplies the current index and the progress. That index
 * drives everything else: the row's position, the page that is open to assistive technology, the
 * view report and the share button that comes in with the last slide. A layer of three invisible
 * buttons lies over the middle of the slides to go back, hold and go on; header, share button and
 * music button are drawn after it and so lie on top.
 */
import './texts';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, Platform, Pressable, StatusBar, StyleSheet, useWindowDimensions } from 'react-native';
import { shareYearEndReport } from '@/api/campaigns';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { sounds } from '@/lib/built/sounds';
import { useReducedMotion } from '@/lib/device/motion';
import { useScreenMusic } from '@/lib/device/screenMusic';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { sharePicture } from '@/lib/photos/sharePicture';
import type { ButtonClicks } from '@/lib/reports/table';
import { trackingButtonClick, trackingScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { passBy } from '@/platform/focus';
import type { PicturedView } from '@/platform/viewPicture';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { Confetti, SlideArt } from './art';
import { Header } from './Header';
import { ShareButton, useShareFloor } from './ShareButton';
import { NIGHT, StoryPage } from './StoryPage';
import { SlideName, slidesOf } from './slides';
import { useStory } from './useStory';

/**
 * Goes out with each view and click report of this screen.
 */
const campaignName = 'LookBackAsker2024';
const { white } = THEME.COLOR;
/** What the touch layer leaves free above and below. */
const EDGE = 100;

/**
 * Builds the slides anew on each render from the report, the user, the currency and the language,
 * so a change of language shows at once. Name and currency code fall back to empty text while they
 * are absent.
 */
function useSlides() {
  const { t, locale } = useTranslations();
  const report = useAppSelector(AppSelector.dataYearEndSummary);
  const user = useAppSelector(AppSelector.user);
  const { code } = useAppSelector(AppSelector.currency);
  const slides = slidesOf(report, {
    userName: user?.name ?? '',
    service: getTextWithLocale(report.mostUsedService, locale),
    money: writeMoney(report.accumulatedzuPointToMoney, code ?? ''),
    rank: t,
  });
  return { report, slides };
}

/** The customer's year in seven slides, told like a story. */
export default function YearEndSummary({ route }: ScreenProps<'YearEndSummary_2024'>) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  const { top, bottom } = useInsets();
  const isReduced = useReducedMotion();
  const { report, slides } = useSlides();
  const { index, progress, turnTo, isHeld, hold, release } = useStory(slides.length);
  const [isMuted, setMuted] = useState(false);
  useScreenMusic(sounds['look-back'].source, !isMuted);
  // Holds the page views by slide number, so that `share` can take a picture of the current one.
  const pages = useRef<(PicturedView | null)[]>([]);
  // Falls back to the first slide if the index is out of range; the list itself must not be empty.
  const slide = slides[index] ?? slides[0]!;
  const shareFloor = useShareFloor();
  const last = slides.length - 1;

  // Reads the slide of the current render, so a click on next or back is reported under the slide
  // being left.
  const click = (action: keyof ButtonClicks['Welcome']) => trackingButtonClick({ campaignName })(slide.name, action);
  // An effect event sees the latest slide and route without being a dependency, so a new report
  // object or language does not send the view again.
  const view = useEffectEvent(() => {
    const { name, info } = slide;
    // Only the first slide names where the customer came from, and it does so again when they
    // return to it.
    const entryPoint = name === SlideName.Screen1 ? (route.params?.entryPoint ?? 'HomeCTA') : undefined;
    trackingScreenView({ campaignName, screenName: name, entryPoint, additionalInfo: info });
  });
  // Once for each slide that comes up.
  useEffect(() => view(), [index]);

  // The position of the row counted in slides: 2 is the third slide at rest, 2.5 is halfway to the
  // fourth. The initializer creates the value once for the life of the screen.
  const [place] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const turning = Animated.timing(place, {
      toValue: index,
      duration: isReduced ? 0 : 300,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });
    turning.start();
    // A turn that is still running stops where it is, and the next one starts from there, so quick
    // taps do not make the row jump.
    return () => turning.stop();
  }, [place, index, isReduced]);

  // Shares a picture of the current slide. Slide and index are those of the render in which the
  // button was pressed, so a story that moves on while the share sheet is open does not change
  // what counts below.
  const share = async () => {
    click('Share');
    const isShared = await sharePicture({ view: pages.current[index] });
    // The server hears of it only after a completed share of the last slide, and only while the
    // report does not already count one. Sharing another slide or cancelling sends nothing.
    if (isShared && slide.name === SlideName.Screen7 && !report.isAccumulatedPointBySharing) {
      await shareYearEndReport();
    }
  };
  const back = () => {
    // Ignored while the story is held, so a second finger cannot turn back a paused slide.
    if (isHeld) return;
    click('Back');
    // On the first slide this turns to 0 again instead of leaving the story.
    turnTo(Math.max(0, index - 1));
  };
  const next = () => {
    // The last slide has nothing after it, so the tap is neither reported nor acted on.
    if (index === last) return;
    click('Next');
    turnTo(index + 1);
  };

  // Keeps the button as far away as the last slide. With seven slides and a width of 400 it stands
  // 2400 to the right at index 0, 400 at index 5 and 0 at index 6.
  const shareX = place.interpolate({ inputRange: [0, last], outputRange: [last * width, 0] });
  // Two points are enough, because interpolation goes on past its range by default: index 3 at a
  // width of 400 gives -1200.
  const translateX = place.interpolate({ inputRange: [0, 1], outputRange: [0, -width] });
  return (
    <BlockView flex role="main" backgroundColor={NIGHT} overflow="hidden" testID="yearEndScreen">
      <StatusBar barStyle="light-content" />
      <Animated.View style={[styles.row, { width: width * slides.length, transform: [{ translateX }] }]}>
        {slides.map((one, number) => {
          const isShown = number === index;
          return (
            <StoryPage
              key={one.name}
              ref={(page) => {
                // Null arrives here too when a page is detached, so the list does not hold on to
                // old views.
                pages.current[number] = page;
              }}
              slide={one}
              isShown={isShown}
              scene={(scale) => <SlideArt name={one.name} report={report} scale={scale} isShown={isShown} />}
              air={one.name === SlideName.Screen2 ? <Confetti isShown={isShown} /> : null}
              floor={one.name === SlideName.Screen7 ? shareFloor : undefined}
            />
          );
        })}
      </Animated.View>

      <BlockView row style={[styles.touch, { top: top + EDGE, bottom: bottom + EDGE }]}>
        <Pressable
          role="button"
          aria-label={t('YEAR_END_SUMMARY.PREVIOUS')}
          onPress={back}
          style={{ width: width / 4 }}
          testID="btnPreviousSlide"
        />
        <Pressable
          role="button"
          aria-label={t('YEAR_END_SUMMARY.HOLD')}
          onPressIn={() => {
            // The pause is reported as soon as the finger goes down; lifting it calls `release`,
            // which has no report of its own.
            click('Pause');
            hold();
          }}
          onPressOut={release}
          style={styles.hold}
          testID="btnHoldSlide"
        />
        <Pressable
          role="button"
          aria-label={t('NEXT')}
          onPress={next}
          style={{ width: width / 4 }}
          testID="btnNextSlide"
        />
      </BlockView>

      <Header
        count={slides.length}
        index={index}
        progress={progress}
        onClose={() => {
          click('Close');
          goBack();
        }}
        onShare={share}
      />

      {/* Comes with the last slide and stays out of its picture. */}
      <Animated.View
        ref={(button) => passBy(button, index < last)}
        aria-hidden={index < last}
        style={[styles.share, { transform: [{ translateX: shareX }] }]}
      >
        <ShareButton isAgain={report.isAccumulatedPointBySharing} onPress={share} />
      </Animated.View>

      <Touchable
        aria-label={t('YEAR_END_SUMMARY.MUSIC')}
        aria-pressed={!isMuted}
        onPress={() => {
          // `isMuted` is still the old state here, so the report names what the tap brings about.
          click(isMuted ? 'TurnOnVolume' : 'TurnOffVolume');
          setMuted(!isMuted);
        }}
        hitSlop={6}
        style={styles.sound}
        testID="btnMusic"
      >
        <Icon bold={!isMuted} name={isMuted ? 'icSoundOff' : 'icExternalSpeaker'} size={32} color={white} />
      </Touchable>
    </BlockView>
  );
}

/**
 * The share layer spans the full width, and `box-none` lets touches beside the button through to
 * what lies beneath.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  touch: { position: 'absolute', left: 0, right: 0 },
  hold: { flex: 1 },
  share: { position: 'absolute', bottom: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  sound: { position: 'absolute', right: 24, bottom: 24 },
});
