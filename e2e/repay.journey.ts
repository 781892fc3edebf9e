/*
 * One customer has three bookings whose payment was refused: the first is paid again the same way,
 * the second with another method while the connection fails, and the third is canceled. Each
 * booking is made and refused through `control`, then reached from the home tab or a notification.
 * Screens are checked against the cost and state the backend holds, and recorded calls show that
 * nothing was charged twice.
 */
import assert from 'node:assert/strict';
import type { Task } from '../backend/records.ts';
import { journey } from './harness.ts';
import { enter, signIn } from './steps.ts';

const VY = { isoCode: 'VN', phone: '0987000777', password: 'Vy123456', name: 'Vy', language: 'en', wallet: 50_000 };
/** What ShopeePay takes off, and no other method. */
const OFFER = 20_000;

journey('repay', async (walk) => {
  const { page, control, tap } = walk;
  const customerId = (await control.send('customers', VY))._id;
  await control.send('world', { live: false });
  // Makes the booking first, since the refusal needs its `_id`. The description tells the bookings
  // apart on screen, as in `taskStatusfirst`.
  const refused = async (method: string, description: string) => {
    const payment = { method, status: 'NEW' };
    const job = { customerId, serviceName: 'CLEANING', description, duration: 3, payment };
    const task = await control.send<Task>('tasks', job);
    await control.send('payments', { taskId: task._id, outcome: 'failed', report: [] });
    return task;
  };
  const state = async (taskId: string) => (await control.send<Task>('tasks', { _id: taskId })).status;
  // Looks for the number as the page writes it: a final cost of 180,000 with 20,000 more is
  // awaited as "200,000". A missing cost counts as zero.
  const costs = async ({ costDetail }: Task, more = 0) => {
    const text = ((costDetail?.finalCost ?? 0) + more).toLocaleString('en');
    await page.getByTestId('finalCost').filter({ hasText: text, visible: true }).waitFor();
  };
  // Some requests name the booking `taskId` and others `_id`, so either one counts.
  const asked = async (path: string, taskId: string) =>
    (await control.calls(path)).filter(({ body }) => [body.taskId, body._id].includes(taskId)).length;
  const dialog = page.getByRole('dialog').filter({ visible: true });
  const openFromPush = (taskId: string) => {
    const data = { type: '1', taskId };
    return control.send('push', { customerId, title: 'Your booking', body: 'Open it', data, opened: true });
  };

  // Refused by MoMo, then paid there from the card.
  const first = await refused('MOMO', 'first');
  await enter(walk);
  await signIn(walk, VY.phone, VY.password);
  // The home tab leads there, not to a second booking.
  await tap('lastedTaskActionTxt');
  await page.getByTestId('txtPaymentFailed').waitFor();
  await tap('btnRepay');
  await costs(first);
  await tap('btnRepayTask');
  await page.getByTestId('paymentConfirmedAppToApp').waitFor();
  await control.send('payments', { taskId: first._id, outcome: 'paid' });
  await dialog.getByText('Paid!').waitFor();
  await dialog.getByRole('button').last().click();
  await page.getByTestId('taskStatusfirst').filter({ hasText: 'Finding a tasker', visible: true }).waitFor();
  assert.equal(await page.getByTestId('btnRepay').count(), 0);
  assert.equal(await asked('prepayment-task', first._id), 1);

  // Another one is paid from its page, now with zuPay: without the offer of ShopeePay, and once, though the line breaks.
  const second = await refused('SHOPEE_PAY', 'second');
  // The same customer again with a fuller wallet, before zuPay is chosen. The balance at the end
  // is reckoned from this million.
  await control.send('customers', { ...VY, wallet: 1_000_000 });
  await openFromPush(second._id);
  await page.getByTestId('txtRepay').filter({ hasText: 'choose another way', visible: true }).waitFor();
  await costs(second);
  await tap('choosePaymentMethod');
  await tap('paymentMethodZupay');
  // The final cost was made with the offer taken off, so leaving ShopeePay adds it back.
  await costs(second, OFFER);
  // The change of method goes through, but a second later the app is told 504. That second is the
  // time in which the next answers can be prepared.
  await control.send('answers', { path: 'update-payment-method', merge: true, status: 504, delayMs: 1000 });
  await tap('btnRepayTask');
  // The details may fail only once the payment request is on its way. Earlier, the page could
  // break before the press had done its work; later, the app could already have read the outcome.
  while (!(await asked('update-payment-method', second._id))) await page.waitForTimeout(50);
  await control.send('answers', { path: 'get-task-detail', status: 500, times: 0 });
  await dialog.getByText('we don’t know yet whether you’ve paid').waitFor();
  await dialog.getByRole('button').click();
  // Real details come back, with nothing merged over them, so that trying again can discover the
  // payment.
  await control.send('answers', { path: 'get-task-detail', merge: true, body: {}, times: 0 });
  await tap('btnTryAgain');
  await page.getByTestId('btnRepayTask').waitFor({ state: 'detached' });
  await page.getByTestId('taskStatus').filter({ hasText: 'Finding a tasker', visible: true }).waitFor();
  await tap('btnBack');
  await tap('Tab_Home');
  assert.equal(await asked('update-payment-method', second._id), 1);
  // With a final cost of 180,000 and the lost offer of 20,000, 800,000 of the million are left. A
  // second charge would show here too.
  const left = 1_000_000 - (second.costDetail?.finalCost ?? 0) - OFFER;
  await page
    .getByTestId('FMainAccount')
    .filter({ hasText: left.toLocaleString('en') })
    .waitFor();

  // The third is no longer wanted.
  const third = await refused('MOMO', 'third');
  await openFromPush(third._id);
  await tap('btnEditTask');
  await tap('cancelTask');
  await tap('btnConfirmCancel');
  await dialog.getByText('canceling is free').waitFor();
  await tap('btnOKCancelTask');
  await tap('PAYMENT_FAILED');
  await tap('btnConfirmCancelTask');
  await tap('btnActionAlert0');
  assert.equal(await state(third._id), 'CANCELED');
});
