/*
 * Collects reasons for ending a subscription and sends them, ticked or typed, with the id from the
 * route. Ticks are kept as positions in the list of reasons and turned back into the reasons on
 * submit. Both parts may be empty: the request is then sent with an empty list. Only after success
 * does the page report, tell the customer and close.
 */
import './texts';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CancelComboVoucherSubscriptionAPI } from '@/api/comboVouchers';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Checkbox } from '@/components/choices/Checkbox';
import { AreaInput } from '@/components/inputs/AreaInput';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { closeScreens, type ScreenProps } from '@/lib/navigation';
import { trackingScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

/**
 * Limits what can be typed, blanks at either end included, since trimming happens later on submit.
 */
const LONGEST = 500;

/** Why a subscription ends. Nobody has to say. */
export default function ReasonForCancel({ route }: ScreenProps<'ReasonForCancel'>) {
  const { t, locale } = useTranslations();
  const { cancellationReasons = [], userComboVoucherId } = route.params;
  // Positions instead of the reasons themselves. The filter on submit walks the list in its own
  // order, so ticking the third and then the first still sends the first before the third.
  const [chosen, choose] = useState<ReadonlySet<number>>(new Set());
  const [text, setText] = useState('');
  const submit = async () => {
    // Text of nothing but blanks trims to an empty string, and `otherReason` is then left out of
    // the request instead of being sent empty.
    const otherReason = text.trim();
    const { isSuccess, error } = await CancelComboVoucherSubscriptionAPI({
      userComboVoucherId,
      reasons: cancellationReasons.filter((_reason, index) => chosen.has(index)),
      ...(otherReason && { otherReason }),
    });
    // Returns before anything is closed, so the ticks and the text stay in place for another try.
    if (!isSuccess) return handleError(error);
    trackingScreenView({ screenName: 'CancelSuccess', entryPoint: 'ReasonForCancel' });
    // Awaited, so that the page closes only once `tell` has finished.
    await tell('VOUCHERS.CANCELLED');
    closeScreens('ReasonForCancel');
  };
  return (
    <Screen
      title={t('VOUCHERS.CANCEL_SUBSCRIPTION')}
      footer={
        <PrimaryButton
          type="outline"
          title={t('DETAIL_SAVINGS_PACKAGE.BUTTON_ACCEPT_CANCEL_SUBSCRIPTION')}
          onPress={submit}
          testID="btnConfirmCancelPackage"
        />
      }
    >
      <CText bold role="heading" size={18} margin={{ bottom: THEME.MARGIN.small3 }}>
        {t('VOUCHERS.WHY')}
      </CText>
      {cancellationReasons.map((reason, index) => (
        <Checkbox
          key={index}
          title={getTextWithLocale(reason, locale)}
          checked={chosen.has(index)}
          onChecked={(isChosen) => {
            // The position is removed first and added again only when ticked, which makes both
            // cases right whatever was there before. A new `Set` is built each time, because React
            // would not redraw for the same object changed in place.
            const others = [...chosen].filter((one) => one !== index);
            choose(new Set(isChosen ? [...others, index] : others));
          }}
          containerStyle={styles.reason}
          testID={`reason_${index}`}
        />
      ))}
      <CText margin={{ top: THEME.MARGIN.large2, bottom: THEME.MARGIN.small2 }}>{t('VOUCHERS.OTHER_REASON')}</CText>
      <AreaInput
        aria-label={t('VOUCHERS.OTHER_REASON')}
        height={130}
        maxLength={LONGEST}
        value={text}
        onChangeText={setText}
        testID="otherReason"
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  reason: { alignSelf: 'stretch', minHeight: 52, borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
});
