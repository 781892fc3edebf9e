import { useState } from 'react';
import { go } from '@/lib/navigation';
import type { Place } from '@/lib/places/place';
import { useTranslations } from '@/lib/translations';
import type { LocationFormProps } from './LocationForm';
import { withMapPlace } from './place';

/**
 * The state of a form: the place so far, and whether a field still says that something is wrong.
 * With `unlimited` the place may lie where the service that is being booked does not go.
 * The map bears the `title`, where one says which place it is.
 */
export function useLocationForm(first: Place, unlimited: boolean, title?: string) {
  const { t } = useTranslations();
  const [place, setPlace] = useState(first);
  const [wrong, setWrong] = useState<Readonly<Record<string, boolean>>>({});

  const form: LocationFormProps = {
    place,
    onChange: (changes) => setPlace((former) => ({ ...former, ...changes })),
    onCheck: (field, isWrong) => setWrong((former) => ({ ...former, [field]: isWrong })),
    openMap: () =>
      go('Map', {
        title: title || t('CHOOSE_ADDRESS'),
        unlimited,
        callback(chosen: Place) {
          setPlace((former) => withMapPlace(former, chosen));
          setWrong((former) => ({ ...former, description: false, shortAddress: false }));
        },
      }),
  };
  return { form, isWrong: Object.values(wrong).some(Boolean) };
}
