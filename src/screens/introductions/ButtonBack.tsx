/*
 * Draws a back button whose picture comes from the app or from an address. A press goes one step
 * back first and then runs the optional callback.
 */
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { type PictureName, pictures } from '@/lib/built/pictures';
import { HIT_SLOP } from '@/lib/constants/theme.ts';
import { goBack } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

interface ButtonBackProps {
  /** The address of its picture, or the name of one of the app's. */
  iconBack?: string;
  style?: StyleProp<ImageStyle>;
  /** Called after the step back, and where there is none. */
  callback?: () => void;
}

export function ButtonBack({ iconBack, style, callback }: ButtonBackProps) {
  const { t } = useTranslations();
  const press = () => {
    goBack();
    callback?.();
  };
  // A name found among the app's pictures is passed on as it is, and other text is taken for an
  // address. Without a name, or with an empty one, no picture is drawn, but the button itself is
  // still there and can be pressed.
  const source = iconBack && (iconBack in pictures ? (iconBack as PictureName) : { uri: iconBack });
  return (
    <Touchable aria-label={t('BTN_BACK')} hitSlop={HIT_SLOP.M} onPress={press} testID="btnBackIntro">
      {source ? <CachedImage source={source} style={[styles.picture, style]} /> : null}
    </Touchable>
  );
}

/**
 * The caller's style comes after this one in the list, so it can override the size and the margin.
 */
const styles = StyleSheet.create({ picture: { width: 32, height: 32, marginLeft: THEME.MARGIN.small2 } });
