import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Picture } from '@/components/images/Picture';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { SERVICES } from '@/lib/constants/services.ts';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { trackingServiceView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { INTRODUCTIONS } from '@/state/app/introductions';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { IntroBlock } from './blocks';
import type { IntroRoute } from './feature';
import { MassageBlocks } from './MassageBlocks';
import { startService } from './startService';
import { INTROS, type Intro } from './table';

const EDGE = THEME.MARGIN.medium2;
const BAND = { overlap: 150, top: 80 };

function useViewEvent({ service, entryPoint = 'booking', screenName = 'ServiceIntroduction' }: Intro, given?: string) {
  const ofBooking = useAppSelector((state) => state.postTask.entryPoint);
  const from = given ?? (entryPoint === 'booking' ? ofBooking : undefined);
  useEffect(() => {
    void trackingServiceView({ screenName, serviceName: service, entryPoint: from });
  }, [screenName, service, from]);
}

/** The wide picture lies half on the colour of the home tab, the texts scroll below it. */
function BandPage({ intro, footer, children }: { intro: Intro; footer: ReactNode; children: ReactNode }) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  const insets = useInsets();
  const top = Math.max(BAND.top, insets.top + 33);
  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.white}>
      <BlockView style={[styles.band, { height: top + BAND.overlap }]} />
      <IconButton
        name="icBackAndroid"
        size={22}
        bold
        label={t('BTN_BACK')}
        onPress={goBack}
        testID="btnBack"
        style={[styles.back, { marginTop: top - 38, marginBottom: -6 }]}
      />
      <BlockView style={styles.picture}>
        <Picture name={intro.picture} fit="cover" width={width - 2 * EDGE} height={width / 2 - EDGE} />
      </BlockView>
      <ScrollView contentContainerStyle={styles.texts}>{children}</ScrollView>
      <BottomView>{footer}</BottomView>
    </BlockView>
  );
}

function PicturePage({ intro, footer, children }: { intro: Intro; footer: ReactNode; children: ReactNode }) {
  const { width } = useWindowDimensions();
  const isWide = intro.look === 'wide';
  const side = isWide ? width : width * 0.65;
  return (
    <Screen footer={footer} contentStyle={styles.picturePage}>
      <BlockView center>
        <Picture
          name={intro.picture}
          fit="cover"
          width={side}
          height={isWide ? width * 0.75 : side}
          style={isWide ? null : styles.square}
        />
      </BlockView>
      <BlockView style={styles.texts}>{children}</BlockView>
    </Screen>
  );
}

/** Presents a service before its first booking, and whenever the customer wants to read it again. */
export default function ServiceIntro({ route: { name, params } }: ScreenProps<IntroRoute>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const intro = INTROS[name];
  const introduction = INTRODUCTIONS[intro.service];
  const isFirstTime = useAppSelector(({ app }) => Boolean(introduction && app[introduction.flag]));
  useViewEvent(intro, params?.entryPoint);

  const isMoving = intro.service === SERVICES.HOME_MOVING;
  const onlyReads = isMoving ? !isFirstTime : !introduction || (params?.isHideButton && !intro.alwaysStarts);
  const footer = onlyReads ? (
    <PrimaryButton title={t('BTN_BACK')} onPress={goBack} />
  ) : (
    <PrimaryButton
      title={t('INTRO_START_EXPERIENCE')}
      onPress={() => {
        dispatch(startService(intro));
      }}
    />
  );

  const Page = intro.look === 'band' ? BandPage : PicturePage;
  const [lead, ...rest] = intro.body;
  const column = intro.body.some(({ kind }) => kind === 'feature') ? 40 : 32;
  return (
    <Page intro={intro} footer={footer}>
      {intro.title ? (
        <CText
          bold
          size={THEME.FONT_SIZE.big_2}
          center={intro.look === 'wide'}
          color={intro.look === 'band' ? THEME.PRIMARY_COLOR : THEME.COLOR.black}
          role="heading"
          aria-level={1}
        >
          {t(intro.title)}
        </CText>
      ) : (
        <MassageBlocks />
      )}
      {lead ? (
        <BlockView margin={{ top: 6, bottom: 28 }}>
          <IntroBlock block={lead} column={column} />
        </BlockView>
      ) : null}
      <BlockView gap={22}>
        {rest.map((block) => (
          <IntroBlock key={block.text} block={block} column={column} />
        ))}
      </BlockView>
    </Page>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: THEME.COLOR.lightOrange },
  back: { marginLeft: 2.6 },
  square: { borderRadius: THEME.BORDER_RADIUS_MS },
  picture: { marginHorizontal: EDGE, borderRadius: THEME.BORDER_RADIUS_MS, overflow: 'hidden' },
  texts: { paddingHorizontal: EDGE, paddingTop: 30, paddingBottom: 28 },
  picturePage: { paddingHorizontal: 0, paddingTop: 0, paddingBottom: 0 },
});
