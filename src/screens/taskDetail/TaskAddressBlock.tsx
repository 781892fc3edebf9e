import { BlockView } from '@/components/layout/BlockView';
import { PlaceCard } from '@/components/locations/PlaceCard';
import type { Task } from '@/lib/records/task.ts';
import { useTranslations } from '@/lib/translations';
import { SectionTitle } from './SectionTitle';

/** Where the job is done, and who is there. */
export function TaskAddressBlock({ task }: { task: Task }) {
  const { t } = useTranslations();
  const { shortAddress, address, description, contactName, countryCode, phone } = task;
  return (
    <BlockView>
      <SectionTitle text={t('LOCATION')} />
      <PlaceCard
        place={{ shortAddress, address, description, contact: contactName, countryCode, phoneNumber: phone }}
        doorTitle={t('DETAIL_TASK.ADDRESS_DETAIL')}
        testIDs={{ address: 'address', contact: 'contact' }}
      />
    </BlockView>
  );
}
