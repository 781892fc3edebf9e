/*
 * Shows a notice on a booking marked `isTet` and turns it into an ordinary one when pressed. If
 * the chosen date is near enough, the mark is removed at once. Otherwise a dialog asks for another
 * start, which is kept apart from the draft until it is confirmed and passes the check. Removing
 * the mark also makes the notice and its dialog disappear, as nothing is drawn without it.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { PostTaskSelector, setPaymentMethod, setService } from '@/state/booking/booking';
import { changeDateTime } from '@/state/booking/bookingChanges';
import { reportClick } from '@/state/booking/serviceClicks';
import type { Step4Row } from '@/state/booking/services';
import { propose } from '@/state/slice';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { Touchable } from '../../buttons/Touchable';
import { Icon } from '../../images/Icon';
import { BlockView } from '../../layout/BlockView';
import { CModal, type ModalHandle } from '../../panels/CModal';
import { CText } from '../../text/CText';
import { DatePicker } from '../DatePicker';
import { usualStart } from '../earliestStart';
import { TimePicker } from '../TimePicker';
import { refuseStart } from './checkStart';

type Rule = NonNullable<Step4Row['leavesTet']>;

/** The booking is one like any other from now on, and paid like one. */
const leaveTet =
  ({ paysInCash }: Rule): AppThunk =>
  (dispatch, getState) => {
    const { service } = getState().postTask;
    if (!service) return;
    // Takes the key out altogether instead of setting it to false, and does so on a copy, because
    // the object in the store must not be changed in place.
    const { isTet: _, ...ordinary } = service;
    dispatch(setService(ordinary));
    // This `propose` is the one from the slice helpers; inside the component below the same name
    // is the setter of the proposed date. Without `paysInCash` the payment method stays as it is.
    if (paysInCash) dispatch(propose(setPaymentMethod({ value: PAYMENT_METHOD.cash })));
  };

/** Turns a booking for the Lunar New Year into an ordinary one, on an earlier day where it has to be. */
export function TetToNormal({ rule }: { rule: Rule }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const dialog = useRef<ModalHandle>(null);
  const isTet = useAppSelector((state) => Boolean(state.postTask.service?.isTet));
  const date = useAppSelector(PostTaskSelector.date);
  const timezone = useAppSelector(PostTaskSelector.timezone);
  const settings = useAppSelector(AppSelector.settings);
  // Starts from the date of the draft but is separate from it, so closing the dialog changes
  // nothing in the booking.
  const [proposed, propose] = useState(date);
  // Has to stay below the hooks, which must run in the same order on each render, also after the
  // mark is gone.
  if (!isTet) return null;

  const press = () => {
    dispatch(reportClick('ConfirmPayment', 'SwitchToRegularBooking'));
    const today = DateTimeHelpers.toDayTz({ timezone });
    // The limit is the end of a day in the time zone of the booking. With `days` at 7 and today 1
    // March, any start up to the end of 8 March keeps its date; one on 9 March at 00:00 opens the
    // dialog.
    if (!DateTimeHelpers.toDateTz({ date, timezone }).isAfter(today.add(rule.days, 'day').endOf('day'))) {
      dispatch(leaveTet(rule));
      return;
    }
    // The old date is too far off, so the pickers begin at the usual start instead.
    propose(usualStart(timezone));
    dialog.current?.open();
  };
  const apply = () => {
    // A refused start ends here, before the draft is touched. The dialog has `notAutoClose`, so it
    // stays open for another choice.
    if (dispatch(refuseStart(proposed, propose))) return;
    dispatch(changeDateTime(proposed));
    dispatch(leaveTet(rule));
  };
  // Shared by both pickers, so day and time are two views of one value and a change in either is
  // seen by the other.
  const picker = { value: proposed, onChange: propose, settingSystem: settings, timezone };
  return (
    <>
      <Touchable onPress={press} style={styles.notice} testID="changeToNormalTask">
        <BlockView flex gap={THEME.MARGIN.tiny2}>
          <CText bold color={THEME.SECONDARY_COLOR}>
            {t('TET_BOOKING_TO_NORMAL_TASK')}
          </CText>
          <CText color={THEME.COLOR.black3}>{t('TET_BOOKING_TO_NORMAL_TASK_DESCRIPTION')}</CText>
        </BlockView>
        <Icon name="caret-right" size={16} bold />
      </Touchable>
      <CModal
        ref={dialog}
        title={t('TET_BOOKING_TO_NOMAL_NOTE_TITLE')}
        actions={[{ text: t('TET_BOOKING_TO_NOMAL_NOTE_DONE'), onPress: apply, notAutoClose: true }]}
      >
        <BlockView gap={THEME.MARGIN.large2}>
          <CText>{t('TET_BOOKING_TO_NORMAL_TASK_CHANGE_DATE')}</CText>
          <DatePicker {...picker} noShowTitle limitDate={rule.days + 1} title={t('STEP_4_UPDATE_CALENDAR_TITLE')} />
          <TimePicker {...picker} title={t('STEP_4_UPDATE_TIME_TITLE')} />
        </BlockView>
      </CModal>
    </>
  );
}

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 44,
    padding: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
});
