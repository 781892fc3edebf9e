import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { ask } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import type { UserComboVoucher } from '@/lib/records/rewards.ts';
import { trackingPackageClick, trackingScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

function CancelOption({ onPress }: { onPress: () => void }) {
  const { t } = useTranslations();
  return (
    <Touchable onPress={onPress} style={styles.option} testID="btnCancelSubscription">
      <BlockView center round={36} backgroundColor={THEME.COLOR.grey2}>
        <Icon name="trash" size={20} />
      </BlockView>
      <CText flex>{t('VOUCHERS.CANCEL_SUBSCRIPTION')}</CText>
      <Icon name="caret-right" size={16} />
    </Touchable>
  );
}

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
  const isWanted = await ask<true>('DETAIL_SAVINGS_PACKAGE.OPTIONS', (choose) => (
    <CancelOption onPress={() => choose(true)} />
  ));
  if (!isWanted) return;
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
  trackingPackageClick('DetailVoucherCancel', 'Open', { option: answer === 'keep' ? 'close' : 'cancel package' });
  if (answer === 'cancel') go('ReasonForCancel', { cancellationReasons, userComboVoucherId: _id });
}

const styles = StyleSheet.create({
  option: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
});
