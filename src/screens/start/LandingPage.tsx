/*
 * Lets the user pick a country and a language before anything else. Picking and going on are
 * separate steps: a tile reports the choice and writes it to the global country and the store,
 * while the next button sets the flag that leads onwards. The marked tile follows from the store,
 * so there is no second copy of the choice to keep in step. Tiles, scene and next button take
 * their sizes from the window and follow when it changes.
 */
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { ChooseLangageHeader } from '@/components/choosers/ChooseLangageHeader';
import { Picture } from '@/components/images/Picture';
import { Needed } from '@/components/inputs/needs';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { pictures } from '@/lib/built/pictures';
import { COUNTRIES, type Country } from '@/lib/constants/countries.ts';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { HIT_SLOP } from '@/lib/constants/theme.ts';
import { isTextLarge } from '@/lib/device/device';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { updateCountryTracking, updateLanguageTracking } from '@/lib/reports/profile';
import { trackingCleverTapButtonClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { askForTracking } from '@/platform/tracking';
import { AppSelector, setIsoCode, setNextChooseCountry } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';

const { CONTAINER, COUNTRY_BTN, NEXT_BTN } = TEST_ID.LANDING_PAGE_SCREEN;
const EDGE = THEME.MARGIN.medium2;
const GAP = THEME.MARGIN.small2;
/**
 * Worked out once when the module loads, so a text size changed later doesn't alter the columns of
 * a running app.
 */
const COLUMNS = isTextLarge() ? 2 : 3;

/** Everything but the scene, on a screen whose title keeps to one line and what follows it to two. */
const OTHER_CONTENT = 512;

/** The first screen: the country decides on backend, services and prices. */
export default function LandingPage() {
  const { t, locale } = useTranslations();
  const { width } = useWindowDimensions();
  const dispatch = useAppDispatch();
  const isoCode = useAppSelector(AppSelector.isoCode);
  // What the two edges and the gaps between columns leave, shared out evenly. With an EDGE of 16
  // and a GAP of 8, three columns in a window of 390 get (390 - 32 - 16) / 3 = 114. Rounding down
  // matters: tiles a fraction too wide would push the last one into the next row.
  const tileWidth = Math.floor((width - 2 * EDGE - (COLUMNS - 1) * GAP) / COLUMNS);

  // An effect event reads the current locale without making it a dependency. As a plain dependency
  // it would bring the tracking question up again with each change of language.
  const begin = useEffectEvent(() => {
    void askForTracking();
    updateLanguageTracking(locale);
  });
  useEffect(() => begin(), []);

  // Marks the country and stays on the page. Tapping the chosen tile again goes through the same
  // steps once more.
  const choose = (country: Country) => {
    trackingCleverTapButtonClick({ params: { buttonId: country.name } });
    updateCountryTracking(country.isoCode);
    // The configuration that the change of state asks for is that of the global country.
    setCountryCodeToGlobal(country.isoCode);
    dispatch(setIsoCode(country.isoCode));
  };

  // Once a country is set, Needed receives false in place of its text.
  return (
    <BlockView flex role="main" inset="top" backgroundColor={THEME.COLOR.lightOrange8} testID={CONTAINER}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <BlockView row wrap horizontal jBetween style={styles.header}>
          <CText bold size={20} color={THEME.PRIMARY_COLOR}>
            Vindaro
          </CText>
          <BlockView row horizontal gap={GAP}>
            <CText flexShrink size={12} color={THEME.COLOR.black3}>
              {t('LANGUAGE')}
            </CText>
            <ChooseLangageHeader />
          </BlockView>
        </BlockView>
        <Scene />
        <BlockView padding={{ horizontal: EDGE, top: THEME.MARGIN.colossal2 }}>
          <CText bold size={28} role="heading" aria-level={1}>
            {t('CHOOSE_COUNTRY_TITLE2')}
          </CText>
          <CText color={THEME.COLOR.black3} margin={{ top: 6 }}>
            {t('WHERE_DO_YOU_LIVE')}
          </CText>
          <Needed text={!isoCode && t('CHOICE_IS_REQUIRED')}>
            <BlockView
              row
              wrap
              gap={GAP}
              role="radiogroup"
              aria-label={t('CHOOSE_COUNTRY_TITLE2')}
              style={styles.tiles}
            >
              {COUNTRIES.map((country) => (
                <CountryTile
                  key={country.isoCode}
                  country={country}
                  isChosen={country.isoCode === isoCode}
                  onPress={() => choose(country)}
                  width={tileWidth}
                />
              ))}
            </BlockView>
          </Needed>
        </BlockView>
        <NextButton width={tileWidth} onPress={() => dispatch(setNextChooseCountry(true))} />
      </ScrollView>
    </BlockView>
  );
}

/** Low windows get a smaller scene, so that the way on stays in sight; its board always spans the screen. */
function Scene() {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useInsets();
  // The height at which the picture spans the whole width without distortion.
  const full = (width / pictures.landing.width) * pictures.landing.height;
  // The room left beside the other content, but no less than half of the full height and no more
  // than all of it. With full at 300 and no insets, a window of 640 leaves 128 and gets 150, one
  // of 760 gets 248, and one of 900 leaves 388 and gets 300.
  const sceneHeight = Math.min(full, Math.max(height - top - bottom - OTHER_CONTENT, full / 2));
  // The strip comes first and so lies behind the picture. Its 7 is counted in the picture's own
  // units and shrinks with it, so that both keep meeting when the scene is narrower than the
  // window.
  return (
    <BlockView horizontal>
      <BlockView style={[styles.board, { height: (7 / pictures.landing.height) * sceneHeight }]} />
      <Picture name="landing" height={sceneHeight} />
    </BlockView>
  );
}

interface CountryTileProps {
  country: Country;
  isChosen: boolean;
  width: number;
  onPress: () => void;
}

/**
 * Looked up by isoCode, so a country added to COUNTRIES needs its flag here too.
 */
const ROUND_FLAGS = {
  VN: 'circleFlagVietnam',
  TH: 'circleFlagThailand',
  ID: 'circleFlagIndonesia',
  MY: 'circleFlagMalaysia',
} as const;

/**
 * The chosen style stands last in the list to override border and background. Its thicker border
 * doesn't push the neighbours aside, since the width is given from outside and includes the
 * border.
 */
function CountryTile({ country, isChosen, width, onPress }: CountryTileProps) {
  const { t } = useTranslations();
  return (
    <Touchable
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      testID={`${COUNTRY_BTN}-${country.isoCode}`}
      style={[styles.tile, { width }, isChosen && styles.chosen]}
    >
      <Picture name={ROUND_FLAGS[country.isoCode]} width={36} />
      <CText center bold={isChosen} numberOfLines={1} testID={`country${country.name}`}>
        {t(country.key)}
      </CText>
    </Touchable>
  );
}

/**
 * Takes the width of a tile and sits at the right edge, which puts it beneath the last column. The
 * icon goes by the window instead: 390 / 7.8 makes 50.
 */
function NextButton({ width, onPress }: { width: number; onPress: () => void }) {
  const { t } = useTranslations();
  const window = useWindowDimensions();
  const { bottom } = useInsets();
  return (
    <BlockView style={[styles.footer, { paddingBottom: bottom + EDGE }]}>
      <Touchable isSubmit onPress={onPress} hitSlop={HIT_SLOP.XL} testID={NEXT_BTN} style={[styles.next, { width }]}>
        <Picture name="nextIcon" width={Math.round(window.width / 7.8)} />
        <CText bold center>
          {t('NEXT')}
        </CText>
      </Touchable>
    </BlockView>
  );
}

/**
 * The flexGrow of content and footer work together: on a tall screen the footer takes up the spare
 * height and holds the next button at the bottom, on a low one the page simply scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  header: { minHeight: 48, marginBottom: 10, paddingHorizontal: EDGE },
  board: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: THEME.COLOR.lightOrange6 },
  tiles: { marginTop: THEME.MARGIN.large },
  tile: {
    minHeight: 92,
    paddingVertical: THEME.MARGIN.small2,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: THEME.BORDER_RADIUS_MS,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    backgroundColor: THEME.COLOR.white,
  },
  chosen: { borderWidth: 2, borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.COLOR.lightOrange2 },
  footer: { flexGrow: 1, justifyContent: 'flex-end', alignItems: 'flex-end', paddingTop: 28, paddingHorizontal: EDGE },
  next: { alignItems: 'center', gap: GAP },
});
