/*
 * Asks, before a booking with one chosen tasker, whether others may come instead. The answer has
 * two parts: the promise says whether to go on, while the tick is written to forceTasker in the
 * store as soon as it changes. The thunk clears that value, waits for the dialog and then reads it
 * back for the report.
 */
import { useState } from 'react';
import { Checkbox } from '@/components/choices/Checkbox';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { ask } from '@/lib/dialogs/dialogs';
import { trackingButtonClick, trackingScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { setForceTasker } from '@/state/booking/booking';
import { type AppThunk, useAppDispatch } from '@/state/store';

/**
 * Copies the tasker and replaces only isResent, so that the id and the name survive.
 */
const allowOthers =
  (isResent: boolean): AppThunk =>
  (dispatch, getState) =>
    void dispatch(setForceTasker({ ...getState().postTask.forceTasker, isResent }));

/**
 * The tick is kept twice: in the component, which starts without one at each opening, and in the
 * store, where the thunk finds it after the dialog has gone.
 */
function OthersMayCome() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const [isTicked, tick] = useState(false);
  const change = (isOn: boolean) => {
    tick(isOn);
    dispatch(allowOthers(isOn));
  };
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <CText>{t('FAV_TASKER.ADD_OPTION_NOTE')}</CText>
      <BlockView
        padding={{ horizontal: THEME.MARGIN.small3 }}
        radius={THEME.BORDER_RADIUS_MS}
        border={{ width: 1, color: THEME.BORDER_COLOR }}
      >
        <Checkbox
          title={t('FAV_TASKER.ADD_OPTION_CHECK_BOOK')}
          checked={isTicked}
          onChecked={change}
          testID="checkOthersMayCome"
        />
      </BlockView>
      <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
        {t('FAV_TASKER.ADD_OPTION_NOTE_2')}
      </CText>
    </BlockView>
  );
}

/** Whoever asks one tasker says whether others may come in their place. Closing the question books nothing. */
export const askAboutOthers = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  // Without an id no single tasker is asked for, so there is nothing to settle and the booking
  // goes on at once, without a dialog or a report.
  const { _id: taskerID } = getState().postTask.forceTasker;
  if (!taskerID) return true;
  // The box opens without a tick, also where an earlier one is still there.
  dispatch(allowOthers(false));
  const featureName = 'BookWithFavTasker';
  trackingScreenView({ screenName: 'AddOption', featureName, entryPoint: 'ConfirmPayment', taskerID });
  const answer = await ask(
    'FAV_TASKER.ADD_OPTION',
    { goOn: 'CONTINUE' },
    {
      content: <OthersMayCome />,
    },
  );
  // A closed dialog leaves a tick that was already set in the store; the next call clears it
  // before asking again.
  if (!answer) return false;
  // The state has to be read again here, since the tick was changed while the dialog was open.
  // Boolean turns a missing value into false for the report.
  const ResendForAnotherTasker = Boolean(getState().postTask.forceTasker.isResent);
  trackingButtonClick({ featureName })('AddOption', 'Next', { ResendForAnotherTasker });
  return true;
};
