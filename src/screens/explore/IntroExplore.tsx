/*
 * Leads through a few pages of picture, title and text, then replaces itself with the explore
 * screen and hands on the route's params. The button does not set the current page itself: it
 * turns the pager through its handle, and the state follows when the pager reports the turn, just
 * as for a swipe. That state decides between the button for the next page and the one that starts.
 */
import './texts';
import { useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { Pager, type PagerHandle } from '@/components/blocks/Pager';
import { NextPage, PagerPill } from '@/components/blocks/PagerFoot';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Picture } from '@/components/images/Picture';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { ScreenHeader } from '@/components/layout/ScreenHeader';
import { CText } from '@/components/text/CText';
import { Markdown } from '@/components/text/Markdown';
import { AnimationHelpers } from '@/lib/device/device';
import { replaceWith, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/**
 * The number is both the key and part of the picture's name: page 2 in Vietnamese shows
 * imgIntroFavouriteSv2Vi.
 */
const PAGES = [
  { number: 1, title: 'INTRO_EXPLORE_VINDARO.TITLE_1', text: 'INTRO_EXPLORE_VINDARO.SUB_TITLE_1' },
  { number: 2, title: 'INTRO_EXPLORE_VINDARO.TITLE_2', text: 'INTRO_EXPLORE_VINDARO.SUB_TITLE_2' },
  { number: 3, title: 'INTRO_EXPLORE_VINDARO.TITLE_3', text: 'INTRO_EXPLORE_VINDARO.SUB_TITLE_3' },
] as const;

/** Languages that have pictures of their own; the others do with the words. */
const DRAWN = { en: 'En', vi: 'Vi', th: 'Th', id: 'Id', ko: 'Ko', ms: null } as const;

const EDGE = THEME.MARGIN.medium2;

/** Three pages about the explore page, which takes their place at the end. */
export default function IntroExplore({ route: { params } }: ScreenProps<'IntroExploreVindaro'>) {
  const { t, locale } = useTranslations();
  // Follows rotation and resizing, and the picture's side with it. Where the width is ample, a
  // height of 600 gives a side of 300, and one of 1200 is held at 500.
  const { width, height } = useWindowDimensions();
  // The foot uses the larger of this inset and EDGE, not their sum, so the button does not float
  // too high where the inset is large.
  const { bottom } = useInsets();
  const pager = useRef<PagerHandle>(null);
  // The initialiser runs once, so the pager and the pill share one animated value for as long as
  // the screen lives; a new one on each render would break that link.
  const [position] = useState(() => new Animated.Value(0));
  const [current, setCurrent] = useState(0);
  const last = PAGES.length - 1;
  // Null where no pictures were drawn, as for ms, and the page then leaves the picture out.
  const language = DRAWN[locale];
  // Low windows keep room for the words.
  const side = Math.min(width - 2 * EDGE, 500, 0.5 * height);

  // The animation is requested before the state changes, so that it covers the swap of the buttons
  // at the last page.
  const turn = (page: number) => {
    AnimationHelpers.runLayoutAnimation();
    setCurrent(page);
  };
  return (
    <BlockView flex role="main" inset="top" backgroundColor={THEME.COLOR.white}>
      <ScreenHeader />
      <Pager
        ref={pager}
        current={current}
        onTurn={turn}
        position={position}
        testID="introExplorePager"
        pages={PAGES.map(({ number, title, text }, index) => (
          <BlockView key={number} center flex padding={{ horizontal: EDGE }}>
            {language ? <Picture name={`imgIntroFavouriteSv${number}${language}`} width={side} height={side} /> : null}
            <CText
              bold
              center
              size={20}
              color={THEME.PRIMARY_COLOR}
              role="heading"
              // The page in sight names the screen.
              aria-level={index === current ? 1 : 2}
              style={styles.title}
            >
              {t(title)}
            </CText>
            <Markdown text={t(text)} textStyle={styles.text} />
          </BlockView>
        ))}
      />
      <PagerPill count={PAGES.length} position={position} />
      <BlockView center height={56} margin={{ horizontal: EDGE, bottom: Math.max(bottom, EDGE) }}>
        {current < last ? (
          <NextPage onPress={() => pager.current?.turnTo(current + 1)} testID="btnNextIntroExplore" />
        ) : (
          <PrimaryButton
            title={t('INTRO_START_EXPERIENCE')}
            onPress={() => replaceWith('ExploreVindaro', params)}
            style={styles.start}
            testID="btnStartExplore"
          />
        )}
      </BlockView>
    </BlockView>
  );
}

/**
 * The foot centres its content; stretching the start button on its own lets it fill the width
 * there.
 */
const styles = StyleSheet.create({
  title: { marginTop: THEME.MARGIN.large, marginBottom: THEME.MARGIN.small2 },
  text: { textAlign: 'center' },
  start: { alignSelf: 'stretch' },
});
