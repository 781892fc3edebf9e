/*
 * Turns a text into a QR code drawn as one vector path, and hands out the drawing as a PNG on
 * request. drawCode works in units of one point; the viewBox adds the border and scales the whole
 * to the wanted size, so the path depends on the text alone.
 */
import { type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { toQR } from 'toqr';

/** As wide as the standard asks for: readers find the code by it. */
const BORDER = 4;
const SAVED_SIDE = 1024;

/** The dark points, row by row, each run as one bar. */
export function drawCode(text: string): { side: number; path: string } {
  const points = toQR(text);
  const side = Math.sqrt(points.length);
  let path = '';
  for (let start = 0; start < points.length; ) {
    let end = start + 1;
    // A run ends where the colour changes or the row does. With side 21, dark points 23 to 25 give
    // start 23 and end 26, drawn as M2 1h3v1h-3z.
    while (points[end] === points[start] && end % side) end += 1;
    if (points[start]) path += `M${start % side} ${Math.floor(start / side)}h${end - start}v1h${start - end}z`;
    start = end;
  }
  return { side, path };
}

export interface QrCodeHandle {
  /** As a PNG in Base64. */
  toPicture(): Promise<string>;
}

export function QrCode({
  text,
  size,
  label,
  ref,
}: {
  text: string;
  size: number;
  label: string;
  ref?: Ref<QrCodeHandle>;
}) {
  const drawing = useRef<Svg>(null);
  const { side, path } = useMemo(() => drawCode(text), [text]);
  // A code of 21 points becomes 29 wide; the viewBox starts at -4, so the path's own 0 0 lies
  // inside the border.
  const whole = side + 2 * BORDER;
  useImperativeHandle(ref, () => ({
    toPicture: () =>
      new Promise((resolve, reject) => {
        if (!drawing.current) reject(new Error('The code is not drawn'));
        drawing.current?.toDataURL(resolve, { width: SAVED_SIDE, height: SAVED_SIDE });
      }),
  }));
  return (
    <View accessible role="img" aria-label={label} testID="qrCode">
      <Svg ref={drawing} width={size} height={size} viewBox={`${-BORDER} ${-BORDER} ${whole} ${whole}`}>
        <Path d={`M${-BORDER} ${-BORDER}h${whole}v${whole}h${-whole}z`} fill="#fff" />
        <Path d={path} fill="#000" />
      </Svg>
    </View>
  );
}
