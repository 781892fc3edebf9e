import type { Task, TaskStatus } from '../src/lib/records/task.ts';
import { findCustomer } from './customers.ts';
import { type PushText, pushText, tellTask } from './messages.ts';
import type { World } from './model.ts';

/** What the customer reads on the phone when a task moves on. */
const PUSHES: Partial<Record<TaskStatus, PushText & { type: string }>> = {
  WAITING_ASKER_CONFIRMATION: {
    type: '1',
    title: {
      vi: 'Đã có người nhận việc',
      en: 'Taskers are ready',
      ko: '태스커가 지원했습니다',
      th: 'มีแม่บ้านรับงานแล้ว',
      id: 'Sudah ada Tasker',
      ms: 'Tasker sudah sedia',
    },
    body: {
      vi: 'Hãy chọn người bạn muốn.',
      en: 'Choose who should come.',
      ko: '원하는 태스커를 선택해 주세요.',
      th: 'เลือกคนที่คุณต้องการ',
      id: 'Pilih siapa yang datang.',
      ms: 'Pilih siapa yang akan datang.',
    },
  },
  CONFIRMED: {
    type: '1',
    title: {
      vi: 'Công việc đã được xác nhận',
      en: 'Your task is confirmed',
      ko: '예약이 확정되었습니다',
      th: 'ยืนยันงานของคุณแล้ว',
      id: 'Tugas Anda dikonfirmasi',
      ms: 'Tugasan anda disahkan',
    },
    body: {
      vi: 'Mở để xem ai sẽ đến.',
      en: 'Open it to see who will come.',
      ko: '누가 방문하는지 확인해 보세요.',
      th: 'เปิดดูว่าใครจะมา',
      id: 'Buka untuk melihat siapa yang datang.',
      ms: 'Buka untuk lihat siapa yang akan datang.',
    },
  },
  DONE: {
    type: '3',
    title: {
      vi: 'Công việc đã hoàn thành',
      en: 'Your task is done',
      ko: '작업이 완료되었습니다',
      th: 'งานของคุณเสร็จแล้ว',
      id: 'Tugas Anda selesai',
      ms: 'Tugasan anda selesai',
    },
    body: {
      vi: 'Bạn thấy thế nào? Hãy đánh giá nhé.',
      en: 'How did it go? Leave a rating.',
      ko: '어떠셨나요? 평가를 남겨 주세요.',
      th: 'เป็นอย่างไรบ้าง ให้คะแนนได้เลย',
      id: 'Bagaimana hasilnya? Beri penilaian.',
      ms: 'Bagaimana hasilnya? Beri penilaian.',
    },
  },
};

/** Points for a done task: one for so much money. */
const MONEY_A_POINT = { VN: 10_000, TH: 30, ID: 8_000, MY: 4 };

/** What else is different once a task has got there. */
const ARRIVALS: Partial<Record<TaskStatus, (world: World, task: Task) => Partial<Task>>> = {
  WAITING_ASKER_CONFIRMATION: (world, task) => ({ acceptedTasker: task.acceptedTasker ?? taskersFor(world, task, 3) }),
  CONFIRMED: (world, task) => ({ acceptedTasker: task.acceptedTasker?.slice(0, 1) ?? taskersFor(world, task, 1) }),
  DONE(world, task) {
    const user = findCustomer(world, task.askerId ?? '')?.user;
    if (user) {
      user.taskDone += 1;
      user.point += Math.floor((task.costDetail?.finalCost ?? task.cost ?? 0) / MONEY_A_POINT[task.isoCode ?? 'VN']);
    }
    return { rated: false, acceptedTasker: task.acceptedTasker ?? taskersFor(world, task, 1) };
  },
  CANCELED(world, task) {
    const customer = findCustomer(world, task.askerId ?? '');
    const isPaid = task.payment?.status === 'paid' || task.payment?.method === 'CREDIT';
    if (customer && isPaid) customer.wallet.FMainAccount += task.costDetail?.finalCost ?? task.cost ?? 0;
    return { cancelledAt: world.clock.text(), cancellationFee: 0, isCancelledByBackend: true };
  },
};

/** Favourites first, never somebody whom the customer has blocked. */
function taskersFor(world: World, task: Task, count: number) {
  if (task.forceTasker) return [task.forceTasker];
  const customer = findCustomer(world, task.askerId ?? '');
  return world.taskers[task.isoCode ?? 'VN']
    .filter(({ _id }) => !customer?.blockedTaskers.includes(_id))
    .sort(
      (a, b) => Number(customer?.favouriteTaskers.includes(b._id)) - Number(customer?.favouriteTaskers.includes(a._id)),
    )
    .slice(0, count);
}

const ACCEPT_AFTER = 8_000;

/** What happens to a task next when nobody does anything. */
function goOn(world: World, task: Task) {
  const key = `task ${task._id}`;
  world.clock.forget(key);
  if (task.status === 'POSTED') {
    const next = task.autoChooseTasker === false ? 'WAITING_ASKER_CONFIRMATION' : 'CONFIRMED';
    world.clock.after(ACCEPT_AFTER, key, () => moveTask(world, task, next));
  }
  if (task.status === 'CONFIRMED') {
    const end = Date.parse(task.date) + (task.duration ?? 0) * 3_600_000;
    world.clock.at(end, key, () => moveTask(world, task, 'DONE'));
  }
}

/** A task moves on: its record, what follows from it, and everybody who hears of it. */
export function moveTask(world: World, task: Task, status: TaskStatus, more: Partial<Task> = {}) {
  Object.assign(task, more);
  const isNew = task.status !== status;
  const changes = { ...(isNew && ARRIVALS[status]?.(world, task)), ...more };
  Object.assign(task, changes, { status });
  goOn(world, task);
  tellTask(world, task, changes);
  const message = isNew && PUSHES[status];
  if (message && task.askerId) pushText(world, task.askerId, message, { type: message.type, taskId: task._id });
}
