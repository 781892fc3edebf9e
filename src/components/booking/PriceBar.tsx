import { type ReactNode, useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { tell } from '@/lib/dialogs/dialogs';
import type { PriceResult } from '@/lib/records/booking.ts';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { goodsOf, useFollowedPrice } from '@/state/booking/price';
import { serviceRow } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';
import { BlockView } from '../layout/BlockView';
import { LazyPart } from '../loaded/LazyPart';
import { CText } from '../text/CText';
import { FactLine } from './confirm/FactLine';
import { PriceFrame, type PriceFrameProps } from './PriceFrame';

type Price = Partial<PriceResult>;
const NO_PRICE: Price = {};

export interface PriceBarProps extends Pick<PriceFrameProps, 'label'> {
  onPress?: () => unknown;
  testID?: string;
  isUseAnimation?: boolean;
  /** It leads on without a price, which comes with a later choice. */
  isPricedLater?: boolean;
  isDisabled?: boolean;
  isChangeBackgroundWhenDisabled?: boolean;
  nextButtonContainer?: StyleProp<ViewStyle>;
  header?: ReactNode;
  IDPrice?: string;
  IDOriginPrice?: string;
}

/** An amount in the price's own currency. */
export const writeCost = (cost: number | undefined, price: Price, kind: 1 | 2 = 1): string =>
  writeMoney(cost, getCurrency(price, kind));

/** What is bought is paid beside the service: both amounts stand over their sum. */
export function TwoAmounts({ price, goods }: { price: Price | undefined; goods: number }) {
  const { t } = useTranslations();
  if (!price || !goods) return null;
  return (
    <BlockView gap={2} padding={{ bottom: 8 }}>
      {price.finalCost ? (
        <FactLine label={t('PRICE.SERVICE_FEE')} value={writeCost(price.finalCost, price)} testID="feeBuy" />
      ) : null}
      <FactLine
        label={t(price.depositMoney ? 'PRICE.GOODS' : 'PRICE.GOODS_TO_TASKER')}
        value={writeCost(goods, price)}
        testID="moneyGoMarket"
      />
    </BlockView>
  );
}

const DEPOSIT_AFTER = 300;
const DEPOSIT = [
  'ORDER_REQUIRE_DEPOSIT_1',
  'ORDER_REQUIRE_DEPOSIT_2',
  'ORDER_REQUIRE_DEPOSIT_3',
  'ORDER_REQUIRE_DEPOSIT_4',
] as const;

/** The booking in the making and its deposit, of which the customer has read. */
let told = '';

/** Some orders need money beforehand. The customer reads of it once, however often the price is asked for. */
function useDepositNotice(price: Price) {
  const draft = useAppSelector(({ postTask }) => postTask.draftNumber);
  const deposit = price.depositMoney;
  const amount = deposit ? writeCost(deposit, price, 2) : '';
  useEffect(() => {
    if (!amount) return undefined;
    const timer = setTimeout(() => {
      if (told === `${draft} ${amount}`) return;
      told = `${draft} ${amount}`;
      void tell(DEPOSIT, { values: { t: amount } });
    }, DEPOSIT_AFTER);
    return () => clearTimeout(timer);
  }, [draft, amount]);
}

/** What the booking in the making costs, and the way on, which leads to what is missing until there is a price. */
export function PriceBar({
  onPress,
  isPricedLater = false,
  isDisabled = false,
  isChangeBackgroundWhenDisabled,
  nextButtonContainer,
  header,
  ...props
}: PriceBarProps) {
  const { t } = useTranslations();
  const { price: known, isLoading, hasFailed } = useFollowedPrice();
  const price: Price = known ?? NO_PRICE;
  const goods = useAppSelector(goodsOf);
  const notes = useAppSelector((state) => serviceRow(state.postTask.service?.name)?.priceNotes);
  useDepositNotice(price);

  const { cost = 0, finalCost } = price;
  if (hasFailed || (known && typeof finalCost !== 'number')) return null;
  return (
    <PriceFrame
      {...props}
      onPress={onPress && (() => (known || isPricedLater ? onPress() : undefined))}
      header={
        <>
          {header}
          <TwoAmounts price={known ?? undefined} goods={goods} />
        </>
      }
      price={known ? writeCost((finalCost ?? 0) + goods, price) : undefined}
      struck={cost > (finalCost ?? 0) ? writeCost(cost + goods, price) : undefined}
      unit={
        price.session ? (
          <CText bold size={THEME.FONT_SIZE.small} numberOfLines={1} testID="numberSessions">
            {`/${t('SESSION', { count: price.session })}`}
          </CText>
        ) : undefined
      }
      isLoading={isLoading}
      isDisabled={isDisabled || Boolean(price.error)}
      isGreyWhenDisabled={isChangeBackgroundWhenDisabled}
      notes={known && notes ? <LazyPart load={notes} price={known} /> : null}
      style={nextButtonContainer}
    />
  );
}
