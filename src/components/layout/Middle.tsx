import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';

/** What it holds stands in its middle, and scrolls where that takes more room than there is. */
export const Middle = ({ style, ...props }: ScrollViewProps) => (
  <ScrollView
    alwaysBounceVertical={false}
    keyboardShouldPersistTaps="handled"
    {...props}
    contentContainerStyle={[styles.middle, style]}
  />
);

const styles = StyleSheet.create({ middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' } });
