import type { Service } from '@/lib/records/services.ts';
import { useTranslations } from '@/lib/translations';
import { Animation } from '../images/Animation';
import { ServiceObject } from './ServiceObject';
import type { ShelfThing } from './Shelf';
import { SERVICE_SUB_NAMES, serviceLabel } from './serviceTexts';

/** Writes a service as a thing of a shelf. */
export function useServiceThing(): (service: Service) => ShelfThing {
  const { t, locale } = useTranslations();
  return (service) => {
    const subName = SERVICE_SUB_NAMES[service.name];
    return {
      key: service._id,
      label: serviceLabel(service, locale),
      subLabel: subName && t(subName).toLocaleLowerCase(locale),
      object: <ServiceObject icon={service.icon} />,
      badges: service.isNewService ? <Animation name="animNewService" width={26} /> : undefined,
    };
  };
}
