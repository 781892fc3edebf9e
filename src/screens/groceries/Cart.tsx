/*
 * Shows what is in the cart, with its total and the button to the next step of the booking. The
 * items come from the store, and the list changes them there through its own actions, so the total
 * here follows without any callback. An empty cart has a picture instead, and a button that leads
 * back to the shopping.
 */
import { EmptyState } from '@/components/blocks/StatePage';
import { StepScreen } from '@/components/booking/StepScreen';
import { TotalRow } from '@/components/booking/TotalRow';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { goBack } from '@/lib/navigation';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { goOn } from '@/state/booking/way';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { FoodList } from './FoodList';
import { costOf, groceryCart } from './slice';

/** The cart before it is ordered. */
export default function GroceryProductCartListScreen() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { cartProducts } = useAppSelector(groceryCart.read);
  const settings = useAppSelector(AppSelector.settings);
  // One flag decides the scrolling, the footer, the padding and the content together. Deleting the
  // last row therefore also takes away the total and the button to go on, so an empty cart cannot
  // be continued from here.
  const isEmpty = cartProducts.length === 0;
  return (
    <StepScreen
      title={t('GROCERY.CART')}
      progress={2}
      scroll={!isEmpty}
      footer={
        isEmpty ? undefined : (
          <>
            <TotalRow
              price={writeMoney(costOf(cartProducts), getCurrency(settings, 1))}
              onRetry={() => {}}
              testID="costTotal"
            />
            <PrimaryButton
              title={t('CONTINUE')}
              onPress={() => dispatch(goOn('GroceryProductCartList'))}
              testID="btnContinueCart"
            />
          </>
        )
      }
      contentStyle={isEmpty ? undefined : { paddingTop: 0 }}
    >
      {isEmpty ? (
        <EmptyState
          picture="imgCartEmpty"
          message={t('GROCERY_PRODUCT_CART_DEFAULT_TITLE')}
          button={{ title: t('GROCERY.KEEP_SHOPPING'), onPress: goBack }}
        />
      ) : (
        <FoodList isChangeable items={cartProducts} currency={getCurrency(settings, 2)} />
      )}
    </StepScreen>
  );
}
