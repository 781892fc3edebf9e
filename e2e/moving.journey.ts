import assert from 'node:assert/strict';
import type { BookingRequest } from '../src/lib/records/booking.ts';
import type { Task } from '../src/lib/records/task.ts';
import { journey } from './harness.ts';
import { enter, home, openTask, signIn } from './steps.ts';

const PASSWORD = 'Minh1234';
const PHONE = '0987000777';

const fresh = {
  ...home,
  _id: 'fresh',
  isDefault: false,
  address: '12 Võ Văn Ngân, Phường Linh Chiểu, Thủ Đức, Thành phố Hồ Chí Minh',
  shortAddress: '12 Võ Văn Ngân',
  description: '12',
  lat: 10.8506,
  lng: 106.7719,
  district: 'Thủ Đức',
};

const hour = (date: string | undefined) => new Date(Date.parse(date ?? '') + 7 * 3_600_000).toISOString().slice(5, 16);
const HOUR = 3_600_000;

journey('a move between two flats, with a cleaning at each', async (walk) => {
  const { page, control, tap, fill, screen } = walk;
  const shot = async (name: string) => {
    if (process.env.SHOTS) {
      await page.waitForTimeout(500);
      await page.screenshot({ path: `${process.env.SHOTS}/${name}.png` });
    }
  };
  await control.send('world', { live: false });
  const { customerId } = await control.send<{ customerId: string }>('customers', {
    isoCode: 'VN',
    phone: PHONE,
    password: PASSWORD,
    locations: [home, fresh],
    favouriteServices: ['HOME_MOVING'],
    wallet: 20_000_000,
  });
  await enter(walk);
  await signIn(walk, PHONE, PASSWORD);
  await tap('homeServiceHOME_MOVING');
  await page.getByRole('button', { name: 'Start now' }).click();

  await shot('1-list');
  await tap('address1');
  await tap('movingKind_APARTMENT');
  await tap('movingArea_medium');
  await tap('movingOption_elevatorTransport');
  await shot('1-home');
  await tap('btnNextMoving');

  await shot('2-list');
  await tap('address1');
  await tap('movingKind_APARTMENT');
  await tap('movingOption_stairsTransport');
  await shot('2-open');
  await tap('movingOption_stairsTransport_from3');
  await shot('2-home');
  await tap('btnNextMoving');

  await tap('furnitureItemBtn-0');
  await tap('plusBtnFurnitureItem-0');
  await tap('optionBtnFurnitureItem-0-0');
  await tap('plusBtnOptionFurniture-0');
  await shot('3-furniture');
  await tap('btnNextMoving');

  await shot('4-when');
  await tap('cleaning_old');
  await shot('4-empty');
  await tap('addOldCleanBtn');
  await shot('4-old');
  await tap('btnDoneCleanings');
  await tap('cleaning_new');
  await tap('addNewCleanBtn');
  await tap('cleaningArea_small');
  await shot('4-new');
  await tap('btnDoneCleanings');
  await shot('4-both');
  await tap('weekdays_4');
  await shot('4-later');
  await tap('confirmChangeTimeMoving');
  await tap('btnNextMoving');

  await shot('5-overview');
  await tap('btnNextMoving');
  await page.getByTestId('btnSubmitPostTask').waitFor();
  await shot('6-confirm');
  await tap('checkboxPolicyPostTaskHomeMoving');
  await tap('btnSubmitPostTask');
  await page.getByText('It’s booked').waitFor();
  await shot('7-success');
  const [call] = await control.calls('booking/home-moving');
  const { date, detailHomeMoving: move } = call?.body as unknown as BookingRequest;
  console.log(JSON.stringify(call?.body, null, 1), hour(date), HOUR, customerId);
  const { params } = await screen();
  const task = await control.send<Task>('tasks', { _id: params?.taskId });
  void [assert, openTask, fill, move, task];
});
