import { useState } from 'react';
import { go } from '@/lib/navigation';
import type { Place } from '@/lib/places/place';
import { useTranslations } from '@/lib/translations';
import type { LocationFormProps } from './LocationForm';
import { withMapPlace } from './place';

/**
 * The state of a form: the place so far.
 * With `unlimited` the place may lie where the service that is being booked does not go.
 * The map bears the `title`, where one says which place it is.
 */
export function useLocationForm(first: Place, unlimited: boolean, title?: string): LocationFormProps {
  const { t } = useTranslations();
  const [place, setPlace] = useState(first);

  return {
    place,
    onChange: (changes) => setPlace((former) => ({ ...former, ...changes })),
    openMap: () =>
      go('Map', {
        title: title || t('CHOOSE_ADDRESS'),
        unlimited,
        callback: (chosen: Place) => setPlace((former) => withMapPlace(former, chosen)),
      }),
  };
}
