/*
 * Draws the foot of a booking: a row with the total and, below it, the button that books. Both
 * read the store, but the row follows the price through loading and retry, while the button looks
 * at the current price alone. The busy state also comes from the store, so it has to be set and
 * released outside this component.
 */
import { isPaidAhead } from '@/lib/constants/payments.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { repeatedOn } from '@/state/booking/jobRequest';
import { PostTaskStep4Selector } from '@/state/booking/postTaskStep4';
import { currentPrice, goodsOf, useFollowedPrice } from '@/state/booking/price';
import { serviceRow } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';
import { PrimaryButton } from '../../buttons/PrimaryButton';
import { BottomView } from '../../layout/boxes';
import { noteOnGoods } from '../noteOnGoods';
import { writeCost } from '../PriceBar';
import { TotalRow } from '../TotalRow';
import { whyDearer } from '../whyDearer';

function TotalPriceRow() {
  const { t } = useTranslations();
  const { price, isLoading, retry } = useFollowedPrice();
  const goods = useAppSelector(goodsOf);
  const apart = useAppSelector((state) => serviceRow(state.postTask.service?.name)?.step4?.priceNote?.(state));
  const isRepeated = useAppSelector(repeatedOn).length > 0;
  // Equal amounts don't count as cheaper, and neither does a missing price.
  const isCheaper = price ? price.cost > price.finalCost : false;
  const method = useAppSelector(PostTaskSelector.paymentMethod).value;
  const write = (cost: number) => writeCost(cost, price ?? {}, 2);
  const other = apart ?? (isRepeated && isCheaper ? 'PRICE.FIRST_VISIT_ONLY' : undefined);
  const isByReceipt = goods > 0 && !price?.depositMoney;
  // The note on goods replaces the other note instead of joining it. With a deposit, or without
  // goods, the service's own note comes first, then the one about the first visit.
  const note = isByReceipt ? noteOnGoods(method, write(price?.finalCost ?? 0), write(goods)) : other && t(other);
  // Goods are added to both amounts, so the discount shown stays the same: 240,000 instead of
  // 270,000 with goods of 50,000 reads 290,000 instead of 320,000. While loading, undefined hides
  // even a price that is already there.
  return (
    <TotalRow
      price={isLoading ? undefined : price && writeCost(price.finalCost + goods, price)}
      struck={price && isCheaper ? writeCost(price.cost + goods, price) : undefined}
      notes={[...(price ? whyDearer(price) : []), ...(note ? [note] : [])]}
      onRetry={retry}
      testID="price"
    />
  );
}

interface BookTaskButtonProps {
  onPress: () => unknown;
  /** Where something else is done than booking. */
  title?: string;
  testID?: string;
}

/** What the booking costs, and the button that makes it: locked from the tap until the outcome is handled. */
export function BookTaskButton({ onPress, title: ownTitle, testID = 'btnSubmitPostTask' }: BookTaskButtonProps) {
  const { t } = useTranslations();
  const paymentMethod = useAppSelector(PostTaskSelector.paymentMethod);
  const price = useAppSelector(currentPrice);
  const isLocked = useAppSelector(PostTaskStep4Selector.isLocked);
  // A final cost of 0 counts as nothing to pay, so the plain label stays even with a method that
  // pays ahead.
  const paysFirst = isPaidAhead(paymentMethod.value) && Boolean(price?.finalCost);
  const canBook = price !== null && !price.error;
  const own = useAppSelector((state) => serviceRow(state.postTask.service?.name)?.step4?.button);
  // The caller's title wins over the service's own, and that over the two general ones.
  const title = ownTitle ?? t(own ?? (paysFirst ? 'BOOK_TASK_AND_PAYMENT' : 'BUTTON_BOOKING'));
  return (
    <BottomView border={undefined} style={THEME.SHADOW_FOOTER}>
      <TotalPriceRow />
      <PrimaryButton title={title} onPress={onPress} busy={isLocked} disabled={!canBook} isSubmit testID={testID} />
    </BottomView>
  );
}
