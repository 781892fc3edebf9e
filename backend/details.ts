/** What a task tells about its work beyond what was sent with the booking. */
import type { BookingRequest, PriceResult } from '../src/lib/records/booking.ts';
import type { IsoCode } from '../src/lib/records/common.ts';
import type { Service } from '../src/lib/records/services.ts';
import type { Task, Tasker } from '../src/lib/records/task.ts';
import { describeMove } from './moving.ts';
import { splitMoney } from './world/prices.ts';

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

export function describeDetails(service: Service, request: BookingRequest, price: PriceResult | undefined) {
  const { detailAirConditioner, detailHomeMoving, detailMassage, isoCode } = request;
  const described: Partial<Task> = {
    ...(detailAirConditioner && { detailAirConditioner: airConditioners(service, detailAirConditioner) }),
    ...(detailHomeMoving && { detailHomeMoving: describeMove(detailHomeMoving, isoCode) }),
    ...(detailMassage &&
      price && {
        detailMassage: shareOut(isoCode, detailMassage, price.finalCost, optionPrices(service, detailMassage)),
      }),
  };
  for (const name of BEAUTY) {
    const detail = request[name];
    if (detail) described[name] = { ...detail, numberOfTaskers: peopleAtOnce(detail) };
  }
  return described;
}

type Massage = NonNullable<Task['detailMassage']>;

/** Each person's part of the price. */
function shareOut(country: IsoCode, detail: Massage, finalCost: number, weights: readonly number[]): Massage {
  const parts = splitMoney(country, finalCost, weights);
  const packages = detail.packages.map((one, index) => ({ ...one, costDetail: { finalCost: parts[index] ?? 0 } }));
  return { ...detail, packages };
}

const optionPrices = (service: Service, { packages }: Massage) =>
  packages.map(({ name, option }) => {
    const offer = service.detailService?.massage?.city[0]?.packages.find((one) => one.name === name);
    return offer?.options.find((one) => one.name === option.name)?.price ?? 1;
  });

/** After a change of the whole price. */
export function shareAgain({ detailMassage, isoCode = 'TH' }: Task, finalCost: number): Partial<Task> {
  if (!detailMassage) return {};
  const weights = detailMassage.packages.map(({ costDetail }) => costDetail?.finalCost ?? 1);
  return { detailMassage: shareOut(isoCode, detailMassage, finalCost, weights) };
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
