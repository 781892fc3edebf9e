/*
 * The sale page of a pack, with the loading, buying and taking supplied by its caller as props. It
 * draws what is `known` at once and replaces it when `loaded` has data. One button serves three
 * cases: it asks a signed-out customer to log in, hands a priced pack to `onBuy`, and takes a free
 * one through `takeFree`, which ends on the success page or goes back.
 */
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { LoadedTicket, TicketFrame, type TicketFrameProps } from '@/components/rewards/TicketPage';
import type { ApiResult } from '@/lib/backend/http';
import type { Loaded } from '@/lib/backend/loaded';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { handleError } from '@/lib/dialogs/errors';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { goBack, replaceWith } from '@/lib/navigation';
import type { ComboVoucher } from '@/lib/records/rewards.ts';
import { useTranslations } from '@/lib/translations';
import { AppSelector, withLoading } from '@/state/app/app';
import { setIsByComboVoucher } from '@/state/booking/dataTracking';
import { store, useAppSelector } from '@/state/store';
import { Price, ValidityLine } from './parts';
import { VoucherPage } from './VoucherPage';
import { validityOnSale } from './validity';

/** There for everybody once. */
async function takeFree(combo: ComboVoucher, take: (id: string) => Promise<ApiResult<unknown>>): Promise<void> {
  // `take` gets only the id, and its result is inspected rather than caught: a refusal arrives as
  // `isSuccess` false with an `error`.
  const { isSuccess, error } = await withLoading(() => take(combo._id));
  if (isSuccess) {
    // Before this page leaves, which counts who goes without.
    store.dispatch(setIsByComboVoucher(true));
    return replaceWith('ComboVoucherPaymentSuccess', { payload: combo });
  }
  // Awaited, so that going back comes after the error has been handled. This page is left after
  // every failure, not only after the one named in the map.
  await handleError(error, { COMBO_VOUCHER_CAN_GET_ONCE: 'COMBO_VOUCHER_CAN_GET_ONCE' });
  goBack();
}

interface OnSaleProps extends Pick<TicketFrameProps, 'action'> {
  loaded: Loaded<ComboVoucher>;
  /** What the customer has seen of it in the list. */
  known?: ComboVoucher;
  /**
   * Called only for a pack whose `price` is 0 or missing, and only when the customer is signed in.
   */
  take: (id: string) => Promise<ApiResult<unknown>>;
  onBuy: (combo: ComboVoucher) => void;
}

/** A pack that can be bought, or taken where it costs nothing. */
export function OnSale({ loaded, known, take, onBuy, action }: OnSaleProps) {
  const { t } = useTranslations();
  const isLoggedIn = useAppSelector(AppSelector.isLoggedIn);
  // Loaded data wins over the list's copy. Without `known`, this stays undefined until the request
  // answers, and both the button and the action are absent until then.
  const combo = loaded.data ?? known;
  const press = () => {
    if (!combo) return;
    // Comes before the price is looked at, so neither buying nor taking starts without an account.
    // The button is enabled here even while only `known` is there; a signed-in customer has to
    // wait for the loaded data, so the purchase never rests on the list's copy.
    if (!isLoggedIn) return ModalHelpers.showLogin();
    return combo.price ? onBuy(combo) : takeFree(combo, take);
  };
  return (
    <TicketFrame
      error={loaded.error}
      action={combo && action}
      footer={
        combo ? (
          <PrimaryButton
            title={t(isLoggedIn ? (combo.price ? 'BUY_NOW' : 'GET_IT_NOW') : 'SIGN_UP_NOW')}
            disabled={isLoggedIn && !loaded.data}
            onPress={press}
            testID={TEST_ID.DETAIL_SAVINGS_PACKAGE.CHOOSE_THIS_VOUCHER_BTN}
          />
        ) : null
      }
    >
      <LoadedTicket {...loaded} data={combo}>
        {(one) => (
          <VoucherPage
            {...one}
            type={one.type}
            terms={one}
            stub={
              <>
                <Price {...one} />
                {one.numberOfDayDueDate ? (
                  <ValidityLine type={one.type} validity={validityOnSale(one.type, one.numberOfDayDueDate)} />
                ) : null}
              </>
            }
          />
        )}
      </LoadedTicket>
    </TicketFrame>
  );
}
