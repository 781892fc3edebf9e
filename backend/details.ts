/** What a task tells about its work beyond what was sent with the booking. */
import type { BookingRequest } from '../src/lib/records/booking.ts';
import type { Service } from '../src/lib/records/services.ts';
import { describeMove } from './moving.ts';
import type { Task, Tasker } from './records.ts';

const BEAUTY = ['detailMakeup', 'detailHairStyling', 'detailNail'] as const;

/** Two people who are served at the same time need two taskers. */
const peopleAtOnce = (detail?: { packages: readonly unknown[]; type?: string }) =>
  detail?.type === 'SIMULTANEOUSLY' ? detail.packages.length : 1;

/** How many taskers a task needs. */
export const teamOf = (task: Partial<Task>): number =>
  task.detailDeepCleaning?.numberOfTaskersDeepCleaning ??
  task.detailOfficeCleaning?.numberOfTaskers ??
  Math.max(...[task.detailMassage, ...BEAUTY.map((name) => task[name])].map(peopleAtOnce));

function airConditioners(service: Service, units: NonNullable<BookingRequest['detailAirConditioner']>) {
  const city = service.detail?.city[0];
  return units.map((unit) => {
    const offered = city?.type.find(({ name }) => name === unit.type.name)?.services ?? [];
    const wanted = ['CLEANING', ...(unit.options ?? []).map(({ name }) => name)];
    return { ...unit, services: offered.filter(({ name }) => wanted.includes(name)).map(({ text }) => ({ text })) };
  });
}

export function describeDetails(service: Service, request: BookingRequest) {
  const { detailAirConditioner, detailHomeMoving, detailMassage, isoCode } = request;
  const described: Partial<Task> = {
    ...(detailAirConditioner && { detailAirConditioner: airConditioners(service, detailAirConditioner) }),
    ...(detailHomeMoving && { detailHomeMoving: describeMove(detailHomeMoving, isoCode) }),
    ...(detailMassage && { detailMassage: withPrices(service, request.taskPlace.city, detailMassage) }),
  };
  for (const name of BEAUTY) {
    const detail = request[name];
    if (detail) described[name] = { ...detail, numberOfTaskers: peopleAtOnce(detail) };
  }
  return described;
}

type Massage = NonNullable<Task['detailMassage']>;

/** Each person's price as it was chosen. Surcharges and discounts are for the whole booking. */
function withPrices(service: Service, city: string, detail: Massage): Massage {
  const offered = service.detailService?.massage?.city.find(({ name }) => name === city)?.packages;
  const packages = detail.packages.map((one) => {
    const offer = offered?.find(({ name }) => name === one.name);
    const price = offer?.options.find(({ name }) => name === one.option.name)?.price;
    return price === undefined ? one : { ...one, costDetail: { finalCost: price } };
  });
  return { ...detail, packages };
}

/** Who comes to whom; one therapist alone sees everybody. */
export function withTherapists({ detailMassage }: Task, taskers: readonly Tasker[]): Partial<Task> {
  if (!detailMassage) return {};
  const packages = detailMassage.packages.map(({ taskerInfo: _, ...one }, index) => {
    const tasker = taskers[index] ?? taskers[0];
    return { ...one, ...(tasker && { taskerInfo: { name: tasker.name, avatar: tasker.avatar } }) };
  });
  return { detailMassage: { ...detailMassage, packages } };
}

/** Of the tasker in that place of a team. */
export const wantedGender = (task: Task, place: number) =>
  task.detailMassage?.packages[teamOf(task) > 1 ? place : 0]?.taskerGender ?? task.gender;
