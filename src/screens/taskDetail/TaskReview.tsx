/*
 * Shows the stars and words the customer gave, or empty stars to tap while rating is still
 * possible. Both rating and correcting end in another screen, so nothing is saved here; the result
 * comes back with the task. One time limit, counted from the task's date, governs both. The first
 * import has no names and is there for what it does when loaded.
 */
import '@/components/rating/texts';
import { StyleSheet } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { RatingStars } from '@/components/rating/RatingStars';
import { CText } from '@/components/text/CText';
import { dayjs } from '@/lib/dates/zonedDate';
import { ask } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import type { Task, TaskRate } from '@/lib/records/task.ts';
import { getTextFeedback } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { isTextKey, useTranslations } from '@/lib/translations';
import { SectionTitle } from './SectionTitle';

const DAYS_TO_RATE = 7;
/**
 * The last moment still counts, because the test is "not after": a task on Monday at 10:00 can be
 * rated up to and including 10:00 the next Monday.
 */
const isRecent = ({ date }: Task): boolean => !dayjs().isAfter(dayjs(date).add(DAYS_TO_RATE, 'day'));

/**
 * Asks before leaving for the form. The answer is the name of the chosen button, so anything but
 * "correct" leaves the rating as it is.
 */
const correct = async (task: Task): Promise<void> => {
  const answer = await ask('UPDATE_RATING_NOTICE', { close: 'CLOSE', correct: 'UPDATE' });
  if (answer === 'correct') go('UpdateRating', { dataTask: task });
};

/** What was good or bad, and in the customer's own words. */
function Words({ rate: { rate, feedBack = [], review } }: { rate: TaskRate }) {
  const { t } = useTranslations();
  // The text of a reason depends on the stars as well as the reason. Keys are translated and other
  // texts kept; what still looks like a bare key is dropped, so "LATE_ARRIVAL" would go while
  // "Late arrival" stays.
  const reasons = feedBack
    .filter((reason) => reason !== 'OTHER')
    .map((reason) => getTextFeedback(rate, reason))
    .map((text) => (isTextKey(text) ? t(text) : text))
    // Given for other stars, before the rating was corrected.
    .filter((text) => !/^[A-Z_]+$/.test(text));
  return (
    <>
      {reasons.length ? <CText testID="feedBack">{reasons.join(', ')}</CText> : null}
      {review ? (
        <CText color={THEME.COLOR.black3} testID="lbReview">
          {`“${review}”`}
        </CText>
      ) : null}
    </>
  );
}

/** How the customer has rated the work, or may still do so. */
export default function TaskReview({ task }: { task: Task }) {
  const { t } = useTranslations();
  const { _id: taskId, rated, rate } = task;
  const canSay = isRecent(task);
  // An unrated task past the limit gets no block, not even a heading. A rated one is shown however
  // old it is.
  if (!rated && !canSay) return null;
  // A rating can be corrected once: the button needs the time limit not to have passed and
  // updatedAt to be empty. Stars already given get no onChange, so they are for reading only. If a
  // task is marked as rated but has no rate, it shows 0 stars and no words.
  return (
    <BlockView>
      <SectionTitle text={t(rated ? 'HISTORY_TASK_LABEL_RATING' : 'RATING.TITLE')} />
      <Card style={styles.card}>
        {rated ? (
          <BlockView row horizontal jBetween>
            <RatingStars count={rate?.rate ?? 0} size={28} />
            {canSay && rate && !rate.updatedAt ? (
              <IconButton
                name="icNote"
                size={24}
                label={t('RATING.CORRECT')}
                onPress={() => correct(task)}
                style={styles.correct}
                testID="btnUpdatedRating"
              />
            ) : null}
          </BlockView>
        ) : (
          <RatingStars
            count={0}
            onChange={(indexRating) => go('Rating', { taskId, dataTask: task, indexRating })}
            size={36}
          />
        )}
        {rated && rate ? <Words rate={rate} /> : null}
      </Card>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  card: { padding: THEME.MARGIN.medium2, gap: THEME.MARGIN.small2 },
  correct: { marginVertical: -8, marginRight: -10 },
});
