/*
 * Builds a task's list from the catalogue, the booked services and the lines of the customer's
 * note, in that order, and ticks it off by the clock; nothing is stored.
 */
import type { TodoItem } from '../src/lib/records/task.ts';
import type { World } from './model.ts';
import type { Task } from './records.ts';

/** What is to be done on the premises, the extras, and what the customer has asked for; ticked as the work goes on. */
export function checklistOf(world: World, { status, date, duration = 1, ...task }: Task): TodoItem[] {
  const { homeType, services = [] } = task.detailIndustrialCleaning ?? {};
  const catalogue = world.catalogue[task.isoCode ?? 'VN'].find(({ _id }) => _id === task.service._id);
  const { process = [] } = catalogue?.detailService?.industrialCleaning?.workingProcess ?? {};
  // An old house takes the second process of the catalogue, any other the first.
  const isOld = homeType?.type?.optional?.some(({ name }) => name === 'oldHouse');
  const work = (process[isOld ? 1 : 0]?.contents ?? []).flatMap(({ workToDo }) => workToDo);
  const notes = (task.taskNote ?? '').split('\n').filter((line) => line.trim());
  const items: TodoItem[] = [
    ...work.map((text) => ({ text })),
    ...services.map(({ text }) => ({ text })),
    ...notes.map((content) => ({ content })),
  ];
  const worked = (Number(world.clock.now()) - Date.parse(date)) / (duration * 3_600_000);
  const isBegun = status === 'CONFIRMED' && worked > 0;
  // Items are ticked evenly over the duration: one hour into a two-hour task, worked is 0.5, so
  // two of four items are done.
  return items.map((item, index) => ({
    ...item,
    status: status === 'DONE' || (isBegun && worked >= (index + 1) / items.length),
  }));
}
