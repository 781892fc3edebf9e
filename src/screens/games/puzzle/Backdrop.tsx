import { useWindowDimensions } from 'react-native';
import { CachedImage } from '@/components/images/CachedImage';

/** The measures of a campaign's backgrounds, and how high their sideboard is. */
const DRAWN = { width: 390, height: 844, sideboard: 144 };

/** How much larger than drawn the background is on this window, so that it covers it. */
function useBackdropScale(): number {
  const { width, height } = useWindowDimensions();
  return Math.max(width / DRAWN.width, height / DRAWN.height);
}

/** Where the sideboard begins, from the lower edge. */
export const useSideboard = (): number => useBackdropScale() * DRAWN.sideboard;

/** The room in which the puzzle stands. What does not fit is cut at its upper edge and its sides. */
export function Backdrop({ uri }: { uri?: string }) {
  const window = useWindowDimensions();
  const scale = useBackdropScale();
  const [width, height] = [scale * DRAWN.width, scale * DRAWN.height];
  return (
    <CachedImage
      source={{ uri }}
      resizeMode="cover"
      style={{ position: 'absolute', bottom: 0, left: (window.width - width) / 2, width, height }}
    />
  );
}
