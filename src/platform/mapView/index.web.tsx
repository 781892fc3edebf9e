/*
 * Puts the drawn map into a div and loads its module only once the view is mounted. A place asked
 * for before that waits in a ref and becomes the map's start; later ones move the map directly.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { MapPoint } from '../maps';
import type { MapViewProps } from './types';

export type { MapViewHandle, MapViewProps } from './types';

export const hasMap: boolean = true;

type DrawnMap = ReturnType<typeof import('./drawnMap').drawMap>;

/** A drawn town to move about in, as large as the box around it. */
export function MapView({ ref, start, label, isCovered, onMove, onRest }: MapViewProps) {
  const container = useRef<HTMLDivElement>(null);
  const map = useRef<DrawnMap>(null);
  /** Asked for before the map was there. */
  const wanted = useRef<MapPoint>(null);
  useImperativeHandle(ref, () => ({
    moveTo: (point) => {
      wanted.current = point;
      // A jump carries no input event, so neither onMove nor onRest is told of it.
      map.current?.jumpTo({ center: [point.longitude, point.latitude], zoom: 16 });
    },
  }));

  // The map is made once but calls these, which reach the handlers of the latest render.
  const moved = useEffectEvent(() => onMove?.());
  const rested = useEffectEvent((center: MapPoint) => onRest(center));
  const begin = useEffectEvent((draw: typeof import('./drawnMap').drawMap) => {
    if (!container.current) return;
    map.current = draw(container.current, wanted.current ?? start, label, {
      onMove: moved,
      onRest: rested,
    });
  });
  useEffect(() => {
    // The import may settle after the cleanup. Where React's strict mode mounts twice, the
    // container is there again by then and would get two maps.
    let isGone = false;
    void import('./drawnMap').then(({ drawMap }) => {
      if (!isGone) begin(drawMap);
    });
    return () => {
      isGone = true;
      map.current?.remove();
      map.current = null;
    };
  }, []);

  return <div ref={container} inert={isCovered} style={{ position: 'absolute', inset: 0 }} />;
}
