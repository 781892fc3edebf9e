/*
 * Introduces booking for the Lunar New Year: the season's days, the notes that come with the
 * service and a button that goes on to the booking. The service is looked up in the store by the
 * id from the route, and its dates and notes are shown as far as they exist. Its code is requested
 * on opening and awaited again on the press, so that the introduction can be marked as read before
 * the booking opens.
 */
import '@/components/booking/tetTexts';
import { useEffect } from 'react';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { type Day, writeDay } from '@/components/choices/monthGrid';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { serviceLabel } from '@/components/services/serviceLabel';
import { CText } from '@/components/text/CText';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { seasonOf } from '@/lib/dates/tetSeason';
import { go, type ScreenProps } from '@/lib/navigation';
import type { TetBookingDates } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { loadService } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { BandPage } from './BandPage';
import { Heading, IntroTitle, NoteCard, RichLine } from './blocks';

const ICON = 26;

/** From the first to the last day on which a tasker can come. */
function SeasonDays({ days, city }: { days: TetBookingDates['bookTaskTime']; city?: string }) {
  const { t, locale } = useTranslations();
  const timezone = DateTimeHelpers.getTimezoneByCity(city);
  const write = (day: Day) => writeDay(day, 'LL', locale);
  // The season is worked out in the city's time zone and not the phone's. Without a last day only
  // the first is written; otherwise both go into one translated text.
  const { first, last } = seasonOf(days, timezone);
  const from = write(first);
  return <CText bold>{last ? t('TET.DAYS', { from, to: write(last) }) : from}</CText>;
}

/** How a service is booked for the days around the Lunar New Year. */
export default function IntroTet({ route: { params } }: ScreenProps<'IntroTet'>) {
  const { serviceId, serviceName, isTet } = params;
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  // May be undefined when the id isn't in the list. Title, days and notes are left out then, but
  // the button still works, since it needs only the route's parameters.
  const service = useAppSelector(AppSelector.services).find(({ _id }) => _id === serviceId);
  const { bookTaskTime, note } = service?.tetBookingDates ?? {};
  // Its code is on the way while the customer reads.
  useEffect(() => {
    // A failure is swallowed here because nobody has asked for anything yet; start calls
    // loadService again on the press.
    loadService(serviceName).catch(() => {});
  }, [serviceName]);

  // Navigation doesn't depend on the load: a failure turns into undefined, marking as read is
  // skipped, and the booking opens all the same. The dispatch stands before go, so the mark is set
  // by the time the next screen appears.
  const start = async () => {
    // The booking tells if it can't be loaded.
    const row = await loadService(serviceName).catch(() => undefined);
    if (row?.tetIntroduction) dispatch(row.tetIntroduction.markRead());
    go('PostTaskStep1', { serviceId, serviceName, isTet, entryPoint: 'Home' });
  };
  return (
    <BandPage picture="introTet" footer={<PrimaryButton title={t('INTRO_START_EXPERIENCE')} onPress={start} />}>
      <IntroTitle>{service && serviceLabel(service, locale)}</IntroTitle>
      <BlockView gap={THEME.MARGIN.tiny2} margin={{ top: 6, bottom: 28 }}>
        <RichLine text={t('TET.INTRODUCTION')} size={16} />
        {bookTaskTime ? <SeasonDays days={bookTaskTime} city={service?.city[0]?.name} /> : null}
      </BlockView>
      <BlockView gap={22}>
        {note?.content.map((text) => {
          // The first line becomes the heading and the second its detail; further lines are
          // dropped. "Book early\nPlaces are few" gives the two parts, and a text without a line
          // break has no detail. The title is also the React key, so notes need different first
          // lines.
          const [title = '', detail] = getTextWithLocale(text, locale).split('\n');
          return (
            <BlockView key={title} row horizontal gap={THEME.MARGIN.medium2}>
              <Picture name="lantern" width={ICON} height={ICON} />
              <Heading title={title} detail={detail} />
            </BlockView>
          );
        })}
        {note ? (
          <NoteCard>
            <CText flex>{getTextWithLocale(note.detailNote, locale)}</CText>
          </NoteCard>
        ) : null}
      </BlockView>
    </BandPage>
  );
}
