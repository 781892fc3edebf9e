/*
 * Shows a row of Tet services that scrolls sideways, or nothing while the store has no event or no
 * service passes the filter. The row chooses the services and hands each tile the event's badge. A
 * tile works out its own width, finds out whether its introduction was read, and opens that
 * introduction when pressed. An image from the event goes before the tile's own badges, which are
 * a lantern once read and an animation until then.
 */
import { isSeasonOver } from '@/lib/dates/tetSeason';
import '@/components/booking/tetTexts';
import { type ImageStyle, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { MarqueeText } from '@/components/blocks/MarqueeText';
import { Touchable } from '@/components/buttons/Touchable';
import { Animation } from '@/components/images/Animation';
import { FastImage } from '@/components/images/FastImage';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { ServiceObject } from '@/components/services/ServiceObject';
import { Board, Standing } from '@/components/services/Shelf';
import { serviceLabel } from '@/components/services/serviceLabel';
import { CText } from '@/components/text/CText';
import { isTablet } from '@/lib/device/device';
import { go } from '@/lib/navigation';
import type { SpecialPreBooking } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { refuseDisabled } from '@/state/booking/booking';
import { isBookable, serviceRow } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';

const BADGE = 26;

interface TetTileProps {
  service: Service;
  badge?: SpecialPreBooking['appConfig']['iconSpecialBooking'];
}

function TetTile({ service, badge }: TetTileProps) {
  const { locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { width: window } = useWindowDimensions();
  // A phone has 3.5 tiles to the width: at 375 that is (375 - 32) / 3.5 = 98, so the fourth runs
  // past the edge. A tablet has 6: at 800 each is 128 wide.
  const width = Math.floor((window - 32) / (isTablet() ? 6 : 3.5));
  // Measured by the window, not the tile: 375 / 7 gives 54, and a third of that, 18, is the
  // height. The event's own style comes after these in the list and can override both.
  const badgeWidth = Math.round(window / 7);
  const { _id: serviceId, name: serviceName } = service;
  // A service without a row, or whose row has no introduction, counts as unread and keeps the
  // animation.
  const isRead = useAppSelector((state) => Boolean(serviceRow(serviceName)?.tetIntroduction?.isRead(state)));
  const open = () => {
    // Asked at the moment of the press, not while drawing. A truthy answer ends the press before
    // it navigates.
    if (dispatch(refuseDisabled())) return;
    go('IntroTet', { serviceId, serviceName, isTet: true });
  };
  return (
    <Touchable onPress={open} testID={`homeTet${serviceName}`} style={[styles.tile, { width }]}>
      <Standing>
        <ServiceObject icon={service.icon} />
      </Standing>
      <BlockView testID={`Home_postTaskServiceTet${serviceName}`}>
        <MarqueeText text={serviceLabel(service, locale)} containerWidth={width} style={styles.label} />
      </BlockView>
      <BlockView style={styles.badge}>
        {badge?.uri ? (
          <FastImage
            source={{ uri: badge.uri }}
            style={[{ width: badgeWidth, height: badgeWidth / 3 }, badge.style as ImageStyle]}
          />
        ) : isRead ? (
          <Picture name="lantern" width={BADGE} height={BADGE} />
        ) : (
          <Animation name="animTetService" width={BADGE} height={BADGE} />
        )}
      </BlockView>
    </Touchable>
  );
}

/** Services that can be booked ahead for the days around the Lunar New Year. */
export function TetRow() {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  // Used for the heading and for the content of the scroll view, so the two line up at rest. As
  // padding of the content it scrolls along, and tiles can pass right up to the screen's edge.
  const edge = { paddingHorizontal: Math.round(width * 0.05) };
  const event = useAppSelector(AppSelector.configSpecialPreBooking);
  // A service stays if it is marked `isTet`, can be booked by its name, and its season is not
  // over. One without booking dates has no season to be over and stays as well.
  const services = useAppSelector(AppSelector.services).filter(
    ({ isTet, name, tetBookingDates: dates }) =>
      isTet && isBookable(name) && !(dates && isSeasonOver(dates.bookTaskTime)),
  );
  // Comes after the hooks, so their order holds. Below it `event` is known to be there, which the
  // tiles' badge needs.
  if (!event || services.length === 0) return null;
  return (
    <BlockView gap={THEME.MARGIN.small3} padding={{ top: THEME.MARGIN.large }}>
      <BlockView style={edge}>
        <CText bold size={THEME.FONT_SIZE.large} role="heading" aria-level={2}>
          {t('TET.AHEAD')}
        </CText>
        <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
          {t('TET.AHEAD_WHY')}
        </CText>
      </BlockView>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={edge}>
        <BlockView row>
          <Board />
          {services.map((service) => (
            <TetTile key={service._id} service={service} badge={event.appConfig.iconSpecialBooking} />
          ))}
        </BlockView>
      </ScrollView>
    </BlockView>
  );
}

/**
 * The badge is taken out of the flow and laid over the tile's upper right corner, so its size does
 * not move the icon or the label.
 */
const styles = StyleSheet.create({
  tile: { alignItems: 'center' },
  label: { fontSize: 12, textAlign: 'center' },
  badge: { position: 'absolute', top: 0, right: THEME.MARGIN.small2 },
});
