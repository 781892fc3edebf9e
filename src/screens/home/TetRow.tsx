import { type ImageStyle, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { MarqueeText } from '@/components/blocks/MarqueeText';
import { Touchable } from '@/components/buttons/Touchable';
import { Animation } from '@/components/images/Animation';
import { FastImage } from '@/components/images/FastImage';
import { BlockView } from '@/components/layout/BlockView';
import { serviceLabel } from '@/components/services/serviceTexts';
import { isTablet } from '@/lib/device/device';
import { go, hasScreen } from '@/lib/navigation';
import type { SpecialPreBooking } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { refuseDisabled } from '@/state/booking/booking';
import { useAppDispatch, useAppSelector } from '@/state/store';

interface TetTileProps {
  service: Service;
  badge?: SpecialPreBooking['appConfig']['iconSpecialBooking'];
}

function TetTile({ service, badge }: TetTileProps) {
  const { locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { width: window } = useWindowDimensions();
  const width = Math.floor((window - 32) / (isTablet() ? 6 : 3.5));
  const badgeWidth = Math.round(window / 7);
  const { _id: serviceId, name: serviceName } = service;
  const open = () => {
    if (dispatch(refuseDisabled())) return;
    go('IntroTet', { serviceId, serviceName, isTet: true });
  };
  return (
    <Touchable onPress={open} testID={`homeTet${serviceName}`} style={[styles.tile, { width }]}>
      <FastImage source={{ uri: service.icon }} style={{ width: width / 2, height: width / 2 }} />
      <BlockView testID={`Home_postTaskServiceTet${serviceName}`}>
        <MarqueeText text={serviceLabel(service, locale)} containerWidth={width} style={styles.label} />
      </BlockView>
      <BlockView style={styles.badge}>
        {badge?.uri ? (
          <FastImage
            source={{ uri: badge.uri }}
            style={[{ width: badgeWidth, height: badgeWidth / 3 }, badge.style as ImageStyle]}
          />
        ) : (
          <Animation name="animTetService" width={26} />
        )}
      </BlockView>
    </Touchable>
  );
}

/** Services that can be booked ahead for the days around the Lunar New Year. */
export function TetRow() {
  const event = useAppSelector(AppSelector.configSpecialPreBooking);
  const services = useAppSelector(AppSelector.services).filter(({ isTet }) => isTet);
  if (!event || services.length === 0 || !hasScreen('IntroTet')) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {services.map((service) => (
        <TetTile key={service._id} service={service} badge={event.appConfig.iconSpecialBooking} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: THEME.MARGIN.medium2, paddingTop: THEME.MARGIN.large },
  tile: { alignItems: 'center', gap: THEME.MARGIN.small2 },
  label: { fontSize: 12, textAlign: 'center' },
  badge: { position: 'absolute', top: 0, right: 0 },
});
