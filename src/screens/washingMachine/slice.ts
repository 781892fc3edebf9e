/*
 * Keeps the washing machines chosen for a booking and works out which of them can be ordered. The
 * stored list is left alone when the address changes; chosenMachines compares it with the city's
 * offer each time it is read, and describeWashingMachines turns the result into the job.
 */
import { byName, offeredOnly } from '@/components/services/counted';
import type { DetailWashingMachine } from '@/lib/records/details.ts';
import type { WashingMachineType } from '@/lib/records/services.ts';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';

interface WashingMachineState {
  /** One entry a machine, the newest first. */
  tasks: readonly DetailWashingMachine[];
}

const first: WashingMachineState = { tasks: [] };

declare module '@/state/slice' {
  interface RootState {
    /**
     * Optional, so the list is reached through postTaskWM.read and not directly.
     */
    postTaskWM?: WashingMachineState;
  }
}

/** What is particular to the cleaning of washing machines. */
export const postTaskWM = slice('postTaskWM', { of: 'booking', saved: true }, first, {
  updateWMTasks: 'tasks',
});
export const { updateWMTasks } = postTaskWM.actions;

type State = Pick<RootState, 'postTask' | 'postTaskWM'>;

/**
 * One shared list, so that repeated reads without an offer return the same array.
 */
const NONE: readonly WashingMachineType[] = [];

export const offeredMachines = ({
  postTask: { service, address },
}: Pick<State, 'postTask'>): readonly WashingMachineType[] =>
  service?.detailService?.washingMachine?.city.find(({ name }) => name === address?.city)?.type ?? NONE;

/**
 * Kind and weight count together, as in "FRONT LARGE": a TOP machine of weight SMALL does not pass
 * where TOP comes only as LARGE.
 */
const keyOf = ({ name, type }: { name: string; type: { name: string } }): string => `${name} ${type.name}`;

/** As far as the city has them: the booking may have moved since. */
export const chosenMachines = (state: State): DetailWashingMachine[] =>
  offeredOnly(
    postTaskWM.read(state).tasks,
    keyOf,
    offeredMachines(state).flatMap(({ name, type }) => type.map((weight) => ({ name, type: weight }))),
    (machine, { type }) => ({
      ...machine,
      type: { ...machine.type, options: offeredOnly(machine.type.options ?? [], byName, type.options) },
    }),
  );

export const describeWashingMachines = (state: State): JobDetail | null => {
  const machines = chosenMachines(state);
  // Null stands for nothing to order, so an empty list is never passed on as a job.
  return machines.length > 0 ? { detailWashingMachine: machines } : null;
};
