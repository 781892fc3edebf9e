/*
 * Lets the customer rename the dishes of a booked cooking task. The page loads the task by the id
 * in its route and hands it to an inner form once it holds at least one dish; until then, or where
 * there is none, a loading page stands in its place. The form keeps the typed names in its own
 * state, sends them to the backend, writes the same list into the stored task and then leaves the
 * screen.
 */
import './texts';
import { useState } from 'react';
import { updateDishedHomeCooking } from '@/api/changes';
import { getTaskWithTaskId } from '@/api/tasks';
import { Skeleton } from '@/components/blocks/skeletons';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Screen } from '@/components/layout/Screen';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { useLoaded } from '@/lib/backend/loaded';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { goBack, type ScreenProps } from '@/lib/navigation';
import type { CookingDetail } from '@/lib/records/details.ts';
import type { Task } from '@/lib/records/task.ts';
import { isSameText } from '@/lib/tools/objects';
import { useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { changeTask } from '@/state/tasks/activity';
import { Dishes } from './Dishes';

function Names({ task, meal }: { task: Task; meal: CookingDetail }) {
  const { t } = useTranslations();
  const booked = meal.dishDetail ?? [];
  // useState reads its argument on the first render only, so a later change of the task does not
  // overwrite what has been typed.
  const [typed, setTyped] = useState<typeof booked>(booked);
  // Derived on every render, so the button, the request and the stored task all work with the same
  // trimmed names, while the field keeps the spaces as typed.
  const dishDetail = typed.map(({ name }) => ({ name: name.trim() }));

  const save = async () => {
    const result = await withLoading(() => updateDishedHomeCooking(task._id, dishDetail));
    if (!result.isSuccess) return handleError(result.error);
    // Reached only after the backend has accepted the names. Spreading the meal first keeps its
    // other fields, such as taste and numbers, beside the new list.
    changeTask(task._id, { status: task.status, cookingDetail: { ...meal, dishDetail } });
    await tell('UPDATE_SUCCESS');
    goBack();
  };
  return (
    <Screen
      title={t('DISH_LIST')}
      footer={
        <PrimaryButton
          title={t('TASK_SCHEDULE_UPDATE_BUTTON')}
          isSubmit
          disabled={isSameText(dishDetail, booked)}
          onPress={save}
        />
      }
    >
      <Dishes count={booked.length} dishes={typed} onChange={(names) => setTyped([...names])} testID="dishName" />
    </Screen>
  );
}

/** The customer thinks of other dishes after booking. How many there are stays. */
export default function UpdateDishesHomeCooking({ route: { params } }: ScreenProps<'UpdateDishesHomeCooking'>) {
  const { t } = useTranslations();
  const { data: task, ...loaded } = useLoaded(getTaskWithTaskId, params.taskId);
  const meal = task?.cookingDetail;
  if (task && meal?.dishDetail?.length) return <Names task={task} meal={meal} />;
  // Tasks with dishes have returned above, so a task that arrives here has none and counts as
  // missing, like one that was not found. Null says there is nothing to show; undefined leaves it
  // to the loading state or to another error.
  const isMissing = task !== undefined || loaded.error?.code === 'TASK_NOT_FOUND';
  return (
    <Screen title={t('DISH_LIST')} scroll={false}>
      <LoadedPage {...loaded} data={isMissing ? null : undefined} skeleton={<Skeleton shape="cards" rows={3} />}>
        {() => null}
      </LoadedPage>
    </Screen>
  );
}
