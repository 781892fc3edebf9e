import { type TextStyle } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

export interface CircularProgressProps {
  /** 0 to 100 */
  percent?: number;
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
  const line = { cx: radius, cy: radius, r: radius - progressRingWidth / 2, fill: 'none' };
  const length = 2 * Math.PI * line.r;
  return (
    <BlockView
      center
      square={2 * radius}
      role="progressbar"
      aria-valuenow={percent}
      aria-valuemin={0}
      aria-valuemax={100}
    >
      <Svg
        width={2 * radius}
        height={2 * radius}
        style={{
          position: 'absolute',
          transform: [{ rotate: `${startDegrees - 90}deg` }, { scaleY: clockwise ? 1 : -1 }],
        }}
      >
        <Circle {...line} fill={bgColor} stroke={ringBgColor} strokeWidth={bgRingWidth} />
        <Circle
          {...line}
          stroke={ringColor}
          strokeWidth={progressRingWidth}
          strokeDasharray={[(length * percent) / 100, length]}
        />
      </Svg>
      <CText bold center size={textFontSize} color={textFontColor} style={{ fontWeight: textFontWeight }}>
        {`${percent}%`}
      </CText>
    </BlockView>
  );
}
