import { StyleSheet, useWindowDimensions } from 'react-native';
import { THEME } from '@/lib/theme';
import { Picture, type PictureProps } from '../images/Picture';
import { CText, type CTextProps } from '../text/CText';
import { Screen, type ScreenFrameProps } from './Screen';

interface MessageScreenProps extends Omit<ScreenFrameProps, 'contentStyle' | 'scroll'> {
  picture: PictureProps['name'];
  heading: string;
  /** How the heading differs: a warning is red and read out at once. */
  headingProps?: Partial<CTextProps>;
}

/** A page that has one thing to say: a picture, a heading, a few words, and what comes next in the bar. */
export function MessageScreen({ picture, heading, headingProps, children, ...screen }: MessageScreenProps) {
  const { height } = useWindowDimensions();
  return (
    <Screen {...screen} contentStyle={styles.page}>
      <Picture name={picture} width={Math.min(260, 0.3 * height)} />
      <CText
        bold
        center
        role="heading"
        aria-level={screen.title ? 2 : 1}
        size={THEME.FONT_SIZE.big_2}
        {...headingProps}
      >
        {heading}
      </CText>
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', gap: THEME.MARGIN.medium2, paddingTop: 0 },
});
