import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { CloseButton } from './CloseButton';

interface SheetHeadProps {
  title?: string;
  onClose: () => void;
  testID?: string;
}

/** Over what is chosen, filled in or read on a sheet. A question stands in the middle, below a grip, and has its answers. */
export const SheetHead = ({ title, onClose, testID = 'iconCloseModal' }: SheetHeadProps) => (
  <BlockView row horizontal style={styles.head}>
    <CText bold flex role="heading" aria-level={1} size={THEME.FONT_SIZE.large2}>
      {title}
    </CText>
    <CloseButton testID={testID} icon="iconCloseModal" size={26} onPress={onClose} />
  </BlockView>
);

const styles = StyleSheet.create({
  head: {
    gap: THEME.MARGIN.small3,
    paddingHorizontal: THEME.MARGIN.medium,
    paddingTop: THEME.MARGIN.large,
    paddingBottom: THEME.MARGIN.medium,
  },
});
