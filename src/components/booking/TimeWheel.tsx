import DateTimePicker from '@react-native-community/datetimepicker';
import { isAndroid } from '@/lib/device/device';
import { useTranslations } from '@/lib/translations';
import { MINUTE_STEP, type TimeWheelProps } from './timeWheelProps';

/** The platform's own picker of a time: a wheel in place on iOS, a dialog on Android. */
export function TimeWheel({ value, onChange, timezone, minimumDate, maximumDate, style }: TimeWheelProps) {
  const { locale } = useTranslations();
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
      onValueChange={(_event, time) => onChange(time)}
      onDismiss={() => onChange()}
      style={style}
    />
  );
}
