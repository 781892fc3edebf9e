import type { ComponentProps } from 'react';
import Svg, { Path } from 'react-native-svg';
import type { GlyphProps } from './glyphProps';

/** One filled shape on the icons' ground of 256 by 256. */
export const Glyph = ({ path, side, ink, lineWidth, label, style, testID }: GlyphProps) => (
  <Svg
    width={side}
    height={side}
    viewBox="0 0 256 256"
    style={style as ComponentProps<typeof Svg>['style']}
    testID={testID}
    {...(label ? { accessible: true, role: 'img', accessibilityLabel: label } : {})}
  >
    <Path
      d={path}
      fill={ink}
      {...(lineWidth > 0 && { stroke: ink, strokeWidth: lineWidth, strokeLinejoin: 'round' })}
    />
  </Svg>
);
