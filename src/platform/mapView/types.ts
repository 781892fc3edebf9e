import type { Ref } from 'react';
import type { MapPoint } from '../maps';

export interface MapViewHandle {
  /** Shows another place. Not told as a move of the customer's. */
  moveTo(point: MapPoint): void;
}

export interface MapViewProps {
  ref?: Ref<MapViewHandle>;
  /** The centre at first. */
  start: MapPoint;
  label: string;
  /** Something lies over it: neither keys nor screen readers get there. */
  isCovered?: boolean;
  /** A picture of the place, which never moves. Many of them fit on one screen. */
  isStill?: boolean;
  /** The customer's hand takes the map. */
  onMove?: () => void;
  /** And lets it come to rest here. */
  onRest: (center: MapPoint) => void;
}

/** Degrees from the lower to the upper edge: some streets around. */
export const SPAN = 0.0099;
