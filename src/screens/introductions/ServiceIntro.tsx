/*
 * Renders the introductions that are described as data in INTROS, with the route's name as the
 * key. The entry decides the page layout, the title and the list of blocks, while the booking and
 * the app state decide whether the button starts the service or leads back. Each view is reported
 * along with where the customer came from.
 */
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { SERVICES } from '@/lib/constants/services.ts';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { trackingServiceView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { isIntroduced } from '@/state/app/app';
import { serviceEntry } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { BandPage, type PageProps, TEXTS } from './BandPage';
import { IntroBlock, IntroTitle } from './blocks';
import type { IntroRoute } from './feature';
import { MassageBlocks } from './MassageBlocks';
import { startService } from './startService';
import { INTROS, type Intro } from './table';

/**
 * An entry point given by the route comes first. Otherwise the booking's own is used, but only
 * where the table says 'booking' or nothing; with another value there the report goes out without
 * one. The effect runs again when service, screen name or origin changes.
 */
function useViewEvent({ service, entryPoint = 'booking', screenName = 'ServiceIntroduction' }: Intro, given?: string) {
  const ofBooking = useAppSelector((state) => state.postTask.entryPoint);
  const from = given ?? (entryPoint === 'booking' ? ofBooking : undefined);
  useEffect(() => {
    void trackingServiceView({ serviceName: service }, { screenName, entryPoint: from });
  }, [screenName, service, from]);
}

function PicturePage({ picture, look, footer, children }: PageProps) {
  const { width } = useWindowDimensions();
  const isWide = look === 'wide';
  // In a window 400 wide, the wide look gives a picture of 400 by 300 from edge to edge, the other
  // a centred, rounded square of 260.
  const side = isWide ? width : width * 0.65;
  return (
    <Screen footer={footer} contentStyle={styles.picturePage}>
      <BlockView center>
        <Picture
          name={picture}
          fit="cover"
          width={side}
          height={isWide ? width * 0.75 : side}
          style={isWide ? null : styles.square}
        />
      </BlockView>
      <BlockView style={TEXTS}>{children}</BlockView>
    </Screen>
  );
}

/** Presents a service before its first booking, and whenever the customer wants to read it again. */
export default function ServiceIntro({ route: { name, params } }: ScreenProps<IntroRoute>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const intro = INTROS[name];
  const introduction = serviceEntry(intro.service)?.introduction;
  const isKnown = useAppSelector(isIntroduced(intro.service));
  // Where the service isn't offered, a message can still show its introduction.
  const isBooking = useAppSelector(({ postTask }) => postTask.service?.name === intro.service);
  useViewEvent(intro, params?.entryPoint);

  const isMoving = intro.service === SERVICES.HOME_MOVING;
  // Leads back if the booking is for another service. For home moving, having been introduced
  // already is then what counts. For the rest it is a service entry without an introduction, or a
  // caller that hides the button, unless the table's alwaysStarts overrules that caller.
  const onlyReads = !isBooking || (isMoving ? isKnown : !introduction || (params?.isHideButton && !intro.alwaysStarts));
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

  // Both candidates are defined at module level, so the chosen type stays the same between renders
  // and the page isn't mounted anew.
  const Page = intro.look === 'band' ? BandPage : PicturePage;
  const [first, ...others] = intro.body;
  // A text in first place belongs to the title and is drawn 6 below it, apart from the list that
  // begins 28 further down. From text, row, note the list keeps row and note; a body that starts
  // with a row stays whole. An empty body has no lead either.
  const hasLead = first?.kind === 'text';
  return (
    <Page picture={intro.picture} look={intro.look} footer={footer}>
      {intro.title ? <IntroTitle center={intro.look === 'wide'}>{t(intro.title)}</IntroTitle> : <MassageBlocks />}
      {hasLead ? (
        <BlockView margin={{ top: 6 }}>
          <IntroBlock block={first} />
        </BlockView>
      ) : null}
      <BlockView gap={22} margin={{ top: 28 }}>
        {(hasLead ? others : intro.body).map((block, index) => (
          <IntroBlock key={index} block={block} />
        ))}
      </BlockView>
    </Page>
  );
}

/**
 * The picture has to reach the edges, so the screen's padding is taken away here and TEXTS
 * restores it for the words.
 */
const styles = StyleSheet.create({
  square: { borderRadius: THEME.BORDER_RADIUS_MS },
  picturePage: { paddingHorizontal: 0, paddingTop: 0, paddingBottom: 0 },
});
