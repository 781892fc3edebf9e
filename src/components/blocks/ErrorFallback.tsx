import { Text, View } from 'react-native';

/** Stands where nothing else can be trusted to work, texts and theme included. */
export default function ErrorFallback() {
  return (
    <View>
      <Text>{' Có lỗi xảy ra. Vui lòng thử lại sau. '}</Text>
    </View>
  );
}
