import { StyleSheet } from 'react-native';
import { isTextLarge } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Spinner } from '../blocks/Spinner';
import { Touchable } from '../buttons/Touchable';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { PriceBefore } from '../text/PriceBefore';
import { useToldPrice } from './useToldPrice';

interface TotalRowProps {
  /** "Total" when left out. */
  title?: string;
  /** Undefined while it is asked for, null where it could not be had. */
  price: string | null | undefined;
  /** Before discounts. */
  struck?: string;
  /** What makes it higher than usual, and what is not paid with it. */
  notes?: readonly string[];
  onRetry: () => unknown;
  testID: string;
}

/** What is to be paid, above the button that pays. */
export function TotalRow({ title, price, struck, notes = [], onRetry, testID }: TotalRowProps) {
  const { t } = useTranslations();
  useToldPrice(price);
  const total = (
    <BlockView row jBetween style={styles.row}>
      <CText flexShrink bold size={THEME.FONT_SIZE.medium2}>
        {title ?? t('TOTAL')}
      </CText>
      {price === undefined ? <Spinner /> : null}
      {price ? (
        <BlockView right={!isTextLarge()} style={styles.amounts}>
          {struck ? <PriceBefore price={struck} testID="originPrice" /> : null}
          <CText bold size={THEME.FONT_SIZE.large2} numberOfLines={1} adjustsFontSizeToFit testID={testID}>
            {price}
          </CText>
        </BlockView>
      ) : null}
      {price === null ? (
        <Touchable onPress={onRetry} style={styles.again}>
          <CText bold color={THEME.SECONDARY_COLOR}>
            {t('STATE.TRY_AGAIN')}
          </CText>
        </Touchable>
      ) : null}
    </BlockView>
  );
  if (!notes.length || !price) return total;
  return (
    <>
      {total}
      <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} style={styles.note} testID="paidApart">
        {notes.join('\n')}
      </CText>
    </>
  );
}

const styles = StyleSheet.create({
  // As high as both amounts, so that the button stays where it is.
  row: { minHeight: 46, alignItems: 'flex-end', columnGap: 16, paddingBottom: 12 },
  amounts: { flexShrink: 1 },
  note: { marginTop: -4, marginBottom: 12 },
  again: { minHeight: 44, justifyContent: 'flex-end' },
});
