/*
 * Puts a `CButton` into a white strip and gives it the look of a form's main button. Apart from
 * `styleButton`, props go straight to the button.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { THEME } from '@/lib/theme';
import { CButton, type CButtonProps } from '../buttons/CButton';
import { BlockView } from '../layout/BlockView';
import { fontFamilySetup } from '../text/textStyle';

export interface SubmitProps extends CButtonProps {
  /** Of the strip around the button. */
  styleButton?: StyleProp<ViewStyle>;
}

/** The button at the lower edge of a form. */
export const Submit = ({ styleButton, ...props }: SubmitProps) => (
  <BlockView isEdgeBottom style={[styles.strip, styleButton]}>
    <CButton titleStyle={styles.title} buttonStyle={styles.button} {...props} />
  </BlockView>
);
export default Submit;

/**
 * A caller's `titleStyle` or `buttonStyle` replaces the one here whole: `{ marginTop: 8 }` alone
 * would lose the height of 56.
 */
const styles = StyleSheet.create({
  strip: { paddingTop: THEME.MARGIN.tiny, backgroundColor: THEME.COLOR.white },
  title: { fontWeight: '600', fontFamily: fontFamilySetup.montserratBold, fontSize: 16 },
  button: { minHeight: 56, borderRadius: 15, marginHorizontal: 16 },
});
