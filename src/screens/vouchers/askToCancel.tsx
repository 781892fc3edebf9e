/*
 * Leads a customer from the options of a subscription to the screen that asks for a reason,
 * through a menu and then a dialog that lists the vouchers to be lost. Nothing is cancelled here:
 * the function only passes on the pack's id and its cancellation reasons. Leaving the menu or the
 * dialog without an answer ends it quietly.
 */
import { BlockView } from '@/components/layout/BlockView';
import { choose } from '@/components/panels/choose';
import { CText } from '@/components/text/CText';
import { ask } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import type { UserComboVoucher } from '@/lib/records/rewards.ts';
import { trackingPackageClick, trackingScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

/** What no longer comes. */
function Losses({ vouchers }: Required<Pick<UserComboVoucher, 'vouchers'>>) {
  const { t, locale } = useTranslations();
  return (
    <BlockView gap={8}>
      {vouchers.map(({ title }, index) => (
        <BlockView key={index} row gap={8}>
          <BlockView round={5} backgroundColor={THEME.COLOR.black} margin={{ top: 9 }} />
          <CText flex>{getTextWithLocale(title, locale)}</CText>
        </BlockView>
      ))}
      <CText>{t('DETAIL_SAVINGS_PACKAGE.SUBSCRIPTION_CANCEL2')}</CText>
    </BlockView>
  );
}

/** From the options of a subscription to the reason for ending it. */
export async function askToCancel({ _id, vouchers = [], cancellationReasons }: UserComboVoucher): Promise<void> {
  const isWanted = await choose('DETAIL_SAVINGS_PACKAGE.OPTIONS', [
    { name: 'cancel', title: 'VOUCHERS.CANCEL_SUBSCRIPTION', icon: 'trash', testID: 'btnCancelSubscription' },
  ]);
  if (!isWanted) return;
  // Counted once the dialog is about to open, so a dismissed menu leaves no view in the reports.
  trackingScreenView({ screenName: 'DetailVoucherCancel', entryPoint: 'DetailMyVoucher' });
  const answer = await ask(
    'DETAIL_SAVINGS_PACKAGE.SUBSCRIPTION_CANCEL1',
    {
      cancel: 'DETAIL_SAVINGS_PACKAGE.BUTTON_ACCEPT_CANCEL_SUBSCRIPTION',
      keep: 'DETAIL_SAVINGS_PACKAGE.BUTTON_REJECT_CANCEL_SUBSCRIPTION',
    },
    { content: <Losses vouchers={vouchers} /> },
  );
  if (!answer) return;
  // Both answers are reported, with 'keep' sent as 'close'; a dialog left without an answer has
  // already returned above.
  trackingPackageClick('DetailVoucherCancel', 'Open', { option: answer === 'keep' ? 'close' : 'cancel package' });
  if (answer === 'cancel') go('ReasonForCancel', { cancellationReasons, userComboVoucherId: _id });
}
