import { ScrollView, type ScrollViewProps, useWindowDimensions } from 'react-native';

interface SheetListProps extends ScrollViewProps {
  /** How high all else in the sheet is. */
  frame: number;
}

/** What is chosen from in a sheet: however much there is, the button below it stays in sight. */
export function SheetList({ frame, ...props }: SheetListProps) {
  const { height } = useWindowDimensions();
  return <ScrollView nestedScrollEnabled style={{ maxHeight: Math.max(160, 0.75 * height - frame) }} {...props} />;
}
