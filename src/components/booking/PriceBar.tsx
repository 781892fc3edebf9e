import { type ReactNode, useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { INCREASE_FEE_KEY } from '@/lib/constants/serviceOptions.ts';
import { tell } from '@/lib/dialogs/dialogs';
import type { PriceResult } from '@/lib/records/booking.ts';
import { isGroceryAssistantService, isLaundryService } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { formatMoney, getCurrency } from '@/lib/tools/money';
import { type Translate, useTranslations } from '@/lib/translations';
import { useFollowedPrice } from '@/state/booking/price';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { PriceFrame } from './PriceFrame';

type Price = Partial<PriceResult>;
const NO_PRICE: Price = {};

export interface PriceBarProps {
  onPress?: () => unknown;
  testID?: string;
  /** The service, for what its price has of its own. */
  fromScreen?: string;
  serviceName?: string;
  isUseAnimation?: boolean;
  isDisabled?: boolean;
  isChangeBackgroundWhenDisabled?: boolean;
  nextButtonContainer?: StyleProp<ViewStyle>;
  header?: ReactNode;
  IDPrice?: string;
  IDOriginPrice?: string;
}

/** An amount in the price's own currency. */
export const writeCost = (t: Translate, cost: number | undefined, price: Price, kind: 1 | 2 = 1): string =>
  t('COST_AND_CURRENCY', { cost: formatMoney(cost), currency: getCurrency(price, kind) });

const DEPOSIT_AFTER = 300;
const DEPOSIT = [
  'ORDER_REQUIRE_DEPOSIT_1',
  'ORDER_REQUIRE_DEPOSIT_2',
  'ORDER_REQUIRE_DEPOSIT_3',
  'ORDER_REQUIRE_DEPOSIT_4',
] as const;

/** A grocery order may need money beforehand. The customer reads of it once for each price. */
function useDepositNotice(price: Price, serviceName: string | undefined) {
  const { t } = useTranslations();
  const deposit = isGroceryAssistantService(serviceName) && price.depositMoney;
  const amount = deposit ? writeCost(t, deposit, price, 2) : '';
  useEffect(() => {
    if (!amount) return undefined;
    const timer = setTimeout(() => {
      void tell(DEPOSIT, { values: { t: amount } });
    }, DEPOSIT_AFTER);
    return () => clearTimeout(timer);
    // A new price tells anew, also when it asks for the same deposit.
  }, [price, amount]);
}

function LaundryNotes({ price }: { price: Price }) {
  const { t } = useTranslations();
  const emergency = price.increaseReasons?.find(({ key }) => key === INCREASE_FEE_KEY.EMERGENCY);
  return (
    <BlockView margin={{ top: THEME.MARGIN.tiny3 }}>
      <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
        {t('INCLUDE_FEE_SHIP')}
      </CText>
      {emergency ? (
        <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} testID="lbEmergencyFee">
          {t('LAUNDRY_EMERGENCY_FEE', { t1: formatMoney(emergency.value), t2: getCurrency(price, 1) })}
        </CText>
      ) : null}
    </BlockView>
  );
}

/** What the booking in the making costs, and the way on. */
export function PriceBar({
  fromScreen,
  serviceName = fromScreen,
  isDisabled = false,
  isChangeBackgroundWhenDisabled,
  nextButtonContainer,
  ...props
}: PriceBarProps) {
  const { t } = useTranslations();
  const { price: known, isLoading } = useFollowedPrice();
  const price: Price = known ?? NO_PRICE;
  useDepositNotice(price, serviceName);

  const { cost = 0, finalCost } = price;
  if (!isLoading && typeof finalCost !== 'number') return null;
  return (
    <PriceFrame
      {...props}
      price={writeCost(t, finalCost, price)}
      struck={cost > (finalCost ?? 0) ? writeCost(t, cost, price) : undefined}
      isLoading={isLoading}
      isDisabled={isDisabled || Boolean(price.error)}
      isGreyWhenDisabled={isChangeBackgroundWhenDisabled}
      notes={isLaundryService(fromScreen) ? <LaundryNotes price={price} /> : null}
      style={nextButtonContainer}
    />
  );
}
