/*
 * Shows a pack that the customer holds, from two requests: the customer's own record, and the pack
 * as it is sold, which supplies the picture and terms. The page waits until the second request has
 * either answered or failed, then draws from the first. Only an error of the first is handed to
 * the frame. `screen` decides whether the footer button and the action in the header appear at
 * all.
 */
import { StyleSheet } from 'react-native';
import { getComboVoucherDetail, getUserComboVoucherDetailAPI } from '@/api/comboVouchers';
import { BoxDropDow } from '@/components/blocks/BoxDropDow';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { LoadedTicket, TicketFrame } from '@/components/rewards/TicketPage';
import { useLoaded } from '@/lib/backend/loaded';
import { TypeDetailScreenSavingsPackage } from '@/lib/constants/promotions.ts';
import { formatDate } from '@/lib/dates/dates';
import { go } from '@/lib/navigation';
import type { UserComboVoucher } from '@/lib/records/rewards.ts';
import { trackingPackageClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { askToCancel } from './askToCancel';
import { HeldUntil } from './parts';
import { useSharing } from './sharing';
import { VoucherPage } from './VoucherPage';

/** When it was bought and when it began anew, the latest first. */
function Renewals({ createdAt, extendedHistories = [] }: UserComboVoucher) {
  const { t, locale } = useTranslations();
  // Without a purchase date there is no first entry to build on, so the whole box is left out,
  // renewals included.
  if (!createdAt) return null;
  const write = (date: string) => formatDate(locale, date, 'date');
  // Numbered while still in the order of the record, before the list is turned round, so that each
  // number stays with its date.
  const lines = extendedHistories.map((date, index) =>
    t('DETAIL_SAVINGS_PACKAGE.NEXT_DATE', { number: index + 1, t: write(date) }),
  );
  // With two renewals the lines read 2, 1 and then the start date. `reverse` works in place, but
  // on the new array from `map`, so the record's own history keeps its order.
  const content = [...lines.reverse(), t('DETAIL_SAVINGS_PACKAGE.START_DATE', { t: write(createdAt) })];
  return (
    <BoxDropDow
      title={t('VOUCHERS.RENEWALS')}
      content={content.map((line) => `- ${line}`).join('\n')}
      shadow={false}
      onOpen={() => trackingPackageClick('DetailMyVoucher', 'ChooseHistory')}
      containerStyle={styles.renewals}
      testID="renewalHistory"
    />
  );
}

interface HeldPackageProps {
  data: UserComboVoucher;
  screen: TypeDetailScreenSavingsPackage;
}

/** A pack of the customer's: what is left of it, and the way to end a subscription. */
export function HeldPackage({ data, screen }: HeldPackageProps) {
  const { t } = useTranslations();
  const loaded = useLoaded(getUserComboVoucherDetailAPI, data._id);
  // Its picture and its terms; a pack that is no longer sold has neither.
  const sold = useLoaded(getComboVoucherDetail, data.comboVoucherId);
  const sharing = useSharing(data);
  // Held back until `sold` has settled, so that the page doesn't appear with the thumbnail and
  // then change to the picture. A failure counts as settled: the page then appears with the
  // thumbnail and without terms.
  const held = sold.data || sold.hasFailed ? loaded.data : undefined;
  const isOwn = screen === TypeDetailScreenSavingsPackage.MyComboAndSubscription;
  // False for anything but a subscription. `held` is narrowed by the check, so `askToCancel` gets
  // the loaded record and not the one from the route.
  const options = held?.type === 'SUBSCRIPTION' && {
    name: 'icOptions' as const,
    label: t('DETAIL_SAVINGS_PACKAGE.OPTIONS'),
    onPress: () => askToCancel(held),
    testID: 'btnPackageOptions',
  };
  // A subscription already cancelled or expired gets no menu, and no sharing in its place either.
  // Sharing is offered only for the other types of pack.
  const canCancel = held && !held.isCancelled && held.status !== 'EXPIRED';
  return (
    <TicketFrame
      error={loaded.error}
      action={isOwn && held && (held.type === 'SUBSCRIPTION' ? canCancel && options : sharing)}
      footer={
        isOwn && held ? (
          <PrimaryButton title={t('VOUCHERS.USE')} onPress={() => go('MyRewards')} testID="btnUsePackage" />
        ) : null
      }
    >
      <LoadedTicket {...loaded} data={held}>
        {(one) => (
          <VoucherPage
            {...one}
            image={sold.data?.image ?? one.thumbnail}
            terms={sold.data}
            vouchers={one.vouchers}
            stub={<HeldUntil {...one} />}
          >
            {one.type === 'SUBSCRIPTION' ? <Renewals {...one} /> : null}
          </VoucherPage>
        )}
      </LoadedTicket>
    </TicketFrame>
  );
}

const styles = StyleSheet.create({
  renewals: { marginTop: 0, borderWidth: 1, borderColor: THEME.BORDER_COLOR, overflow: 'hidden' },
});
