/*
 * Answers the requests that pay for a booking ahead, switch its payment method, cancel it before
 * payment or give up a payment try. Handlers that work on a booking fetch it through one lookup
 * that also checks its owner, test its status, and then hand over to the shared payment and task
 * functions. A switch or a cancellation closes the open payment before the booking moves to its
 * next status. The provider orders at the end go by a request id and do without the booking.
 */
import { z } from 'zod';
import { isPaidAhead } from '../../src/lib/constants/payments.ts';
import { updatePaymentMethodRequestSchema } from '../../src/lib/records/money.ts';
import { checkPayment } from '../bookings.ts';
import { payAnotherWay } from '../changes.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { unpaidAround } from '../moving.ts';
import { family, operation } from '../operations.ts';
import { paymentOfTask } from '../payments.ts';
import { closePayment, pay } from '../providers.ts';
import type { Task } from '../records.ts';
import { moveTask } from '../tasks.ts';
import { dueOf, paidOf } from '../wallets.ts';

/**
 * A booking of another customer is refused just like an unknown id, so the answer doesn't tell the
 * two apart. Because refuse ends the request, callers can use the result without a null check.
 */
const taskOf = (world: World, { user }: Customer, taskId: string) =>
  world.tasks.find(({ _id, askerId }) => _id === taskId && askerId === user._id) ?? refuse('TASK_NOT_FOUND');

/**
 * Cleanings with 50 and 70 still due give 120. With no unpaid cleanings around the task the sum
 * starts and stays at 0.
 */
const dueAround = (task: Task): number => unpaidAround(task).reduce((sum, cleaning) => sum + dueOf(cleaning), 0);

const ofTask = z.object({ taskId: z.string() });
const oneTry = z.object({ taskId: z.string(), paymentMethod: z.string() });

export const prepayment = family('payment', {
  'prepay-task': operation({
    path: { VN: 'prepayment-task-vn-by-task-id', TH: 'prepayment-task-th-by-task-id' },
    body: ofTask.extend({ shopperIP: z.string().optional() }),
    answer({ world, country, customer, body }) {
      // The schema leaves shopperIP optional because Thailand does without it, so the other
      // countries are checked here.
      if (country !== 'TH' && !body.shopperIP) refuse('BAD_REQUEST', { message: 'shopperIP is missing' });
      const task = taskOf(world, customer, body.taskId);
      if (task.status === 'CANCELED' || task.status === 'EXPIRED') refuse('TASK_NOT_FOUND');
      const purchase = paymentOfTask(world, task._id);
      // A booking that isn't prepaid gets this answer too: a switch to a method not paid ahead
      // sets isPrepayTask to false.
      if (!purchase || !task.payment || !task.isPrepayTask) refuse('TASK_ALREADY_PAID');
      // A new try: what became of the last one no longer counts.
      task.payment.status = 'NEW';
      // The amount is worked out anew for each try and replaces the one in purchase, since it
      // comes after the spread. A booking with 200 due and cleanings around it with 120 due asks
      // for 320.
      return pay(world, country, customer, task.payment, { ...purchase, amount: dueOf(task) + dueAround(task) });
    },
  }),
});

export const prepaymentChanges = family('update-task', {
  'update-payment-method': operation({
    body: updatePaymentMethodRequestSchema,
    answer({ world, country, customer, body: { _id, payment } }) {
      const task = taskOf(world, customer, _id);
      if (task.status === 'CANCELED' || task.status === 'EXPIRED') refuse('TASK_NOT_FOUND');
      // Settled meanwhile: whoever asks again pays nothing.
      if (task.status !== 'NEW') return { isPrepayment: Boolean(task.isPrepayTask), isPaid: paidOf(task) > 0 };
      const { isTetBooking, isoCode = country, service } = task;
      // Checked before payAnotherWay and closePayment run, so a method that is turned down leaves
      // the open payment alone. A booking without an isoCode counts as one of the request's
      // country.
      checkPayment(world, customer, { payment, isoCode, isTetBooking, serviceName: service?.name });
      const isPrepayment = isPaidAhead(payment.method);
      payAnotherWay(world, customer, task, payment);
      closePayment(world, _id, customer);
      // A method paid ahead gives the payment the status NEW and sends the booking to NEW. For any
      // other method no status is added and the booking goes straight to POSTED.
      const more = {
        payment: { ...payment, ...(isPrepayment && { status: 'NEW' as const }) },
        isPrepayTask: isPrepayment,
      };
      moveTask(world, task, isPrepayment ? 'NEW' : 'POSTED', more);
      return { isPrepayment, isPaid: false };
    },
  }),
});

export const prepaymentCancelling = family('cancel-task', {
  'cancel-prepay-task': operation({
    body: ofTask,
    answer({ world, customer, body }) {
      const task = taskOf(world, customer, body.taskId);
      // A paid booking is left as it is: the request ends without an error, and neither the
      // payment nor the schedules are touched.
      if (task.payment?.status === 'paid') return;
      closePayment(world, task._id, customer);
      moveTask(world, task, 'CANCELED');
      // What was never begun repeats nothing.
      world.schedules = world.schedules.filter((schedule) => schedule.task?._id !== task._id);
    },
  }),
});

export const prepaymentTries = family('api-asker', {
  'cancel-task-payment-process': operation({
    body: oneTry,
    answer: ({ world, customer, body }) => closePayment(world, body.taskId, customer),
  }),
  'track-asker-try-to-process-payment': operation({
    body: oneTry,
    answer({ world, customer, body }) {
      taskOf(world, customer, body.taskId);
    },
  }),
});

/** Thailand has an order of its own, everybody else shares one path. */
const invalidate = (path: string) =>
  operation({
    path: { VN: path, TH: path },
    only: path.includes('vn') ? ['VN'] : ['TH'],
    anyKey: true,
    body: z.object({ requestId: z.string() }),
    // The request id takes the place that the booking's id has in the other calls of closePayment.
    answer: ({ world, customer, body }) => closePayment(world, body.requestId, customer),
  });

/**
 * The country is read from the path itself: the one containing "vn" is limited to VN, the other to
 * TH. Renaming a path can therefore change who may call it.
 */
export const providerOrders = family('payment', {
  'invalidate-shopee-pay-order': invalidate('invalidate-shopee-pay-order'),
  'invalidate-shopee-pay-vn-order': invalidate('invalidate-shopee-pay-vn-order'),
});
