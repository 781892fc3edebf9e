import { StyleSheet } from 'react-native';
import { Colors, FontsFamily } from '@/lib/constants/theme.ts';
import { THEME } from '@/lib/theme';
import { CustomMarkDown, type CustomMarkDownProps } from '../text/CustomMarkDown';

/**
 * The same for screens of the second generation.
 * @deprecated No screen uses it.
 */
export const CustomMarkDownV2 = ({ containerStyles, ...props }: Omit<CustomMarkDownProps, 'numberOfLines'>) => (
  <CustomMarkDown {...props} containerStyles={[styles.text, containerStyles]} />
);

const styles = StyleSheet.create({
  text: { fontFamily: FontsFamily.regular, color: Colors.gray01, fontSize: THEME.FONT_SIZE.medium2, lineHeight: 24 },
});
