import type { PaymentMethod } from '@/lib/constants/payments.ts';
import { REWARD_SOURCE } from '@/lib/constants/rewards.ts';
import { go } from '@/lib/navigation';
import { checkPromotionCodeCampaign } from '@/state/booking/bookingChanges';
import type { AppThunk } from '@/state/store';

export interface GiftCode {
  promotionCode?: string;
  source?: string;
  serviceId?: string;
  /** The first one is what the code asks for. */
  paymentMethods?: readonly PaymentMethod[];
}

/** Only our own codes make a booking cheaper; the others are shown in a shop. */
export const isForBooking = ({ promotionCode, source }: GiftCode): boolean =>
  Boolean(promotionCode) && source === REWARD_SOURCE.SYSTEM;

/** Begins a booking with the code applied. One that is good for any service lets the customer choose first. */
export const bookWithGift =
  ({ promotionCode: code = '', serviceId, paymentMethods }: GiftCode): AppThunk<unknown> =>
  (dispatch) => {
    const [paymentMethod] = paymentMethods ?? [];
    if (serviceId) return dispatch(checkPromotionCodeCampaign({ code, serviceId, paymentMethod }));
    return go('ExploreVindaro', { promotionCode: code, paymentMethod });
  };
