/*
 * Holds what the lists of taskers have in common: loading, adding through a sheet, removing, and
 * the page around them. A TaskerKind says which calls and texts a list uses, so the functions here
 * don't know which list they serve. Adding waits for the backend and then marks the loaded answers
 * stale; removing changes the loaded answer first and asks the backend afterwards. Load and
 * suggest also tell which loaded answer is meant, so one kind has to be used throughout.
 */
import '@/components/taskers/texts';
import { type ReactElement, type ReactNode, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SignedIn } from '@/components/blocks/SignedIn';
import { Skeleton } from '@/components/blocks/skeletons';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { FakeCheckbox } from '@/components/choices/marks';
import { Icon } from '@/components/images/Icon';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { ListPage } from '@/components/loaded/ListPage';
import { SheetList } from '@/components/panels/SheetList';
import { TaskerRow } from '@/components/taskers/face';
import { type Call, changeLoaded, markStale } from '@/lib/backend/answers';
import type { ApiResult } from '@/lib/backend/http';
import { useLoaded } from '@/lib/backend/loaded';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { go } from '@/lib/navigation';
import type { Tasker } from '@/lib/records/task.ts';
import { trackingButtonClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { type PlainKey, useTranslations } from '@/lib/translations';
import { AppSelector, withLoading } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { refreshTasks } from '@/state/tasks/activity';

type People = Call<[], Tasker[]>;

/** A list of taskers that the customer keeps. */
export interface TaskerKind {
  title: PlainKey;
  /** What guests read. */
  login: PlainKey;
  load: People;
  /** Who could be added. */
  suggest: People;
  /**
   * Takes all the chosen ids in one call, whereas remove takes a single one.
   */
  add: (taskerIds: string[]) => Promise<ApiResult>;
  /**
   * Called after a successful add, and waited for; a kind without a follow-up leaves it out.
   */
  onAdded?: (taskerIds: string[]) => unknown;
  remove: (taskerId: string) => Promise<ApiResult>;
  adding: { button: PlainKey; question: PlainKey; answer: PlainKey; testID: string };
  bookTestID: string;
}

/**
 * The sheet hands its ticks out in two ways: onChange after each tap, so that they outlast the
 * sheet, and onChoose once, when the button is pressed.
 */
interface CandidatesProps {
  people: readonly Tasker[];
  /** Ticked when the sheet was last closed. */
  ticked: readonly string[];
  answer: PlainKey;
  onChoose: (taskerIds: string[]) => void;
  onChange: (taskerIds: string[]) => void;
}

function Candidates({ people, ticked, answer, onChoose, onChange }: CandidatesProps) {
  const { t } = useTranslations();
  // Remembered ids that are no longer suggested are dropped, or they would be added without being
  // seen. With 'a' and 'c' remembered and 'a' and 'b' suggested, it starts with 'a'.
  const [chosen, choose] = useState(people.map(({ _id }) => _id).filter((id) => ticked.includes(id)));
  const toggle = (id: string) => {
    // Worked out once and given to both, so that the ticks on show and the remembered ones can't
    // drift apart.
    const next = chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id];
    choose(next);
    onChange(next);
  };
  // The need for a choice is stated here because addTo tells a closed sheet from a choice by
  // truthiness, and an empty array is truthy.
  return (
    <BlockView>
      <Needed text={!chosen.length && t('CHOICE_IS_REQUIRED')}>
        <SheetList frame={170}>
          {people.map((tasker, index) => {
            const isChecked = chosen.includes(tasker._id);
            return (
              <TaskerRow
                key={tasker._id}
                tasker={tasker}
                isChecked={isChecked}
                onPress={() => toggle(tasker._id)}
                style={[styles.candidate, index ? styles.line : null]}
                testID={`checkBox${tasker.name}`}
                nameTestID={`txtTaskerModal_${tasker.name}`}
              >
                <FakeCheckbox checked={isChecked} size={24} />
              </TaskerRow>
            );
          })}
        </SheetList>
      </Needed>
      <PrimaryButton
        title={t(answer)}
        isSubmit
        onPress={() => onChoose(chosen)}
        style={styles.add}
        testID="btnAddTasker"
      />
    </BlockView>
  );
}

/** Asks whom to add, and adds them. */
async function addTo(
  { load, suggest, add, onAdded, adding }: TaskerKind,
  ticked: { current: string[] },
): Promise<void> {
  // Asked for anew on each press, as the suggestions behind the button may have been loaded a
  // while ago.
  const answer = await withLoading(suggest);
  if (!answer?.isSuccess) return handleError(answer?.error);
  // The button was shown for suggestions that have since run out. Marking them stale brings the
  // page up to date, and no empty sheet is opened.
  if (!answer.data.length) return markStale(suggest);
  const chosen = await ask<string[]>(adding.question, (choose) => (
    <Candidates
      people={answer.data}
      ticked={ticked.current}
      answer={adding.answer}
      onChoose={choose}
      onChange={(ids) => {
        // Written to the caller's ref, because the state of Candidates is gone once the sheet
        // closes.
        ticked.current = ids;
      }}
    />
  ));
  // Reached however the sheet was closed. It reads the remembered ticks, since chosen is missing
  // when the sheet was dismissed, and has to come before they are cleared.
  trackingButtonClick()('FavoriteTasker', 'AddFavoriteTasker', { taskerIds: ticked.current, action: 'Close' });
  // The ticks stay, so the next opening starts where this one ended. The same goes for a failed
  // add below.
  if (!chosen) return;
  const result = await withLoading(() => add(chosen));
  if (!result.isSuccess) return handleError(result.error);
  ticked.current = [];
  // Whoever was added belongs in the list now and no longer among the suggestions, so both have to
  // be loaded again.
  markStale(load);
  markStale(suggest);
  refreshTasks();
  await onAdded?.(chosen);
}

/** At once; whoever could not be taken away comes back, with the reason. */
export async function removeFrom({ load, suggest, remove }: TaskerKind, { _id }: Tasker): Promise<void> {
  // Compares by _id, so it also works on a list that was loaded again since the row was drawn.
  const without = (people: Tasker[]) => people.filter((other) => other._id !== _id);
  // The empty array holds the arguments of load, which takes none; together they name the answer
  // to change.
  const result = await changeLoaded(load, [], without, () => remove(_id));
  if (!result.isSuccess) return handleError(result.error);
  // The removed tasker may be suggested again. The list itself needs no such mark, as it has
  // already been changed.
  markStale(suggest);
  refreshTasks();
}

interface TaskerListProps {
  kind: TaskerKind;
  action?: ReactNode;
  /** Gets whether there is somebody to add. */
  empty: (canAdd: boolean) => ReactElement;
  header?: ReactNode;
  /**
   * Gives the page a white background in place of the grey one, and is passed on to ListPage as
   * well.
   */
  isPlain?: boolean;
  renderItem: (row: { item: Tasker; index: number }) => ReactElement;
  testID?: string;
}

/**
 * One place for two buttons: adding while there is somebody to add, otherwise the way to booking.
 * The add button is filled while the list is empty and outlined once it has people in it.
 */
function Foot({ kind, canAdd, isFirst }: { kind: TaskerKind; canAdd: boolean; isFirst: boolean }) {
  const { t } = useTranslations();
  // A ref, since a tick in the sheet need not draw this button again, and addTo must read the
  // latest ticks after waiting. They last as long as the footer is mounted.
  const ticked = useRef<string[]>([]);
  if (!canAdd) {
    return <PrimaryButton title={t('POST_TASK_NOW')} onPress={() => go('Tab_Home')} testID={kind.bookTestID} />;
  }
  return (
    <PrimaryButton
      type={isFirst ? 'primary' : 'outline'}
      title={t(kind.adding.button)}
      left={<Icon bold name="icPlus2" size={18} color={isFirst ? THEME.COLOR.white : THEME.SECONDARY_COLOR} />}
      onPress={() => addTo(kind, ticked)}
      testID={kind.adding.testID}
    />
  );
}

/**
 * What is left in list, namely isPlain, renderItem and testID, goes to ListPage untouched.
 */
function People({ kind, action, empty, header, ...list }: TaskerListProps) {
  const { t } = useTranslations();
  const people = useLoaded(kind.load);
  // False while the suggestions are loading or could not be loaded, so the page then behaves as if
  // there were nobody to add.
  const canAdd = Boolean(useLoaded(kind.suggest).data?.length);
  // With nobody to add, a customer with no finished task gets the booking button, and one with two
  // finished tasks gets no footer.
  const hasBooked = Boolean(useAppSelector(AppSelector.user)?.taskDone);
  return (
    <Screen
      title={t(kind.title)}
      action={action}
      scroll={false}
      backgroundColor={list.isPlain ? THEME.COLOR.white : THEME.BG_COLOR}
      // Whoever has booked, and has nobody left to add, needs no button.
      footer={
        people.data && (canAdd || !hasBooked) ? (
          <Foot kind={kind} canAdd={canAdd} isFirst={!people.data.length} />
        ) : null
      }
    >
      <ListPage
        {...people}
        {...list}
        header={people.data?.length ? header : null}
        skeleton={<Skeleton shape="taskers" />}
        empty={empty(canAdd)}
      />
    </Screen>
  );
}

/** The taskers of one kind: who they are, and how they come and go. */
export function TaskerList(props: TaskerListProps) {
  const { t } = useTranslations();
  const isGuest = !useAppSelector(AppSelector.isLoggedIn);
  // Guests don't get People mounted, so neither the list nor the suggestions are asked for without
  // an account.
  if (!isGuest) return <People {...props} />;
  return (
    <Screen title={t(props.kind.title)} scroll={false}>
      <SignedIn showButtonBottom title={props.kind.login}>
        {null}
      </SignedIn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  // The ring around a face is wider than the face.
  candidate: { paddingVertical: THEME.MARGIN.small3, paddingHorizontal: 2 },
  line: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
  add: { marginTop: THEME.MARGIN.small3 },
});
