import './texts';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, Platform, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { shareYearEndReport } from '@/api/campaigns';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { sounds } from '@/lib/built/sounds';
import type { TrackingAction } from '@/lib/constants/analytics.ts';
import { useReducedMotion } from '@/lib/device/motion';
import { useScreenMusic } from '@/lib/device/screenMusic';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { sharePicture } from '@/lib/photos/sharePicture';
import { trackingButtonClick, trackingScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { formatMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import type { PicturedView } from '@/platform/viewPicture';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { Confetti, DarkWindows, Emblem, Glitter, Ticket } from './art';
import { NIGHT, StoryPage } from './StoryPage';
import { emblemOf, SlideName, slidesOf, ticketOf } from './slides';
import { useStory } from './useStory';

const campaignName = 'LookBackAsker2024';
const { white } = THEME.COLOR;
/** What the touch layer leaves free above and below. */
const EDGE = 100;
const SHARE = { width: 283, height: 65 };

function useSlides() {
  const { t, locale } = useTranslations();
  const report = useAppSelector(AppSelector.dataYearEndSummary);
  const user = useAppSelector(AppSelector.user);
  const { code } = useAppSelector(AppSelector.currency);
  const slides = slidesOf(report, {
    userName: user?.name ?? '',
    service: getTextWithLocale(report.mostUsedService, locale),
    money: t('COST_AND_CURRENCY', { cost: formatMoney(report.accumulatedzuPointToMoney), currency: code ?? '' }),
    rank: t,
  });
  return { report, slides };
}

interface IndicatorProps {
  count: number;
  index: number;
  progress: Animated.Value;
}

function Indicator({ count, index, progress }: IndicatorProps) {
  const isReduced = useReducedMotion();
  return (
    <BlockView row gap={2} aria-hidden>
      {Array.from({ length: count }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the segments keep their places
        <View key={place} style={styles.segment}>
          {place > index ? null : (
            <Animated.View
              style={[styles.told, place === index && !isReduced && { transform: [{ scaleX: progress }] }]}
            />
          )}
        </View>
      ))}
    </BlockView>
  );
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
  const pages = useRef<(PicturedView | null)[]>([]);
  const slide = slides[index] ?? slides[0]!;

  const click = (action: TrackingAction) => trackingButtonClick({ campaignName, screenName: slide.name, action });
  const view = useEffectEvent(() => {
    const { name, info } = slide;
    const entryPoint = name === SlideName.Screen1 ? (route.params?.entryPoint ?? 'HomeCTA') : undefined;
    trackingScreenView({ campaignName, screenName: name, entryPoint, additionalInfo: info });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each slide that comes up
  useEffect(() => view(), [index]);

  const [place] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const turning = Animated.timing(place, {
      toValue: index,
      duration: isReduced ? 0 : 300,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });
    turning.start();
    return () => turning.stop();
  }, [place, index, isReduced]);

  const share = async () => {
    click('Share');
    const isShared = await sharePicture({ view: pages.current[index] });
    if (isShared && slide.name === SlideName.Screen7 && !report.isAccumulatedPointBySharing) {
      await shareYearEndReport();
    }
  };
  const back = () => {
    if (isHeld) return;
    click('Back');
    turnTo(Math.max(0, index - 1));
  };
  const next = () => {
    if (index === slides.length - 1) return;
    click('Next');
    turnTo(index + 1);
  };

  const art = {
    [SlideName.Screen1]: (scale: number) => <Ticket picture={ticketOf(report)} scale={scale} />,
    [SlideName.Screen2]: (scale: number, isShown: boolean) => (
      <DarkWindows visits={report.totalTaskDone ?? 0} scale={scale} isShown={isShown} />
    ),
    [SlideName.Screen5]: (scale: number, isShown: boolean) => (
      <>
        <Glitter scale={scale} isShown={isShown} />
        <Emblem picture={emblemOf(report)} scale={scale} isShown={isShown} />
      </>
    ),
  };
  const shareWidth = Math.min(0.725 * width, width - 2 * 64);
  const shareButton = {
    height: (bottom || THEME.MARGIN.medium2) + SHARE.height + THEME.MARGIN.medium2,
    content: (
      <Touchable
        onPress={share}
        style={[styles.share, { width: shareWidth, bottom: bottom || THEME.MARGIN.medium2 }]}
        testID="btnShareYear"
      >
        <Picture name="bgButton" width={shareWidth} height={SHARE.height} fit="fill" style={StyleSheet.absoluteFill} />
        <View>
          <Icon name="share2" />
        </View>
        <CText bold size={16} color={white} numberOfLines={1} adjustsFontSizeToFit style={styles.shareLabel}>
          {t(report.isAccumulatedPointBySharing ? 'SHARE_NOW' : 'YEAR_END_SUMMARY.SHARE_LOOK_BACK')}
        </CText>
      </Touchable>
    ),
  };

  const translateX = place.interpolate({ inputRange: [0, 1], outputRange: [0, -width] });
  return (
    <BlockView flex role="main" backgroundColor={NIGHT} overflow="hidden" testID="yearEndScreen">
      <Animated.View style={[styles.row, { width: width * slides.length, transform: [{ translateX }] }]}>
        {slides.map((one, number) => {
          const isShown = number === index;
          const draw = art[one.name as keyof typeof art];
          return (
            <StoryPage
              key={one.name}
              ref={(page) => {
                pages.current[number] = page;
              }}
              slide={one}
              isShown={isShown}
              scene={draw && ((scale) => draw(scale, isShown))}
              air={one.name === SlideName.Screen2 ? <Confetti isShown={isShown} /> : null}
              floor={one.name === SlideName.Screen7 ? shareButton : undefined}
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

      <View style={[styles.top, { top: top ? top + THEME.MARGIN.small2 : THEME.MARGIN.medium2 }]}>
        <Indicator count={slides.length} index={index} progress={progress} />
        <BlockView row horizontal jBetween style={styles.header}>
          <IconButton
            bold
            name="icClose"
            size={32}
            color={white}
            label={t('CLOSE')}
            onPress={() => {
              click('Close');
              goBack();
            }}
            testID="btnCloseYear"
          />
          <CText
            flex
            bold
            center
            role="heading"
            aria-level={1}
            size={16}
            color={white}
            numberOfLines={1}
            adjustsFontSizeToFit
          >
            {index > 0 && index < slides.length - 1 ? t('YEAR_END_SUMMARY.ZU_FEST') : ''}
          </CText>
          <IconButton
            bold
            name="share2"
            size={32}
            color={white}
            label={t('SHARE')}
            onPress={share}
            testID="btnShareSlide"
          />
        </BlockView>
      </View>

      <Touchable
        aria-label={t('YEAR_END_SUMMARY.MUSIC')}
        aria-pressed={!isMuted}
        onPress={() => {
          click(isMuted ? 'TurnOnVolume' : 'TurnOffVolume');
          setMuted(!isMuted);
        }}
        hitSlop={6}
        style={styles.sound}
        testID="btnMusic"
      >
        <Icon bold name={isMuted ? 'icSoundOff' : 'icExternalSpeaker'} size={32} color={white} />
      </Touchable>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  touch: { position: 'absolute', left: 0, right: 0 },
  hold: { flex: 1 },
  top: { position: 'absolute', left: THEME.MARGIN.small2, right: THEME.MARGIN.small2 },
  header: { height: 44, marginTop: 7 },
  segment: { flex: 1, height: 3, borderRadius: 2, overflow: 'hidden', backgroundColor: 'rgba(235, 255, 239, 0.6)' },
  told: { height: 3, backgroundColor: white, transformOrigin: 'left' },
  share: {
    position: 'absolute',
    alignSelf: 'center',
    height: SHARE.height,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: THEME.MARGIN.medium2,
    gap: THEME.MARGIN.small2,
  },
  shareLabel: { flexShrink: 1 },
  sound: { position: 'absolute', right: 24, bottom: 24 },
});
