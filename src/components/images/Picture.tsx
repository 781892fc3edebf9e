import type { ImageStyle, StyleProp } from 'react-native';
import { type PictureName, pictures } from '@/lib/built/pictures';
import { Image } from './NetImage';

export interface PictureProps {
  name: PictureName;
  /** One is enough, the other follows the picture's shape. Both left out: its own size. */
  width?: number;
  height?: number;
  /** What it tells; without a label screen readers pass over it. */
  label?: string;
  /** For pictures in a box of another shape; they fit inside unless told otherwise. */
  fit?: 'contain' | 'cover' | 'fill';
  tintColor?: string;
  style?: StyleProp<ImageStyle>;
  testID?: string;
}

/** A picture that comes with the app. Its file loads when it is first shown. */
export function Picture({ name, width, height, label, fit = 'contain', tintColor, style, testID }: PictureProps) {
  const picture = pictures[name];
  const shape = picture.width / picture.height;
  const box = {
    width: width ?? (height ?? picture.height) * shape,
    height: height ?? (width ?? picture.width) / shape,
  };
  return (
    <Image
      source={picture.source}
      contentFit={fit}
      tintColor={tintColor}
      style={[box, style]}
      testID={testID}
      // In the browser one of its two ways to draw knows only the second name.
      {...(label ? { alt: label, accessibilityLabel: label } : { alt: '', 'aria-hidden': true })}
    />
  );
}
