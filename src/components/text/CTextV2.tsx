import { Text } from 'react-native';
import { toViewProps } from '../layout/styleProps';
import { type CTextV2Props, headingLevel, SECOND_STYLE } from './textStyle';

export type { CTextV2Props } from './textStyle';

/** The text of the screens of the second generation. */
export const CTextV2 = (props: CTextV2Props) => <Text {...headingLevel(props)} {...toViewProps(props, SECOND_STYLE)} />;
