import { planRow } from '@/components/plans/planRow';
import { planDraft } from '@/state/booking/planDraft';
import type { RootState } from '@/state/slice';
import single from './service';
import { chooseAsBefore, chosenExtras, chosenSize, describeOfficeCleaning, inEnglish } from './slice';

/** A plan that is there may not name its extras. Their hours stay with it. */
function hoursOfUnnamed(state: RootState): number {
  const { duration, requirements, detailOfficeCleaning: size } = planDraft.read(state).stored ?? {};
  return duration && size?.duration && !requirements ? duration - size.duration : 0;
}

export default planRow(single, {
  path: 'subscription-office-cleaning',
  introduction: 'IntroOfficeCleaning',
  choices: () => import('./Choices'),
  shortestNote: 11,
  toldChoices: (state) => ({ addOnServices: inEnglish(chosenExtras(state)) }),
  order: {
    again: chooseAsBefore,
    // A plan remembers the whole size, with the hours that it takes.
    describeJob: (state) => {
      const job = describeOfficeCleaning(state);
      const { area = 0, numberOfTaskers = 0, duration } = chosenSize(state) ?? {};
      return (
        job && {
          ...job,
          duration: (job.duration ?? 0) + hoursOfUnnamed(state),
          detailOfficeCleaning: { area, numberOfTaskers, duration },
        }
      );
    },
  },
});
