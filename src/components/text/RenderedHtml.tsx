/*
 * Draws HTML, and markdown turned into HTML, as native texts in the app's fonts. RenderedMarkdown
 * parses its text with marked, builds the element styles and hands both to RenderedHtml, which
 * lays them over the app's own and passes each through withContrast. A pressed link finds its
 * handler through a context, because the renderer creates the anchors itself.
 */
import RenderHTML, {
  type CustomTagRendererRecord,
  type CustomTextualRenderer,
  type HTMLSource,
  type MixedStyleDeclaration,
  type RenderHTMLProps,
} from '@native-html/render';
import { marked } from 'marked';
import { createContext, memo, use, useMemo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { FontsFamily } from '@/lib/constants/theme.ts';
import { withContrast } from '@/lib/device/contrast';
import { DeviceHelper } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { areEqualMemo } from '@/lib/tools/objects';
import { asLink } from './asLink';
import { keepTogether } from './keepTogether';
import { openLink } from './openLink';
import { fontFamilySetup } from './textStyle';

// The renderer draws the app's own texts and pictures from the parsed source; scripts, frames and forms are not drawn.

const FONTS = [...Object.values(fontFamilySetup), ...Object.values(FontsFamily)];

const BASE: MixedStyleDeclaration = {
  fontFamily: fontFamilySetup.montserratMedium,
  fontSize: THEME.FONT_SIZE.medium,
  lineHeight: 22,
  color: THEME.COLOR.black,
};
const LINK: MixedStyleDeclaration = { color: THEME.SECONDARY_COLOR, textDecorationLine: 'none' };
const STRONG: MixedStyleDeclaration = { fontFamily: fontFamilySetup.montserratBold };
/**
 * The italic font file is slanted already, so fontStyle goes back to normal and the slant isn't
 * added a second time.
 */
const ITALIC: MixedStyleDeclaration = { fontFamily: fontFamilySetup.montserratMediumItalic, fontStyle: 'normal' };
const HEADING: MixedStyleDeclaration = {
  ...STRONG,
  fontSize: THEME.FONT_SIZE.large,
  lineHeight: 26,
  marginVertical: 8,
};
const ELEMENTS = {
  a: LINK,
  strong: STRONG,
  b: STRONG,
  em: ITALIC,
  i: ITALIC,
  h1: HEADING,
  h2: HEADING,
  h3: HEADING,
  h4: HEADING,
};

const LinkContext = createContext(openLink);

const Anchor: CustomTextualRenderer = ({ TDefaultRenderer, ...props }) => {
  const onLinkPress = use(LinkContext);
  const { href } = props.tnode.attributes;
  // An anchor without an href gets no press, and asLink then gives it no link role either, so it
  // reads as plain text.
  const press = href ? () => onLinkPress(href) : undefined;
  return <TDefaultRenderer {...props} onPress={press} textProps={asLink(press)} />;
};
const RENDERERS: CustomTagRendererRecord = { a: Anchor };

export interface CRenderHtmlProps extends Omit<Partial<RenderHTMLProps>, 'source'> {
  source: HTMLSource;
  /** Called in place of opening the link. */
  onLinkPress?: (url: string) => void;
}

export function RenderedHtml({ onLinkPress = openLink, renderers, tagsStyles, ...props }: CRenderHtmlProps) {
  const styles = useMemo(() => {
    // A caller's entry replaces the whole style of that element: an h1 in tagsStyles loses the
    // heading's bold font and margins unless it repeats them.
    const all = Object.entries({ ...ELEMENTS, ...tagsStyles });
    return Object.fromEntries(all.map(([tag, style]) => [tag, withContrast(style as TextStyle)])) as typeof tagsStyles;
  }, [tagsStyles]);
  // A caller's own drawer for the a element takes the place of Anchor, and onLinkPress then has no
  // effect, as only Anchor reads the context.
  const drawers = useMemo(() => ({ ...RENDERERS, ...renderers }), [renderers]);
  return (
    <LinkContext value={onLinkPress}>
      <RenderHTML
        contentWidth={DeviceHelper.WINDOW.WIDTH}
        systemFonts={FONTS}
        baseStyle={BASE}
        enableExperimentalMarginCollapsing
        {...props}
        tagsStyles={styles}
        renderers={drawers}
      />
    </LinkContext>
  );
}

export interface MarkdownProps {
  /** The markdown source. */
  text: string;
  textStyle?: StyleProp<TextStyle>;
  paragraphStyle?: StyleProp<TextStyle>;
  strongStyle?: StyleProp<TextStyle>;
  linkStyle?: StyleProp<TextStyle>;
  imageStyle?: StyleProp<TextStyle>;
  textGroup?: StyleProp<TextStyle>;
  bulletList?: StyleProp<TextStyle>;
  /** Replaces all element styles. */
  style?: Record<string, MixedStyleDeclaration>;
  /** Drawers of one's own, by element. */
  rule?: CustomTagRendererRecord;
  /** Called in place of opening the link. */
  onLinkPress?: (url: string) => void;
  testID?: string;
}

const flat = (style: StyleProp<TextStyle>) => StyleSheet.flatten(style) as MixedStyleDeclaration | undefined;

/** Read once, however often the screen around it is drawn: its styles are written anew each time. */
export const RenderedMarkdown = memo(function RenderedMarkdown(props: MarkdownProps) {
  const { text, textStyle, paragraphStyle, linkStyle, imageStyle, textGroup, bulletList, style, rule } = props;
  // With breaks on, a single line end in the source becomes a line break. With async off, parse
  // returns a string and not a promise.
  const html = marked.parse(keepTogether(text), { async: false, breaks: true });
  // Also true when there is no paragraph at all, as both searches give -1. A lone paragraph gets
  // no space below it; with two or more, each gets 8 unless paragraphStyle says otherwise.
  const isOneParagraph = html.indexOf('<p>') === html.lastIndexOf('<p>');
  const source = useMemo(() => ({ html }), [html]);
  const body = flat([textGroup, textStyle]);
  // textStyle comes after STRONG, so a font family in it takes the bold one away; strongStyle must
  // then name a bold family, as MarkdownV2 does.
  const strong = { ...STRONG, ...flat([textStyle, props.strongStyle]) };
  // With style given, paragraphStyle, linkStyle, strongStyle, bulletList and imageStyle go unused;
  // textStyle and textGroup still count through the base style.
  const tagsStyles = style ?? {
    p: { marginTop: 0, marginBottom: isOneParagraph ? 0 : 8, ...flat(paragraphStyle) },
    a: { ...LINK, ...flat(linkStyle) },
    strong,
    ul: { marginVertical: 0, paddingLeft: 20, ...flat(bulletList) },
    ol: { marginVertical: 0, paddingLeft: 20, ...flat(bulletList) },
    code: { fontFamily: fontFamilySetup.montserratMedium },
    img: flat(imageStyle) ?? {},
  };
  return (
    <RenderedHtml
      source={source}
      baseStyle={{ ...BASE, ...body }}
      tagsStyles={tagsStyles}
      renderers={rule}
      onLinkPress={props.onLinkPress}
    />
  );
}, areEqualMemo);
