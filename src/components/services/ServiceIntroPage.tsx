/*
 * Fills the window with a picture above and a white panel below, which holds the service's name,
 * its text and the start button. The panel takes a set share of the window's height and the
 * picture flexes into what is left. Nothing is remembered here: a press goes straight to the
 * caller's `onPress`.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { FastImage } from '../images/FastImage';
import { BlockView, useInsets } from '../layout/BlockView';
import { CText } from '../text/CText';

interface ServiceIntroPageProps {
  imageUrl?: string;
  serviceName: string;
  content: string;
  onPress: () => unknown;
}

/** A service in one picture, a few words and a button. */
export function ServiceIntroPage({ imageUrl, serviceName, content, onPress }: ServiceIntroPageProps) {
  const { t } = useTranslations();
  // Added to the panel's lower padding, so that the button stays clear of the system's bar at the
  // bottom edge.
  const { bottom } = useInsets();
  // Read by a hook, so the panel follows a rotation: a window 800 high gives it 312.
  const { height } = useWindowDimensions();
  return (
    <BlockView flex backgroundColor={THEME.BG_COLOR}>
      <BlockView flex style={styles.picture}>
        {imageUrl ? <FastImage source={{ uri: imageUrl }} resizeMode="cover" style={StyleSheet.absoluteFill} /> : null}
      </BlockView>
      <BlockView style={[styles.panel, { height: 0.39 * height, paddingBottom: bottom + THEME.MARGIN.medium2 }]}>
        <CText bold center size={THEME.FONT_SIZE.big} color={THEME.PRIMARY_COLOR}>
          {serviceName}
        </CText>
        <CText center flexShrink style={styles.content}>
          {content}
        </CText>
        <PrimaryButton title={t('INTRO_START_EXPERIENCE')} onPress={onPress} testID="btnIntroStart" />
      </BlockView>
    </BlockView>
  );
}

/**
 * The picture's negative margin draws it under the panel's rounded corners, which would otherwise
 * show the page's background.
 */
const styles = StyleSheet.create({
  picture: { marginBottom: -THEME.MARGIN.medium },
  panel: {
    gap: THEME.MARGIN.small3,
    padding: THEME.MARGIN.medium2,
    borderTopLeftRadius: 2 * THEME.BORDER_RADIUS,
    borderTopRightRadius: 2 * THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.white,
  },
  content: { flexGrow: 1, overflow: 'hidden' },
});
