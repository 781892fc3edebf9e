/*
 * Chooses between two pages for a pack by `typeDetailScreen`. `ComboAndSubscription` leads to the
 * sale page, and any other value leads to `HeldPackage`, which receives that value to decide what
 * it may offer.
 */
import './texts';
import { getComboVoucherDetail, getFreeComboVoucherAPI } from '@/api/comboVouchers';
import { useLoaded } from '@/lib/backend/loaded';
import { TypeDetailScreenSavingsPackage } from '@/lib/constants/promotions.ts';
import { go, type ScreenProps } from '@/lib/navigation';
import type { ComboVoucher } from '@/lib/records/rewards.ts';
import { HeldPackage } from './HeldPackage';
import { OnSale } from './OnSale';
import { useSharing } from './sharing';

/**
 * A component of its own, so that its two hooks run only for a pack on sale and stay
 * unconditional.
 */
function PackageOnSale({ data }: { data: ComboVoucher }) {
  return (
    <OnSale
      loaded={useLoaded(getComboVoucherDetail, data._id)}
      known={data}
      action={useSharing(data)}
      take={getFreeComboVoucherAPI}
      onBuy={(payload) => go('PaymentSavingsPackage', { payload })}
    />
  );
}

/** A saver pack: for sale, or the customer's own. */
export default function DetailSavingsPackage({ route }: ScreenProps<'DetailSavingsPackage'>) {
  const { params } = route;
  return params.typeDetailScreen === TypeDetailScreenSavingsPackage.ComboAndSubscription ? (
    <PackageOnSale data={params.data} />
  ) : (
    <HeldPackage data={params.data} screen={params.typeDetailScreen} />
  );
}
