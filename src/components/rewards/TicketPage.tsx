import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { goBack } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Shimmer } from '../blocks/Shimmer';
import { IconButton, type IconButtonProps } from '../buttons/IconButton';
import { FastImage } from '../images/FastImage';
import { BlockView, useInsets } from '../layout/BlockView';
import { BottomView } from '../layout/boxes';
import { LoadedPage, type LoadedPageProps } from '../loaded/LoadedPage';
import { ticketStyle } from './ticket';

const TOOLBAR = 56;

const RoundButton = (props: IconButtonProps) => <IconButton size={20} {...props} style={styles.round} />;

export interface TicketFrameProps {
  /** Beside the way back. */
  action?: Omit<IconButtonProps, 'size' | 'style'> | false;
  children: ReactNode;
  footer?: ReactNode;
}

/** A page without a bar of its own: the way back floats over it. */
export function TicketFrame({ action, children, footer }: TicketFrameProps) {
  const { t } = useTranslations();
  const { top } = useInsets();
  return (
    <BlockView flex role="main" backgroundColor={THEME.BG_COLOR}>
      {children}
      <BlockView row jBetween style={[styles.toolbar, { top: top + 4 }]}>
        <RoundButton bold name="icBackAndroid" label={t('BTN_BACK')} onPress={goBack} testID="btnBack" />
        {action ? <RoundButton {...action} /> : null}
      </BlockView>
      {footer ? <BottomView>{footer}</BottomView> : null}
    </BlockView>
  );
}

interface TicketPageProps {
  image: string;
  /** What the ticket says. */
  ticket: ReactNode;
  children?: ReactNode;
  testID?: string;
}

/** A picture, and a ticket that lies over its lower edge. */
export function TicketPage({ image, ticket, children, testID }: TicketPageProps) {
  const { bottom } = useInsets();
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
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
  return (
    <LoadedPage {...props} skeleton={<TicketWaiting />} noticeStyle={[styles.notice, { marginTop: top + TOOLBAR }]} />
  );
}

const styles = StyleSheet.create({
  notice: { marginHorizontal: THEME.MARGIN.medium2, marginBottom: THEME.MARGIN.small2 },
  fill: { flex: 1 },
  toolbar: { position: 'absolute', left: 14, right: 14, pointerEvents: 'box-none' },
  round: {
    borderRadius: 22,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    backgroundColor: THEME.COLOR.white,
  },
  picture: { width: '100%', aspectRatio: 2 },
  // Over the lowest sixth: things stand on the ticket's edge.
  over: { marginTop: '-8.4%', gap: THEME.MARGIN.medium2, paddingHorizontal: THEME.MARGIN.medium2 },
  ticket: { padding: 15 },
});
