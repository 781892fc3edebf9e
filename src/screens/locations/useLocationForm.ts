import { useState } from 'react';
import { go } from '@/lib/navigation';
import type { Place } from '@/lib/places/place';
import { useTranslations } from '@/lib/translations';
import type { MapParams } from '../address/feature';
import type { LocationFormProps } from './LocationForm';
import { withMapPlace } from './place';

/** The state of a form: the place so far. `map`: how the map asks for it. */
export function useLocationForm(
  first: Place,
  { title, ...map }: Pick<MapParams, 'title' | 'unlimited' | 'isForProfile'>,
): LocationFormProps {
  const { t } = useTranslations();
  const [place, setPlace] = useState(first);

  return {
    place,
    onChange: (changes) => setPlace((former) => ({ ...former, ...changes })),
    openMap: () =>
      go('Map', {
        title: title || t('CHOOSE_ADDRESS'),
        ...map,
        callback: (chosen: Place) => setPlace((former) => withMapPlace(former, chosen)),
      }),
  };
}
