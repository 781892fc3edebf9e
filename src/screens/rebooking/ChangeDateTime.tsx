/*
 * Lets the customer pick another day and time for a job that is booked again. The start comes in
 * with the route params and is edited as local state; only confirming hands it back, through the
 * callback in the params.
 */
import { useState } from 'react';
import { refuseStart } from '@/components/booking/confirm/checkStart';
import { DatePicker } from '@/components/booking/DatePicker';
import { TimePicker } from '@/components/booking/TimePicker';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';

/** The next two weeks: the same weekday may be in the second one. */
const DAYS = 14;

/** Another start for a job that is booked once more. */
export default function QuickPostTaskChangeDateTimeScreen({
  route: { params },
}: ScreenProps<'QuickPostTaskChangeDateTime'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const settingSystem = useAppSelector(AppSelector.settings);
  const [value, onChange] = useState(params.dateTime);
  // Both pickers share one value and one setter, so the day and the time are parts of the same
  // start and neither can drift from the other.
  const picker = { value, onChange, timezone: params.timezone, settingSystem };
  const take = () => {
    // A refused start ends here: the callback isn't called and the page stays open. The setter
    // goes along, so the check can change the value shown.
    if (dispatch(refuseStart(value, onChange))) return;
    // Called before going back, so the earlier page has the new start when it returns.
    params.callback(value);
    goBack();
  };
  return (
    <Screen
      title={t('REBOOKING')}
      footer={<PrimaryButton title={t('CONFIRM')} onPress={take} testID="btnOkDateTime" />}
    >
      <CText bold size={THEME.FONT_SIZE.big} role="heading" margin={{ bottom: THEME.MARGIN.medium2 }}>
        {t('STEP_3.TITLE')}
      </CText>
      <DatePicker {...picker} noShowTitle limitDate={DAYS} />
      <TimePicker {...picker} containerStyle={{ paddingTop: THEME.MARGIN.large2 }} />
    </Screen>
  );
}
