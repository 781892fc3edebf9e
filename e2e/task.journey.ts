/*
 * Follows a cleaning from posted to done through the customer's eyes, then cancels a second one.
 * The journey moves the backend along through `control`: `put` creates or changes a task,
 * `openFromPush` brings it on the screen, and `see` waits for what the page shows of it. The steps
 * build on the state left by earlier ones, so their order matters.
 */
import assert from 'node:assert/strict';
import { journey } from './harness.ts';
import { enter, openTask, signIn } from './steps.ts';

const LAN = { isoCode: 'VN', phone: '0987000555', password: 'Lan12345', name: 'Lan', language: 'en', wallet: 500_000 };
// On the clock of Ho Chi Minh City: Thursday, 2 to 5 in the afternoon.
const DATE = '2027-03-04T07:00:00.000Z';
/**
 * The discount seen at the end is the difference: 300,000 − 240,000 = 60,000.
 */
const PRICE = { cost: 300_000, costDetail: { finalCost: 240_000 }, promotion: { code: 'SPRING' } };

journey(
  'task',
  async (walk) => {
    const { page, control, tap, screen } = walk;
    const { _id: customerId } = await control.send<{ _id: string }>('customers', LAN);
    // Three days before `DATE`, so that the task lies ahead whenever the journey is run.
    await control.send('world', { live: false, now: '2027-03-01T03:00:00.000Z' });
    // Without an `_id` the task gets a customer, service, date and duration, which the given
    // fields may override. With one, only the given fields are sent, so a change of status doesn't
    // reset the rest.
    const put = (task: object) =>
      control.send<{ _id: string; acceptedTasker: { taskerId: string; name: string }[] }>('tasks', {
        ...('_id' in task ? null : { customerId, serviceName: 'CLEANING', date: DATE, duration: 3 }),
        ...task,
      });
    // The text may be just a part of the element's, which is why date and time can be looked for
    // separately under one id.
    const see = (testID: string, text: string) =>
      page.getByTestId(testID).filter({ hasText: text, visible: true }).first().waitFor();
    const openFromPush = (taskId: string) => openTask(walk, customerId, taskId);

    const task = await put({ status: 'POSTED', autoChooseTasker: false, ...PRICE, payment: { method: 'CASH' } });
    await enter(walk);
    await signIn(walk, LAN.phone, LAN.password);

    // A message leads to a booking that can't be loaded at first.
    await control.send('answers', { path: 'get-task-detail', status: 500, times: 0 });
    await openFromPush(task._id);
    await page.getByText('We couldn’t load this').filter({ visible: true }).waitFor();
    // Has to be in place before 'Try again' is tapped, or the retry would meet the same failure.
    await control.send('answers', { path: 'get-task-detail', merge: true, body: {}, times: 0 });
    await page.getByRole('button', { name: 'Try again' }).filter({ visible: true }).click();
    await see('valueTaskDate', 'Thu, 4 Mar 2027');
    // The browser runs on Kuala Lumpur time, UTC+8, where 07:00Z is 03:00 PM. Reading 02:00 PM
    // proves that the task's own time zone is used.
    await see('valueTaskDate', '02:00 PM (GMT+7)');
    await see('valueDuration', '02:00 PM – 05:00 PM (GMT+7)');
    await see('taskStatus', 'Finding a tasker');

    // Three taskers accept while she looks on. She takes the second.
    const { acceptedTasker } = await put({ _id: task._id, status: 'WAITING_ASKER_CONFIRMATION' });
    // Both the list and the test ids count from 0, so index 1 is `tasker_1`.
    const chosen = acceptedTasker[1]!;
    await tap('tasker_1');
    await see('taskerName', chosen.name);
    await tap('btnChooseTasker');
    await page.getByTestId('btnChooseTasker').waitFor({ state: 'hidden' });
    assert.equal((await screen()).name, 'Tab_Home');
    const [choice] = await control.calls('choose-tasker');
    assert.deepEqual(choice?.body, { taskId: task._id, taskerId: chosen.taskerId });
    // Choosing a tasker ended on the home tab, so the task is opened anew.
    await openFromPush(task._id);
    await see('taskDetailTaskerName', chosen.name);
    await see('taskStatus', 'Confirmed');

    // Done, with what it cost. Nothing can be changed any more.
    await put({ _id: task._id, status: 'DONE' });
    await see('taskStatus', 'Done');
    await see('cost', '300,000');
    await see('discount', '-60,000');
    await see('finalCost', '240,000');
    // `count` doesn't wait; it can be relied on here because the finished state has already been
    // seen.
    assert.equal(await page.getByTestId('btnEditTask').filter({ visible: true }).count(), 0);

    // Another one is cancelled from its menu.
    const other = await put({ status: 'POSTED' });
    await openFromPush(other._id);
    await tap('btnEditTask');
    await tap('cancelTask');
    await tap('btnConfirmCancel');
    await tap('btnOKCancelTask');
    await tap('ASKER_BUSY');
    await tap('btnConfirmCancelTask');
    await tap('btnActionAlert0');
    const [cancelled] = await control.calls('cancel-task-vn/cancel-task');
    assert.deepEqual(cancelled?.body, { taskId: other._id, reason: 'ASKER_BUSY' });
  },
  { timezoneId: 'Asia/Kuala_Lumpur' },
);
