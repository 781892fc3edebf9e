/*
 * Builds a page from a wide picture and a ticket that overlaps it, with a bar above and an
 * optional footer. TicketFrame holds the scroll state and passes its handler down through
 * ScrollContext; a TicketPage at any depth inside attaches it to its ScrollView, and so the bar
 * learns whether the picture is gone. LoadedTicket can stand between the two and shows a
 * placeholder of the same shape while data is on its way.
 */
import { type ComponentProps, createContext, type ReactNode, use } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { reasonOf } from '@/lib/dialogs/errors';
import type { ApiError } from '@/lib/records/foundation.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Shimmer } from '../blocks/Shimmer';
import { FastImage } from '../images/FastImage';
import { BlockView, useInsets } from '../layout/BlockView';
import { BottomView } from '../layout/boxes';
import { PictureBar, type PictureBarProps, usePicture } from '../layout/PictureBar';
import { LoadedPage, type LoadedPageProps } from '../loaded/LoadedPage';
import { ticketStyle } from './ticket';

/**
 * Room kept for the bar below the top inset: with an inset of 47 the notice gets a top margin of
 * 103.
 */
const TOOLBAR = 56;

/**
 * Spares the pages between frame and ScrollView from handing the handler on. Without a TicketFrame
 * around it is undefined, and the page scrolls without reporting.
 */
const ScrollContext = createContext<ComponentProps<typeof ScrollView>['onScroll']>(undefined);

export interface TicketFrameProps extends Pick<PictureBarProps, 'action'> {
  children: ReactNode;
  footer?: ReactNode;
  /** Of what it has loaded: nobody buys or uses what is gone. */
  error?: ApiError | null;
}

/** Around a ticket and what is on its way. */
export function TicketFrame({ action, children, footer, error }: TicketFrameProps) {
  const { isGone, onScroll } = usePicture();
  // An error alone doesn't withdraw the action and the footer; reasonOf must find a reason in it.
  // Where it finds none, both stay.
  const isOffered = !reasonOf(error);
  return (
    <BlockView flex role="main" backgroundColor={THEME.BG_COLOR}>
      <PictureBar isGone={isGone} action={isOffered && action} />
      <ScrollContext value={onScroll}>{children}</ScrollContext>
      {isOffered && footer ? <BottomView>{footer}</BottomView> : null}
    </BlockView>
  );
}

interface TicketPageProps {
  image: string | undefined;
  /** What the ticket says. */
  ticket: ReactNode;
  children?: ReactNode;
  testID?: string;
}

/** A picture, and a ticket that lies over its lower edge. */
export function TicketPage({ image, ticket, children, testID }: TicketPageProps) {
  // Added to the padding below the content, so that its end can be scrolled clear of the device's
  // lower edge.
  const { bottom } = useInsets();
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      onScroll={use(ScrollContext)}
      scrollEventThrottle={16}
      contentContainerStyle={{ paddingBottom: THEME.MARGIN.large3 + bottom }}
      style={styles.fill}
      testID={testID}
    >
      <FastImage source={{ uri: image }} resizeMode="cover" style={styles.picture} />
      <BlockView style={styles.over}>
        <BlockView style={[ticketStyle, styles.ticket]}>{ticket}</BlockView>
        {children}
      </BlockView>
    </ScrollView>
  );
}

/** The page while its content is on the way. */
function TicketWaiting() {
  const { t } = useTranslations();
  // Uses the same picture, over and ticket styles as TicketPage, so the layout hardly jumps when
  // the content arrives. Change the shape of both together.
  return (
    <BlockView role="progressbar" aria-label={t('LOADING')} aria-busy>
      <Shimmer height="auto" radius={0} style={styles.picture} />
      <BlockView style={styles.over}>
        <BlockView gap={12} style={[ticketStyle, styles.ticket]}>
          <Shimmer width="70%" height={20} />
          <Shimmer width="90%" />
          <Shimmer width="40%" height={24} />
        </BlockView>
        <BlockView gap={12} style={[ticketStyle, styles.ticket]}>
          <Shimmer width="50%" height={18} />
          <Shimmer />
          <Shimmer width="80%" />
        </BlockView>
      </BlockView>
    </BlockView>
  );
}

/** What such a page has loaded: the notice stays clear of the buttons above. */
export function LoadedTicket<Data>(props: Omit<LoadedPageProps<Data>, 'skeleton' | 'noticeStyle'>) {
  const { top } = useInsets();
  // Skeleton and notice style come after the spread and are left out of the props type, so a
  // caller can't replace them.
  return (
    <LoadedPage {...props} skeleton={<TicketWaiting />} noticeStyle={[styles.notice, { marginTop: top + TOOLBAR }]} />
  );
}

/**
 * A margin in percent is measured by the width of the parent, not by the height of the picture. At
 * a width of 400 the picture is 200 high and the ticket moves up by 33.6, about a sixth of it.
 */
const styles = StyleSheet.create({
  notice: { marginHorizontal: THEME.MARGIN.medium2, marginBottom: THEME.MARGIN.small2 },
  fill: { flex: 1 },
  picture: { width: '100%', aspectRatio: 2 },
  // Over the lowest sixth: things stand on the ticket's edge.
  over: { marginTop: '-8.4%', gap: THEME.MARGIN.medium2, paddingHorizontal: THEME.MARGIN.medium2 },
  ticket: { padding: 15 },
});
