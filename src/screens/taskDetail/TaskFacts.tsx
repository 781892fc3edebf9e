/*
 * Shows what was booked as a card of labelled lines, with the note and any cancellation below
 * them. useDetail names the lines for the task's service: a string picks a ready-made line from
 * here, and a function computes its own facts. TaskFacts turns both into elements in the given
 * order and adds the fees common to all services. The card can be folded while a single tasker is
 * being asked, and its heading then carries an arrow in place of the change button. Drawing
 * components return null when the task lacks their value, so lines vanish without a gap.
 */
import { Fragment, type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { FactDivider, FactLine, factValue } from '@/components/booking/confirm/FactLine';
import { apartmentFact, choiceFact, fact, genderFact, petsAt } from '@/components/booking/confirm/facts';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { DateWithGMT, DurationWithGMT } from '@/components/choices/ZonedTexts';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { LazyPart } from '@/components/loaded/LazyPart';
import { ObjectHeading } from '@/components/services/ObjectHeading';
import { hasCard, useDetail } from '@/components/tasks/cards';
import { CText } from '@/components/text/CText';
import { TASK_STATUS } from '@/lib/constants/services.ts';
import { TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { AnimationHelpers, isTextLarge } from '@/lib/device/device';
import { getLocaleGlobal } from '@/lib/globals';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { getTaskRequirements, isTaskPosted } from '@/lib/rules/serviceRules';
import { getOpenStarts } from '@/lib/rules/taskStart';
import { currencyOf, zoneOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { isTextKey, translate, useTranslations } from '@/lib/translations';
import type { CommonDetailLine, Fact, Facts } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';
import { isUnpaid } from '@/state/tasks/task';

interface BlockProps {
  task: Task;
  /** Changes the day and the time; left out where that can't be done. */
  onChange?: () => void;
}

/**
 * One fact or null for each named line. Time and duration are excluded by the type because they
 * need components of their own. These are plain functions outside React, so they read the language
 * through translate and getLocaleGlobal, not through a hook.
 */
const FACTS: Record<Exclude<CommonDetailLine, 'time' | 'duration'>, (task: Task) => Fact | null> = {
  premium: ({ isPremium }) => fact('IS_PREMIUM', isPremium && translate('TASK_PREMIUM'), 'premiumService'),
  extras: ({ requirements }) =>
    fact('OPTIONAL', getTaskRequirements(requirements, getLocaleGlobal(), { t: translate }), 'valueOptionals'),
  // The currency comes from the task and not from the app's settings, so a task keeps its own when
  // viewed elsewhere.
  pets: (task) => petsAt(task, currencyOf(task).code, 'valuePets'),
  gender: ({ gender }) => genderFact(gender, 'valueGender'),
};

/** What every service can ask money for. */
const feeFacts: Facts<Task> = (task) => [
  apartmentFact(task, currencyOf(task).code),
  choiceFact(task.autoChooseTasker === false),
];

/**
 * A task can have several possible starts. With three open ones, three lines appear, numbered 1 to
 * 3; with none, the task's own date is shown; and with no date either, nothing.
 */
function Start({ task }: { task: Task }) {
  const { t } = useTranslations();
  const zoned = { ...factValue, timezone: zoneOf(task), typeFormat: TypeFormatDate.DateTimeFullWithDay };
  // Checked before task.date, so open starts win over the date when a task has both.
  const starts = getOpenStarts(task);
  if (!starts.length) {
    return task.date ? (
      <FactLine label={t('TIME_TO_WORK')}>
        <DateWithGMT {...zoned} date={task.date} testID="valueTaskDate" />
      </FactLine>
    ) : null;
  }
  // The index counts from 0 and the label from 1, hence the addition.
  return starts.map(({ _id, date }, index) => (
    <FactLine key={_id} label={t('FAV_TASKER.OPTION_TIME', { stt: index + 1 })}>
      <DateWithGMT {...zoned} date={date} />
    </FactLine>
  ));
}

/**
 * Also used by the lines of a service that passes its own test ID. A missing duration or one of 0
 * gives no line. Without a date, or with starts still open, there is no single start to reckon
 * from, so the duration stands alone.
 */
function Duration({ task, testID = 'valueDuration' }: { task: Task; testID?: string }) {
  const { t } = useTranslations();
  if (!task.duration) return null;
  return (
    <FactLine label={t('DURATION')}>
      <DurationWithGMT
        {...factValue}
        timezone={zoneOf(task)}
        date={task.date}
        duration={task.duration}
        isShowOnlyDuration={!task.date || getOpenStarts(task).length > 0}
        testID={testID}
      />
    </FactLine>
  );
}

/**
 * Narrower than the statuses in which a task is open: once it is confirmed, the note can be read
 * but no longer edited.
 */
const CAN_NOTE: readonly Task['status'][] = [TASK_STATUS.POSTED, TASK_STATUS.WAITING_ASKER_CONFIRMATION];

/**
 * Shown even when the note is empty, with a paler placeholder, so that the edit button has a line
 * to stand on. The editor gets the real note, not the placeholder.
 */
function TaskNoteItem({ task: { _id, status, service, taskNote = '' } }: { task: Task }) {
  const { t } = useTranslations();
  const canEdit = CAN_NOTE.includes(status);
  const edit = () => go('UpdateTaskNote', { taskId: _id, taskNote, serviceName: service?.name });
  return (
    <FactLine label={t('NOTES')}>
      <BlockView flexGrow={!isTextLarge()} flexShrink row horizontal>
        <CText {...factValue} bold={false} color={taskNote ? undefined : THEME.COLOR.black3} testID="taskNote">
          {taskNote || t('TASK_DETAIL.NO_NOTE')}
        </CText>
        {canEdit ? (
          <IconButton
            name="icNote"
            label={`${t('EDIT')}: ${t('NOTES')}`}
            onPress={edit}
            style={styles.edit}
            testID="btnEditTaskNote"
          />
        ) : null}
      </BlockView>
    </FactLine>
  );
}

/**
 * The reason is either a text key, which is translated, or free text, which is shown as written.
 * cancellationText is used when there is no reason. If neither exists the whole block is left out,
 * including the time of cancelling.
 */
function Cancellation({ task }: { task: Task }) {
  const { t } = useTranslations();
  const { cancellationReason: reason, cancellationText, cancelledAt } = task;
  const text = reason ? (isTextKey(reason) ? t(reason) : reason) : cancellationText;
  if (!text) return null;
  return (
    <>
      {cancelledAt ? (
        <FactLine label={t('CANCELLATION_AT')}>
          <DateWithGMT
            {...factValue}
            date={cancelledAt}
            timezone={zoneOf(task)}
            typeFormat={TypeFormatDate.DateTimeFullWithDay}
            testID="canceledAt"
          />
        </FactLine>
      ) : null}
      <FactLine label={t('REASON_OF_CANCELLATION_TITLE')} value={text} testID="reasonCancel" />
    </>
  );
}

/**
 * Guards the change button: a handler from the parent isn't enough if the task has one of these
 * statuses.
 */
const ENDED: readonly Task['status'][] = [TASK_STATUS.CANCELED, TASK_STATUS.DONE, TASK_STATUS.EXPIRED];

/** When the job is done, and what: each service by the lines of its record. */
export function TaskFacts({ task, onChange }: BlockProps) {
  const { t } = useTranslations();
  // The icon in the settings is preferred; the heading falls back to the one stored with the task
  // when the service isn't found there.
  const icon = useAppSelector(({ app }) => app.settings?.services.find(({ _id }) => _id === task.service?._id)?.icon);
  const [isOpen, setOpen] = useState(false);
  const { lines, folds, block, testIDs } = useDetail(task);
  // Must stay below the hooks, which have to run in the same number and order on every render.
  if (!hasCard(task)) return null;
  // Folding depends on a named tasker being asked and the task still being posted. Once either
  // ends, the card is shown in full, whatever isOpen says.
  const canFold = folds && task.forceTasker?.name && isTaskPosted(task.status);
  const isFolded = canFold && !isOpen;
  // All three are needed: a handler, a task not yet paid, and a status that hasn't ended.
  const canChange = onChange && isUnpaid(task) && !ENDED.includes(task.status);

  // feeFacts goes last, after the service's own lines. Time and duration use their name as the
  // key, so a service may list each of them once.
  const written = [...lines, feeFacts].flatMap((line, index): ReactNode[] => {
    if (line === 'time') return [<Start key={line} task={task} />];
    if (line === 'duration') return [<Duration key={line} task={task} testID={testIDs?.duration} />];
    // Both kinds become an array that may hold nulls. These are skipped in drawing but keep their
    // position, so keys don't shift when a fact appears: the third fact of the second line has the
    // key "1_2" either way.
    const facts = typeof line === 'string' ? [FACTS[line](task)] : line(task);
    return facts.map(
      (entry, place) =>
        entry && (
          <Fragment key={`${index}_${place}`}>
            {entry.isTitle ? <FactDivider /> : null}
            <FactLine {...entry} />
          </Fragment>
        ),
    );
  });
  // The arrow comes before the change button on purpose: a foldable heading is wrapped in a
  // Touchable as a whole, and a second button inside it would compete for the same press.
  const heading = (
    <ObjectHeading
      title={t('TASK_INFO')}
      // It stands on the card.
      icon={isFolded ? undefined : (icon ?? task.serviceIcon)}
      testID="txtTaskDetail"
      action={
        canFold ? (
          <Icon bold name={isOpen ? 'icUp' : 'icDown'} size={18} />
        ) : canChange ? (
          <Touchable onPress={onChange} style={styles.change} testID="btnUpdatePrepaymentTask">
            <Icon name="icDate" size={20} color={THEME.SECONDARY_COLOR} />
            <CText bold color={THEME.SECONDARY_COLOR}>
              {t('MENU_UPDATE_DATE_TIME')}
            </CText>
          </Touchable>
        ) : null
      }
    />
  );
  // The animation is requested before the state changes, so that it applies to the layout this
  // change causes.
  const toggle = () => {
    AnimationHelpers.runLayoutAnimation();
    setOpen(!isOpen);
  };
  // A folded card isn't drawn at all, so the service's own block isn't loaded until the card is
  // opened.
  return (
    <BlockView>
      {canFold ? (
        <Touchable onPress={toggle} aria-expanded={isOpen}>
          {heading}
        </Touchable>
      ) : (
        heading
      )}
      {isFolded ? null : (
        <Card style={styles.card}>
          {written}
          {block ? <LazyPart load={block} task={task} /> : null}
          <FactDivider />
          <TaskNoteItem task={task} />
          <Cancellation task={task} />
        </Card>
      )}
    </BlockView>
  );
}

/**
 * The negative margins let the buttons be tall without stretching their row: a change button 44
 * high takes up 44 - 11 - 11 = 22 in the layout.
 */
const styles = StyleSheet.create({
  card: { padding: THEME.MARGIN.medium2, gap: THEME.MARGIN.tiny3 },
  change: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, marginVertical: -11 },
  edit: { marginVertical: -11, marginRight: -10 },
});
