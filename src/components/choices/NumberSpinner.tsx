/*
 * Offers two ways to set an amount, both built on one hook that keeps the shown amount, works out
 * the next one for each press and decides when a button is disabled. The hook hands back ready
 * props for minus and plus, which the components pass on to Stepper with their own test ids.
 * NumberSpinner shows the stepper at every amount; NumberSpinner2 swaps it for an add button at 0.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { SERVICE_SOFA_OPTION } from '@/lib/constants/serviceOptions.ts';
import type { Settings } from '@/lib/records/foundation.ts';
import { THEME } from '@/lib/theme';
import { formatMoney, getCurrency } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { useFollowing } from '../inputs/useFollowing';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { Stepper } from './Stepper';

interface SpinnerProps {
  /**
   * Missing counts as 0.
   */
  value?: number;
  onValueChange: (amount: number) => void;
  /**
   * The largest amount, itself allowed. Missing or 0 means there is no upper bound.
   */
  maxValue?: number;
  /**
   * Blocks the plus whatever the amount is, in addition to the upper bound.
   */
  disableBtnPlus?: boolean;
  title?: string;
  textTitleStyle?: StyleProp<TextStyle>;
  testID?: string;
  container?: StyleProp<ViewStyle>;
  spinnerContainer?: StyleProp<ViewStyle>;
}

/** Amounts are 0 or lie between the smallest and the largest; the shown one runs ahead of a caller that stores late. */
function useAmount({ value, minValue, maxValue, disableBtnPlus, onValueChange }: SpinnerProps & { minValue?: number }) {
  const [amount, setAmount] = useFollowing(value || 0);
  // Both buttons report through here, so the amount on screen and the one the caller hears of are
  // the same.
  const report = (next: number) => {
    setAmount(next);
    onValueChange(next);
  };
  // Without a minimum, or with 0, the smallest amount is 1, which makes the steps plain ones.
  const smallest = minValue || 1;
  // With a maximum of 5 the plus goes dead on reaching 5; an amount above it, handed in by the
  // caller, blocks it too.
  const isFull = Boolean(maxValue) && amount >= Number(maxValue);
  // The gap between 0 and the smallest amount is jumped in both directions: with a minimum of 3,
  // plus goes 0, 3, 4 and minus goes 4, 3, 0.
  return {
    amount,
    minus: { disabled: amount <= 0, onPress: () => report(amount <= smallest ? 0 : amount - 1) },
    plus: {
      disabled: disableBtnPlus || isFull,
      // An amount caught in the gap is lifted to the smallest and not by one: 1 becomes 3 when the
      // minimum is 3.
      onPress: () => report(amount < smallest ? smallest : amount + 1),
    },
  };
}

/** Minus, amount and plus beside a priced item. */
export function NumberSpinner({ minValue, ...props }: SpinnerProps & { minValue?: number }) {
  // The empty default keeps the word "undefined" out of the test ids made below.
  const { title, testID = '' } = props;
  const { amount, minus, plus } = useAmount({ ...props, minValue });
  return (
    <BlockView style={props.container}>
      {title ? (
        <CText padding={{ bottom: 8 }} style={props.textTitleStyle}>
          {title}
        </CText>
      ) : null}
      <Stepper
        look="spinner"
        name={title}
        count={amount}
        countTestID="txtAmount"
        minus={{ ...minus, iconTestID: `btnMinus_${testID}` }}
        plus={{ ...plus, iconTestID: `btnPlus_${testID}` }}
        style={props.spinnerContainer}
      />
    </BlockView>
  );
}

export interface NumberSpinner2Props extends SpinnerProps {
  /**
   * Unit prices, looked up by a `name` equal to `serviceOption`.
   */
  prices?: readonly { name: string; price: number }[];
  /** Where the item is washed; picks the unit price that is shown. */
  serviceOption?: string;
  /**
   * Supplies the currency; without it no price is shown.
   */
  settings?: Settings;
}

/** A framed row: what is counted, its price, and an add button that turns into the stepper. */
export function NumberSpinner2(props: NumberSpinner2Props) {
  const { title, testID = '', prices, serviceOption, settings } = props;
  const { t } = useTranslations();
  // These props have no minimum, so the add button leads from 0 to 1 and brings up the stepper,
  // and minus at 1 leads back to the add button.
  const { amount, minus, plus } = useAmount(props);
  // The price line needs a title, an option listed in the constant, settings, and an entry in
  // `prices`. If one of them is missing the line is left out, and counting works all the same.
  const isOffered = SERVICE_SOFA_OPTION.some((option) => option.serviceOption === serviceOption);
  const unit = isOffered && settings ? prices?.find(({ name }) => name === serviceOption) : undefined;
  return (
    <BlockView row horizontal style={[styles.framed, props.container]}>
      <BlockView flex>
        {title ? (
          <CText bold style={props.textTitleStyle}>
            {title}
          </CText>
        ) : null}
        {title && unit ? (
          <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
            {t('PT1_DETAIL_CHOOSE_MANUAL_COST_AND_CURRENCY', {
              cost: formatMoney(unit.price),
              currency: getCurrency(settings, 1),
            })}
          </CText>
        ) : null}
      </BlockView>
      {amount > 0 ? (
        <Stepper
          look="spinner"
          name={title}
          count={amount}
          countTestID="txtAmount"
          minus={{ ...minus, testID: `btnDecrement_${testID}`, iconTestID: 'btnMinus' }}
          plus={{ ...plus, testID: `btnIncrement_${testID}`, iconTestID: 'btnPlus' }}
          style={props.spinnerContainer}
        />
      ) : (
        <Touchable
          testID={`btnAdd_${testID}`}
          aria-label={title ? `${t('STEPPER.ADD')}: ${title}` : t('STEPPER.ADD')}
          {...plus}
          style={[styles.add, plus.disabled ? styles.off : null]}
        >
          <Icon name="iconPlus" color={plus.disabled ? THEME.COLOR.grey : undefined} />
        </Touchable>
      )}
    </BlockView>
  );
}

/**
 * `off` comes after `add` in the style list, so its border colour replaces the other one when the
 * button is disabled.
 */
const styles = StyleSheet.create({
  framed: {
    minHeight: 68,
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 15,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: THEME.BORDER_RADIUS_MS,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
  },
  off: { borderColor: THEME.BORDER_COLOR },
});
