/*
 * Collects the customer's rating of a finished task: stars, reasons, badges, a review and perhaps
 * a tip. The screen loads the task, keeps its first state and shows either the form or a note that
 * it has been rated already. The form holds all answers in a single Choice, which sendRating
 * sends. A ref shared through onSent tells the screen on leaving whether a rating went out; if
 * not, the task is closed for rating.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { closeRatingTask } from '@/api/rating';
import { getTaskWithTaskId } from '@/api/tasks';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Chip, Chips } from '@/components/choices/Chip';
import { Picture } from '@/components/images/Picture';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { inactiveStyle } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { StarsWithLabel } from '@/components/rating/RatingStars';
import { LuckyMoneyCard } from '@/components/rewards/LuckyMoneyCards';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { type PictureName, pictures } from '@/lib/built/pictures';
import type { BadgeOption } from '@/lib/constants/feedback.ts';
import { isTextLarge } from '@/lib/device/device';
import { goBack, replaceWith, type ScreenProps } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { countryOf, currencyOf, isHere } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { writeMoney } from '@/lib/tools/money';
import { isTextKey, type TextKey, useTranslations } from '@/lib/translations';
import { useTaskRow } from '@/state/booking/services';
import { useAppDispatch } from '@/state/store';
import { Question, RatedTasker, RatingPage, ReviewInput } from './parts';
import { badgesFor, excludedBy, reasonsFor } from './reasons';
import { type Choice, isComplete, sendRating, startChoice, withStars } from './sendRating';
import { askForStoreReview } from './storeReview';
import { TipForTasker } from './TipForTasker';

/**
 * Three stars or fewer ask what went wrong, four what could be better, five what was good. It is
 * called only once there are stars, so 0 needs no question of its own.
 */
const questionFor = (stars: number): TextKey =>
  stars < 4 ? 'WHAT_WENT_WRONG' : stars === 4 ? 'WHAT_COULD_BE_BETTER' : 'WHAT_GOOD';

/**
 * Returns a new list and leaves the old one alone, as it is part of React state. Pressing the same
 * value twice leads back to the same members, though a value put back moves to the end.
 */
const toggled = (values: readonly string[], value: string): readonly string[] =>
  values.includes(value) ? values.filter((other) => other !== value) : [...values, value];

/**
 * An icon that the app has no picture for is left out, and a text that is no translation key is
 * shown as it is, so unknown badges still work.
 */
function Badge({ badge, isChosen, onPress }: { badge: BadgeOption; isChosen: boolean; onPress: () => void }) {
  const { t } = useTranslations();
  return (
    <Touchable role="checkbox" aria-checked={isChosen} onPress={onPress} style={styles.badge} testID={badge.value}>
      <BlockView style={isChosen ? null : inactiveStyle}>
        {badge.icon in pictures ? <Picture name={badge.icon as PictureName} width={49} /> : null}
      </BlockView>
      <CText center size={12} bold={isChosen} color={isChosen ? undefined : THEME.COLOR.grey}>
        {isTextKey(badge.text) ? t(badge.text) : badge.text}
      </CText>
    </Touchable>
  );
}

interface RatingFormProps {
  task: Task;
  /**
   * Stars that were picked before this screen opened; 0 means none yet, and the form then asks for
   * them.
   */
  stars?: number;
  /** The customer has just said that the work is done. */
  isAfterWork?: boolean;
  /**
   * Has to be called after the rating is accepted and before the form leaves.
   */
  onSent: () => void;
}

function RatingForm({ task, stars = 0, isAfterWork, onSent }: RatingFormProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // The stars are read on the first render only. Later changes of the prop don't overwrite what
  // the customer has chosen.
  const [choice, choose] = useState(() => startChoice(stars));
  const review = useRef<React.ComponentRef<typeof TextInput>>(null);
  // A service without rating settings gets an empty row, which means no note about a team and a
  // tip at five stars.
  const row = useTaskRow(task)?.rating ?? {};
  const { sign: currency } = currencyOf(task);
  // Merges into the latest state rather than the one of this render, so two changes in quick
  // succession don't lose each other. Stars take another path, through withStars, which is given
  // the whole choice.
  const change = (changes: Partial<Choice>) => choose((before) => ({ ...before, ...changes }));
  // Reasons that can't stand beside the chosen ones. Their chips are disabled, so a conflict is
  // prevented instead of being sorted out on sending.
  const excluded = excludedBy(choice.reasons);

  const pressReason = (value: string) => {
    const reasons = toggled(choice.reasons, value);
    change({ reasons });
    // Looks at the new list, since the state still holds the old one until the next render. The
    // review gets the focus when OTHER is chosen, because it must then be written, but not when it
    // is taken back.
    if (value === 'OTHER' && reasons.includes(value)) review.current?.focus();
  };
  // The order counts. A rating that wasn't sent ends here, with the form and its answers still in
  // place.
  const submit = async () => {
    if (!(await dispatch(sendRating(task, choice)))) return;
    // Before the store review, which is waited for: if the screen left during that time without
    // this call, the task would be closed as unrated.
    onSent();
    if (choice.stars === 5) await dispatch(askForStoreReview());
    // After the work the thanks take the place of the form, so the way back doesn't lead to it
    // again. Otherwise the customer returns to where the rating was opened.
    if (isAfterWork) replaceWith('RatingSuccess', { indexRating: choice.stars, title: task.acceptedTasker?.[0]?.name });
    else goBack();
  };

  // The answers show step by step. Without stars there are no reasons or badges, and the tip needs
  // exactly five stars and a service that allows it. The gift card is left out for a task of
  // another country and as soon as one accepted tasker has a companyId. The review is required
  // only with OTHER among the reasons, and spaces alone don't fill it.
  return (
    <RatingPage
      footer={
        <PrimaryButton
          title={choice.tip ? t('RATING.SUBMIT_WITH_TIP', { t: writeMoney(choice.tip, currency) }) : t('SUBMIT')}
          isSubmit
          onPress={submit}
          testID="btnRating"
        />
      }
    >
      <RatedTasker
        task={task}
        favourite={{ isFavourite: choice.isFavourite, onChange: (isFavourite) => change({ isFavourite }) }}
      />
      <BlockView margin={{ top: THEME.MARGIN.small }}>
        <Needed isCentered text={!choice.stars && t('CHOICE_IS_REQUIRED')}>
          <StarsWithLabel count={choice.stars} onChange={(count) => choose((before) => withStars(before, count))} />
        </Needed>
      </BlockView>
      <BlockView style={styles.questions}>
        {row.isTeam ? (
          <CText center color={THEME.COLOR.black3}>
            {t('APPLY_FOR_GROUP_TASKER')}
          </CText>
        ) : null}
        {/* The gifts that it is made of belong to the country where the app works now. */}
        {isHere(task) && !task.acceptedTasker?.some(({ companyId }) => companyId !== undefined) ? (
          <LuckyMoneyCard taskId={task._id} given={task.lixiInfo} />
        ) : null}
        {choice.stars === 5 && !row.hasNoTip ? (
          <TipForTasker
            isoCode={countryOf(task)}
            currency={currency}
            tip={choice.tip}
            onChangeTip={(tip) => change({ tip })}
          />
        ) : null}
        {choice.stars ? (
          <BlockView gap={THEME.MARGIN.small}>
            <Question text={t(questionFor(choice.stars))} testID="lbQuestionTitle" />
            <Needed text={!isComplete(choice) && t('CHOICE_IS_REQUIRED')}>
              <Chips>
                {reasonsFor(choice.stars, task, row).map(({ text, value }) => (
                  <Chip
                    key={value}
                    title={isTextKey(text) ? t(text) : text}
                    isChosen={choice.reasons.includes(value)}
                    disabled={excluded.includes(value)}
                    onPress={() => pressReason(value)}
                    testID={`btnReason${text}`}
                  />
                ))}
              </Chips>
            </Needed>
            <BlockView row wrap>
              {badgesFor(choice.stars, row).map((badge) => (
                <Badge
                  key={badge.value}
                  badge={badge}
                  isChosen={choice.badges.includes(badge.value)}
                  onPress={() => change({ badges: toggled(choice.badges, badge.value) })}
                />
              ))}
            </BlockView>
          </BlockView>
        ) : null}
        <ReviewInput
          ref={review}
          value={choice.review}
          problem={choice.reasons.includes('OTHER') && !choice.review.trim() && t('THIS_FIELD_IS_REQUIRED')}
          onChangeText={(text) => change({ review: text })}
        />
      </BlockView>
    </RatingPage>
  );
}

/** A finished booking, which the customer may have rated elsewhere meanwhile. */
export default function RatingScreen({ route: { params } }: ScreenProps<'Rating'>) {
  const { t } = useTranslations();
  const { taskId, dataTask, indexRating, isAfterWork } = params;
  // A task handed over by the route stands in until the loaded one arrives, so the form can show
  // without waiting.
  const { data = dataTask, ...loaded } = useLoaded(getTaskWithTaskId, taskId);
  // What is sent from here shows as rated at once; until this screen has left, it stays as it was.
  const [first, setFirst] = useState<Task | null>(null);
  // Setting state while rendering is allowed here because the condition holds only once: React
  // renders again at once, now with first set. Without the check for it, this would loop.
  if (data && !first) setFirst(data);
  // A ref and not state, because the cleanup below must read the latest value, while its closure
  // is as old as the effect.
  const isRated = useRef(false);
  // Covers a rating given elsewhere: a fresher answer doesn't replace the form, but it keeps the
  // task from being closed on leaving.
  useEffect(() => {
    isRated.current = Boolean(data?.rated);
  }, [data]);
  // Whoever leaves without a word is not asked again.
  useEffect(
    () => () => {
      // Depends on the task's id alone, so it runs when the screen leaves or turns to another
      // task, not whenever data changes. Nobody waits for the answer.
      if (!isRated.current) void closeRatingTask(taskId);
    },
    [taskId],
  );
  // Decides by the first state of the task. If it went by the current one, the form would give way
  // to the note below as soon as its own rating was sent, in the middle of submit.
  if (first && !first.rated) {
    // The screen may leave before the task on it says so.
    const onSent = () => {
      isRated.current = true;
    };
    return <RatingForm task={first} stars={indexRating} isAfterWork={isAfterWork} onSent={onSent} />;
  }
  // Reached while no task is there yet, when loading failed, or when the task was already rated at
  // first sight. Only the last case shows the note.
  return (
    <Screen title={t('RATING.TITLE')}>
      <LoadedPage {...loaded} data={data} skeleton={<Skeleton shape="taskers" />}>
        {() => (
          <EmptyState
            picture="taskCompleted"
            message={t('RATING.RATED_ALREADY')}
            button={{ title: t('BTN_BACK'), onPress: goBack }}
          />
        )}
      </LoadedPage>
    </Screen>
  );
}

/**
 * The badges stand four in a row, or two where the device's text is large. This is worked out
 * once, when the module loads.
 */
const styles = StyleSheet.create({
  questions: {
    flexGrow: 1,
    gap: THEME.MARGIN.large,
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingTop: THEME.MARGIN.large,
  },
  badge: {
    width: isTextLarge() ? '50%' : '25%',
    alignItems: 'center',
    gap: THEME.MARGIN.tiny3,
    paddingVertical: THEME.MARGIN.tiny2,
  },
});
