/*
 * Turns a service record into the entry a shelf draws: picture, label, optional second line and
 * badge. The hook reads the language once and returns a plain function, which callers may run over
 * a list.
 */
import type { Service } from '@/lib/records/services.ts';
import { useTranslations } from '@/lib/translations';
import { serviceEntry } from '@/state/booking/services';
import { Animation } from '../images/Animation';
import { ServiceObject } from './ServiceObject';
import type { ShelfThing } from './Shelf';
import { serviceLabel } from './serviceLabel';

/** Writes a service as a thing of a shelf. */
export function useServiceThing(): (service: Service) => ShelfThing {
  const { t, locale } = useTranslations();
  return (service) => {
    // Found by the service's name, not read from the record. Without an entry or a sub name,
    // subLabel stays undefined and nothing is translated.
    const subName = serviceEntry(service.name)?.subName;
    return {
      key: service._id,
      label: serviceLabel(service, locale),
      subLabel: subName && t(subName).toLocaleLowerCase(locale),
      object: <ServiceObject icon={service.icon} />,
      badges: service.isNewService ? <Animation name="animNewService" width={26} /> : undefined,
    };
  };
}
