import { Platform, ScrollView, type ScrollViewProps } from 'react-native';

const ScrollingInBrowser = ({ onScroll, ...props }: ScrollViewProps) => (
  <ScrollView
    {...props}
    onScroll={(event) => {
      if (event.nativeEvent.layoutMeasurement.height > 0) onScroll?.(event);
    }}
  />
);

/**
 * What a long list scrolls in. A browser tells the end of a movement late: a list that another screen covers by then has no
 * size, seems to stand at its top, and would come back without its rows.
 */
export const renderScrollComponent = Platform.OS === 'web' ? ScrollingInBrowser : undefined;
