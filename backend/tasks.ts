import type { TaskStatus } from '../src/lib/records/task.ts';
import { findCustomer } from './customers.ts';
import { teamOf, wantedGender, withTherapists } from './details.ts';
import { endingOf } from './endings.ts';
import { fulfil } from './games/play.ts';
import { type PushText, pushText, RATE, tellTask } from './messages.ts';
import type { World } from './model.ts';
import { cleaningsAround, lastStep, nextStep, unpaidAround } from './moving.ts';
import type { Task, Tasker } from './records.ts';
import { refusedCard } from './repeats.ts';
import { movePoints } from './rewards/points.ts';
import { thankForFriend } from './rewards/referral.ts';
import { dueOf, giveBack, heldFor } from './wallets.ts';
import { moneyText, t } from './world/texts.ts';

export const DONE: PushText = {
  title: t(
    'Your booking is done',
    'Công việc đã hoàn thành',
    'งานเสร็จแล้ว',
    'Pesananmu sudah selesai',
    'Tempahan anda telah selesai',
    '예약이 완료됐어요',
  ),
  body: t(
    'How did it go? Rate your tasker.',
    'Bạn thấy thế nào? Đánh giá Tasker nhé.',
    'เป็นอย่างไรบ้าง ให้คะแนนผู้ให้บริการได้เลย',
    'Bagaimana hasilnya? Beri nilai untuk mitra, ya.',
    'Bagaimana hasilnya? Beri penilaian untuk petugas.',
    '어떠셨나요? 헬퍼를 평가해 주세요.',
  ),
};

/** What the customer reads on the phone when a task moves on. */
const PUSHES: Partial<Record<TaskStatus, PushText & { type: string }>> = {
  WAITING_ASKER_CONFIRMATION: {
    type: '1',
    title: t(
      'Taskers have accepted',
      'Đã có Tasker nhận việc',
      'มีผู้ให้บริการรับงานแล้ว',
      'Sudah ada mitra yang menerima',
      'Sudah ada petugas yang terima',
      '헬퍼가 수락했어요',
    ),
    body: t(
      'Choose who comes.',
      'Bạn chọn người đến nhé.',
      'เลือกคนที่จะมาได้เลย',
      'Pilih siapa yang datang.',
      'Pilih siapa yang akan datang.',
      '누가 올지 선택해 주세요.',
    ),
  },
  CONFIRMED: {
    type: '1',
    title: t(
      'Your booking is confirmed',
      'Công việc của bạn đã được xác nhận',
      'ยืนยันการจองแล้ว',
      'Pesananmu sudah dikonfirmasi',
      'Tempahan anda telah disahkan',
      '예약이 확정됐어요',
    ),
    body: t(
      'See who comes.',
      'Bạn xem ai sẽ đến nhé.',
      'ดูว่าใครจะมา',
      'Lihat siapa yang datang.',
      'Lihat siapa yang akan datang.',
      '누가 오는지 확인해 보세요.',
    ),
  },
  DONE: { type: RATE, ...DONE },
};

/** One for so much money. */
const MONEY_A_POINT = { VN: 10_000, TH: 30, ID: 8_000, MY: 4 };
export const pointsFor = (task: Task) => Math.floor(dueOf(task) / MONEY_A_POINT[task.isoCode ?? 'VN']);

/** Somebody who was sent home, or never came, costs nothing: the code works for another booking, too. */
function settle(world: World, task: Task) {
  const { code, promotionPaymentMethodCode: offer } = task.promotion ?? {};
  const customer = findCustomer(world, task.askerId ?? '');
  if (customer) {
    customer.usedPromotions = customer.usedPromotions.filter((used) => used !== code?.toUpperCase() && used !== offer);
  }
  const paid = heldFor(world, task);
  const fee = task.cancellationFee ?? 0;
  if (paid > 0 || fee > 0) giveBack(world, task, paid - fee);
}

/** A card pays after the work. One that cannot leaves a debt, and nothing is booked until that is paid. */
function chargeCard(world: World, task: Task): Partial<Task> {
  const { askerId = '', payment, serviceText, service, address = '', originCurrency } = task;
  const customer = findCustomer(world, askerId);
  const card = customer?.cards.find(({ _id }) => _id === payment?.cardId);
  if (payment?.method !== 'CARD' || !customer || !card || card.status === 'ACTIVE') return {};
  customer.debts.push({
    _id: world.id('debt'),
    taskId: task._id,
    serviceText: serviceText ?? service.text,
    taskInfo: { address },
    createdAt: world.clock.text(),
    cardInfo: { number: card.number },
    cost: dueOf(task),
    currency: originCurrency?.code ?? '',
  });
  const cost = moneyText(dueOf(task), world.settings[task.isoCode ?? 'VN'].currency);
  pushText(world, askerId, refusedCard(cost), { type: '1', taskId: task._id });
  return { outStandingPayment: true };
}

/** What else is different once a task has got there. */
const ARRIVALS: Partial<Record<TaskStatus, (world: World, task: Task) => Partial<Task>>> = {
  POSTED: (_world, task) => ({ acceptedTasker: [], ...withTherapists(task, []) }),
  WAITING_ASKER_CONFIRMATION: (world, task) => ({ acceptedTasker: acceptedOf(task) ?? taskersFor(world, task, 3) }),
  CONFIRMED(world, task) {
    const acceptedTasker = acceptedOf(task)?.slice(0, teamOf(task)) ?? taskersFor(world, task, teamOf(task));
    return { acceptedTasker, ...withTherapists(task, acceptedTasker), ...(task.dateOptions && { dateOptions: [] }) };
  },
  DONE(world, task) {
    const customer = findCustomer(world, task.askerId ?? '');
    if (customer) {
      customer.user.taskDone += 1;
      movePoints(world, customer, pointsFor(task), task.serviceText ?? task.service.text);
      thankForFriend(world, customer);
      fulfil(world, customer, 'BOOKING');
    }
    const acceptedTasker = acceptedOf(task) ?? taskersFor(world, task, teamOf(task));
    return { rated: false, acceptedTasker, ...lastStep(task), ...chargeCard(world, task) };
  },
  CANCELED(world, task) {
    settle(world, task);
    return { cancelledAt: world.clock.text(), cancellationFee: 0, isCancelledByBackend: true };
  },
  EXPIRED(world, task) {
    settle(world, task);
    return {};
  },
};

const idOf = ({ _id }: Tasker) => _id;

const acceptedOf = ({ acceptedTasker }: Task) => (acceptedTasker?.length ? acceptedTasker : undefined);

/** Those whom the customer has asked for, favourites first, never somebody whom the customer has blocked. */
function taskersFor(world: World, task: Task, count: number): Tasker[] {
  const customer = findCustomer(world, task.askerId ?? '');
  const isFavourite = ({ _id }: Tasker) => customer?.favouriteTaskers.includes(_id) ?? false;
  // Whoever was put off once is asked again only when nobody else is left.
  const before = new Set(world.chats.filter(({ taskId }) => taskId === task._id).flatMap(({ team }) => team.map(idOf)));
  const wishes = (tasker: Tasker, gender: Tasker['gender']) =>
    Number(isFavourite(tasker)) +
    2 * Number(!task.isPremium || Boolean(tasker.isPremiumTasker)) +
    4 * Number(!gender || tasker.gender === gender) +
    8 * Number(!before.has(tasker._id));
  const free = world.taskers[task.isoCode ?? 'VN'].filter(({ _id }) => !customer?.blockedTaskers.includes(_id));
  const chosen: Tasker[] = task.forceTasker ? [task.forceTasker] : [];
  while (!task.forceTasker && chosen.length < Math.min(count, free.length)) {
    const gender = wantedGender(task, chosen.length);
    const others = free.filter((one) => !chosen.includes(one));
    chosen.push(...others.sort((a, b) => wishes(b, gender) - wishes(a, gender)).slice(0, 1));
  }
  return chosen.map((tasker, index) => ({
    ...tasker,
    isFavouriteTasker: isFavourite(tasker),
    // Those among whom the customer chooses are no team.
    ...(teamOf(task) > 1 && { isLeader: index === 0 }),
  }));
}

/** Goes on with a task, as its chats do. */
export interface Follower {
  moved(world: World, task: Task, isNew: boolean, message?: PushText): void;
  started(world: World, task: Task, message: PushText): void;
  /** Whether the tasker who was asked wants another date. */
  isPutOff(world: World, task: Task): boolean;
}
const followers: Follower[] = [];
export const followTasks = (follower: Follower) => void followers.push(follower);

const ACCEPT_AFTER = 8_000;
/** So long before its start a plan's visit finds its tasker. */
const GIVEN_OUT = 3 * 86_400_000;
/** Somebody who was asked personally looks at the phone now and then. */
const ANSWER_AFTER = 30_000;

export const STARTED: PushText = {
  title: t(
    'Your tasker is here',
    'Tasker đã đến nơi',
    'ผู้ให้บริการมาถึงแล้ว',
    'Mitramu sudah tiba',
    'Petugas anda sudah sampai',
    '헬퍼가 도착했어요',
  ),
  body: t(
    'The work begins now.',
    'Công việc bắt đầu ngay bây giờ.',
    'เริ่มงานแล้ว',
    'Pekerjaan dimulai sekarang.',
    'Kerja bermula sekarang.',
    '이제 서비스를 시작해요.',
  ),
};

/** What happens to a task next when nobody does anything. */
function goOn(world: World, task: Task) {
  const { clock } = world;
  const key = `task ${task._id}`;
  const start = Date.parse(task.date);
  const isAhead = start > Number(clock.now());
  clock.forget(key);
  clock.forget(`${key} step`);
  // Nobody has paid, or nobody was chosen: the time passes.
  const expireAtStart = () => clock.at(start, key, () => moveTask(world, task, 'EXPIRED'));
  if (task.status === 'POSTED') {
    const next = task.autoChooseTasker === false ? 'WAITING_ASKER_CONFIRMATION' : 'CONFIRMED';
    const wait = task.forceTasker ? ANSWER_AFTER : ACCEPT_AFTER;
    const ahead = start - Number(clock.now()) - GIVEN_OUT;
    clock.after(task.subscriptionId ? Math.max(wait, ahead) : wait, key, () => {
      if (followers.some((follower) => follower.isPutOff(world, task))) expireAtStart();
      else moveTask(world, task, next);
    });
  }
  if ((task.status === 'NEW' || task.status === 'WAITING_ASKER_CONFIRMATION') && isAhead) expireAtStart();
  if (task.status === 'CONFIRMED') {
    const finish = () => {
      const end = Date.parse(task.date) + (task.duration ?? 0) * 3_600_000;
      clock.at(end, key, () => moveTask(world, task, 'DONE'));
    };
    if (!isAhead) return finish();
    clock.at(start, key, () => {
      if (task.askerId) pushText(world, task.askerId, STARTED, { type: '1', taskId: task._id });
      for (const follower of followers) follower.started(world, task, STARTED);
      finish();
    });
  }
}

/** A move under way goes from step to step. */
function followMove(world: World, task: Task) {
  const step = task.status === 'CONFIRMED' && nextStep(task);
  if (step) world.clock.at(step.at, `task ${task._id} step`, () => moveTask(world, task, task.status, step.changes));
}

/** A task moves on: its record, what follows from it, and everybody who hears of it. */
export function moveTask(world: World, task: Task, status: TaskStatus, more: Partial<Task> = {}) {
  Object.assign(task, more);
  const isNew = task.status !== status;
  const wasUnpaid = task.status === 'NEW';
  const paid = heldFor(world, task);
  const changes = { ...(isNew && ARRIVALS[status]?.(world, task)), ...more };
  Object.assign(task, changes, { status });
  goOn(world, task);
  followMove(world, task);
  tellTask(world, task, changes);
  // Nobody cleans around a move that is not paid for.
  const { payment, isPrepayTask } = task;
  for (const cleaning of wasUnpaid && isNew ? unpaidAround(task) : []) {
    moveTask(world, cleaning, status, { isPrepayTask, ...(payment && { payment: { ...payment } }) });
  }
  const move = world.tasks.find((one) => cleaningsAround(one).includes(task));
  if (move) tellTask(world, move, { relatedTasks: move.relatedTasks });
  const { currency } = world.settings[task.isoCode ?? 'VN'];
  // A plan that was given up is told as a whole.
  const { subscriptionId } = task;
  const isAlone = !subscriptionId || world.plans.some(({ _id }) => _id === subscriptionId);
  const ending = isNew && isAlone && !wasUnpaid ? endingOf(task, status, paid, currency) : undefined;
  const message = isNew ? (PUSHES[status] ?? (ending && { ...ending, type: '1' })) : undefined;
  for (const follower of followers) follower.moved(world, task, isNew, message);
  if (message && task.askerId) pushText(world, task.askerId, message, { type: message.type, taskId: task._id });
}
