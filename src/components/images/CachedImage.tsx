/*
 * Draws one picture from a name or an address, after sorting the source by its kind. An icon name
 * goes to the vector icon. Otherwise a picture with children becomes a box that holds both, and
 * what is left goes to the network image, or to React Native's own image on one phone model. The
 * icon check comes first because toFile knows only picture names and addresses.
 */
import type { ImageProps } from 'expo-image';
import type { ReactNode } from 'react';
import { type ImageStyle, Image as PlainImage, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type IconName, icons } from '@/lib/built/icons';
import { type PictureName, pictures } from '@/lib/built/pictures';
import { isAndroid, platformConstant } from '@/lib/device/device';
import { Icon } from './Icon';
import { Image } from './NetImage';

/** A picture or icon of the app by its name, or the address of one. */
export type AppImageSource = PictureName | IconName | { uri?: string | null };

export interface CachedImageProps
  extends Pick<ImageProps, 'onLoad' | 'onError' | 'placeholder' | 'placeholderContentFit' | 'transition'> {
  source?: AppImageSource | null;
  style?: StyleProp<ImageStyle>;
  resizeMode?: 'contain' | 'cover' | 'stretch';
  tintColor?: string;
  /** Drawn over the picture. */
  children?: ReactNode;
  /** What it tells; without a label screen readers pass over it. */
  label?: string;
  testID?: string;
}

const FIT = { contain: 'contain', cover: 'cover', stretch: 'fill' } as const;

/** This model's image cache shows empty boxes. */
const needsPlainView = isAndroid && /nexus 5x/i.test(platformConstant('Model'));

/**
 * Tells the shape only: { uri: null } passes too, so whoever needs a real address still has to
 * look at uri.
 */
export const isAddress = (source: CachedImageProps['source']): source is { uri?: string | null } =>
  typeof source === 'object' && source !== null && 'uri' in source;

const isIcon = (source: CachedImageProps['source']): source is IconName =>
  typeof source === 'string' && source in icons;

/**
 * An unknown name, a null source and an empty uri all end as undefined, so the image then gets no
 * source at all.
 */
const toFile = (source: CachedImageProps['source']) => {
  if (typeof source === 'string') return source in pictures ? pictures[source as PictureName].source : undefined;
  return source?.uri ? { uri: source.uri } : undefined;
};

/** Every picture of the app: kept in memory and on disk, fitted into its box unless told otherwise. */
export function CachedImage(props: CachedImageProps) {
  const { source, style, resizeMode = 'contain', tintColor, children, label, ...rest } = props;
  if (isIcon(source)) {
    const { width, height, tintColor: tint, ...box } = StyleSheet.flatten(style) ?? {};
    // Icon takes one side as a number, so the first numeric one counts: width '100%' with height
    // 32 gives 32. With none, Icon falls back to the icon's own size.
    const size = [width, height].find((side) => typeof side === 'number');
    const color = tintColor ?? (typeof tint === 'string' ? tint : undefined);
    return (
      <Icon name={source} size={size} color={color} label={label} style={box as ViewStyle} testID={props.testID} />
    );
  }
  // The outer box takes the style and the picture fills it. The inner call gets null as children,
  // which overrides those in props and ends the recursion after one step.
  if (children) {
    return (
      <View style={style as StyleProp<ViewStyle>}>
        <CachedImage {...props} style={StyleSheet.absoluteFill}>
          {null}
        </CachedImage>
        {children}
      </View>
    );
  }
  const reader = label ? { accessibilityLabel: label } : { alt: '', 'aria-hidden': true };
  if (needsPlainView) {
    return (
      <PlainImage source={toFile(source)} resizeMode={resizeMode} tintColor={tintColor} style={style} {...reader} />
    );
  }
  return (
    <Image
      source={toFile(source)}
      contentFit={FIT[resizeMode]}
      tintColor={tintColor}
      style={style}
      {...rest}
      {...reader}
    />
  );
}
