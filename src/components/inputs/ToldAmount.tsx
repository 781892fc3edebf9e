import { StyleSheet } from 'react-native';
import { CText } from '../text/CText';

/** For screen readers: the whole amount, while the field holds its thousands. */
export const ToldAmount = ({ amount }: { amount: string }) => (
  <CText aria-live="polite" numberOfLines={1} style={styles.unseen} testID="toldAmount">
    {amount}
  </CText>
);

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
});
