/*
 * Shows the introduction as a picture story, with a header laid over it for the way back to the
 * country choice and for the language. The story renders Controls as its footer and tells it
 * whether the last page is reached; there the start button takes the place of skip and next. Skip
 * and start share one way out, which changes the app state once the tracking question is through.
 * Entering animates whichever footer has just come in.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Platform, StyleSheet, useWindowDimensions } from 'react-native';
import { PictureStory, type StoryPlace } from '@/components/blocks/PictureStory';
import { StoryControls } from '@/components/blocks/StoryControls';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { ModalChooseLanguage } from '@/components/choosers/ModalChooseLanguage';
import { Picture } from '@/components/images/Picture';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import type { ModalHandle } from '@/components/panels/CModal';
import { CText } from '@/components/text/CText';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { useReducedMotion } from '@/lib/device/motion';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { askForTracking } from '@/platform/tracking';
import { setFirstOpen, setNextChooseCountry } from '@/state/app/app';
import { useAppDispatch } from '@/state/store';

const PAGES = [
  { picture: 'imgOnboarding1', title: 'INTRO_SELECT_SERVICES', text: 'INTRO_SELECT_SERVICES_DES' },
  { picture: 'imgOnboarding2', title: 'INTRO_DESCRIPTION_JOB', text: 'INTRO_DESCRIPTION_JOB_DES' },
  { picture: 'imgOnboarding3', title: 'INTRO_ACCEPTED', text: 'INTRO_ACCEPTED_DES' },
] as const;

/**
 * Height of the header, width of its back picture and the distance by which the story starts below
 * headerTop: changing it moves all three together.
 */
const HEADER = 50;
const EDGE = THEME.MARGIN.medium2;

function Controls({ isLast, goOn }: StoryPlace) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  const { bottom } = useInsets();
  const isReduced = useReducedMotion();
  const dispatch = useAppDispatch();
  // The order matters: setFirstOpen is dispatched after askForTracking has resolved, so the
  // question runs its course before the state changes.
  const leave = async () => {
    await askForTracking();
    dispatch(setFirstOpen());
  };
  // The two keys make React mount a new Entering when the last page comes or goes. With a shared
  // one, progress would already stand at 1 and the start button would appear without its slide.
  // Under reduced motion its offset is 0, so it fades instead of crossing the screen.
  return (
    <BlockView padding={{ horizontal: EDGE, bottom: Math.max(bottom, EDGE) }}>
      {isLast ? (
        <Entering key="start" duration={300} from={isReduced ? 0 : width}>
          <PrimaryButton title={t('INTRO_START')} onPress={leave} testID="btnStartIntroPage" />
        </Entering>
      ) : (
        <Entering key="row" duration={500}>
          <StoryControls
            onSkip={leave}
            onNext={() => goOn()}
            testIDs={{ skip: TEST_ID.INTRO_PAGE.SKIP_BTN, next: 'btnNextIntroPage' }}
          />
        </Entering>
      )}
    </BlockView>
  );
}

/** Three pages about the app, seen once. */
export default function Intro() {
  const { t } = useTranslations();
  const { height } = useWindowDimensions();
  const { top } = useInsets();
  const dispatch = useAppDispatch();
  // The larger of the inset and 6% of the height. At a height of 800 that share is 48: an inset of
  // 24 gives 48, an inset of 59 gives 59.
  const headerTop = Math.max(top, 0.06 * height);
  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.lightOrange8}>
      <PictureStory
        pages={PAGES}
        top={headerTop + HEADER}
        Footer={Controls}
        testIDs={{ pager: 'introPager', page: 'introImage1' }}
      />
      <BlockView row horizontal jBetween style={[styles.header, { top: headerTop }]}>
        <Touchable
          onPress={() => dispatch(setNextChooseCountry(false))}
          aria-label={t('BTN_BACK')}
          testID="btnBackToCountry"
        >
          <Picture name="iconBackCircle" width={HEADER} />
        </Touchable>
        <LanguageButton />
      </BlockView>
    </BlockView>
  );
}

function LanguageButton() {
  const { t, locale } = useTranslations();
  // Null until the chooser is mounted, hence the optional call in onPress.
  const modal = useRef<ModalHandle>(null);
  return (
    <>
      <Touchable
        onPress={() => modal.current?.open()}
        aria-label={`${t('CHOOSE_LANGUAGE')}, ${locale.toUpperCase()}`}
        testID="btnChooseLanguage"
        style={styles.languageTarget}
      >
        <BlockView center style={styles.language}>
          <CText bold size={12}>
            {locale.toUpperCase()}
          </CText>
        </BlockView>
      </Touchable>
      <ModalChooseLanguage ref={modal} />
    </>
  );
}

interface EnteringProps {
  /**
   * In milliseconds.
   */
  duration: number;
  /** Slides in over so many points; only fades without. */
  from?: number;
  children: ReactNode;
}

/**
 * One value runs from 0 to 1 and serves either as opacity or, mapped to points, as the offset from
 * the right. A slide doesn't fade as well.
 */
function Entering({ duration, from = 0, children }: EnteringProps) {
  // The initialiser in useState keeps the same value over all renders; a new one on each render
  // would throw the movement back to its start.
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The web has no native driver. Elsewhere it can be used because opacity and transform are
    // both properties it supports.
    const animation = Animated.timing(progress, { toValue: 1, duration, useNativeDriver: Platform.OS !== 'web' });
    animation.start();
    return () => animation.stop();
  }, [progress, duration]);
  // With from at 400, a progress of 0.25 leaves the content 300 points to the right, and 1 brings
  // it to its place.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [from, 0] });
  return (
    <Animated.View style={from ? { transform: [{ translateX }] } : { opacity: progress }}>{children}</Animated.View>
  );
}

/**
 * The language circle is 30 points with a radius of half that, inside a target of 44, so that the
 * finger gets more room than the eye sees.
 */
const styles = StyleSheet.create({
  header: { position: 'absolute', left: 0, right: 0, paddingHorizontal: EDGE, height: HEADER },
  languageTarget: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
  language: {
    minWidth: 30,
    minHeight: 30,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    backgroundColor: THEME.COLOR.white,
  },
});
