/*
 * Changes a booking and sends chat messages from outside while the customer moves between tabs,
 * and checks after each change that the page's polite status region holds the words exactly once.
 * The customer and the cleaning have to exist before the app is entered, since signing in and the
 * booking shown depend on them. The last part makes a chat message fail and checks that the next
 * incoming line is still announced.
 */
import assert from 'node:assert/strict';
import { journey } from './harness.ts';
import { enter, home, openTask, signIn } from './steps.ts';

const MAI = {
  isoCode: 'VN',
  phone: '0987000802',
  password: 'Mai12345',
  name: 'Mai',
  locations: [home],
  language: 'en',
};

journey('who only hears the app is told once of what happens by itself, on every screen', async (walk) => {
  const { page, control, tap, fill } = walk;
  const { _id: customerId } = await control.send<{ _id: string }>('customers', MAI);
  const cleaning = { customerId, serviceName: 'CLEANING', duration: 3 };
  const { _id: taskId } = await control.send<{ _id: string }>('tasks', cleaning);
  const hears = async (words: string | RegExp) => {
    const said = page.locator('[role=status][aria-atomic=false] p');
    await said.filter({ hasText: words }).first().waitFor({ state: 'attached' });
    // The first match may be followed by a repeat. Counting at once would see one line and miss a
    // second that arrives a moment later.
    await page.waitForTimeout(500);
    assert.equal(await said.filter({ hasText: words }).count(), 1, String(words));
  };
  await enter(walk);
  await signIn(walk, MAI.phone, MAI.password);
  await tap('Tab_Activity');
  await page.getByText(/^Booked /).waitFor();
  await control.send('tasks', { _id: taskId, status: 'CONFIRMED' });
  await hears(/confirmed/i);
  await tap('Tab_Home');
  await control.send('messages', { taskId, message: 'I’m at the door.' });
  await hears('I’m at the door.');

  // What could not be sent stays the last line; the tasker goes on all the same.
  await openTask(walk, customerId, taskId);
  await tap('btnChat');
  await control.send('answers', { path: 'send-chat-message', status: 500, times: 9 });
  await fill('chatInput', 'One moment');
  await tap('btnSendMessage');
  await hears(/^Not sent/);
  await control.send('messages', { taskId, message: 'Are you there?' });
  await hears('Are you there?');
});
