import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { type DateInput, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import type { PriceResult } from '@/lib/records/booking.ts';
import { THEME } from '@/lib/theme';
import { getFinalCost } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { currentPrice } from '@/state/booking/price';
import { useAppSelector } from '@/state/store';
import { Touchable } from '../../buttons/Touchable';
import { DateWithGMT } from '../../choices/ZonedTexts';
import { Icon } from '../../images/Icon';
import { BlockView } from '../../layout/BlockView';
import { Card } from '../../layout/boxes';
import { CText } from '../../text/CText';
import { writeCost } from '../PriceBar';
import { FactDivider, FactLine, factValue } from './FactLine';

type DateOption = NonNullable<PriceResult['dateOptions']>[number];

/** What one of several starts costs. */
function PaymentDetailDateOptions({
  option,
  number,
  price,
}: {
  option: DateOption;
  number: number;
  price: PriceResult;
}) {
  const { t } = useTranslations();
  const timezone = useAppSelector(PostTaskSelector.timezone);
  const date: DateInput = option.eatingTime ?? option.date;
  const { cost } = option.costDetail;
  const finalCost = getFinalCost(option);
  return (
    <Card style={styles.card} testID={`step4DateOptions_${number - 1}`}>
      <CText bold>{t('FAV_TASKER.OPTION_TIME', { stt: number })}</CText>
      <FactLine label={t('WOKING_DAY')}>
        <DateWithGMT {...factValue} date={date} timezone={timezone} typeFormat={TypeFormatDate.DateTimeFullWithDay} />
      </FactLine>
      <FactLine label={t('PRICE_SERVICE')} value={writeCost(t, cost, price)} />
      {cost > finalCost ? (
        <FactLine label={t('FAV_TASKER.VOUCHER_DISCOUNT')} value={`−${writeCost(t, cost - finalCost, price)}`} />
      ) : null}
      <FactDivider />
      <FactLine isTitle label={t('TOTAL')} value={writeCost(t, finalCost, price)} />
    </Card>
  );
}

/** Where the tasker picks one of several starts: each of them, and its price. */
export function PaymentDetailStep4WithDateOptions() {
  const { t } = useTranslations();
  const price = useAppSelector(currentPrice);
  const [isOpen, setOpen] = useState(true);
  if (!price?.dateOptions?.length) return null;
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <Touchable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.heading}>
        <CText bold size={THEME.FONT_SIZE.large}>
          {t('TITLE_PAYMENT_DETAIL')}
        </CText>
        <Icon name={isOpen ? 'caret-up' : 'caret-down'} size={16} bold />
      </Touchable>
      {isOpen
        ? price.dateOptions.map((option, index) => (
            <PaymentDetailDateOptions
              key={option.eatingTime ?? option.date}
              option={option}
              number={index + 1}
              price={price}
            />
          ))
        : null}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  card: { padding: THEME.MARGIN.medium2, gap: THEME.MARGIN.tiny3 },
});
