/*
 * Builds the pieces that the rating pages are put together from: the page frame, the head that
 * shows who is rated for which job, the question heading and the review field. They hold no state
 * of their own; values and change handlers come from the page that uses them. RatedTasker alone
 * decides between two layouts, one for a single tasker and one for a team, and both name the job
 * through RatedJob.
 */
import { zoneOf } from '@/lib/taskCountry';
import '@/components/rating/texts';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { AreaInput, type AreaInputProps } from '@/components/inputs/AreaInput';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { ServiceObject } from '@/components/services/ServiceObject';
import { TaskerName, TaskerRating } from '@/components/taskers/face';
import { ListAcceptedTasker } from '@/components/taskers/ListAcceptedTasker';
import { PersonWindow } from '@/components/taskers/PersonWindow';
import { CText } from '@/components/text/CText';
import { Colors } from '@/lib/constants/theme.ts';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import type { Task } from '@/lib/records/task.ts';
import { isCleaningService } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { capitalize } from '@/lib/tools/textHelpers';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

// What rating and correcting it have in common.

interface RatingPageProps {
  children: ReactNode;
  /**
   * Handed to Screen apart from the children, so a page passes its submit button here and not as
   * the last child.
   */
  footer: ReactNode;
}

/** Morning light above, paper below. */
export function RatingPage({ children, footer }: RatingPageProps) {
  const { t } = useTranslations();
  return (
    <Screen
      title={t('RATING.TITLE')}
      backgroundColor={THEME.COLOR.lightOrange8}
      contentStyle={styles.page}
      footer={footer}
      testID="scrollRating"
    >
      {children}
    </Screen>
  );
}

/**
 * The page keeps the answer, since it is sent along with the rating and not at the moment of the
 * tap.
 */
interface FavouriteProps {
  isFavourite: boolean;
  onChange: (isFavourite: boolean) => void;
}

/**
 * A controlled switch: a tap only reports the opposite of isFavourite, and nothing changes on
 * screen until the parent passes the new value back. The icon's testID follows the state too,
 * didAdd or notAdd.
 */
function Favourite({ isFavourite, onChange }: FavouriteProps) {
  const { t } = useTranslations();
  return (
    <Touchable
      role="switch"
      aria-checked={isFavourite}
      hitSlop={7}
      onPress={() => onChange(!isFavourite)}
      style={[styles.favourite, isFavourite && styles.isFavourite]}
      testID="btnAddFavourite"
    >
      <BlockView center round={20} backgroundColor={isFavourite ? THEME.PRIMARY_COLOR : THEME.COLOR.white}>
        <Icon
          bold
          name={isFavourite ? 'check' : 'icPlus2'}
          size={12}
          color={isFavourite ? THEME.COLOR.white : THEME.PRIMARY_COLOR}
          testID={isFavourite ? 'didAdd' : 'notAdd'}
        />
      </BlockView>
      <CText bold size={12} color={Colors.primary800}>
        {t('FAVOURITE_TASKER_LBL_ADD')}
      </CText>
    </Touchable>
  );
}

/** Of several visits of the same tasker, this one. */
function RatedJob({ task }: { task: Task }) {
  const { locale } = useTranslations();
  // The day is written in the zone of the task, not of the device: 2027-03-04T20:00Z is already 5
  // March in a zone seven hours ahead.
  const day = { date: task.date, timezone: zoneOf(task), typeFormat: TypeFormatDate.DateFullWithDay };
  return (
    <CText center size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} testID="ratedJob">
      {`${getTextWithLocale(task.service?.text, locale)} · ${capitalize(DateTimeHelpers.formatToString(day))}`}
    </CText>
  );
}

/** Who is rated, and for what. One tasker can become a favourite, who is not one yet. */
export function RatedTasker({ task, favourite }: { task: Task; favourite?: FavouriteProps }) {
  // The service in the store comes first. The icon kept on the task steps in when the service is
  // not in that list or has no icon there.
  const icon =
    useAppSelector(AppSelector.services).find(({ _id }) => _id === task.service?._id)?.icon ?? task.serviceIcon;
  // The first accepted tasker decides whether there is anything to show: with an absent or empty
  // list the head stays out altogether.
  const [tasker, ...others] = task.acceptedTasker ?? [];
  if (!tasker) return null;
  // From two taskers on, the list replaces the portrait, and the favourite prop is not used: the
  // switch stands for one person and could not say which of them is meant.
  if (others.length) {
    return (
      <BlockView gap={THEME.MARGIN.small} style={styles.team}>
        <RatedJob task={task} />
        <ListAcceptedTasker dataTask={task} />
      </BlockView>
    );
  }
  // The switch appears only if the page passed favourite and the tasker is not one already. The
  // correction page passes none, so it shows the tasker's rating in that place.
  return (
    <BlockView>
      <PersonWindow
        tasker={tasker}
        left={
          icon ? (
            <BlockView style={styles.object}>
              <ServiceObject icon={icon} />
            </BlockView>
          ) : null
        }
        right={<Picture name={isCleaningService(task.service?.name) ? 'bucketObject' : 'plant'} height={52} />}
      />
      <BlockView
        horizontal
        gap={THEME.MARGIN.tiny2}
        padding={{ top: THEME.MARGIN.small, left: THEME.MARGIN.medium2, right: THEME.MARGIN.medium2 }}
      >
        <TaskerName center tasker={tasker} size={THEME.FONT_SIZE.large} />
        <RatedJob task={task} />
        {favourite && !tasker.isFavouriteTasker ? (
          <Favourite {...favourite} />
        ) : (
          <TaskerRating tasker={tasker} isOwn={tasker.isFavouriteTasker} />
        )}
      </BlockView>
    </BlockView>
  );
}

/**
 * Level 2 places each question below the page title for screen readers.
 */
export const Question = ({ text, testID }: { text: string; testID?: string }) => (
  <CText bold role="heading" aria-level={2} size={THEME.FONT_SIZE.large} testID={testID}>
    {text}
  </CText>
);

/**
 * Callers can set only the four picked props. The spread comes last, but the type keeps the
 * height, the limit of 1000 characters and the testID out of a caller's reach. Value and
 * onChangeText belong to the page, which is why a review can outlive a change of stars.
 */
export function ReviewInput(props: Pick<AreaInputProps, 'value' | 'onChangeText' | 'problem' | 'ref'>) {
  const { t } = useTranslations();
  return (
    <BlockView gap={THEME.MARGIN.small} style={styles.review}>
      <Question text={t('WRITE_A_REVIEW')} />
      <AreaInput
        grows
        height={96}
        maxLength={1000}
        placeholder={t('RATE_TASKER_REVIEW_REQUIRE')}
        testID="txtReview"
        {...props}
      />
    </BlockView>
  );
}

/**
 * The page drops its side padding so that coloured areas can reach the edges; parts that need a
 * margin bring their own, as team does. Team repeats the light orange of the screen behind the
 * white content. The service object is scaled by 1.4 from its bottom edge, so it grows upwards and
 * sideways while its foot stays in place.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: 0, paddingTop: 0, backgroundColor: THEME.COLOR.white },
  team: {
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingVertical: THEME.MARGIN.large,
    backgroundColor: THEME.COLOR.lightOrange8,
  },
  review: { flexGrow: 1 },
  object: { transform: [{ scale: 1.4 }], transformOrigin: 'bottom' },
  favourite: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.tiny3,
    paddingVertical: 5,
    paddingLeft: 6,
    paddingRight: 14,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  isFavourite: { backgroundColor: THEME.COLOR.lightOrange5 },
});
