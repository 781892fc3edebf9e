/*
 * Turns text props into a native text by way of the second style table. Texts that announce their
 * changes are drawn by LiveText instead.
 */
import { Text } from 'react-native';
import { Colors, FontsFamily } from '@/lib/constants/theme.ts';
import { THEME } from '@/lib/theme';
import { toViewProps } from '../layout/styleProps';
import { isLive, LiveText } from './LiveText';
import { type CTextV2Props, headingLevel, SECOND_STYLE } from './textStyle';

export type { CTextV2Props } from './textStyle';

/** The text of the screens of the second generation. */
export function CTextV2({
  color = Colors.gray03,
  size = THEME.FONT_SIZE.medium2,
  lineHeight = 1.5 * size,
  fontFamily = FontsFamily.regular,
  ...props
}: CTextV2Props) {
  const Words = isLive(props) ? LiveText : Text;
  // The defaults were taken out of props above, so they are put back for the table to write.
  const given = { ...props, color, size, lineHeight, fontFamily };
  return <Words {...headingLevel(props)} {...toViewProps(given, SECOND_STYLE)} />;
}
