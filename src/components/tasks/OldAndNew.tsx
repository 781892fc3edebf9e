/*
 * Shows how a booked job stands and, once something has changed, what it becomes. OldAndNew draws
 * one paper for the state before and, if there is one after, an arrow and a second paper. Both
 * papers come from the same component with the same timezone and currency, so a difference between
 * them is a difference in the job. Below them may stand a foot with the tasker's face, and
 * whatever the caller adds.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type DateInput, DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { isTextLarge } from '@/lib/device/device';
import type { Tasker } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { writeMoney } from '@/lib/tools/money';
import { capitalize } from '@/lib/tools/textHelpers';
import { useTranslations } from '@/lib/translations';
import { Avatar } from '../blocks/Avatar';
import { Spinner } from '../blocks/Spinner';
import { Appear } from '../booking/Appear';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { cardStyle } from '../layout/boxes';
import { RichText } from '../panels/RichText';
import { CText } from '../text/CText';

/** How a booked job stands, or could. */
export interface JobState {
  /** Hours. */
  duration?: number;
  /** In their order: when it begins, or when things are fetched and brought back. */
  dates: readonly DateInput[];
  /** Undefined while it is asked for, null where it is not known. */
  cost: number | null | undefined;
}

interface PaperProps extends JobState {
  /**
   * Changes ink, ground and test ids; what is written follows the same rules on both papers.
   */
  isNew: boolean;
  timezone: string;
  currency: string;
}

function Paper({ dates, duration, cost, isNew, timezone, currency }: PaperProps) {
  const { t } = useTranslations();
  const ink = isNew ? THEME.COLOR.black : THEME.COLOR.black3;
  // Binds the timezone, so that day and hour of a date are written on one clock.
  const write = (date: DateInput, typeFormat: TypeFormatDate) =>
    DateTimeHelpers.formatToString({ date, timezone, typeFormat });
  // The cost has three states. Undefined shows a spinner and null shows nothing, while a number is
  // written, 0 included, because the checks compare with undefined and null and do not test for
  // truth.
  return (
    <BlockView style={[styles.paper, isNew && styles.new]} testID={isNew ? 'paperNew' : 'paperOld'}>
      {dates.map((date, index) => {
        const time = DateTimeHelpers.withGMT(write(date, TypeFormatDate.TimeHourMinute), timezone);
        // The duration belongs to the last date. With two dates and a duration of 3, the first
        // shows its hour alone and the second shows its hour and the 3 hours; without a duration,
        // or with 0, no date shows one.
        const isWithHours = index === dates.length - 1 && duration;
        return (
          <BlockView key={index}>
            <CText bold color={ink} numberOfLines={1} adjustsFontSizeToFit>
              {capitalize(write(date, TypeFormatDate.DateMonthWithDay))}
            </CText>
            <CText size={THEME.FONT_SIZE.small} color={ink}>
              {isWithHours ? `${time}, ${t('INCREASE_DURATION.DURATION', { t: duration })}` : time}
            </CText>
          </BlockView>
        );
      })}
      {cost === undefined ? (
        <Spinner style={styles.waiting} />
      ) : cost === null ? null : (
        <Appear duration={200}>
          <CText
            bold
            size={THEME.FONT_SIZE.medium2}
            color={isNew ? THEME.PRIMARY_COLOR : ink}
            numberOfLines={1}
            adjustsFontSizeToFit
            testID={isNew ? 'newCost' : 'oldCost'}
          >
            {writeMoney(cost, currency)}
          </CText>
        </Appear>
      )}
    </BlockView>
  );
}

/** From what was to what will be, beside or below it. */
export function Becomes() {
  // The icon points right. With large text it is turned by 90 degrees and points down to the next
  // paper.
  const { t } = useTranslations();
  return (
    <BlockView style={isTextLarge() && styles.down}>
      <Icon name="imgArrowFatRight" size={20} label={t('CHANGE.BECOMES')} />
    </BlockView>
  );
}

interface OldAndNewProps {
  before: JobState;
  /** Left out until something has changed. */
  after?: JobState;
  timezone: string;
  currency: string;
  /** Whoever has to agree. */
  tasker?: Pick<Tasker, 'avatar'>;
  /** In Markdown. */
  foot?: string;
  /**
   * Drawn last, inside the card and below the foot.
   */
  children?: ReactNode;
  testID?: string;
}

/** What is booked, and what it becomes. */
export function OldAndNew({ before, after, tasker, foot, children, testID, ...writing }: OldAndNewProps) {
  // What is left in writing is the timezone and the currency, which go to both papers. The avatar
  // is part of the foot, so a tasker given without a foot is not shown.
  return (
    <BlockView style={styles.card} testID={testID}>
      <BlockView sideBySide style={styles.papers}>
        <Paper {...before} {...writing} isNew={false} />
        {after ? (
          <>
            <Becomes />
            <Paper {...after} {...writing} isNew />
          </>
        ) : null}
      </BlockView>
      {foot ? (
        <BlockView row horizontal style={styles.foot}>
          {tasker ? <Avatar avatar={tasker.avatar} size={28} containerStyle={styles.face} /> : null}
          <BlockView flex>
            <RichText text={foot} />
          </BlockView>
        </BlockView>
      ) : null}
      {children}
    </BlockView>
  );
}

/**
 * With text of usual size the papers take equal shares of the row through flex 1, whatever their
 * content. With large text the spread adds nothing and a paper is sized by what it holds. This
 * choice is made once, when the module loads.
 */
const styles = StyleSheet.create({
  card: { ...cardStyle, overflow: 'hidden' },
  papers: { padding: THEME.MARGIN.small3, gap: THEME.MARGIN.tiny3 },
  down: { alignSelf: 'center', transform: [{ rotate: '90deg' }] },
  paper: {
    ...(isTextLarge() ? null : { flex: 1 }),
    alignSelf: 'stretch',
    gap: THEME.MARGIN.tiny2,
    paddingHorizontal: THEME.MARGIN.small3,
    paddingVertical: THEME.MARGIN.small2,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.grey2,
  },
  new: { backgroundColor: THEME.COLOR.lightOrange2 },
  waiting: { alignSelf: 'flex-start', minHeight: 24 },
  face: { minHeight: 28 },
  foot: {
    minHeight: 44,
    gap: THEME.MARGIN.small3,
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingVertical: THEME.MARGIN.small2,
    backgroundColor: THEME.COLOR.lightOrange8,
  },
});
