import type { ImageStyle, StyleProp } from 'react-native';
import { CachedImage, type CachedImageProps, isAddress } from './CachedImage';

export { CachedImage as Image } from './CachedImage';

const isUsable = (uri: string | null | undefined): boolean => Boolean(uri && /http|file/.test(uri));

/** A picture that may come from the network; the app's placeholder where the address is missing or unusable. */
export function FastImage({ source, ...props }: CachedImageProps) {
  const isMissing = !source || (isAddress(source) && !isUsable(source.uri));
  return <CachedImage source={isMissing ? 'placeholder.png' : source} {...props} />;
}

interface IconImageProps extends Pick<CachedImageProps, 'source' | 'label'> {
  size?: number;
  color?: string;
  style?: StyleProp<ImageStyle>;
}

/** A small picture in one colour. */
export const IconImage = ({ source, size = 24, color, style, label }: IconImageProps) => (
  <CachedImage source={source} tintColor={color} style={[{ width: size, height: size }, style]} label={label} />
);
