import assert from 'node:assert/strict';
import { describe } from 'node:test';
import type { Locator } from 'playwright-core';
import type { Task } from '../backend/records.ts';
import type { BookingRequest } from '../src/lib/records/booking.ts';
import type { IsoCode } from '../src/lib/records/common.ts';
import { journey, type Walk } from './harness.ts';
import { bangkok, begin, saigon } from './serviceSteps.ts';
import { reported, until } from './steps.ts';
import { beginHere, goOn, NOTE, VISITS, type Visit } from './visits.ts';

// Every service in every country that offers it: what the customer read is what was sent, and what its card and page tell.

/** As companies paste them, and as they are sent. */
const taxNumbers: Record<IsoCode, [pasted: string, sent: string]> = {
  VN: ['0101234567-001', '0101234567001'],
  TH: ['0-1055-36000-12-3', '0105536000123'],
  ID: ['01.234.567.8-901.000', '012345678901000'],
  MY: ['C 2584563202', 'C2584563202'],
};

const homes: Record<IsoCode, typeof saigon> = {
  VN: saigon,
  TH: bangkok,
  ID: {
    ...saigon,
    isoCode: 'ID',
    address: 'Jl. Kemang Raya 12, Jakarta Selatan',
    shortAddress: 'Jl. Kemang Raya 12',
    lat: -6.2607,
    lng: 106.8137,
    country: 'ID',
    city: 'Jakarta',
    district: 'Jakarta Selatan',
  },
  MY: {
    ...saigon,
    isoCode: 'MY',
    address: '15 Jalan Telawi, Bangsar, Kuala Lumpur',
    shortAddress: '15 Jalan Telawi',
    lat: 3.1316,
    lng: 101.6711,
    country: 'MY',
    city: 'Kuala Lumpur',
    district: 'Bangsar',
  },
};

const phones: Record<IsoCode, string> = { VN: '0987000999', TH: '0887000999', ID: '081387000999', MY: '0187000999' };

const zones: Record<IsoCode, string> = {
  VN: 'Asia/Ho_Chi_Minh',
  TH: 'Asia/Bangkok',
  ID: 'Asia/Jakarta',
  MY: 'Asia/Kuala_Lumpur',
};

/** Text as it stands there, without the blanks that only keep words together. */
const read = async (place: Locator): Promise<string> => (await place.innerText()).replaceAll('\u00a0', ' ');

async function visit(walk: Walk, isoCode: IsoCode, name: string, row: Visit) {
  const { page, tap, fill, control, screen } = walk;
  const { path, begin: beginIt = beginHere, choose, day = 'weekdays_1', facts = [], late, card, sent } = row;
  const { terms, invoice } = row;
  await tap('homeAllServices');
  await tap(`modalChooseService${name}`);
  const readConfirmed = () => read(page.getByTestId('scrollViewStep4'));
  await beginIt(walk);
  await choose(walk, isoCode);
  await tap(day);
  await goOn(walk, 'btnNextStep3');
  // Two people can be served one after the other.
  const inTurns = page.getByTestId('btnChooseOther');
  const note = page.getByTestId(/^btnNextNote/);
  await note.or(inTurns).or(page.getByTestId('price')).first().waitFor();
  if ((await screen()).name === 'Note') await fill('taskNote', NOTE);
  for (const one of [inTurns, note]) if (await one.isVisible()) await one.click();
  await page.getByTestId('price').waitFor();
  if (terms) await tap(terms);
  if (invoice) {
    await tap('btnChangeCompanyEmailAddress');
    for (const [field, text] of Object.entries(invoice)) await fill(field, text);
    await fill('taxCode', taxNumbers[isoCode][0]);
    await tap('btnSaveVatInfo');
    await page.getByText(invoice.companyEmail).waitFor();
  }
  // What a service alone draws there comes a moment later.
  for (const text of facts) await until(async () => (await readConfirmed()).includes(text)).catch(() => {});
  const confirmed = await readConfirmed();
  const price = await read(page.getByTestId('price'));
  await tap('btnSubmitPostTask');
  // Some countries ask once more, of most services.
  const agree = page.getByRole('button', { name: /^(Book now|Agree and book)$/ });
  const view = page.getByRole('button', { name: 'View booking' });
  await agree.or(view).first().waitFor();
  if (await agree.isVisible()) await agree.click();
  await view.click();

  const onCard = await read(page.getByTestId('task0'));
  await page
    .getByTestId(/^taskStatus/)
    .first()
    .click();
  await page.getByTestId('valueTaskDate').waitFor();
  if (late) await page.getByRole('main').last().getByText(late).waitFor();
  const onPage = await read(page.getByRole('main').last());
  const [call, ...more] = (await control.calls(`/${path}`)).filter((one) => /v5\/booking/.test(one.path));
  assert.ok(call && more.length === 0, `${name} was booked by ${more.length + 1} requests`);
  assert.partialDeepStrictEqual(call.body, sent);
  // What was priced is what is booked. Both write the start in their own way, and the server may say how long it takes.
  const { task } = ((await control.calls('/pricing-')).at(-1)?.body ?? {}) as { task: Record<string, unknown> };
  const { date: _, timezone: __, duration: ___, payment, ...priced } = task;
  assert.partialDeepStrictEqual(call.body, { ...priced, payment });
  const { requestVatInfo, addons = [] } = call.body as Pick<BookingRequest, 'addons'> & {
    requestVatInfo?: { taxCode: string };
  };
  for (const fee of addons.map(({ cost }) => cost.toLocaleString('en'))) {
    assert.ok(confirmed.includes(fee) && onPage.includes(fee), `${name}: nothing tells of the fee of ${fee}`);
  }
  if (invoice) assert.equal(requestVatInfo?.taxCode, taxNumbers[isoCode][1]);
  const clock = { timeZone: zones[isoCode], hour: '2-digit', minute: '2-digit' } as const;
  const hour = new Date(String(call.body.date)).toLocaleTimeString('en', clock);
  assert.ok(onPage.includes(hour), `${name} begins at ${hour}, not as on the page ${onPage}`);
  for (const text of facts) {
    assert.ok(confirmed.includes(text), `${name}: "${text}" is not confirmed in ${confirmed}`);
    assert.ok(onPage.includes(text), `${name}: "${text}" is not on the page ${onPage}`);
  }
  for (const text of card) assert.ok(onCard.includes(text), `${name}: "${text}" is not on the card ${onCard}`);

  const { params } = await screen();
  const { costDetail, goMarketDetail } = await control.send<Task>('tasks', { _id: params?.taskId, status: 'CANCELED' });
  // With what is bought, which is paid beside the service.
  const cost = (costDetail?.finalCost ?? 0) + (goMarketDetail?.estimatedAmount ?? 0);
  // In some countries the currency stands first.
  assert.equal(/\d\S*/.exec(price)?.[0], cost.toLocaleString('en'));
}

// Side by side, since they are the longest roads of all.
describe('services', { concurrency: 2 }, () => {
  for (const isoCode of ['VN', 'TH', 'ID', 'MY'] as const) {
    const visits = Object.entries(VISITS).flatMap(([name, rows]) =>
      [rows].flat().flatMap((row) => ((row.in?.includes(isoCode) ?? true) ? [[name, row] as const] : [])),
    );
    const road = async (walk: Walk) => {
      // Offices don't pay in cash.
      await begin(walk, phones[isoCode], homes[isoCode], 1_000_000_000);
      for (const [name, row] of visits) {
        await visit(walk, isoCode, name, row);
        await walk.tap('btnBack');
        await walk.tap('Tab_Home');
      }
      // Whoever has booked has given nothing up.
      const outcomes = (await reported(walk)).filter((event) => /^mk_task_(post_success|abandoned)$/.test(event));
      assert.deepEqual(
        outcomes,
        visits.map(() => 'mk_task_post_success'),
      );
    };
    // The phone is far away: what counts is the clock at the customer's home.
    journey(`services in ${isoCode}`, road, { timezoneId: 'America/New_York' });
  }
});
