import assert from 'node:assert/strict';
import { fakeCamera } from './camera.ts';
import { journey, type Walk } from './harness.ts';
import { enter, signIn } from './steps.ts';

const LAN = { isoCode: 'VN', phone: '0987000601', password: 'Lan12345', name: 'Lan', language: 'en' };

type Booked = { _id: string; acceptedTasker: [{ taskerId: string; name: string }] };

/** On the page of a booking whose tasker stands at the door. */
async function meetTasker(walk: Walk) {
  const { page, control, tap } = walk;
  const customerId = (await control.send('customers', LAN))._id;
  await control.send('world', { live: false });
  const date = new Date(Date.now() + 3_600_000).toISOString();
  const booking = { customerId, serviceName: 'CLEANING', date, duration: 2, status: 'CONFIRMED' };
  const task = await control.send<Booked>('tasks', booking);
  await enter(walk);
  await signIn(walk, LAN.phone, LAN.password);
  await tap('Tab_Activity');
  await page.getByTestId('task').filter({ visible: true }).first().click();
  return task;
}

const see = ({ page }: Walk, testID: string) => page.getByTestId(testID).filter({ visible: true }).first().waitFor();

const camera = fakeCamera();

journey(
  'door',
  async (walk) => {
    const { page, control, tap, screen } = walk;
    await page.context().grantPermissions(['camera']);
    const { _id, acceptedTasker } = await meetTasker(walk);
    const [{ taskerId, name }] = acceptedTasker;

    // The first code is torn: it names the booking and nobody.
    camera.show(`T-${_id}-W-`);
    await tap('btnVerify');
    await tap('btnUnderstood');
    await see(walk, 'lbMessageAlert');
    // The right person shows the code of another visit, then a stranger comes with one.
    camera.show(`T-another-W-${taskerId}`);
    await tap('btnActionAlert0');
    await see(walk, 'txtTitleAlert_This code is for another booking');
    camera.show(`T-another-W-stranger`);
    await tap('btnActionAlert0');
    await see(walk, 'txtNotVerified');
    await tap('btnBack');

    camera.show(`T-${_id}-W-${taskerId}`);
    await tap('btnVerify');
    await tap('doNotShowAgain');
    await tap('btnUnderstood');
    await see(walk, 'txtVerified');
    await page.getByText(name).filter({ visible: true }).first().waitFor();
    await tap('btnConfirmTasker');
    assert.equal((await screen()).name, 'TaskDetail');

    // How it works has been read for good. Somebody else takes over, and on a bad line the news is late: who was to come
    // before does not get in.
    await page.context().setOffline(true);
    await control.send('tasks', { _id, status: 'POSTED' });
    const { acceptedTasker: others } = await control.send<Booked>('tasks', { _id, status: 'CONFIRMED' });
    await control.send('answers', { path: 'get-task-detail', merge: true, delayMs: 3000, times: 3 });
    await tap('btnVerify');
    await page.context().setOffline(false);
    await see(walk, 'txtNotVerified');
    await tap('btnBack');
    camera.show(`T-${_id}-W-${others[0].taskerId}`);
    await tap('btnVerify');
    await see(walk, 'txtVerified');
    assert.notEqual(others[0].name, name);
    await page.getByText(others[0].name).filter({ visible: true }).first().waitFor();
  },
  {},
  {},
  camera.args,
);

journey('door without a camera', async (walk) => {
  await walk.page.context().clearPermissions();
  await meetTasker(walk);
  await walk.tap('btnVerify');
  await walk.tap('btnUnderstood');
  await see(walk, 'lbMessageAlert');
  await walk.tap('btnActionAlert0');
  await see(walk, 'btnVerify');
});
