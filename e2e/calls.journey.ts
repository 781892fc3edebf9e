/*
 * Lets a customer and a tasker chat and call each other, with the app in one page and the tasker's
 * page from the backend in another. Whether they hear each other is measured by loudness and not
 * read from a label. The other two journeys need no second page: there the tasker's side of the
 * call is played through the backend, by `act`. They cover an incoming call during a booking and a
 * device without a microphone.
 */
import assert from 'node:assert/strict';
import { journey, type Walk } from './harness.ts';
import { beginCleaning, enter, home, openTask, signIn } from './steps.ts';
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
  // The task comes with its accepted tasker, whose id is needed for the tasker's page and for
  // `act`. A call names the customer too, while the other steps name only the tasker.
  const { control } = walk;
  const { _id: customerId } = await control.send<{ _id: string }>('customers', LAN);
  const cleaning = { customerId, serviceName: 'CLEANING', status: 'CONFIRMED' };
  const task = await control.send<{ _id: string; acceptedTasker: { _id: string }[] }>('tasks', cleaning);
  const taskerId = task.acceptedTasker[0]?._id ?? '';
  const act = (step: string) => control.send('phone-calls', { step, taskerId, ...(step === 'call' && { customerId }) });
  return { customerId, taskId: task._id, taskerId, act };
}

journey(
  'customer and tasker write to each other and talk, lose the line, find each other again, and the chat tells how long it was',
  async (walk) => {
    const { page, backend, tap, fill } = walk;
    const { customerId, taskId, taskerId } = await begin(walk);
    const voices = await holdVoices(page);
    const tasker = await page.context().newPage();
    // Done for both pages before either is loaded: the tasker's page is opened and the customer's
    // loaded again only afterwards.
    await Promise.all([page, tasker].map(keepLines));
    await tasker.goto(`${backend}/tasker/${taskerId}`);
    await page.reload();
    await enter(walk);
    await signIn(walk, LAN.phone, LAN.password);
    await openTask(walk, customerId, taskId);
    await tap('btnChat');
    await page.getByTestId('chatInput').waitFor();

    await fill('chatInput', 'Could you do the balcony too?');
    await tap('btnSendMessage');
    await tasker.getByText('Could you do the balcony too?').waitFor();
    // A screenshot of the tasker's own page serves as the photo, so no picture has to be kept
    // beside the tests.
    await tasker
      .getByLabel('Photo')
      .setInputFiles({ name: 'window.png', mimeType: 'image/png', buffer: await tasker.screenshot() });
    await page.getByTestId('messageImage').waitFor();

    await tap('btnCall');
    await page.getByTestId('callStatus').filter({ hasText: 'Ringing' }).waitFor();
    await tasker.getByText('Answer').click();
    await page.getByTestId('callTime').waitFor();
    await tasker.getByText('connected').waitFor();
    // What is measured on one page was spoken on the other, hence the crossed names.
    const [fromTasker, fromCustomer] = await Promise.all([loudness(page), loudness(tasker)]);
    assert.ok(fromTasker > SILENCE && fromCustomer > SILENCE, 'Both hear each other');
    await tap('btnMuteCall');
    // Gives the sound already on its way time to fade before it is measured.
    await page.waitForTimeout(500);
    assert.ok((await loudness(tasker)) < SILENCE, 'The customer is muted');
    await tap('btnMuteCall');

    voices.cut();
    const isHeard = async () => (await loudness(page)) > SILENCE;
    // The silence has to be seen first. Otherwise the next loop could end at once on sound from
    // before the cut, and the journey would pass without a new connection.
    while (await isHeard());
    // They find a new way to each other.
    while (!(await isHeard()));

    await tap('btnEndCall');
    await page.getByTestId('callStatus').filter({ hasText: 'Call ended' }).waitFor();
    // Read before the call's page closes itself, which is waited for two lines further down.
    const shown = await page.getByTestId('callTime').innerText();
    await tasker.getByText('The call is over').waitFor();
    await page.getByTestId('callFull').waitFor({ state: 'detached' });
    const [note, ...others] = await walk.control.calls('send-call-chat-message');
    const length = Number(note?.body.duration);
    const [minutes = 0, seconds = 0] = shown.split(':').map(Number);
    // A shown "1:05" counts as 65 seconds. The app may round the clock and the note differently,
    // so one second either way is allowed. There must also be just one note, though two sides took
    // part in the call.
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
    const { page, tap, control } = walk;
    await page.context().grantPermissions(['microphone']);
    const { act } = await begin(walk);
    await control.send('answers', { path: 'get-promotion-payment-method', status: 200, body: [], times: 0 });
    await enter(walk);
    await signIn(walk, LAN.phone, LAN.password);
    await beginCleaning(walk);
    await tap('chooseServies-0');

    await act('call');
    // Looked for inside the banner, so that the button of a full call page can't be taken for it.
    await page.getByTestId('callBanner').getByTestId('btnAcceptCall').click();
    await page.getByTestId('callTime').waitFor();
    // Going back shrinks the call and leaves the booking on the step where it was: the next button
    // tapped is the one of the details.
    await page.goBack();
    await page.getByTestId('callFull').waitFor({ state: 'detached' });
    await tap('btnNextStep2');
    await tap('weekdays_1');
    await tap('btnNextStep3');
    await tap('btnSubmitPostTask');
    await page.getByText('It’s booked').waitFor();

    await tap('callSmall');
    await page.getByTestId('callFull').waitFor();
    // The tasker hangs up while the call fills the screen. It then has to vanish altogether and
    // not shrink to its small form.
    await act('hangUp');
    await page.getByTestId('callFull').waitFor({ state: 'detached' });
    assert.equal(await page.getByTestId('callSmall').count(), 0);
  },
  {},
  {},
  PHONES,
);

journey('without a microphone the app says so, and the chat goes on', async (walk) => {
  const { page, tap, fill, control } = walk;
  // The counterpart of `grantPermissions` above: nothing is allowed, so the app's request for the
  // microphone fails.
  await page.context().clearPermissions();
  const { customerId, taskId, act } = await begin(walk);
  await enter(walk);
  await signIn(walk, LAN.phone, LAN.password);
  await openTask(walk, customerId, taskId);
  await tap('btnChat');
  await tap('btnCall');
  await page.getByText('can’t use the microphone').waitFor();
  // Closes the message about the microphone, which would otherwise cover the chat.
  await page.keyboard.press('Escape');
  await fill('chatInput', 'Is the bell working?');
  await tap('btnSendMessage');
  await page.getByText('Is the bell working?').waitFor();

  await act('call');
  await page.getByTestId('callBanner').waitFor();
  await act('hangUp');
  await page.getByTestId('callBanner').waitFor({ state: 'detached' });
  await page.getByTestId('btnCallBack').filter({ hasText: 'Missed call' }).waitFor();
  // Neither the failed call nor the missed one was ever connected, so the app has no length to
  // note.
  assert.equal((await control.calls('send-call-chat-message')).length, 0);
});
