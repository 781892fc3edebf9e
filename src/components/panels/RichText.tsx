import type { StyleProp, TextStyle } from 'react-native';
import { CText } from '../text/CText';
import { Markdown, type MarkdownProps } from '../text/Markdown';

const MARKS = /[*_`~[\]#>|]|^\s*(-|\d+\.)\s|\n/m;

/** As it is read out: no stars around bold words, of a link its words alone. */
export const withoutMarks = (text: string): string => text.replace(/\[([^\]]*)\]\([^)]*\)|[*_`~]+/g, '$1');

interface RichTextProps extends Pick<MarkdownProps, 'text' | 'onLinkPress' | 'testID'> {
  style?: StyleProp<TextStyle>;
}

/** A text that may hold markdown. Most hold none: they need not wait for the renderer. */
export const RichText = ({ text, style, testID, onLinkPress }: RichTextProps) =>
  MARKS.test(text) ? (
    <Markdown text={text} textStyle={style} paragraphStyle={style} onLinkPress={onLinkPress} testID={testID} />
  ) : (
    <CText testID={testID} style={style}>
      {text}
    </CText>
  );
