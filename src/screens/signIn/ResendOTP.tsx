/*
 * Counts down a wait and then offers to send the activation code again. `useWait` holds the end of
 * the wait; until then the component shows the time, afterwards a link. The link runs `press`,
 * which may first ask for the way of delivery, and then `resend`, which restarts the wait, tells
 * the owner and calls the API through `send`. The store gets the chosen way first and then the one
 * that the API answers with.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { resendActivationCode, sendActivationCode } from '@/api/activation';
import { Spinner } from '@/components/blocks/Spinner';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { type IsoCode, SUPPLIER_BY_COUNTRY, SupplierType } from '@/lib/constants/countries.ts';
import { ConfigHelpers } from '@/lib/device/build';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { byCountry } from '@/lib/globals';
import type { CodeSupplier } from '@/lib/records/account.ts';
import { sendToSlack } from '@/lib/reports/reports';
import { trackingCleverTapButtonClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { translate, useTranslations } from '@/lib/translations';
import { say } from '@/platform/focus';
import { setCodeSupplier, type VerificationRecord } from '@/state/session/signUp';
import { useAppDispatch } from '@/state/store';

/** Which way a code can take beside SMS, where the customer chooses. */
const OTHER_WAY: Record<IsoCode, CodeSupplier | null> = { VN: 'ZALO', TH: null, ID: null, MY: null };

/**
 * In seconds; end-to-end tests get a short wait.
 */
const WAIT = ConfigHelpers.isE2ETesting ? 1 : 30;

/** Seconds left by the clock, not by ticks: whoever reads the message in another app has waited too. */
function useWait() {
  // The end is state because a new value must restart the effect below. The initializer reads the
  // clock at mount, not on every render.
  const [end, setEnd] = useState(() => Date.now() + WAIT * 1000);
  const [left, setLeft] = useState(WAIT);
  useEffect(() => {
    // The rest is measured anew on each tick: if no tick runs for the first 20 of 30 seconds, the
    // next one shows about 10, not 29.
    const timer = setInterval(() => setLeft(Math.round((end - Date.now()) / 1000)), 1000);
    return () => clearInterval(timer);
  }, [end]);
  // A new `end` replaces the interval through the effect. `left` is set along with it, else the
  // link would stay until the first tick of the new interval.
  const begin = () => {
    setEnd(Date.now() + WAIT * 1000);
    setLeft(WAIT);
  };
  return { left, begin };
}

/** Another code, after a while. */
export function ResendOTP({ record, onResend }: { record: VerificationRecord; onResend: () => void }) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { left, begin } = useWait();

  const send = (supplier?: CodeSupplier) => {
    const { phone, countryCode, infoLoginSocial } = record;
    // A social sign-up asks with the user id of its account and takes no supplier; the chosen way
    // goes with the other call alone.
    return infoLoginSocial
      ? sendActivationCode(phone, countryCode, infoLoginSocial.userId, locale)
      : resendActivationCode(phone, countryCode, supplier);
  };
  const resend = async (supplier?: CodeSupplier) => {
    trackingCleverTapButtonClick({ user: { language: locale }, params: { buttonId: 'btn_ResendOTP' } });
    // Without a choice the way in the store stays as it is.
    if (supplier) dispatch(setCodeSupplier(supplier));
    // Restarting before the request replaces the link by the countdown while the answer is still
    // out, so it cannot be pressed again meanwhile. The wait also runs on after a failure.
    begin();
    onResend();
    const { phone, countryCode, loginType } = record;
    const who = JSON.stringify({ phone, countryCode, loginType, supplier });
    sendToSlack(`Deder resend activation: ${who}`, 'asker-sms-error-tracking');
    const result = await send(supplier);
    // The answer's supplier is stored only if one was asked for, and it may differ from that
    // choice.
    if (!result.isSuccess) {
      if (!record.infoLoginSocial) void handleError(result.error);
    } else if (supplier && result.data.supplier) {
      // The way that the code really took.
      dispatch(setCodeSupplier(result.data.supplier));
    }
  };
  const press = async () => {
    const other = byCountry(OTHER_WAY);
    // With `null` for the country there is nothing to choose, so the code is requested at once and
    // without a supplier.
    if (!other) return resend();
    const supplier = await ask<CodeSupplier>('VALIDATE_OTP.NOT_RECEIVED_OTP', (choose) => (
      <ChooseSupplier other={other} onChoose={choose} />
    ));
    // An answer without a supplier sends nothing and leaves the wait untouched.
    if (supplier) await resend(supplier);
  };

  // Zero still counts as waiting: the line shows "00 : 00" for a moment, and the link comes once
  // the rounded rest is -1.
  const isWaiting = left >= 0;
  // Depends on the turn from waiting to not waiting, so it speaks once after each wait and not on
  // every tick. `translate` in place of `t` keeps the language out of the dependencies.
  useEffect(() => {
    if (!isWaiting) say(translate('NOT_RECEIVED_OTP'));
  }, [isWaiting]);
  if (isWaiting) {
    // The minutes are fixed, which holds as long as `WAIT` stays below 60: 7 seconds give "00:07".
    // The label for screen readers uses this form, the visible text the one with spaces.
    const time = `00:${String(left).padStart(2, '0')}`;
    return (
      <BlockView row center gap={8} role="progressbar" aria-label={`${t('RESEND_OTP')}: ${time}`} style={styles.line}>
        <Spinner size="small" />
        <CText color={THEME.COLOR.black3} testID="txtResendWait">
          {time.replace(':', ' : ')}
        </CText>
      </BlockView>
    );
  }
  return (
    <BlockView row wrap center style={styles.line}>
      <CText color={THEME.COLOR.black3}>{t('NOT_RECEIVED_OTP')}</CText>
      <Touchable onPress={press} testID="btnResent" style={styles.link}>
        <CText bold color={THEME.SECONDARY_COLOR}>
          {t('RESEND_OTP')}
        </CText>
      </Touchable>
    </BlockView>
  );
}

/**
 * Either button hands its supplier to `onChoose`, the `choose` of the dialog, which gives `press`
 * the answer it waits for.
 */
function ChooseSupplier({ other, onChoose }: { other: CodeSupplier; onChoose: (supplier: CodeSupplier) => void }) {
  const { t } = useTranslations();
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      <CText testID="txtChooseSupplier">{t('VALIDATE_OTP.SUPPLIER_OTP')}</CText>
      <BlockView row gap={THEME.MARGIN.medium2}>
        <Touchable
          onPress={() => onChoose(SupplierType.SMS)}
          testID="btnSMS"
          style={[styles.way, { backgroundColor: THEME.COLOR.grey2 }]}
        >
          <Icon name="icSMS" size={48} color={THEME.SECONDARY_COLOR} />
          <CText bold size={16}>
            {t('SUPPLIER.SMS')}
          </CText>
        </Touchable>
        <Touchable
          onPress={() => onChoose(other)}
          testID="btnSupplier"
          style={[styles.way, { backgroundColor: THEME.SECONDARY_COLOR }]}
        >
          <Picture name={byCountry(SUPPLIER_BY_COUNTRY).icon} width={48} height={48} />
          <CText bold size={16} color={THEME.COLOR.white}>
            {t(`SUPPLIER.${other}`)}
          </CText>
        </Touchable>
      </BlockView>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 44, marginTop: THEME.MARGIN.medium2 },
  link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 6 },
  way: { flex: 1, alignItems: 'center', gap: 8, padding: THEME.MARGIN.medium2, borderRadius: THEME.BORDER_RADIUS_MS },
});
