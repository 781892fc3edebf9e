import type { StyleProp, TextStyle } from 'react-native';
import { CText } from '../text/CText';
import { Markdown } from '../text/Markdown';

const MARKS = /[*_`~[\]#>|]|^\s*(-|\d+\.)\s|\n/m;

/** As it is read out: no stars around bold words, of a link its words alone. */
export const withoutMarks = (text: string): string => text.replace(/\[([^\]]*)\]\([^)]*\)|[*_`~]+/g, '$1');

/** A text that may hold markdown. Most hold none: they need not wait for the renderer. */
export const RichText = ({ text, style, testID }: { text: string; style?: StyleProp<TextStyle>; testID?: string }) =>
  MARKS.test(text) ? (
    <Markdown text={text} textStyle={style} paragraphStyle={style} testID={testID} />
  ) : (
    <CText testID={testID} style={style}>
      {text}
    </CText>
  );
