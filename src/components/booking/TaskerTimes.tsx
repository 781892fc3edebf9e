import '../taskers/texts';
import { useEffect, useRef } from 'react';
import type { DateChoice } from '@/lib/records/booking.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PostTaskSelector, setDateOptions } from '@/state/booking/booking';
import { isChosen } from '@/state/slice';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Icon } from '../images/Icon';
import type { ModalHandle } from '../panels/CModal';
import { FavTaskerDateOptions } from './FavTaskerDateOptions';
import { ModalTaskerWorkingSchedule } from './ModalTaskerWorkingSchedule';

/** The one tasker whom the customer asks: when there is time, and the starts that are offered. */
export default function TaskerTimes({ onChangeDate }: { onChangeDate: (date: string) => unknown }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const sheet = useRef<ModalHandle>(null);
  const { date, dateOptions, forceTasker } = useAppSelector((state) => state.postTask);
  const timezone = useAppSelector(PostTaskSelector.timezone);

  // The first question about a tasker's booking is when that one has time; a start that is chosen has answered it.
  const isOpen = useAppSelector(({ postTask }) => postTask.date !== null && !isChosen(postTask, 'date'));
  useEffect(() => {
    if (isOpen) sheet.current?.open();
  }, [isOpen]);

  const confirm = ([first, ...others]: readonly DateChoice[]) => {
    if (!first) return;
    onChangeDate(first.date);
    // A single start is the start of the booking.
    dispatch(setDateOptions(others.length ? [first, ...others] : []));
  };
  if (!date) return null;
  const open = () => sheet.current?.open();
  return (
    <>
      {dateOptions.length > 1 ? (
        <FavTaskerDateOptions scheduleSelected={dateOptions} timezone={timezone} onChangeSchedule={open} />
      ) : (
        <PrimaryButton
          type="outline"
          title={t('FAV_TASKER.SEE_FREE_TIME', { name: forceTasker.name })}
          left={<Icon name="icClock" size={20} color={THEME.SECONDARY_COLOR} />}
          onPress={open}
          style={{ marginTop: THEME.MARGIN.medium2 }}
          testID="btnTaskerFreeTime"
        />
      )}
      <ModalTaskerWorkingSchedule ref={sheet} dateDefault={date} timezone={timezone} onConfirmSchedule={confirm} />
    </>
  );
}
