import { type ServiceDetail, serviceDefinition } from '@/state/booking/serviceDefinitions';

const homeCleaning: ServiceDetail = {
  lines: ['time', 'duration', 'premium', 'extras', 'pets', 'gender'],
  folds: true,
};

/** What the page of a task tells about the job. */
export const detailOf = (serviceName: string): ServiceDetail => serviceDefinition(serviceName)?.detail ?? homeCleaning;
