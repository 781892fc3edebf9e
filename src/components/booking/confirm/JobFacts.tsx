/*
 * Sums up a booking on one card: when the work is done, the facts about the job, and the
 * customer's note. Everything is read from the store; a service takes part by passing functions
 * that write facts out of the state, and the fees are written the same way. Times written by the
 * service replace the usual lines for day, duration and weekdays. Parts without content are left
 * out together with their dividers.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { THEME } from '@/lib/theme';
import { getCurrency } from '@/lib/tools/money';
import { isSameText } from '@/lib/tools/objects';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { repeatedOn } from '@/state/booking/jobRequest';
import type { Fact, Facts, Step4Row } from '@/state/booking/services';
import { visitOf } from '@/state/booking/visit';
import type { RootState } from '@/state/slice';
import { useAppSelector } from '@/state/store';
import { DateWithGMT, DurationWithGMT } from '../../choices/ZonedTexts';
import { BlockView } from '../../layout/BlockView';
import { Card } from '../../layout/boxes';
import { ObjectHeading } from '../../services/ObjectHeading';
import { FactDivider, FactLine, factValue } from './FactLine';
import { apartmentFact, choiceFact } from './facts';

/**
 * A writer can return null for a fact that doesn't apply. The type predicate makes the filter drop
 * it and narrow the type at once.
 */
const isFact = (entry: Fact | null): entry is Fact => entry !== null;
/** What a service tells about the booking in the making. */
export const useFacts = (write?: Facts<RootState>): Fact[] =>
  useAppSelector((state) => (write?.(state) ?? []).filter(isFact), isSameText);

/** What every service can ask money for. */
const feeFacts: Facts<RootState> = ({ postTask, app: { settings } }) => [
  apartmentFact(postTask, getCurrency(settings, 1)),
  choiceFact(!postTask.isAutoChooseTasker && Boolean(postTask.service?.optional?.isAutoChooseTaskerEnabled)),
];

/**
 * Shows up to three lines: the day, the duration and the weekdays of a repeated booking. With
 * several dates to choose from, the day line goes and the duration line is told to show the
 * duration alone.
 */
function WorkingTime({ isOpenEnded = false }: { isOpenEnded?: boolean }) {
  const { t } = useTranslations();
  const dateOptions = useAppSelector(PostTaskSelector.dateOptions);
  const { date, duration } = useAppSelector(visitOf, isSameText);
  const timezone = useAppSelector(PostTaskSelector.timezone);
  // FactLine doesn't style its children, so both zoned texts get the look of a value from here.
  const zoned = { ...factValue, date, timezone };
  // The tasker picks one of several dates; each stands with its price.
  const hasChoice = dateOptions.length > 1;
  // Also decides how the day is written: without a duration line, the day line changes to the
  // format that includes the time.
  const hasEnd = duration > 0 && !isOpenEnded;
  // Each number is set on a date in the job's timezone merely to have something to format; only
  // the weekday of that date is shown.
  const weekdays = useAppSelector(repeatedOn).map((day) =>
    DateTimeHelpers.formatToString({
      date: DateTimeHelpers.toDayTz({ timezone }).day(day),
      timezone,
      typeFormat: TypeFormatDate.DayAbbreviated,
    }),
  );
  return (
    <BlockView role="group" aria-label={t('TIME_TO_WORK')} gap={THEME.MARGIN.tiny3} testID="timeToWork">
      {hasChoice ? null : (
        <FactLine label={t('WOKING_DAY')}>
          <DateWithGMT
            {...zoned}
            typeFormat={hasEnd ? TypeFormatDate.DateFullWithDay : TypeFormatDate.DateTimeFullWithDay}
            testID="workingDay"
          />
        </FactLine>
      )}
      {hasEnd ? (
        <FactLine label={t('WORK_IN')}>
          <DurationWithGMT {...zoned} duration={duration} isShowOnlyDuration={hasChoice} testID="duration" />
        </FactLine>
      ) : null}
      {weekdays.length > 0 ? <FactLine label={t('POST_TASK_CHECKBOX_REPEAT')} value={weekdays.join(', ')} /> : null}
    </BlockView>
  );
}

/** When the job is done, and what: as it will be booked. */
export function JobFacts({ facts: write, time, isOpenEnded }: Pick<Step4Row, 'facts' | 'time' | 'isOpenEnded'>) {
  const { t, locale } = useTranslations();
  const service = useAppSelector(PostTaskSelector.service);
  // A note of nothing but spaces becomes empty here, so neither its line nor its divider is drawn.
  const note = useAppSelector(PostTaskSelector.note).trim();
  // The selector in useFacts builds a new array on each run, so it is compared with isSameText; by
  // identity it would look changed after every dispatch.
  const own = useFacts(write);
  // The service's facts come first, the fees after them. The position in this list serves as the
  // key, and a title gets a divider above it unless it is the first, where the divider of the
  // group already stands.
  const facts = [...own, ...useFacts(feeFacts)];
  // Empty both without a writer and when all its entries are null; either way WorkingTime is drawn
  // instead. These entries are keyed by label, so the labels have to differ.
  const times = useFacts(time);
  return (
    <BlockView>
      <ObjectHeading title={t('TASK_INFO')} icon={service.icon} testID="infoTask" />
      <Card style={styles.card}>
        {times.length > 0 ? (
          <BlockView role="group" aria-label={t('TIME_TO_WORK')} gap={THEME.MARGIN.tiny3} testID="timeToWork">
            {times.map((entry) => (
              <FactLine key={entry.label} {...entry} />
            ))}
          </BlockView>
        ) : (
          <WorkingTime isOpenEnded={isOpenEnded} />
        )}
        {facts.length > 0 ? (
          <>
            <FactDivider />
            <BlockView role="group" aria-label={getTextWithLocale(service.text, locale)} gap={THEME.MARGIN.tiny3}>
              {facts.map((entry, index) => (
                <Fragment key={index}>
                  {entry.isTitle && index > 0 ? <FactDivider /> : null}
                  <FactLine {...entry} />
                </Fragment>
              ))}
            </BlockView>
          </>
        ) : null}
        {note ? (
          <>
            <FactDivider />
            <FactLine label={t('STEP_4.NOTE')} value={note} isQuoted testID="taskNote" />
          </>
        ) : null}
      </Card>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  card: { padding: THEME.MARGIN.medium2, gap: THEME.MARGIN.tiny3 },
});
