/*
 * Shows a modal in which a customer reports a transaction, with one or more fixed reasons or with
 * free text. Both kinds of answer sit in local state, and typing text empties the picked reasons,
 * so a report carries one kind or the other. The parent opens and closes the modal through `ref`.
 * Submitting sends the answer with `reportTransaction`, and the result goes either to
 * `setIsReport` or to `handleError`.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { reportTransaction } from '@/api/wallet';
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import { handleError } from '@/lib/dialogs/errors';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { Touchable } from '../buttons/Touchable';
import { CTextInput } from '../inputs/CTextInput';
import { Needed } from '../inputs/needs';
import { BlockView } from '../layout/BlockView';
import { CModal, type ModalHandle } from '../panels/CModal';
import { CText } from '../text/CText';

/** What customers pick, and what the people who read the report get. */
const REASONS = {
  REPORT_REASON_TRANSACTION_1: 'Tại sao công việc không có người đi làm vẫn trừ tiền',
  REPORT_REASON_TRANSACTION_2: 'Sao chuyển khoản thanh toán rồi mà zupay vẫn còn nguyên.',
  REPORT_REASON_TRANSACTION_3: 'Sao cô giúp việc đã nhận tiền mặt mà hệ thống vẫn trừ tiền công việc',
} as const;
/**
 * State holds the key, which `t` also turns into the label; the Vietnamese value behind it goes
 * into the report alone.
 */
type Reason = keyof typeof REASONS;

interface ReportTransactionReasonsProps {
  ref?: Ref<ModalHandle>;
  transactionId: string;
  /** Told true once the report is in. */
  setIsReport: (isReported: boolean) => void;
  /** A transaction of a company's wallet. */
  isBusinessZuPay?: boolean;
}

/** Asks what is wrong with a transaction: fixed reasons, or the customer's own words. */
export function ReportTransactionReasons({
  ref,
  transactionId,
  setIsReport,
  isBusinessZuPay = false,
}: ReportTransactionReasonsProps) {
  const { t } = useTranslations();
  const { height } = useWindowDimensions();
  const modal = useRef<ModalHandle>(null);
  const [otherReport, setOther] = useState('');
  // True while the field has the focus and, after a blur, as long as it holds text. It hides the
  // fixed reasons, moves the modal to the center and adds a seventh of the window's height: 114
  // for a height of 800.
  const [isWriting, setWriting] = useState(false);
  const [chosen, setChosen] = useState<readonly Reason[]>([]);
  // Looks up the inner modal at the time of the call, so a call before it is mounted does nothing.
  useImperativeHandle(ref, () => ({ open: () => modal.current?.open(), close: () => modal.current?.close() }));

  // Makes a new array instead of changing the old one, as React skips the render when state stays
  // the same object. Picks keep the order of the taps: from 1 and 3, a tap on 1 leaves 3, and
  // another tap gives 3, 1.
  const toggle = (reason: Reason) =>
    setChosen(chosen.includes(reason) ? chosen.filter((other) => other !== reason) : [...chosen, reason]);

  // The first character empties the picks, because `report` would prefer the text anyway. Deleting
  // the text doesn't bring them back.
  const write = (text: string) => {
    setOther(text);
    if (text) setChosen([]);
  };

  const report = async () => {
    // Text wins over picks. Otherwise each pick becomes an object with its Vietnamese wording
    // under `vi`, so two picks give a list of two.
    const what = otherReport ? { otherReport } : { reasonReport: chosen.map((reason) => ({ vi: REASONS[reason] })) };
    // Spreading null adds nothing, so `paymentMethod` is absent from the request unless the wallet
    // is a company's.
    const whose = isBusinessZuPay ? { paymentMethod: PAYMENT_METHOD.zuPayBusiness } : null;
    const result = await withLoading(() => reportTransaction({ transactionId, ...what, ...whose }));
    if (result.isSuccess) setIsReport(true);
    else void handleError(result.error);
  };

  return (
    <CModal
      ref={modal}
      title={t('REPORT_REASON_TITLE')}
      position={isWriting ? 'center' : 'bottom'}
      extraHeight={isWriting ? Math.round(height / 7) : 0}
      actions={[{ text: t('SUBMIT'), onPress: () => void report(), isSubmit: true }]}
    >
      <Needed text={!otherReport.trim() && !chosen.length && t('CHOICE_IS_REQUIRED')}>
        {isWriting || otherReport
          ? null
          : (Object.keys(REASONS) as Reason[]).map((reason) => {
              const isChosen = chosen.includes(reason);
              return (
                <Touchable
                  key={reason}
                  role="checkbox"
                  aria-checked={isChosen}
                  onPress={() => toggle(reason)}
                  testID={reason}
                  style={[styles.reason, isChosen && styles.chosen]}
                >
                  <CText>{t(reason)}</CText>
                </Touchable>
              );
            })}
        <BlockView>
          <CTextInput
            multiline
            value={otherReport}
            maxLength={400}
            placeholder={t('OTHER_REASON')}
            onChangeText={write}
            onFocus={() => setWriting(true)}
            onBlur={() => setWriting(otherReport !== '')}
            containerStyle={styles.other}
            inputStyle={{ height: Math.round(height / 10) }}
            testID="txtOtherReason"
          />
        </BlockView>
      </Needed>
    </CModal>
  );
}

const styles = StyleSheet.create({
  reason: {
    minHeight: 56,
    justifyContent: 'center',
    marginBottom: THEME.MARGIN.small3,
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingVertical: THEME.MARGIN.small2,
    borderWidth: 2,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  chosen: { borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.COLOR.lightOrange2 },
  other: { paddingHorizontal: 0 },
});
