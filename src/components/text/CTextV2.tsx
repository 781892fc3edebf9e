import { Text } from 'react-native';
import { toViewProps } from '../layout/styleProps';
import { isLive, LiveText } from './LiveText';
import { type CTextV2Props, headingLevel, SECOND_STYLE } from './textStyle';

export type { CTextV2Props } from './textStyle';

/** The text of the screens of the second generation. */
export function CTextV2(props: CTextV2Props) {
  const Words = isLive(props) ? LiveText : Text;
  return <Words {...headingLevel(props)} {...toViewProps(props, SECOND_STYLE)} />;
}
