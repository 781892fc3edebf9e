/*
 * Explains the next automatic top-up: when it comes, how many days remain, which amount is missing
 * and on which day of the month it runs. Everything is read from the setting handed over by the
 * route, so nothing is loaded here. Lines whose date or day is unknown are left out.
 */
import '@/components/business/texts';
import { Note } from '@/components/blocks/CustomWarning';
import { FactLine } from '@/components/booking/confirm/FactLine';
import { useMoney } from '@/components/business/useMoney';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { rewriteDay } from '@/lib/dates/dates';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import type { ScreenProps } from '@/lib/navigation';
import type { BusinessTopUpSetting } from '@/lib/records/business.ts';
import { THEME } from '@/lib/theme';
import { translate, useTranslations } from '@/lib/translations';

/**
 * Takes one of two named days or the number of a day, and gives undefined if there is none, which
 * hides the line. Day 31 becomes 31 January; built on February 2024, it would roll over to 2 March
 * and show the wrong day.
 */
function writeDay(day: BusinessTopUpSetting['dayInMonth'] | undefined): string | undefined {
  if (!day) return undefined;
  // The value itself is the end of the translation key, so a new named day needs a text under the
  // same name as well as a place in this condition.
  if (day === 'FIRST_DAY_IN_MONTH' || day === 'LAST_DAY_IN_MONTH') return translate(`BUSINESS_ACCOUNT.${day}`);
  // January has every day that a month can have.
  return DateTimeHelpers.formatToString({
    date: new Date(2024, 0, Number(day)),
    typeFormat: TypeFormatDate.DayInMonth,
  });
}

/** When members next get money by themselves, and what is missing for it. */
export default function ScheduleInfoScreen({ route }: ScreenProps<'ScheduleInfo'>) {
  const { t } = useTranslations();
  const money = useMoney();
  // A missing count of days is shown as 0.
  const { remainingDay = 0, amount, dayInMonth } = route.params.data;
  // Decides over two parts of the card: without a date to write, both the date line and the
  // warning, which names that date, are dropped.
  const nextTime = rewriteDay(route.params.data.nextTime);
  const day = writeDay(dayInMonth);
  return (
    <Screen title={t('BUSINESS_ACCOUNT.DATE_TRANSACTION')} backgroundColor={THEME.BG_COLOR}>
      <BlockView center margin={{ bottom: THEME.MARGIN.large2 }}>
        <Picture name="imgSchedule" width={200} height={200} />
      </BlockView>
      <Card style={{ gap: THEME.MARGIN.medium2 }}>
        {nextTime ? <FactLine label={t('BUSINESS_ACCOUNT.DATE_TRANSACTION')} value={nextTime} /> : null}
        <FactLine
          label={t('BUSINESS_ACCOUNT.REMAINING_DAY')}
          value={t('BUSINESS_ACCOUNT.NUMBER_DAY', { count: remainingDay })}
        />
        <FactLine label={t('BUSINESS_ACCOUNT.MISSING_BALANCE')} value={money(amount)} />
        {day ? <FactLine label={t('BUSINESS_ACCOUNT.DAY_OF_THE_MONTH')} value={day} /> : null}
        {nextTime ? (
          <Note look="warning" content={t('BUSINESS_ACCOUNT.WARNING_TOP_UP_BEFORE_DATE', { date: nextTime })} />
        ) : null}
      </Card>
    </Screen>
  );
}
