/*
 * Draws a full ring, an arc over it and the percentage as text on top. The arc is a circle with a
 * single dash whose length follows from `percent`, and one transform on the group sets centre,
 * start and direction for both circles.
 */
import type { TextStyle } from 'react-native';
import Svg, { Circle, G } from 'react-native-svg';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

export interface CircularProgressProps {
  /** 0 to 100 */
  percent?: number;
  /**
   * Half the side of the box, and the outer edge of the progress ring. A `bgRingWidth` greater
   * than `progressRingWidth` reaches beyond it.
   */
  radius?: number;
  bgRingWidth?: number;
  progressRingWidth?: number;
  ringColor?: string;
  ringBgColor?: string;
  textFontSize?: number;
  textFontColor?: string;
  textFontWeight?: TextStyle['fontWeight'];
  clockwise?: boolean;
  bgColor?: string;
  /** Clockwise from twelve o'clock. */
  startDegrees?: number;
}

/** A ring that fills to a percentage, which stands in its middle. */
export default function CircularProgress({
  percent = 50,
  radius = 35,
  bgRingWidth = 12,
  progressRingWidth = 12,
  ringColor = THEME.PRIMARY_COLOR,
  ringBgColor = THEME.COLOR.lightOrange5,
  textFontSize = 14,
  textFontColor = THEME.PRIMARY_COLOR,
  textFontWeight = 'bold',
  clockwise = true,
  bgColor = 'white',
  startDegrees = 0,
}: CircularProgressProps) {
  // Both rings have one centre line, whatever their widths.
  const line = { r: radius - progressRingWidth / 2, fill: 'none' };
  // With the defaults the centre line has radius 35 − 6 = 29 and a length of about 182.2, so 50
  // percent gives a dash of about 91.1. The gap is a whole length, which keeps a second dash from
  // appearing.
  const length = 2 * Math.PI * line.r;
  // An SVG circle begins at three o'clock, hence the minus 90. The scale of −1 mirrors the drawing
  // before it is rotated, so the arc runs the other way from the same start.
  return (
    <BlockView center square={2 * radius}>
      <BlockView absolute>
        <Svg width={2 * radius} height={2 * radius}>
          <G transform={`translate(${radius} ${radius}) rotate(${startDegrees - 90}) scale(1 ${clockwise ? 1 : -1})`}>
            <Circle {...line} fill={bgColor} stroke={ringBgColor} strokeWidth={bgRingWidth} />
            <Circle
              {...line}
              stroke={ringColor}
              strokeWidth={progressRingWidth}
              strokeDasharray={[(length * percent) / 100, length]}
            />
          </G>
        </Svg>
      </BlockView>
      <CText bold center size={textFontSize} color={textFontColor} style={{ fontWeight: textFontWeight }}>
        {`${percent}%`}
      </CText>
    </BlockView>
  );
}
