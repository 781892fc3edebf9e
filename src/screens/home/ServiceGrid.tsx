/*
 * Lays out the home tab's service tiles, with one more at the end that opens the full list.
 * homeServices picks the services from the offered ones and the favorites in the settings, and a
 * press hands the whole service back to the parent.
 */
import { Picture } from '@/components/images/Picture';
import { Shelf } from '@/components/services/Shelf';
import { useServiceThing } from '@/components/services/useServiceThing';
import type { Service } from '@/lib/records/services.ts';
import { useTranslations } from '@/lib/translations';
import { useAppSelector } from '@/state/store';
import { homeServices } from './services';

interface ServiceGridProps {
  services: readonly Service[];
  onChoose: (service: Service) => void;
  onMore: () => void;
}

/** Seven services and the door to all of them. */
export function ServiceGrid({ services, onChoose, onMore }: ServiceGridProps) {
  const favouriteServices = useAppSelector(({ app }) => app.settings?.favouriteServices);
  const { t } = useTranslations();
  const toThing = useServiceThing();
  // The order of the spreads matters: what follows toThing overrides it. Badges are dropped from
  // each tile, and the subLabel stays only on a subscription.
  const tiles = homeServices({ services, favouriteServices }).map((service) => ({
    ...toThing(service),
    badges: undefined,
    // A favorite may be the one by the month.
    ...(!service.isSubscription && { subLabel: undefined }),
    onPress: () => onChoose(service),
    testID: `homeService${service.name}`,
  }));
  const more = {
    key: 'more',
    label: t('DISCOVER_VINDARO'),
    object: <Picture name="tileAllServices" />,
    onPress: onMore,
    testID: 'homeAllServices',
  };
  return <Shelf things={[...tiles, more]} />;
}
