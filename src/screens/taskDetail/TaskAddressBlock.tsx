/*
 * Shows the task's place under a heading, by turning the task into a place with placeOf and
 * handing it to PlaceCard. TaskDetail uses it where the service's own detail names no other part
 * for the place.
 */
import { BlockView } from '@/components/layout/BlockView';
import { PlaceCard } from '@/components/locations/PlaceCard';
import { placeOf } from '@/lib/places/place';
import type { Task } from '@/lib/records/task.ts';
import { useTranslations } from '@/lib/translations';
import { SectionTitle } from './SectionTitle';

/** Where the job is done, and who is there. */
export function TaskAddressBlock({ task }: { task: Task }) {
  const { t } = useTranslations();
  return (
    <BlockView>
      <SectionTitle text={t('LOCATION')} />
      <PlaceCard
        place={placeOf(task)}
        doorTitle={t('DETAIL_TASK.ADDRESS_DETAIL')}
        testIDs={{ address: 'address', contact: 'contact' }}
      />
    </BlockView>
  );
}
