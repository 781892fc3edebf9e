import { Picture } from '@/components/images/Picture';
import { ServiceObject } from '@/components/services/ServiceObject';
import { Shelf } from '@/components/services/Shelf';
import { serviceLabel } from '@/components/services/serviceTexts';
import type { Settings } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { useTranslations } from '@/lib/translations';
import { homeServices } from './services';

interface ServiceGridProps {
  settings: Settings;
  onChoose: (service: Service) => void;
  onMore: () => void;
}

/** Seven services and the door to all of them. */
export function ServiceGrid({ settings, onChoose, onMore }: ServiceGridProps) {
  const { t, locale } = useTranslations();
  const tiles = homeServices(settings).map((service) => ({
    key: service._id,
    label: serviceLabel(service, locale),
    object: <ServiceObject icon={service.icon} />,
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
