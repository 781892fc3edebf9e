import { ScrollView, type ScrollViewProps, useWindowDimensions } from 'react-native';

interface SheetListProps extends ScrollViewProps {
  /** How high all else in the sheet is, with one line of title. */
  frame: number;
}

/** On small phones a title takes two. */
const SECOND_LINE = 28;

/** What is chosen from in a sheet: however much there is, the button below it stays in sight. */
export function SheetList({ frame, ...props }: SheetListProps) {
  const { height } = useWindowDimensions();
  const room = 0.75 * height - frame - SECOND_LINE;
  return <ScrollView nestedScrollEnabled style={{ maxHeight: Math.max(160, room) }} {...props} />;
}
