import type { Ref } from 'react';
import { Animation } from '@/components/images/Animation';
import { CModal, type ModalHandle } from '@/components/panels/CModal';
import { ServiceObject } from '@/components/services/ServiceObject';
import { Shelf } from '@/components/services/Shelf';
import { SERVICE_SUB_NAMES, serviceLabel } from '@/components/services/serviceTexts';
import type { Service } from '@/lib/records/services.ts';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { singleServices } from './services';

export interface ModalChooseServiceProps {
  ref?: Ref<ModalHandle>;
  /** In place of all that the country offers. */
  services?: readonly Service[];
  onChooseService: (serviceId: string) => void;
  isTet?: boolean;
}

/** Every service of the country on one sheet. */
export function ModalChooseService({ ref, services, onChooseService, isTet }: ModalChooseServiceProps) {
  const { t, locale } = useTranslations();
  const offered = useAppSelector(AppSelector.services);
  const shown = services?.length ? services : singleServices(offered);
  const things = shown.map((service) => {
    const subName = SERVICE_SUB_NAMES[service.name];
    return {
      key: service._id,
      label: serviceLabel(service, locale),
      subLabel: subName && `(${t(subName)})`.toLocaleLowerCase(locale),
      object: <ServiceObject icon={service.icon} />,
      badges: (
        <>
          {isTet ? <Animation name="animTetService" width={26} height={26} /> : null}
          {service.isNewService ? <Animation name="animNewService" width={26} /> : null}
        </>
      ),
      onPress: () => onChooseService(service._id),
      testID: `modalChooseService${service.name}`,
      labelTestID: `Home_postTaskService${service.name}`,
    };
  });
  return (
    <CModal ref={ref} position="bottom" title={t('DISCOVER_VINDARO')}>
      <Shelf things={things} />
    </CModal>
  );
}
