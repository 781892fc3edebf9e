import { Touchable, type TouchableProps } from '@/components/buttons/Touchable';
import { type AppImageSource, CachedImage } from '@/components/images/CachedImage';

export interface PictureButtonProps extends TouchableProps {
  source: AppImageSource;
  size?: number;
}

/** A small round control of a game, as the campaign draws it. */
export const PictureButton = ({ source, size = 40, ...press }: PictureButtonProps) => (
  <Touchable hitSlop={(44 - size) / 2} {...press}>
    <CachedImage source={source} style={{ width: size, height: size }} />
  </Touchable>
);
