import { LazyPart } from '../loaded/LazyPart';
import type { AppImageSource } from './CachedImage';

export interface ImageZoomViewProps {
  images: readonly AppImageSource[];
  /** The position shown first. */
  imageIndex?: number;
  visible?: boolean;
  onRequestClose: () => void;
}

// Zooming brings the gesture library along, which no first screen needs.
const loadGallery = async () => ({ default: (await import('./ZoomGallery')).ZoomGallery });

/** Pictures over the whole screen, to swipe and to zoom. */
export const ImageZoomView = ({ visible, ...props }: ImageZoomViewProps) =>
  visible ? <LazyPart load={loadGallery} failed={null} {...props} /> : null;
