/*
 * Builds the card of a booked job from parts that the caller fills. JobHead draws the service with
 * its marks and state and is handed to JobCard as the head; JobCard puts the lines below it, then
 * a foot and the actions. The parts hold no state of their own and draw what they are given, apart
 * from the service icon and the Tet picture, which they look up. JobLines also works outside a
 * card, as in the related visits.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { LocalizedText } from '@/lib/records/common.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import type { Line } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';
import { Touchable } from '../buttons/Touchable';
import { Animation } from '../images/Animation';
import { FastImage } from '../images/FastImage';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { cardStyle, inactiveStyle } from '../layout/boxes';
import { useServiceIcon } from '../services/useServiceIcon';
import { CText } from '../text/CText';
import { Detail } from '../text/Detail';

// A booked job as lists show it. Tasks and weekly schedules fill it in their own ways.

/** The service's object, standing in its tile. */
export function ServiceTile({ name, ownIcon, isGrey }: { name?: string; ownIcon?: string; isGrey?: boolean }) {
  // Without an icon the tile still takes its 48 by 48 points, so the words beside it do not move
  // when one arrives.
  const icon = useServiceIcon(name, ownIcon);
  return (
    <BlockView center style={[styles.tile, isGrey && styles.grey]} aria-hidden>
      {icon ? <FastImage source={{ uri: icon }} resizeMode="contain" style={styles.object} /> : null}
    </BlockView>
  );
}

/**
 * The picture from the settings wins if it has an address, and its own style comes last, so it can
 * override the 56 by 19 points set here. Otherwise, also while the settings are missing, the
 * animation shows.
 */
function TetMark() {
  const thumbnail = useAppSelector(({ app }) => app.configSpecialPreBooking?.appConfig.banner?.thumbnail);
  return thumbnail?.uri ? (
    <FastImage source={thumbnail} resizeMode="contain" style={[styles.tet, thumbnail.style]} />
  ) : (
    <Animation name="animTetService" width={32} height={32} />
  );
}

export interface JobHeadProps {
  service?: { name: string; text: LocalizedText };
  /**
   * Read for the name only where service gives no text.
   */
  serviceText?: LocalizedText;
  /** Of services that belong to a group, and are not in the catalogue. */
  serviceIcon?: string;
  /** It is over: its object is without colours. */
  isGrey?: boolean;
  /** Ends the test ids. */
  description?: string;
  /**
   * Goes before isEco: with both set, the premium icon alone is drawn.
   */
  isPremium?: boolean;
  isEco?: boolean;
  /**
   * Adds its mark after the premium or eco icon and does not replace it.
   */
  isTetBooking?: boolean;
  second?: string | null;
  status: ReactNode;
  /** At the right edge. */
  action?: ReactNode;
}

/**
 * The three flags not named here are gathered in marks and draw the signs after the name. The
 * empty default of description keeps the test id at serviceName; without it the id would end in
 * the word undefined.
 */
export function JobHead({
  service,
  serviceText,
  serviceIcon,
  isGrey,
  description = '',
  second,
  status,
  action,
  ...marks
}: JobHeadProps) {
  const { locale } = useTranslations();
  return (
    <BlockView row horizontal style={styles.head}>
      <ServiceTile name={service?.name} ownIcon={serviceIcon} isGrey={isGrey} />
      <BlockView flex gap={THEME.MARGIN.tiny2}>
        <BlockView row horizontal gap={THEME.MARGIN.tiny3}>
          <CText bold flexShrink size={16} numberOfLines={2} testID={`serviceName${description}`}>
            {getTextWithLocale(service?.text ?? serviceText, locale)}
          </CText>
          {marks.isPremium ? (
            <Icon name="iconPremiumOptional" size={18} />
          ) : marks.isEco ? (
            <Icon name="icEco" size={18} testID="iconEcoSub" />
          ) : null}
          {marks.isTetBooking ? <TetMark /> : null}
        </BlockView>
        {status}
        <Detail>{second}</Detail>
      </BlockView>
      {action}
    </BlockView>
  );
}

/**
 * Rows are keyed by their place, since two lines may carry the same text and a row keeps no state.
 * An icon with colours of its own gets no tint; any other takes the colour of its line, or else
 * the grey. A line without an icon gets an empty space of 24 points, so that its text stays in the
 * column of the others.
 */
export const JobLines = ({ lines, testID }: { lines: readonly Line[]; testID?: string }) => (
  <BlockView style={styles.lines} testID={testID}>
    {lines.map(({ icon, isIconColored, text, color, isBold, testID: id }, index) => (
      <BlockView key={index} row gap={THEME.MARGIN.small3}>
        {icon ? (
          <Icon name={icon} size={24} color={isIconColored ? undefined : (color ?? THEME.COLOR.black3)} />
        ) : (
          <BlockView width={24} />
        )}
        <CText flex bold={isBold} color={color} numberOfLines={3} testID={id} style={styles.text}>
          {text}
        </CText>
      </BlockView>
    ))}
  </BlockView>
);

export interface JobCardProps {
  head: ReactNode;
  lines: readonly Line[];
  /** Who comes, or what is waited for. */
  foot?: ReactNode;
  /** What can be pressed apart from the card. */
  actions?: ReactNode;
  borderColor?: string;
  /**
   * Left out, the same content stands in a plain view that does not react to presses.
   */
  onPress?: () => void;
  testIDs?: { frame?: string; area?: string; lines?: string };
}

/**
 * Head, lines and foot form the area that can be pressed. The actions are drawn beside that area
 * and not inside it, so pressing one of them does not also call onPress.
 */
export function JobCard({ head, lines, foot, actions, borderColor, onPress, testIDs }: JobCardProps) {
  const content = (
    <>
      {head}
      <JobLines lines={lines} testID={testIDs?.lines} />
      {foot}
    </>
  );
  return (
    <BlockView style={[styles.card, borderColor ? { borderColor } : null]} testID={testIDs?.frame}>
      {onPress ? (
        <Touchable onPress={onPress} testID={testIDs?.area}>
          {content}
        </Touchable>
      ) : (
        <BlockView testID={testIDs?.area}>{content}</BlockView>
      )}
      {actions}
    </BlockView>
  );
}

/**
 * Shared by the head and the lines, which keeps the tile and the icons below it on one left edge.
 */
const EDGE = THEME.MARGIN.large;

const styles = StyleSheet.create({
  card: { ...cardStyle, overflow: 'hidden' },
  head: { paddingHorizontal: EDGE, paddingVertical: THEME.MARGIN.small3, gap: THEME.MARGIN.small3 },
  tile: {
    width: 48,
    height: 48,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  grey: { ...inactiveStyle, backgroundColor: THEME.COLOR.grey2 },
  object: { width: 32, height: 32 },
  tet: { width: 56, height: 19 },
  lines: {
    gap: THEME.MARGIN.tiny3,
    paddingHorizontal: EDGE,
    paddingVertical: THEME.MARGIN.small3,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
  },
  // Beside an icon of 24 points the first line stands in its middle.
  text: { marginTop: 1 },
});
