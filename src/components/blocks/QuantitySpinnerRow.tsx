import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { NumberSpinner } from '../choices/NumberSpinner';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

export interface QuantitySpinnerRowProps {
  title: string;
  value?: number;
  onChangeValue: (value: number) => void;
}

/** What is counted on the left, how many of it on the right. */
export default function QuantitySpinnerRow({ title, value = 0, onChangeValue }: QuantitySpinnerRowProps) {
  const { t } = useTranslations();
  return (
    <BlockView row horizontal style={styles.row}>
      <CText flex>{title}</CText>
      <BlockView flex>
        <NumberSpinner
          title={t('QUANTITY')}
          textTitleStyle={styles.title}
          value={value}
          onValueChange={onChangeValue}
          spinnerContainer={styles.spinner}
        />
      </BlockView>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  row: { padding: 15, borderWidth: 1, borderColor: THEME.BORDER_COLOR, borderRadius: THEME.BORDER_RADIUS_MS },
  title: { padding: 0, paddingLeft: 8 },
  spinner: { backgroundColor: THEME.COLOR.white },
});
