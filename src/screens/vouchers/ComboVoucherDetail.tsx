/*
 * Shows one voucher bundle through OnSale and keeps the booking tracker informed. The tracker is
 * reset on mount, told about the bundle once its details are known, and asked to report on
 * leaving.
 */
import './texts';
import { useEffect, useEffectEvent } from 'react';
import { getComboVoucherDetail, getFreeComboVoucher } from '@/api/comboVouchers';
import { useLoaded } from '@/lib/backend/loaded';
import { go, type ScreenProps } from '@/lib/navigation';
import { resetByComboVoucher, setComboVoucher, trackingByComboVoucherAbandoned } from '@/state/booking/dataTracking';
import { useAppDispatch } from '@/state/store';
import { OnSale } from './OnSale';

/** A voucher bundle. Who leaves without one is reported, with the step that was reached. */
export default function ComboVoucherDetail({ route }: ScreenProps<'ComboVoucherDetail'>) {
  const dispatch = useAppDispatch();
  const { payload } = route.params;
  const loaded = useLoaded(getComboVoucherDetail, payload._id);
  // The route may carry a whole bundle or little more than its id; a title tells them apart. A
  // whole one can be shown before the answer arrives.
  const known = 'title' in payload ? payload : undefined;
  const combo = loaded.data ?? known;

  const begin = useEffectEvent(() => void dispatch(resetByComboVoucher()));
  const end = useEffectEvent(() => void dispatch(trackingByComboVoucherAbandoned()));
  // Stands before the effect below because effects run in order: the reset must not wipe the
  // bundle just set.
  useEffect(() => {
    begin();
    return () => end();
  }, []);
  useEffect(() => {
    // Runs again when the loaded bundle replaces the known one.
    if (!combo) return;
    const { _id, title, cost, price } = combo;
    dispatch(setComboVoucher({ comboName: title.en, comboId: _id, comboCost: cost, comboPrice: price }));
  }, [dispatch, combo]);

  return (
    <OnSale
      loaded={loaded}
      known={known}
      take={getFreeComboVoucher}
      onBuy={(one) => go('ComboVoucherConfirmed', { payload: one })}
    />
  );
}
