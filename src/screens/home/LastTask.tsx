import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getLastPostedTaskCleaning } from '@/api/tasks';
import { Shimmer } from '@/components/blocks/Shimmer';
import { PillButton } from '@/components/buttons/PillButton';
import { BlockView, MOST_OF_ROW } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { TAB_ACTIVITY, TASK_STATUS } from '@/lib/constants/services.ts';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { useIsForeground } from '@/lib/device/foreground';
import { go } from '@/lib/navigation';
import { placeOf, writeStreet } from '@/lib/places/place';
import type { Task } from '@/lib/records/task.ts';
import { getOpenStarts } from '@/lib/rules/taskStart';
import { isHere, zoneOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, type TextKey, translate, useTranslations } from '@/lib/translations';
import { sameCustomer } from '@/state/app/customer';
import { useAppSelector } from '@/state/store';

/** One that is not paid yet is paid there, not booked a second time. */
const RUNNING: readonly Task['status'][] = [
  TASK_STATUS.NEW,
  TASK_STATUS.POSTED,
  TASK_STATUS.CONFIRMED,
  TASK_STATUS.WAITING_ASKER_CONFIRMATION,
];

interface Step {
  label: TextKey;
  open: () => void;
}

const nextStep = (task: Task): Step =>
  RUNNING.includes(task.status)
    ? {
        label: 'VIEW_TASK_POSTED',
        open: () => go('Tab_Activity', { screen: TAB_ACTIVITY.TabUpcoming }),
      }
    : {
        label: 'REBOOKING',
        open: () => go('QuickPostTask', { payload: task, entryPoint: 'Home' }),
      };

/** When it begins, or how long it goes on; nothing once it is over. */
function writeWhen({ date, duration = 0, ...task }: Task): string {
  const start = Date.parse(date ?? '');
  const end = start + duration * 3_600_000;
  const now = Date.now();
  if (getOpenStarts(task).length || !(now < Math.max(start, end))) return '';
  const timezone = zoneOf(task);
  const write = (at: number, typeFormat: string) =>
    DateTimeHelpers.formatToString({ date: new Date(at), timezone, typeFormat });
  const writeTime = (at: number) => DateTimeHelpers.withGMT(write(at, TypeFormatDate.TimeHourMinute), timezone);
  if (start <= now) return translate('HOME.RUNS_UNTIL', { t: writeTime(end) });
  // The day of the week is enough for the next six.
  return start - now < 6 * 86_400_000
    ? `${write(start, TypeFormatDate.DayAbbreviated)} ${writeTime(start)}`
    : write(start, TypeFormatDate.DateMonthWithDay);
}

/**
 * Undefined while it is on its way, null where there is none. Asked anew when the tab is pulled or seen again: it may be done
 * by then, or another one booked. Not `useLoaded`, which would come with every start then.
 */
function useLastTask(): Task | null | undefined {
  const [task, setTask] = useState<Task | null>();
  const isForeground = useIsForeground();
  const isRefreshing = useAppSelector((state) => state.app.isLoadingRefreshHome);
  const ask = useCallback(() => {
    if (!isForeground || isRefreshing) return undefined;
    let isShown = true;
    const isSame = sameCustomer();
    void getLastPostedTaskCleaning().then(({ isSuccess, data }) => {
      if (!isShown || !isSame()) return;
      const found = data?._id && isHere(data) ? data : null;
      setTask((known) => (isSuccess ? found : (known ?? null)));
    });
    return () => {
      isShown = false;
    };
  }, [isForeground, isRefreshing]);
  useFocusEffect(ask);
  return task;
}

/** The customer's last cleaning, with a way to see it or to book it again. */
export function LastTask() {
  const { t, locale } = useTranslations();
  const task = useLastTask();

  if (task === undefined) {
    return (
      <BlockView row horizontal style={styles.row} aria-busy>
        <BlockView flex gap={8}>
          <Shimmer width="70%" height={16} />
          <Shimmer height={10} />
        </BlockView>
        <Shimmer width="30%" height={18} />
      </BlockView>
    );
  }
  if (!task) {
    return (
      <BlockView vertical style={styles.row}>
        <CText bold size={16}>
          {t('WELCOME_HEADER_APP')}
        </CText>
      </BlockView>
    );
  }
  const { label, open } = nextStep(task);
  return (
    <BlockView row horizontal jBetween style={styles.row}>
      <BlockView flex style={MOST_OF_ROW}>
        <CText bold numberOfLines={2}>
          {getTextWithLocale(task.service?.text, locale).toLocaleUpperCase(locale)}
        </CText>
        <CText size={12} color={THEME.COLOR.black3} numberOfLines={1}>
          {[RUNNING.includes(task.status) && writeWhen(task), writeStreet(placeOf(task))].filter(Boolean).join(' · ')}
        </CText>
      </BlockView>
      <PillButton
        title={t(label).toLocaleUpperCase(locale)}
        titleProps={{ testID: TEST_ID.LASTED_TASK.ACTION_TXT }}
        onPress={open}
      />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  row: { margin: 15, minHeight: 40, gap: THEME.MARGIN.small3 },
});
