import DateTimePicker from '@react-native-community/datetimepicker';
import { useLayoutEffect, useRef, useState } from 'react';
import { isAndroid } from '@/lib/device/device';
import { useTranslations } from '@/lib/translations';
import { MINUTE_STEP, type TimeWheelProps } from './timeWheelProps';

/** Android's dialog opens anew, at the old time, whenever it is handed other listeners. */
function useSteadyListeners(onChange: TimeWheelProps['onChange']) {
  const latest = useRef(onChange);
  useLayoutEffect(() => {
    latest.current = onChange;
  });
  const [listeners] = useState(() => ({
    onValueChange: (_event: unknown, time: Date) => latest.current(time),
    onDismiss: () => latest.current(),
  }));
  return listeners;
}

/** The platform's own picker of a time: a wheel in place on iOS, a dialog on Android. */
export function TimeWheel({ value, onChange, timezone, minimumDate, maximumDate, style }: TimeWheelProps) {
  const { locale } = useTranslations();
  const listeners = useSteadyListeners(onChange);
  return (
    <DateTimePicker
      mode="time"
      display="spinner"
      testID="dateTimePicker"
      value={value}
      minimumDate={minimumDate}
      maximumDate={maximumDate}
      minuteInterval={MINUTE_STEP}
      timeZoneName={timezone}
      // The language also decides between 12 and 24 hours.
      locale={locale === 'en' ? 'en' : 'vi'}
      is24Hour={isAndroid}
      {...listeners}
      style={style}
    />
  );
}
