import type { ReactNode } from 'react';
import { Text, type TextStyle } from 'react-native';
import { isTextLarge } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { toViewProps } from '../layout/styleProps';
import { keepTogether } from './keepTogether';
import { isLive, LiveText } from './LiveText';
import { isTitle, TitleText } from './TitleText';
import { type CTextProps, FIRST_STYLE, headingLevel } from './textStyle';
import { useFit } from './useFit';

export { type CTextProps, fontFamilySetup } from './textStyle';

/** Distances between lines and letters that go with a size. Thai has marks in two storeys and no letter spacing. */
function rhythm({ fontSize = 14 }: TextStyle, isThai: boolean): TextStyle {
  const more = fontSize <= 12 ? (fontSize <= 10 ? 4 : 6) : 8;
  const lineHeight = isThai ? Math.max(fontSize + more, Math.ceil(fontSize * 1.5)) : fontSize + more;
  return { lineHeight, letterSpacing: isThai || fontSize < 18 ? 0 : fontSize < 24 ? -0.2 : -0.5 };
}

/** Thai writes whole sentences without a blank. */
const isOneWord = (text: ReactNode, isThai: boolean): boolean =>
  typeof text === 'string' && !isThai && !text.trim().includes(' ');

/** The text of the screens of the first generation. */
export function CText({
  value,
  children,
  color = THEME.COLOR.black,
  size = THEME.FONT_SIZE.medium,
  fontFamily = 'montserratMedium',
  ...props
}: CTextProps) {
  const { locale } = useTranslations();
  const { style, ...rest } = toViewProps({ ...props, color, size, fontFamily }, FIRST_STYLE);
  const isThai = locale === 'th';
  // A large word shrinks to its line rather than break; several are cut later.
  const isWord = isTextLarge() && Boolean(rest.numberOfLines) && isOneWord(value ?? children, isThai);
  const isFitted = isWord || Boolean(rest.adjustsFontSizeToFit);
  const lines = isTextLarge() && !isFitted ? 3 : 1;
  // A text that shrinks to its box finds its own line height.
  const own = isFitted ? undefined : rhythm(style, isThai);
  const { fontSize = THEME.FONT_SIZE.medium }: TextStyle = style;
  const fit = useFit(isFitted && fontSize);
  const Words = isTitle(rest) ? TitleText : isLive(rest) ? LiveText : Text;
  return (
    <Words
      {...(fit && { ref: fit })}
      {...(locale === 'ko' && { lineBreakStrategyIOS: 'hangul-word' })}
      {...headingLevel(props)}
      {...rest}
      adjustsFontSizeToFit={isFitted}
      numberOfLines={isWord ? 1 : rest.numberOfLines && lines * rest.numberOfLines}
      style={{ ...own, ...style }}
    >
      {typeof value === 'string' ? keepTogether(value) : value}
      {typeof children === 'string' ? keepTogether(children) : children}
    </Words>
  );
}
