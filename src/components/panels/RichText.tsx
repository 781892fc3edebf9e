import type { StyleProp, TextStyle } from 'react-native';
import { CText } from '../text/CText';
import { Markdown } from '../text/Markdown';

const MARKS = /[*_`~[\]#>|]|^\s*(-|\d+\.)\s|\n/m;

/** A text that may hold markdown. Most hold none: they need not wait for the renderer. */
export const RichText = ({ text, style, testID }: { text: string; style?: StyleProp<TextStyle>; testID?: string }) =>
  MARKS.test(text) ? (
    <Markdown text={text} textStyle={style} paragraphStyle={style} testID={testID} />
  ) : (
    <CText testID={testID} style={style}>
      {text}
    </CText>
  );
