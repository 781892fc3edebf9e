import { ActivityIndicator, StyleSheet } from 'react-native';
import { isPrepayment } from '@/lib/paymentDisplay';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking';
import { PostTaskStep4Selector } from '@/state/postTaskStep4';
import { getPrice } from '@/state/price';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { PrimaryButton } from '../../buttons/PrimaryButton';
import { Touchable } from '../../buttons/Touchable';
import { BlockView } from '../../layout/BlockView';
import { BottomView } from '../../layout/boxes';
import { CText } from '../../text/CText';
import { writeCost } from '../PriceBar';

function TotalPriceRow() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const price = useAppSelector((state) => state.postTask.price);
  const isLoading = useAppSelector(PostTaskSelector.isLoadingPrice);
  return (
    <BlockView row style={styles.row}>
      <CText bold size={THEME.FONT_SIZE.medium2}>
        {t('TOTAL')}
      </CText>
      {isLoading ? <ActivityIndicator color={THEME.PRIMARY_COLOR} aria-label={t('LOADING')} /> : null}
      {price && !isLoading ? (
        <BlockView right style={styles.amounts}>
          {price.cost > price.finalCost ? (
            <CText
              size={THEME.FONT_SIZE.small}
              color={THEME.COLOR.black3}
              numberOfLines={1}
              style={styles.struck}
              testID="originPrice"
            >
              {writeCost(t, price.cost, price)}
            </CText>
          ) : null}
          <CText bold size={THEME.FONT_SIZE.large2} numberOfLines={1} adjustsFontSizeToFit testID="price">
            {writeCost(t, price.finalCost, price)}
          </CText>
        </BlockView>
      ) : null}
      {price || isLoading ? null : (
        <Touchable onPress={() => dispatch(getPrice())} style={styles.again}>
          <CText bold color={THEME.SECONDARY_COLOR}>
            {t('STATE.TRY_AGAIN')}
          </CText>
        </Touchable>
      )}
    </BlockView>
  );
}

interface BookTaskButtonProps {
  onPress: () => unknown;
  /** The customer has to agree to something first. */
  isBlocked?: boolean;
}

/** What the booking costs, and the button that makes it: locked from the tap until the outcome is handled. */
export function BookTaskButton({ onPress, isBlocked = false }: BookTaskButtonProps) {
  const { t } = useTranslations();
  const { price, isLoadingPrice, paymentMethod } = useAppSelector((state) => state.postTask);
  const isLocked = useAppSelector(PostTaskStep4Selector.isLocked);
  const isSent = useAppSelector((state) => state.postTaskStep4.underWay !== null);
  const paysFirst = isPrepayment(paymentMethod.value) && Boolean(price?.finalCost);
  const canBook = price !== null && !price.error && !isLoadingPrice && !isBlocked;
  const title = paysFirst ? t('BOOK_TASK_AND_PAYMENT') : t('BUTTON_BOOKING');
  return (
    <BottomView border={undefined} style={THEME.SHADOW_FOOTER}>
      <TotalPriceRow />
      <PrimaryButton
        title={isSent && !isLocked ? t('BOOKING_LOOK_AGAIN') : title}
        onPress={onPress}
        busy={isLocked}
        disabled={!canBook && !isSent}
        testID="btnSubmitPostTask"
      />
    </BottomView>
  );
}

const styles = StyleSheet.create({
  // As high as both amounts, so that the button stays where it is.
  row: { minHeight: 46, alignItems: 'flex-end', justifyContent: 'space-between', gap: 16, paddingBottom: 12 },
  amounts: { flexShrink: 1 },
  struck: { textDecorationLine: 'line-through' },
  again: { minHeight: 44, justifyContent: 'flex-end' },
});
