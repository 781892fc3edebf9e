import { planRow } from '@/components/plans/planRow';
import single from './service';
import { chooseAsBefore, chosenExtras, chosenSize, describeOfficeCleaning, inEnglish } from './slice';

export default planRow(single, {
  path: 'subscription-office-cleaning',
  introduction: 'IntroOfficeCleaning',
  choices: () => import('./Choices'),
  toldChoices: (state) => ({ addOnServices: inEnglish(chosenExtras(state)) }),
  order: {
    again: chooseAsBefore,
    // A plan remembers the whole size, with the hours that it takes.
    describeJob: (state) => {
      const job = describeOfficeCleaning(state);
      const { area = 0, numberOfTaskers = 0, duration } = chosenSize(state) ?? {};
      return job && { ...job, detailOfficeCleaning: { area, numberOfTaskers, duration } };
    },
  },
});
