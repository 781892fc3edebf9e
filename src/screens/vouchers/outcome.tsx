/*
 * Decides what the customer meets after paying for a pack, in two variants of one contract:
 * bundleOutcome and packageOutcome. A paid result replaces the current screen with one that tells
 * of success. A refusal branches on the error, which may be absent, a lack of money or anything
 * else, and leads to a dialog, a step back or a failure screen. Only packageOutcome reports to the
 * trackers.
 */
import { useMoney } from '@/components/business/useMoney';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BlockView } from '@/components/layout/BlockView';
import { CustomMarkDown } from '@/components/text/CustomMarkDown';
import { fontFamilySetup } from '@/components/text/textStyle';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { go, goBack, goBackTo, goHome, replaceWith } from '@/lib/navigation';
import type { ApiError } from '@/lib/records/foundation.ts';
import type { ComboVoucher } from '@/lib/records/rewards.ts';
import { trackingPackageClick, trackingScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, type PlainKey, translate, useTranslations } from '@/lib/translations';

/**
 * False for null, so a payment that could not begin is not taken for a lack of money.
 */
const isPoor = (error: ApiError | null): boolean => error?.code === 'NOT_ENOUGH_MONEY';

interface Outcome {
  /** From the wallet, at once. */
  paid: (combo: ComboVoucher) => void;
  /** Nothing was taken. Without an error the payment could not begin. */
  refused: (error: ApiError | null) => unknown;
}

interface Way {
  text: PlainKey;
  onPress: () => void;
  testID: string;
}

/** The way that most customers take, and the other one. */
export function TwoWays({ first, second }: { first: Way; second: Way }) {
  // The second way is drawn above the first, in outline, so the order on the screen is the reverse
  // of the order in the props.
  const { t } = useTranslations();
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <PrimaryButton type="outline" title={t(second.text)} onPress={second.onPress} testID={second.testID} />
      <PrimaryButton title={t(first.text)} onPress={first.onPress} testID={first.testID} />
    </BlockView>
  );
}

export const toBook: Way = {
  text: 'VOUCHERS.BOOK',
  onPress: () => {
    goHome();
    go('Tab_Home');
  },
  testID: 'btnBookWithVoucher',
};

/**
 * Gets the whole combo spread into its props, and writes the price with the sign of the combo's
 * own currency.
 */
function Bought({ title, price, currency }: ComboVoucher) {
  const { t, locale } = useTranslations();
  const write = useMoney();
  return (
    <CustomMarkDown
      text={t('PAYMENT_SAVINGS_PACKAGE.SUB_TITLE_SUCCESS')}
      params={[
        {
          key: 'money',
          value: write(price, currency.sign),
          style: { color: THEME.PRIMARY_COLOR, fontFamily: fontFamilySetup.montserratBold },
        },
        {
          key: 'name',
          value: getTextWithLocale(title, locale),
          style: { color: THEME.COLOR.black, fontFamily: fontFamilySetup.montserratBold },
        },
      ]}
      containerStyles={{ textAlign: 'center' }}
    />
  );
}

export const bundleOutcome: Outcome = {
  paid: (payload) => replaceWith('ComboVoucherPaymentSuccess', { payload }),
  async refused(error) {
    // A lack of money ends here, without the general failure dialog and the step back below.
    if (isPoor(error)) return handleError(error);
    await tell('TOP_UP_PAYMENT_FAILED');
    // Waits until tell has settled. Without an error the customer stays on the current screen, as
    // the payment never began.
    if (error) goBack();
  },
};

export const packageOutcome: Outcome = {
  paid(combo) {
    trackingScreenView({ screenName: 'VoucherBuySuccess', entryPoint: 'Payment' });
    // Serves both the button and onGoBack, so leaving either way is reported and ends at the
    // customer's own packs.
    const toOwn = () => {
      trackingPackageClick('VoucherBuySuccess', 'ViewMyVoucher');
      goBackTo('SavingsPackage', { screen: 'MyVoucher' });
    };
    replaceWith('Success', {
      image: 'imgPaymentSuccess',
      title: translate('PAYMENT_SAVINGS_PACKAGE.TITLE_SUCCESS'),
      chidden: <Bought {...combo} />,
      bottomButton: (
        <TwoWays
          first={toBook}
          second={{ text: 'PAYMENT_SAVINGS_PACKAGE.SEE_VOUCHER', onPress: toOwn, testID: 'btnSeeGift' }}
        />
      ),
      onGoBack: toOwn,
    });
  },
  refused(error) {
    // Has to come before the tracking: a payment that could not begin reports no view.
    if (!error) return tell('TOP_UP_PAYMENT_FAILED');
    trackingScreenView({ screenName: 'VoucherBuySuccess', entryPoint: 'Payment' });
    // Stands after the tracking, so that a lack of money is counted as a view just like the other
    // errors.
    if (isPoor(error)) return handleError(error);
    go('Success', {
      image: 'imgPaymentFailed',
      title: translate('PAYMENT_SAVINGS_PACKAGE.TITLE_PAYMENT_ERROR'),
      subTitle: translate('PAYMENT_SAVINGS_PACKAGE.ERROR_TRY_AGAIN'),
      bottomButton: (
        <TwoWays
          first={{ text: 'PAYMENT_SAVINGS_PACKAGE.REPAY', onPress: goBack, testID: 'btnPayAgain' }}
          second={{
            text: 'PAYMENT_SAVINGS_PACKAGE.NO_THANK',
            // Leads to the packs for sale, whereas toOwn leads to those already held.
            onPress: () => goBackTo('SavingsPackage', { screen: 'ListVoucher' }),
            testID: 'btnNoThanks',
          }}
        />
      ),
    });
  },
};
