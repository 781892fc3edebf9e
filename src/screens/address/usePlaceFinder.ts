import { useEffect, useState } from 'react';
import type { Place } from '@/lib/places/place';
import type { LookUpFailure } from '@/lib/places/places';
import { latest } from '@/lib/tools/latest';

export type Found = Place | LookUpFailure | null;

export const isPlace = (found: Found): found is Place => found !== null && !('error' in found);

/** Without a network the map's answer never came; else it knows of nothing there. */
export const isUnanswered = ({ error }: LookUpFailure): boolean =>
  typeof error === 'object' && error !== null && 'status' in error && error.status === 'NO_ANSWER';

/** The place under the pin. What was asked last counts, however late the others are answered. */
export function usePlaceFinder() {
  const [state, setState] = useState<{ found: Found; isLoading: boolean }>({ found: null, isLoading: false });
  const [ask] = useState(() => latest((lookUp: () => Promise<Found>) => lookUp()));
  useEffect(() => ask.cancel, [ask]);

  return {
    ...state,
    async find(lookUp: () => Promise<Found>): Promise<Found> {
      setState({ found: null, isLoading: true });
      const found = await ask(lookUp);
      if (found === undefined) return null;
      setState({ found, isLoading: false });
      return found;
    },
    /** The pin is on its way: what it stood on no longer counts. */
    leave(): void {
      ask.cancel();
      setState({ found: null, isLoading: true });
    },
    correct: (place: Place) => setState({ found: place, isLoading: false }),
  };
}
