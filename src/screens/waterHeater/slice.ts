import { byName, offeredOnly, put, withExtras } from '@/components/services/counted';
import type { NamedText } from '@/lib/records/common.ts';
import type { DetailWaterHeater } from '@/lib/records/details.ts';
import type { WaterHeaterType } from '@/lib/records/services.ts';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

interface WaterHeaterState {
  /** One entry a kind. */
  tasks: readonly DetailWaterHeater[];
}

const first: WaterHeaterState = { tasks: [] };

declare module '@/state/slice' {
  interface RootState {
    postTaskWaterHeater?: WaterHeaterState;
  }
}

/** What is particular to the cleaning of water heaters. */
export const postTaskWaterHeater = slice('postTaskWaterHeater', { of: 'booking', saved: true }, first, {
  updateWHTasks: 'tasks',
});
const { updateWHTasks } = postTaskWaterHeater.actions;

type State = Pick<RootState, 'postTask' | 'postTaskWaterHeater'>;

export const offerIn = ({ postTask: { service, address } }: Pick<State, 'postTask'>) =>
  service?.detailService?.waterHeater?.city.find(({ name }) => name === address?.city);

/** As far as the city has them: the booking may have moved since. */
export const chosenHeaters = (state: State): DetailWaterHeater[] =>
  offeredOnly(postTaskWaterHeater.read(state).tasks, byName, offerIn(state)?.type ?? [], (heater, { options = [] }) =>
    withExtras(heater, offeredOnly(heater.options ?? [], byName, options)),
  );

export const describeWaterHeaters = (state: State): JobDetail | null => {
  const heaters = chosenHeaters(state);
  return heaters.length > 0 ? { detailWaterHeater: heaters } : null;
};

/** How many of a kind. Extras stay as they were chosen, as far as there are heaters for them. */
export const setHeaters =
  ({ name, text }: WaterHeaterType, quantity: number): AppThunk =>
  (dispatch, getState) => {
    const heaters = chosenHeaters(getState());
    const { options = [] } = heaters.find((heater) => heater.name === name) ?? {};
    const heater: DetailWaterHeater = { name, text, quantity };
    const extras = options.map((option) => ({ ...option, quantity: Math.min(option.quantity, quantity) }));
    dispatch(updateWHTasks(put(heaters, byName, withExtras(heater, extras))));
  };

/** How many of a kind get something extra. */
export const setExtra =
  ({ name }: WaterHeaterType, option: NamedText, quantity: number): AppThunk =>
  (dispatch, getState) => {
    const heaters = chosenHeaters(getState());
    const heater = heaters.find((one) => one.name === name);
    if (!heater) return;
    const options = put(heater.options ?? [], byName, { name: option.name, text: option.text, quantity });
    dispatch(updateWHTasks(put(heaters, byName, withExtras(heater, options))));
  };
