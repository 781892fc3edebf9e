import { createElement } from 'react';
import { StyleSheet } from 'react-native';
import type { GlyphProps } from './glyphProps';

/** The browser draws vectors by itself; the phones' library would weigh on every start. */
export const Glyph = ({ path, side, ink, lineWidth, label, style, testID }: GlyphProps) =>
  createElement(
    'svg',
    {
      width: side,
      height: side,
      viewBox: '0 0 256 256',
      style: { flexShrink: 0, ...StyleSheet.flatten(style) } as object,
      'data-testid': testID,
      ...(label ? { role: 'img', 'aria-label': label } : { 'aria-hidden': true }),
    },
    createElement('path', {
      d: path,
      fill: ink,
      ...(lineWidth > 0 && { stroke: ink, strokeWidth: lineWidth, strokeLinejoin: 'round' }),
    }),
  );
