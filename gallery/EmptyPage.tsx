import { Text } from 'react-native';

/** The least that these tools can show: what the app's start is measured against. */
export const Root = () => <Text testID="ready">Ready</Text>;
