/*
 * Keeps the place being edited and returns it with the two ways to change it: typed fields and a
 * choice on the map.
 */
import { useState } from 'react';
import { go, type RouteParams } from '@/lib/navigation';
import type { Place } from '@/lib/places/place';
import { useTranslations } from '@/lib/translations';
import type { LocationFormProps } from './LocationForm';
import { withMapPlace } from './place';

/** The state of a form: the place so far. `map`: how the map asks for it. */
export function useLocationForm(
  first: Place,
  { title, ...map }: Pick<NonNullable<RouteParams['Map']>, 'title' | 'unlimited' | 'isForProfile'>,
): LocationFormProps {
  const { t } = useTranslations();
  // `first` counts on the first render only; a later value is ignored.
  const [place, setPlace] = useState(first);

  return {
    place,
    onChange: (changes) => setPlace((former) => ({ ...former, ...changes })),
    openMap: () =>
      go('Map', {
        title: title || t('CHOOSE_ADDRESS'),
        ...map,
        // Runs later, from the map, so it builds on the place of that moment.
        callback: (chosen: Place) => setPlace((former) => withMapPlace(former, chosen)),
      }),
  };
}
