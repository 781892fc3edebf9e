/*
 * Fills the space it is given with a picture above one centred, bold line: the translated notice,
 * unless the caller passes a non-empty `title`.
 */
import { type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

export interface NotSupportCityPageProps {
  /** Finished words, where the usual ones say too little. */
  title?: string;
  style?: StyleProp<ViewStyle>;
  /**
   * Laid over the inner white block's own styles, so it wins, for instance over the top padding of
   * 48.
   */
  contentContainerStyle?: StyleProp<ViewStyle>;
}

/** In place of a service's choices, where it isn't offered at the address. */
export function NotSupportCityPage({ title, style, contentContainerStyle }: NotSupportCityPageProps) {
  const { t } = useTranslations();
  // Two fifths of the window's width, 156 on a width of 390. The hook renders anew when the window
  // changes, so the square follows a rotation.
  const side = useWindowDimensions().width / 2.5;
  return (
    <BlockView flex backgroundColor={THEME.BG_COLOR} style={style}>
      <BlockView flex backgroundColor={THEME.COLOR.white} style={[styles.content, contentContainerStyle]}>
        <Picture name="iconNotSupportCity" width={side} height={side} />
        <CText bold center size={THEME.FONT_SIZE.medium2}>
          {title || t('CONTENT_NOT_SUPPORT_CITY')}
        </CText>
      </BlockView>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: THEME.MARGIN.large2, paddingTop: 48, paddingHorizontal: THEME.MARGIN.large3 },
});
