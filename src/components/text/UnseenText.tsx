/*
 * Keeps words in the tree but draws them transparent in a box of 1 by 1; a caller's style is
 * overridden.
 */
import { StyleSheet } from 'react-native';
import { CText, type CTextProps } from './CText';

/** Words for screen readers alone. */
export const UnseenText = (props: CTextProps) => <CText numberOfLines={1} {...props} style={styles.unseen} />;

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
});
