/*
 * Shows one tasker's profile: face, rating, counts, badges and reviews. The route brings the
 * tasker as the previous list knew them, so the page can draw at once; useProfile then loads the
 * reviews and lays the newer fields over the first ones. Head, badges and reviews all draw from
 * that one merged profile. If the route also brought a task that still waits for a choice, a
 * footer button lets the customer choose this tasker, and success closes this page and the task's
 * page.
 */
import { useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { getTaskerReviews } from '@/api/taskers';
import { Rating } from '@/components/blocks/Rating';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { NotFresh } from '@/components/loaded/NotFresh';
import { TaskerName, TaskerPicture } from '@/components/taskers/face';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { type PictureName, pictures } from '@/lib/built/pictures';
import { ARR_QUESTION_5_STAR, BADGE_PREMIUM, BEAUTY_ARR_QUESTION_5_STAR } from '@/lib/constants/feedback.ts';
import { Colors } from '@/lib/constants/theme.ts';
import { textScale } from '@/lib/device/device';
import { closeScreens, type ScreenProps } from '@/lib/navigation';
import type { Task, Tasker } from '@/lib/records/task.ts';
import { getAvgRating } from '@/lib/rules/people';
import { isChoiceDue } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { formatNumber } from '@/lib/tools/money';
import { isTextKey, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { chooseTaskerOf } from '@/state/tasks/taskChanges';

/**
 * Partial, since the fields come from two sources and either may lack some. Readers below give
 * their own defaults.
 */
type Profile = Partial<Tasker>;

/** What the list knew of the tasker, until others have told more. */
function useProfile(tasker: Tasker) {
  const threshold = useAppSelector(AppSelector.settings)?.settingSystem?.numberOfTaskCanSeeRatingTasker;
  const { data, hasFailed, load } = useLoaded(getTaskerReviews, tasker.taskerId);
  // The number of reviews is blanked on purpose: ProfileHead leaves that counter out while it is
  // undefined, so an older figure from the list is not shown before the loaded one arrives.
  const known: Profile = { ...tasker, avgRating: Number(getAvgRating(tasker, threshold)), numberOfReview: undefined };
  // Whose favourite a tasker is, only the list knows for sure.
  const profile: Profile = data ? { ...known, ...data, taskDone: data.numberOfTaskDone } : known;
  // Loaded fields win over those of the list, and taskDone is taken from numberOfTaskDone: a list
  // that said 18 and an answer that says 25 give 25. Without data, as after a failed load, the
  // known profile stays in use, and the caller can offer load as a retry.
  return { profile, hasFailed, load };
}

function Count({ label, count, testID }: { label: string; count: number; testID?: string }) {
  return (
    <CText center flex size={12} color={THEME.COLOR.black3}>
      {`${label}: `}
      <CText bold testID={testID}>
        {formatNumber(count)}
      </CText>
    </CText>
  );
}

/**
 * From this many finished jobs on, both counters appear: 19 hides the whole row, the reviews
 * included, and 20 shows it.
 */
const TASKS_TO_BOAST = 20;

function ProfileHead({ profile }: { profile: Profile }) {
  const { t } = useTranslations();
  // These defaults stand in for fields that are undefined, so toFixed has a number to work on:
  // 4.86 reads 4.9 and a rating of 0 reads 0.0. The review count gets no default, because
  // undefined and 0 mean different things here: not known yet, and none.
  const { avgRating = 0, isPremiumTasker, taskDone = 0, numberOfReview } = profile;
  return (
    <BlockView horizontal gap={THEME.MARGIN.small2}>
      <TaskerPicture isAlone tasker={profile} part={4} />
      <TaskerName
        center
        role="heading"
        aria-level={1}
        tasker={profile}
        size={24}
        numberOfLines={1}
        testID="taskerName"
      />
      <Rating numberRating={avgRating.toFixed(1)} size={16} />
      {isPremiumTasker ? (
        <BlockView>
          <Picture name="imgPremiumBanner" style={styles.premium} />
          <CText bold right size={12} color={Colors.primary800} style={styles.premiumWord}>
            {t('PREMIUM_TASKER')}
          </CText>
        </BlockView>
      ) : null}
      {taskDone >= TASKS_TO_BOAST ? (
        <BlockView row horizontal style={styles.counts}>
          <Count label={t('TASK_DETAIL_TASK_DONE')} count={taskDone} testID="taskDone" />
          {numberOfReview === undefined ? null : (
            <>
              <BlockView width={1} height={20} backgroundColor={THEME.BORDER_COLOR} />
              <Count label={t('REVIEW')} count={numberOfReview} />
            </>
          )}
        </BlockView>
      ) : null}
    </BlockView>
  );
}

/**
 * Searched from the front, so where two lists share a value, the entry of the earlier list gives
 * the icon.
 */
const BADGES = [...BADGE_PREMIUM, ...ARR_QUESTION_5_STAR, ...BEAUTY_ARR_QUESTION_5_STAR];

const pictureOf = (badge: string): PictureName | undefined => {
  const icon = BADGES.find(({ value }) => value === badge)?.icon;
  // The icon names are plain strings, so the cast holds only after the check that such a picture
  // exists. A badge without one keeps its label and count and just goes without an image.
  return icon && icon in pictures ? (icon as PictureName) : undefined;
};

function Badges({ profile: { badges = [], isPremiumTasker } }: { profile: Profile }) {
  const { t } = useTranslations();
  // A quarter of the window, widened with the text size so that labels keep their room: a window
  // of 400 gives 100 at scale 1 and 130 at scale 1.3. The hook makes it follow a turned or resized
  // window.
  const width = (textScale() * useWindowDimensions().width) / 4;
  // Premium is a flag on the profile and not one of its badges, so an entry is made up for it. Its
  // count of 0 keeps the number bubble away, and its name serves both the picture lookup and the
  // translation.
  const premium = isPremiumTasker ? [{ name: 'PREMIUM_TASKER', numOfBadges: 0 }] : [];
  const all = [...premium, ...badges];
  // Without this, a tasker with no badges would leave an empty strip that can still take the
  // keyboard focus.
  if (!all.length) return null;
  return (
    <ScrollView horizontal tabIndex={0} showsHorizontalScrollIndicator={false} style={styles.badges}>
      {all.map(({ name, numOfBadges }) => {
        // The name also serves as the key of the row, so it has to be unique within the strip.
        // Further down it is translated if it is a known text key and shown as it stands if not.
        const picture = pictureOf(name);
        return (
          <BlockView key={name} horizontal width={width} style={styles.badge}>
            <BlockView horizontal height={60}>
              {picture ? <Picture name={picture} /> : null}
              {numOfBadges ? (
                <BlockView center style={styles.bubble}>
                  <CText bold size={10} color={THEME.COLOR.white} testID={`numOfBadge${name}`}>
                    {formatNumber(numOfBadges)}
                  </CText>
                </BlockView>
              ) : null}
            </BlockView>
            <CText center size={12} numberOfLines={2} testID={name}>
              {isTextKey(name) ? t(name) : name}
            </CText>
          </BlockView>
        );
      })}
    </ScrollView>
  );
}

/**
 * The reviews are bare strings that may repeat, so their position is the key. Index 0 is falsy,
 * which leaves the first review without a dividing line above it.
 */
function Reviews({ reviews }: { reviews: readonly string[] }): ReactNode {
  const { t } = useTranslations();
  return (
    <BlockView>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {t('REVIEW_OF_TASKER')}
      </CText>
      {reviews.map((review, index) => (
        <CText key={index} style={[styles.review, index ? styles.line : null]}>
          {`“${review}”`}
        </CText>
      ))}
    </BlockView>
  );
}

function TaskerPage({ tasker, dataTask }: ScreenProps<'TaskerDetail'>['route']['params']) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // One load feeds the whole page. Reviews win over the failure notice: the notice with its retry
  // appears only if there are no reviews to show and the load has failed. While loading, or with
  // an empty answer, that place stays blank.
  const { profile, hasFailed, load } = useProfile(tasker);

  // The dispatch is awaited because its result decides: a falsy one leaves both pages open, so the
  // customer can try again or go back.
  const choose = async (task: Task) => {
    // All is settled on the task's own page too.
    if (await dispatch(chooseTaskerOf(task, tasker))) closeScreens('TaskDetail', 'TaskerDetail');
  };
  return (
    <Screen
      contentStyle={styles.content}
      footer={
        dataTask && isChoiceDue(dataTask) ? (
          <PrimaryButton title={t('CHOOSE_THIS_TASKER')} onPress={() => choose(dataTask)} testID="btnChooseTasker" />
        ) : null
      }
    >
      <ProfileHead profile={profile} />
      <Badges profile={profile} />
      {profile.reviews?.length ? (
        <Reviews reviews={profile.reviews} />
      ) : hasFailed ? (
        <NotFresh text="TASKER_DETAIL.NO_REVIEWS" onRetry={load} />
      ) : null}
    </Screen>
  );
}

/** What other customers say of a tasker. */
export default function TaskerDetailScreen() {
  // The params become the props of TaskerPage as they are. A list of accepted taskers opens this
  // page without dataTask, and then there is no button to choose with.
  const { params } = useRoute<ScreenProps<'TaskerDetail'>['route']>();
  return <TaskerPage {...params} />;
}

/**
 * The bubble's radius of 9 is half its height of 18, which makes its ends round; change the two
 * together. With minWidth it grows sideways for longer numbers.
 */
const styles = StyleSheet.create({
  content: { gap: THEME.MARGIN.large2, paddingTop: THEME.MARGIN.small2 },
  premium: { borderRadius: THEME.BORDER_RADIUS_XXL },
  // Left of the crown.
  premiumWord: { position: 'absolute', top: 7, right: '37%' },
  counts: {
    alignSelf: 'stretch',
    marginTop: THEME.MARGIN.small2,
    paddingVertical: THEME.MARGIN.small3,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS,
  },
  badges: { flexGrow: 0, marginHorizontal: -THEME.MARGIN.medium2 },
  badge: { gap: THEME.MARGIN.tiny2, paddingHorizontal: THEME.MARGIN.tiny2 },
  bubble: {
    position: 'absolute',
    bottom: 0,
    minWidth: 24,
    height: 18,
    borderRadius: 9,
    paddingHorizontal: THEME.MARGIN.tiny3,
    backgroundColor: THEME.SECONDARY_COLOR,
  },
  review: { paddingVertical: THEME.MARGIN.medium2 },
  line: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
});
