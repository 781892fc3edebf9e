/*
 * Draws a MapLibre map from generated streets instead of a provider's tiles. Loading the module
 * already acts on the page: it sets the worker's address and adds the style rules, so it needs a
 * document. After each move the town is made anew around the centre, while the callbacks hear only
 * of moves that an input event caused. The caller owns the returned map and has to remove it.
 */
import { type GeoJSONSource, type LineLayerSpecification, Map as MapLibre, setWorkerUrl } from 'maplibre-gl';
import type { MapPoint } from '../maps';
import { townAround } from './streets';

setWorkerUrl('/vendor/maplibre-gl-worker.mjs');

// What a map without controls needs of the library's style sheet, which would load with the page. The last rule tells
// the library that it is there.
const RULES = `
.maplibregl-map { overflow: hidden }
.maplibregl-canvas { position: absolute; left: 0; top: 0; outline-offset: -2px }
.maplibregl-canvas-container { cursor: grab; user-select: none; touch-action: none }
.maplibregl-canvas-container:active { cursor: grabbing }
.maplibregl-control-container { display: none }
.maplibregl-canary { background-color: salmon }`;
document.head.append(Object.assign(document.createElement('style'), { textContent: RULES }));

const GROUND = '#F6F3EF';
const WATER = '#D5DEF2';
const PARK = '#DFF0E2';

/**
 * With base 2 the width grows as the ground does when zooming: the river goes from 22 at zoom 14
 * to 352 at 18, twice as wide at each level. A street at 16 is 3 + 23 × 3/15 = 7.6 wide. The
 * colour is part of the id because ids must differ and "wide" is drawn twice.
 */
const line = (kind: string, color: string, thin: number, thick: number): LineLayerSpecification => ({
  id: `${kind}-${color}`,
  type: 'line',
  source: 'town',
  filter: ['==', 'kind', kind],
  layout: { 'line-cap': 'round', 'line-join': 'round' },
  paint: { 'line-color': color, 'line-width': ['interpolate', ['exponential', 2], ['zoom'], 14, thin, 18, thick] },
});

const toPoint = ({ lat, lng }: { lat: number; lng: number }): MapPoint => ({ latitude: lat, longitude: lng });

interface Events {
  onMove: () => void;
  onRest: (center: MapPoint) => void;
}

export function drawMap(container: HTMLElement, start: MapPoint, label: string, { onMove, onRest }: Events) {
  // Layers are painted in this order. The white "wide" line lies on the broader coloured one and
  // leaves an edge of it on both sides, 1 at zoom 14 and 3 at 18.
  const map = new MapLibre({
    container,
    center: [start.longitude, start.latitude],
    zoom: 15,
    minZoom: 13.5,
    maxZoom: 18,
    dragRotate: false,
    pitchWithRotate: false,
    touchPitch: false,
    attributionControl: false,
    locale: { 'Map.Title': label },
    style: {
      version: 8,
      sources: { town: { type: 'geojson', data: townAround(start) } },
      layers: [
        { id: 'ground', type: 'background', paint: { 'background-color': GROUND } },
        { id: 'park', type: 'fill', source: 'town', filter: ['==', 'kind', 'park'], paint: { 'fill-color': PARK } },
        line('river', WATER, 22, 352),
        line('street', '#FFFFFF', 3, 26),
        line('wide', '#FFDDC5', 7, 44),
        line('wide', '#FFFFFF', 5, 38),
      ],
    },
  });
  map.touchZoomRotate.disableRotation();

  // Moves by hand carry the event that caused them.
  map.on('movestart', ({ originalEvent }) => originalEvent && onMove());
  // Runs after jumps by code too: the streets end a fixed number of blocks from their centre, so
  // they have to follow it.
  map.on('moveend', ({ originalEvent }) => {
    void map.getSource<GeoJSONSource>('town')?.setData(townAround(toPoint(map.getCenter())));
    if (originalEvent) onRest(toPoint(map.getCenter()));
  });
  return map;
}
