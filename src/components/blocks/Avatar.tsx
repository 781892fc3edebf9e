/*
 * Draws a tasker's picture with an optional frame and favourite mark, and the customer's own
 * picture with an optional badge. Both take their image from `getAvatar` and derive their other
 * measures from `size`: box and frame in the first, corner radius and badge in the second. Neither
 * keeps any state, so what is drawn follows from the props, the translations and the theme.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { DeviceHelper } from '@/lib/device/device';
import type { SettingSystem } from '@/lib/records/foundation.ts';
import { getAvatar, getColorRank } from '@/lib/rules/people';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { type CachedImageProps } from '../images/CachedImage';
import { FastImage } from '../images/FastImage';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

export interface AvatarProps {
  avatar?: string | null;
  /**
   * Width and height of the photo itself; the box around it is 1.3 times as high.
   */
  size?: number;
  /**
   * Chooses the `premium` frame address. Without one, a premium tasker still gets the app's own
   * frame image.
   */
  isPremiumTasker?: boolean;
  /**
   * Adds a heart when `size` is below 64, and the written word from 64 on.
   */
  isFavouriteTasker?: boolean;
  /** Addresses of frames, for premium taskers and for all others. */
  avatarFrameSettings?: { premium?: string; default?: string } | null;
  /** Ends the test ids. */
  index?: number;
  /**
   * Applies to the photo and to the frame alike.
   */
  resizeMode?: CachedImageProps['resizeMode'];
  /**
   * Comes last in the style list, so it can override the height and radius of the box.
   */
  containerStyle?: StyleProp<ViewStyle>;
}

/** On smaller faces the word would hide the chin. */
const ROOM_FOR_TAG = 64;

/** A tasker's picture. Its box has room for a frame, with or without one. */
export function Avatar({
  avatar,
  size = 80,
  isPremiumTasker,
  isFavouriteTasker,
  avatarFrameSettings,
  index = 0,
  resizeMode = 'cover',
  containerStyle,
}: AvatarProps) {
  const { t } = useTranslations();
  const address = avatarFrameSettings?.[isPremiumTasker ? 'premium' : 'default'];
  // An address from the settings wins. Without one, a premium tasker gets the named image and all
  // others get no frame, which also brings back the white edge of the photo.
  const frame = address ? { uri: address } : isPremiumTasker ? 'imgBgAvatarPremium' : null;
  // The default size of 80 gives 104. The frame uses this rounded value while the box height stays
  // unrounded: a size of 36 gives 47 here and 46.8 there.
  const room = Math.round(1.3 * size);
  // The fixed radius of 180 makes a full circle for sizes up to 360. The white edge is left out
  // under a frame.
  const photo = (
    <FastImage
      source={getAvatar(avatar)}
      resizeMode={resizeMode}
      style={[{ width: size, height: size, borderRadius: 180 }, frame ? null : styles.edge]}
    />
  );
  // Later children lie on top: the frame fills the square over the photo, and the heart or tag
  // covers both. Putting the frame first would hide it behind the face.
  return (
    <BlockView center style={[{ height: 1.3 * size, borderRadius: room }, containerStyle]}>
      {frame ? (
        <BlockView center square={room} testID="avatarFrame">
          {photo}
          <FastImage
            source={frame}
            resizeMode={resizeMode}
            testID={`bgAvatarPremium_${index}`}
            style={StyleSheet.absoluteFill}
          />
        </BlockView>
      ) : (
        photo
      )}
      {isFavouriteTasker && size < ROOM_FOR_TAG ? (
        <BlockView
          center
          round={20}
          backgroundColor={THEME.COLOR.white}
          role="img"
          aria-label={t('FAVORITE')}
          testID={`bgFavouriteTasker_${index}`}
          style={styles.heart}
        >
          <Icon name="heart-fill" size={16} color={THEME.COLOR.red} />
        </BlockView>
      ) : isFavouriteTasker ? (
        <BlockView testID={`bgFavouriteTasker_${index}`} style={styles.tag}>
          <CText bold size={THEME.FONT_SIZE.tiny} color={THEME.COLOR.white} numberOfLines={1}>
            {t('FAVORITE')}
          </CText>
        </BlockView>
      ) : null}
    </BlockView>
  );
}

export interface AvatarProfileProps {
  url?: string | null;
  size?: number;
  /**
   * Without it the picture gets the role 'none' and no label.
   */
  onPress?: () => void;
  /** Without it no badge is drawn. */
  settingSystem?: Pick<SettingSystem, 'rankSetting'> | null;
  /**
   * May be missing, or lack a name; `getColorRank` then gets undefined as the rank.
   */
  rankInfo?: { rankName?: string } | null;
}

/**
 * Default size, worked out once when the module loads, so a later change of the window's width
 * doesn't alter it. A width of 390 gives 65.
 */
const SIXTH = Math.round(DeviceHelper.WINDOW.WIDTH / 6);

/** The customer's own picture, with a badge in the colour of the tier. */
export function AvatarProfile({ url, size = SIXTH, onPress, settingSystem, rankInfo }: AvatarProfileProps) {
  const { t } = useTranslations();
  // The badge grows with the picture: a size of 65 gives a glyph of 13 and a circle of 1.7 × 13 =
  // 22.1 around it.
  const glyph = Math.round(size / 5);
  return (
    <Touchable
      onPress={onPress}
      {...(onPress ? { 'aria-label': t('AVATAR_PROFILE') } : { role: 'none' })}
      style={{ width: size, height: size }}
    >
      <FastImage
        source={getAvatar(url)}
        resizeMode="cover"
        style={{ width: size, height: size, borderRadius: size / 2 }}
      />
      {settingSystem ? (
        <BlockView
          absolute
          center
          positionRight={0}
          positionBottom={0}
          round={1.7 * glyph}
          backgroundColor={getColorRank(rankInfo?.rankName, settingSystem)}
        >
          <Icon name="zupoint" size={glyph} color={THEME.COLOR.white} />
        </BlockView>
      ) : null}
    </Touchable>
  );
}

/**
 * The heart sits in the lower right corner, while the tag is centred at the bottom. Both are
 * positioned absolutely, so they take no room from the photo.
 */
const styles = StyleSheet.create({
  edge: { borderWidth: 1, borderColor: THEME.COLOR.white },
  heart: { position: 'absolute', bottom: THEME.MARGIN.tiny, right: 0 },
  tag: {
    position: 'absolute',
    bottom: THEME.MARGIN.tiny,
    alignSelf: 'center',
    paddingHorizontal: 8,
    paddingVertical: 1,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.COLOR.red,
  },
});
