import { useEffect, useState } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { pictures } from '@/lib/built/pictures';
import { ConfigHelpers } from '@/lib/device/build';
import { BlockView } from '../layout/BlockView';
import { CachedImage, type CachedImageProps, isAddress } from './CachedImage';
import { CacheImagesHelpers } from './shownImages';

const BOX = { width: 200, height: 200 };

/** A picture with the app's placeholder in its place until it is there. */
export function FastImageV2({ source, style = BOX, ...props }: CachedImageProps) {
  const placeholder = isAddress(source) ? pictures['placeholder.png'].source : undefined;
  return <CachedImage source={source || 'placeholder.png'} style={style} placeholder={placeholder} {...props} />;
}

const DEFAULT_HASH = 'LKN]Rv%2Tw=w]~RBVZRi};RPxuwH';
const DIGITS = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~';

/** The first digit tells how many colours a hash has, and so how long it is. */
export function isBlurHash(hash: string | undefined): hash is string {
  if (!hash || hash.length < 6 || [...hash].some((digit) => !DIGITS.includes(digit))) return false;
  const size = DIGITS.indexOf(hash.charAt(0));
  return hash.length === 4 + 2 * ((size % 9) + 1) * (Math.floor(size / 9) + 1);
}

export interface BlurHashImageProps extends CachedImageProps {
  blurhash?: string;
}

/** A picture that fades in over a blurred stand-in; an empty box when it can't be loaded. */
export function BlurHashImage({ blurhash, style = BOX, onError, children, ...props }: BlurHashImageProps) {
  const address = isAddress(props.source) ? props.source.uri : props.source;
  const [failed, setFailed] = useState<typeof address>();
  return (
    <BlockView overflow="hidden" style={style as ViewStyle}>
      {(!failed || failed !== address) && (
        <CachedImage
          {...props}
          style={StyleSheet.absoluteFill}
          placeholder={{ blurhash: isBlurHash(blurhash) ? blurhash : DEFAULT_HASH }}
          placeholderContentFit={blurhash ? undefined : 'cover'}
          transition={{ duration: 200, timing: 'ease-in', effect: 'cross-dissolve' }}
          onError={(event) => {
            setFailed(address);
            onError?.(event);
          }}
        />
      )}
      {children}
    </BlockView>
  );
}

/** A remote picture: blurred in the first time its address is shown, drawn at once every later time. */
export function CImageV2({ source, ...props }: BlurHashImageProps) {
  const uri = isAddress(source) ? source.uri : undefined;
  const [blursIn] = useState(() => Boolean(uri) && !ConfigHelpers.isE2ETesting && !CacheImagesHelpers.isExist(uri));
  useEffect(() => {
    if (uri) void CacheImagesHelpers.add(uri);
  }, [uri]);
  const Picture = blursIn ? BlurHashImage : FastImageV2;
  return <Picture source={source} {...props} />;
}
