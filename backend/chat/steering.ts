/** What people and journeys let a tasker write, ask for and answer. */
import { z } from 'zod';
import { MessageFrom, StatusRequestData, TypeCustomMessage } from '../../src/lib/constants/chat.ts';
import { chatMessageSchema } from '../../src/lib/records/chat.ts';
import { taskSchema } from '../../src/lib/records/task.ts';
import { priceWith } from '../changes.ts';
import type { Control } from '../control.ts';
import { type Customer, findCustomer } from '../customers.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import type { Task } from '../records.ts';
import { dueOf } from '../wallets.ts';
import { chatOfTask, post, taskerOf } from './chats.ts';
import { answerAsTasker, wish } from './wishes.ts';

const { IncreaseDuration, UpdateDetail } = TypeCustomMessage;

/**
 * Fields may be left out because the handler fills in the sender; strict refuses keys that are
 * neither part of a chat message nor one of the two ids.
 */
const messageSchema = chatMessageSchema
  .partial()
  .omit({ createdAt: true })
  .extend({ chatId: z.string().optional(), taskId: z.string().optional() })
  .strict();

const requestSchema = z.discriminatedUnion('type', [
  /** Hours that the whole work takes then. */
  z.strictObject({ taskId: z.string(), type: z.literal(IncreaseDuration), duration: z.number().positive() }),
  z.strictObject({
    taskId: z.string(),
    type: z.literal(UpdateDetail),
    changes: taskSchema.partial(),
    updateDetailHTML: z.string().optional(),
  }),
]);

/**
 * Waiting and Expired are states of a request but not answers, so the schema refuses them.
 */
const answerSchema = z.strictObject({
  taskId: z.string(),
  status: z.enum([StatusRequestData.Approved, StatusRequestData.Rejected]),
});

/** Of a massage, the same package in another length. */
function longerMassage(world: World, customer: Customer, task: Task, duration: number) {
  // Only the first package gets another length; the others go unchanged into the new list.
  const [chosen, ...others] = task.detailMassage?.packages ?? [];
  const service = world.catalogue[task.isoCode ?? 'VN'].find(({ _id }) => _id === task.service._id);
  const city = service?.detailService?.massage?.city.find(({ name }) => name === task.taskPlace?.city);
  const options = city?.packages.find(({ name }) => name === chosen?.name)?.options ?? [];
  const old = options.find(({ name }) => name === chosen?.option.name);
  // The length has to match exactly: with options of 1, 1.5 and 2, a wish for 1.75 finds none, and
  // the function gives undefined.
  const longer = options.find((option) => option.duration === duration);
  if (!task.detailMassage || !chosen || !old || !longer) return undefined;
  const { name, text } = longer;
  const changes = {
    duration,
    detailMassage: { ...task.detailMassage, packages: [{ ...chosen, option: { name, text } }, ...others] },
  };
  // Both prices are for the whole task, not for the package alone: what is due now, and what would
  // be due with the changes.
  const packageInfo = {
    title: chosen.title,
    duration: { old: old.duration, new: longer.duration },
    costDetail: { old: dueOf(task), new: priceWith(world, customer, task, changes).finalCost },
  };
  return { changes, packageInfo };
}

const BEAUTY = ['detailMakeup', 'detailHairStyling', 'detailNail'] as const;

/** Of beauty, what each person's share costs. */
function byPerson(world: World, customer: Customer, task: Task, changes: Partial<Task>) {
  const name = BEAUTY.find((detail) => changes[detail]);
  if (!name) return {};
  // Prices the task as if this share were its only package. Somebody who is not in the list costs
  // 0.
  const priceOf = (detail: Task[typeof name], index: number) => {
    const share = detail?.packages[index];
    const alone = { [name]: { ...detail, packages: [share] } };
    return share ? priceWith(world, customer, task, alone).finalCost : 0;
  };
  // People are paired by their position. If the first share goes from 100 to 120 and a second is
  // added at 80, extraMoney is 20 and 80; a share that gets cheaper gives a negative number. The
  // ids count from 1.
  const extraMoneyV2 = changes[name]?.packages.map((_, index) => {
    const amount = priceOf(changes[name], index);
    return { packageId: String(index + 1), extraMoney: amount - priceOf(task[name], index), amount };
  });
  return { extraMoneyV2 };
}

export function steerChats(control: Control, world: World) {
  // A task whose customer is not found is refused just like a task that does not exist, so the
  // handlers can rely on having both.
  const find = (taskId: string) => {
    const task = world.tasks.find(({ _id }) => _id === taskId);
    const customer = findCustomer(world, task?.askerId ?? '');
    return task && customer ? { task, customer } : refuse('TASK_NOT_FOUND', { status: 404 });
  };

  control('messages', messageSchema, ({ chatId, taskId, from = MessageFrom.Tasker, ...content }) => {
    // A chatId goes before a taskId when both are given.
    const chat = chatId ? world.chats.find(({ _id }) => _id === chatId) : chatOfTask(world, taskId ?? '');
    if (!chat) refuse('CAN_NOT_GET_LIST_CHAT', { status: 404 });
    // The content is spread last, so a field that the request names wins over the tasker's id set
    // before it.
    return post(world, chat, { from, userId: taskerOf(chat)._id, ...content });
  });
  /** What the engagement service keeps for its customers to read. */
  control('letters', z.strictObject({ letters: z.array(z.unknown()) }), ({ letters }) => {
    // Replaces the whole list; letters kept before are gone unless they are sent again.
    world.letters = letters;
  });
  control('requests', requestSchema, (request) => {
    const { task, customer } = find(request.taskId);
    const ask = { type: request.type, from: MessageFrom.Tasker };
    if (request.type === UpdateDetail) {
      const { updateDetailHTML } = request;
      const changes = request.changes as Partial<Task>;
      return wish(world, customer, task, {
        ...ask,
        changes,
        updateDetailHTML,
        ...byPerson(world, customer, task, changes),
      });
    }
    const { duration } = request;
    // Where no massage option fits, the request carries the bare duration. Otherwise packageInfo
    // goes along too, and wish copies it into the request data.
    const more = longerMassage(world, customer, task, duration) ?? { changes: { duration } };
    return wish(world, customer, task, { ...ask, ...more });
  });
  control('requests/answer', answerSchema, ({ taskId, status }) => {
    const { task } = find(taskId);
    // Aims at the request that the task carries now. answerAsTasker takes only a waiting one that
    // the customer made, so what was posted through 'requests' cannot be settled here.
    answerAsTasker(world, task, task.changeRequest?.messageId ?? '', status === StatusRequestData.Approved);
  });
}
