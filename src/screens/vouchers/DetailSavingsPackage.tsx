import './texts';
import { getComboVoucherDetail, getFreeComboVoucherAPI } from '@/api/comboVouchers';
import { useLoaded } from '@/lib/backend/loaded';
import { go, type ScreenProps } from '@/lib/navigation';
import type { ComboVoucher } from '@/lib/records/rewards.ts';
import { HeldPackage } from './HeldPackage';
import { OnSale } from './OnSale';
import { useSharing } from './sharing';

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
  const { data, typeDetailScreen } = route.params;
  return 'expiredDate' in data ? <HeldPackage data={data} screen={typeDetailScreen} /> : <PackageOnSale data={data} />;
}
