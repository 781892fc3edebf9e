/*
 * Breaks the current price of the draft down into lines. A price with several possible starts
 * gives a card for each start, under a heading that folds them away, and a warning about the
 * payment. Any other price gives a single card, and only where the caller asks for it. Both ways
 * end in the same list of amounts, which works out the service price and the discount from the
 * totals it is given.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { isPaidAhead, PAYMENT_METHOD, type PaymentMethod } from '@/lib/constants/payments.ts';
import { type DateInput, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import type { PriceResult } from '@/lib/records/booking.ts';
import { THEME } from '@/lib/theme';
import { getFinalCost } from '@/lib/tools/money';
import { type PlainKey, useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { currentPrice } from '@/state/booking/price';
import { useAppSelector } from '@/state/store';
import { CustomWarning } from '../../blocks/CustomWarning';
import { Touchable } from '../../buttons/Touchable';
import { DateWithGMT } from '../../choices/ZonedTexts';
import { Icon } from '../../images/Icon';
import { BlockView } from '../../layout/BlockView';
import { Card } from '../../layout/boxes';
import { CText } from '../../text/CText';
import { writeCost } from '../PriceBar';
import { FactDivider, FactLine, factValue } from './FactLine';

/**
 * The amounts are plain numbers; `price` comes along because `writeCost` needs it to write them.
 */
interface AmountsProps {
  /** Before discounts, with the tax. */
  cost: number;
  /**
   * After discounts. A discount line shows only where this is below `cost`.
   */
  finalCost: number;
  /**
   * Part of `cost`, not on top of it. Absent counts as 0 and hides the tax line.
   */
  vat?: number;
  price: PriceResult;
}

/** Lines that add up to what is to be paid. */
function Amounts({ cost, finalCost, vat = 0, price }: AmountsProps) {
  // The tax is taken out of the first line because it has its own. With a cost of 110, a tax of 10
  // and a final cost of 90, the lines read 100, -20 and 10, and the total is 90. The discount is
  // written as a negative amount, hence `finalCost - cost`.
  const { t } = useTranslations();
  return (
    <>
      <FactLine label={t('PRICE_SERVICE')} value={writeCost(cost - vat, price)} testID="baseCost" />
      {cost > finalCost ? (
        <FactLine
          label={t('FAV_TASKER.VOUCHER_DISCOUNT')}
          value={writeCost(finalCost - cost, price)}
          testID="discount"
        />
      ) : null}
      {vat ? <FactLine label={t('VAT_COST')} value={writeCost(vat, price)} testID="vat" /> : null}
      <FactDivider />
      <FactLine isTitle label={t('TOTAL')}>
        <CText {...factValue} color={THEME.SECONDARY_COLOR} testID="finalCost">
          {writeCost(finalCost, price)}
        </CText>
      </FactLine>
    </>
  );
}

type DateOption = NonNullable<PriceResult['dateOptions']>[number];

/** What one of several starts costs. */
function DateOptionDetail({ option, number, price }: { option: DateOption; number: number; price: PriceResult }) {
  const { t } = useTranslations();
  const timezone = useAppSelector(PostTaskSelector.timezone);
  // Where an option has an `eatingTime`, that is the time shown, and `date` only stands in for it.
  // The key in the list below follows the same order. No tax is passed on for an option, so its
  // first line shows the full cost.
  const date: DateInput = option.eatingTime ?? option.date;
  return (
    <Card style={styles.card} testID={`step4DateOptions_${number - 1}`}>
      <CText bold>{t('FAV_TASKER.OPTION_TIME', { stt: number })}</CText>
      <FactLine label={t('WOKING_DAY')}>
        <DateWithGMT {...factValue} date={date} timezone={timezone} typeFormat={TypeFormatDate.DateTimeFullWithDay} />
      </FactLine>
      <Amounts cost={option.costDetail.cost} finalCost={getFinalCost(option)} price={price} />
    </Card>
  );
}

const Title = () => {
  const { t } = useTranslations();
  return (
    <CText bold role="heading" size={THEME.FONT_SIZE.large}>
      {t('TITLE_PAYMENT_DETAIL')}
    </CText>
  );
};

/** How a job is paid whose start the tasker picks. */
function paymentOfOptions(method: PaymentMethod): PlainKey {
  // Card and Kredivo are asked for by name first, so they keep their own words whatever
  // `isPaidAhead` says of them. Cash is the answer for everything that is left.
  if (method === PAYMENT_METHOD.card) return 'FAV_TASKER.WARNING_PAYMENT_METHOD_CARD';
  if (method === PAYMENT_METHOD.kredivo) return 'FAV_TASKER.WARNING_PAYMENT_METHOD_KREDIVO';
  return isPaidAhead(method) ? 'FAV_TASKER.WARNING_PAYMENT_METHOD_PREPAID' : 'FAV_TASKER.WARNING_PAYMENT_METHOD_CASH';
}

/** The tasker picks one of several starts: each of them with its price, and what that means for the payment. */
function DateOptions({ options, price }: { options: readonly DateOption[]; price: PriceResult }) {
  const { t } = useTranslations();
  const paymentMethod = useAppSelector(PostTaskSelector.paymentMethod);
  // Open at first. Folding hides the cards but not the warning, which depends only on there being
  // more than one option.
  const [isOpen, setOpen] = useState(true);
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <Touchable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.heading}>
        <Title />
        <Icon name={isOpen ? 'caret-up' : 'caret-down'} size={16} bold />
      </Touchable>
      {isOpen
        ? options.map((option, index) => (
            <DateOptionDetail key={option.eatingTime ?? option.date} option={option} number={index + 1} price={price} />
          ))
        : null}
      {options.length > 1 ? (
        <CustomWarning content={t(paymentOfOptions(paymentMethod.value))} testID="warningDateOptions" />
      ) : null}
    </BlockView>
  );
}

/** What the price is made of: `isFull`, or of each start where there are several. */
export function PaymentDetail({ isFull = false }: { isFull?: boolean }) {
  const price = useAppSelector(currentPrice);
  // Options come before `isFull`: they are shown even where the caller did not ask for the full
  // detail. An empty list has a length of 0 and falls through to the single price.
  if (price?.dateOptions?.length) return <DateOptions options={price.dateOptions} price={price} />;
  // Also covers the time before there is a price.
  if (!price || !isFull) return null;
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <Title />
      <Card style={styles.card}>
        <Amounts {...price} price={price} />
      </Card>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  card: { padding: THEME.MARGIN.medium2, gap: THEME.MARGIN.tiny3 },
});
