import assert from 'node:assert/strict';
import { journey, type Walk } from './harness.ts';
import { enter, home, openTask, signIn } from './steps.ts';
import { holdVoices, keepLines, loudness, PHONES, SILENCE } from './voiceLine.ts';

const LAN = {
  isoCode: 'VN',
  phone: '0987000802',
  password: 'Lan12345',
  name: 'Lan',
  locations: [home],
  language: 'en',
};

/** A customer whose cleaning a tasker has accepted. */
async function begin(walk: Walk) {
  const { control } = walk;
  const { _id: customerId } = await control.send<{ _id: string }>('customers', LAN);
  const cleaning = { customerId, serviceName: 'CLEANING', status: 'CONFIRMED' };
  const task = await control.send<{ _id: string; acceptedTasker: { _id: string }[] }>('tasks', cleaning);
  const taskerId = task.acceptedTasker[0]?._id ?? '';
  const act = (step: string) => control.send('phone-calls', { step, taskerId, ...(step === 'call' && { customerId }) });
  return { customerId, taskId: task._id, taskerId, act };
}

journey(
  'customer and tasker talk, lose the line, find each other again, and the chat tells how long it was',
  async (walk) => {
    const { page, backend, tap } = walk;
    const { customerId, taskId, taskerId } = await begin(walk);
    const voices = await holdVoices(page);
    const tasker = await page.context().newPage();
    await Promise.all([page, tasker].map(keepLines));
    await tasker.goto(`${backend}/control/tasker-phone?taskerId=${taskerId}`);
    await page.reload();
    await enter(walk);
    await signIn(walk, LAN.phone, LAN.password);
    await openTask(walk, customerId, taskId);
    await tap('btnChat');
    await page.getByTestId('chatInput').waitFor();

    await tap('btnCall');
    await page.getByTestId('callStatus').filter({ hasText: 'Ringing' }).waitFor();
    await tasker.getByText('Answer').click();
    await page.getByTestId('callTime').waitFor();
    await tasker.getByText('connected').waitFor();
    const [fromTasker, fromCustomer] = await Promise.all([loudness(page), loudness(tasker)]);
    assert.ok(fromTasker > SILENCE && fromCustomer > SILENCE, 'Both hear each other');
    await tap('btnMuteCall');
    await page.waitForTimeout(500);
    assert.ok((await loudness(tasker)) < SILENCE, 'The customer is muted');
    await tap('btnMuteCall');

    voices.cut();
    await page.getByTestId('callStatus').filter({ hasText: 'Reconnecting' }).waitFor({ timeout: 30_000 });
    await page.getByTestId('callStatus').waitFor({ state: 'detached', timeout: 30_000 });
    assert.ok((await loudness(page)) > SILENCE, 'The voice has found a new way');

    const shown = await page.getByTestId('callTime').innerText();
    await tap('btnEndCall');
    await tasker.getByText('The call is over').waitFor();
    await page.getByTestId('callFull').waitFor({ state: 'detached' });
    const [note, ...others] = await walk.control.calls('send-call-chat-message');
    const length = Number(note?.body.duration);
    const [minutes = 0, seconds = 0] = shown.split(':').map(Number);
    assert.ok(!others.length && Math.abs(length - 60 * minutes - seconds) <= 1, `${shown} shown, ${length} s noted`);
    await page.getByText('Outgoing call').waitFor();
  },
  {},
  {},
  PHONES,
);

journey(
  'a call is answered from its banner and made small, and the booking goes on',
  async (walk) => {
    const { page, tap, screen } = walk;
    const { act } = await begin(walk);
    await enter(walk);
    await signIn(walk, LAN.phone, LAN.password);
    await tap('homeServiceCLEANING');
    await page.waitForTimeout(1_000);
    await act('call');
    await page.getByTestId('callBanner').waitFor();
    await tap('btnAcceptCall');
    await page.getByTestId('callFull').waitFor();
    await page.waitForTimeout(1_000);
    console.log(await screen());
    await tap('btnMakeCallSmall');
    await page.getByTestId('callSmall').waitFor();
  },
  {},
  {},
  PHONES,
);
