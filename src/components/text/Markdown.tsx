/*
 * Offers markdown and HTML views whose renderer is imported only when one of them is first drawn.
 * While it loads, or if loading fails, Markdown shows its text as plain words; the HTML view names
 * no such fallback. MarkdownV2 and MarkdownList are Markdown with styles of their own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors, FontsFamily } from '@/lib/constants/theme.ts';
import { THEME } from '@/lib/theme';
import { BlockView, type BlockViewProps } from '../layout/BlockView';
import { LazyPart } from '../loaded/LazyPart';
import { CText } from './CText';
import type { CRenderHtmlProps, MarkdownProps } from './RenderedHtml';

export type { CRenderHtmlProps, MarkdownProps } from './RenderedHtml';

// The renderer is large and few screens need it: it loads with the first text that does.
const loadMarkdown = async () => ({ default: (await import('./RenderedHtml')).RenderedMarkdown });
const loadHtml = async () => ({ default: (await import('./RenderedHtml')).RenderedHtml });

/**
 * Takes out the bold marks and keeps only the label of a link: **Hi** [there](x) becomes Hi there.
 * For the asterisks the group is empty, so $1 writes nothing. Other markdown stays.
 */
const withoutMarks = (text: string) => text.replace(/\*\*|\[([^\]]*)\]\([^)]*\)/g, '$1');

/** Markdown in the app's fonts. */
export function Markdown({ testID, ...props }: MarkdownProps) {
  const plain = <CText style={[props.textStyle, props.paragraphStyle]}>{withoutMarks(props.text)}</CText>;
  return (
    <View testID={testID}>
      <LazyPart load={loadMarkdown} waiting={plain} failed={plain} {...props} />
    </View>
  );
}

/**
 * A caller's textStyle and linkStyle are laid over these, but a caller's strongStyle replaces the
 * one here as a whole.
 */
const V2 = StyleSheet.create({
  text: { fontFamily: FontsFamily.regular, fontSize: THEME.FONT_SIZE.medium2, lineHeight: 22 },
  strong: { fontFamily: FontsFamily.bold },
  link: { color: Colors.secondary },
});

/** The same for screens of the second generation. */
export const MarkdownV2 = ({ textStyle, linkStyle, ...props }: MarkdownProps) => (
  <Markdown strongStyle={V2.strong} {...props} textStyle={[V2.text, textStyle]} linkStyle={[V2.link, linkStyle]} />
);

/** HTML in the app's fonts; without scripts, and its links open only where links may lead. */
export const CRenderHtml = (props: CRenderHtmlProps) => <LazyPart load={loadHtml} {...props} />;

interface MarkdownListProps {
  data?: readonly string[];
  containerStyle?: BlockViewProps['style'];
  markdownStyle?: Partial<MarkdownProps>;
  /**
   * A finished element, not a component. It stands between entries, so three texts show it twice.
   */
  ItemSeparatorComponent?: ReactNode;
}

export function MarkdownList({ data, containerStyle, markdownStyle, ItemSeparatorComponent }: MarkdownListProps) {
  // No data or an empty list draws nothing, not even the padded box.
  if (!data?.length) return null;
  return (
    <BlockView padding={{ horizontal: THEME.MARGIN.medium }} style={containerStyle}>
      {data.map((text, index) => (
        <BlockView key={index}>
          <Markdown text={text} paragraphStyle={{ textAlign: 'center' }} {...markdownStyle} />
          {index < data.length - 1 && ItemSeparatorComponent}
        </BlockView>
      ))}
    </BlockView>
  );
}
