/*
 * Plays the last booking step on rendered screens, from opening it to the booking being made,
 * refused or given up. Of the network module fetchAPI alone is mocked, and the helpers of
 * ./testing supply the booking, the canned answers and the taps. A case puts its choices into the
 * store, opens the step, and then reads the screen, the store or the requests that went out. The
 * cases share one store, so they rely on the booking that beginEachWithBooking arranges.
 */
import '@/components/plans/texts';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { answered, failed } from '@/lib/backend/http';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { PAYMENT_METHOD, type PaymentMethod } from '@/lib/constants/payments.ts';
import { leaveDialogs } from '@/lib/dialogs/testing';
import { currentScreen, goBack } from '@/lib/navigation';
import type { PriceResult } from '@/lib/records/booking.ts';
import type { Service } from '@/lib/records/services.ts';
import * as trackers from '@/lib/reports/trackers';
import { app } from '@/state/app/app';
import {
  setAddons,
  setDateTime,
  setEnabledSchedule,
  setHomeType,
  setPaymentMethod,
  setSchedule,
  setService,
} from '@/state/booking/booking';
import { buildPriceRequest } from '@/state/booking/jobRequest';
import { setPrice } from '@/state/booking/price';
import { waitingPhotos } from '@/state/booking/waitingPhotos';
import { store } from '@/state/store';
import {
  answer,
  beginEachWithBooking,
  bookings,
  cleaning,
  countCalls,
  enter,
  mai,
  open,
  press,
  price,
  tap,
  wait,
} from './testing';

// Spreading the real module keeps answered and failed working, as the cases build their answers
// with them. Jest moves this call above the imports, so the factory fetches the real module itself
// instead of using an imported name.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

beginEachWithBooking();

describe('the price', () => {
  // The same price goes into the answer and into the store, so a price that is asked for again
  // cannot replace the figures of the case.
  const show = async (shown: PriceResult) => {
    answer('home-cleaning', answered(shown));
    store.dispatch(setPrice(shown));
    await open('PostTaskStep4');
  };

  it.each([
    ['once', [], 270, false],
    ['weekly', [2], 270, true],
    ['weekly', [2], 300, false],
  ])('booked %s, on %j, for %d instead of 300, tells that the discount counts once: %s', async (_, days, ...given) => {
    const [finalCost, isTold] = given;
    store.dispatch(setEnabledSchedule(days.length > 0));
    store.dispatch(setSchedule(days));
    await show({ ...price, finalCost });
    // The note takes both a repeat and a discount: 270 of 300 weekly has it, while 270 once and
    // 300 weekly have not. queryByText gives null where getByText would throw, so one line serves
    // the three rows.
    expect(screen.queryByText(/^The discount is for the first visit/) !== null).toBe(isTold);
  });

  it.each([
    ['many people book then', { isIncrease: true }, /^Many people book at this time/],
    [
      'one of many visits is on a busy day',
      { isIncrease: true, pricing: [{ costDetail: { increaseReasons: [{ key: 'SPECIAL_TIME', value: 72 }] } }] },
      /^1 visit on a busy day: \+.*72/,
    ],
  ])('says that %s', async (_, reason, words) => {
    await show({ ...price, ...reason });
    expect(screen.getByText(words)).toBeTruthy();
  });

  it('names an apartment where it costs more, though the place was saved as a house', async () => {
    // The saved type says house and the add-on says apartment; the add-on has to win on the screen
    // and in the request.
    store.dispatch(setHomeType('HOME'));
    store.dispatch(setAddons([{ name: 'APARTMENT', cost: 24_000 }]));
    await open('PostTaskStep4');
    expect(screen.getByTestId('apartmentFee')).toHaveTextContent('+24,000 ₫');
    expect(screen.queryByText('House')).toBeNull();
    expect(buildPriceRequest(store.getState())?.task.homeType).toBe('APARTMENT');
  });
});

it('tells for each refusal what to do, and keeps the choices', async () => {
  const data = { amount: 50_000, currency: { code: 'VND', sign: '₫' }, beginDate: '2030-03-05T00:00:00Z' };
  const codes = [
    'NOT_ENOUGH_MONEY',
    'NOT_ENOUGH_ZUPAY_BUSINESS',
    'DATE_TIME_ERROR',
    'PAYMENT_CARD_EXPIRED',
    'USER_STATUS_DISABLED',
    'BOOKING_IS_DUPLICATE',
    'ZUPAY_DEBT',
    'OUTSTANDING_PAYMENT_STATUS_NEW',
    'BOOKING_DATE_INVALID',
    'DESCRIPTION_LIMIT',
    'COUNTRY_CODE_INVALID',
    'SERVICE_NOT_STARTED',
    'PAYMENT_CASH_INVALID',
    'PAYMENT_METHOD_NOT_ALLOWED',
    'TET_PAYMENT_INVALID',
    'SOMETHING_NEW',
  ];
  await open('PostTaskStep4');
  // Two refusals that show the same dialog fall together in the set, so its size reaches sixteen
  // only if every code has a message of its own, the unknown SOMETHING_NEW included.
  const read = new Set<string>();
  for (const code of codes) {
    answer('booking', failed({ code, data }));
    await press('Book');
    const message = screen.getByTestId('lbMessageAlert');
    read.add(JSON.stringify(message.toJSON()));
    // The dialog has to go before the next round, or getByTestId could meet the old message or two
    // at once.
    await act(leaveDialogs);
    await wait(1);
  }
  expect(read.size).toBe(codes.length);
  // Sixteen different messages could still be broken ones, so the traces of an absent text or an
  // unfilled value are looked for as well.
  expect([...read].join()).not.toMatch(/missing "|undefined/);
  expect(screen.getByText('The cat is shy')).toBeTruthy();

  answer('booking', answered({ bookingId: 'task', isPrepayment: false, isPaid: false }));
  await press('Book');
  expect(screen.getByText('It’s booked')).toBeTruthy();
  expect(store.getState().postTask.note).toBe('');
});

it.each([
  ['Next', () => press('Book')],
  ['Back', () => act(async () => goBack())],
])('who leaves the last step is counted once: %s', async (action, leave) => {
  // On a method that is already spied on, spyOn hands back the same spy, so the calls of the row
  // before are cleared first.
  const clicked = jest.spyOn(trackers, 'trackingServiceClick').mockClear();
  await open('PostTaskStep4');
  await leave();
  await wait(1);
  expect(currentScreen()?.name).not.toBe('PostTaskStep4');
  // Comparing the whole list checks the count too: a booking that also reported the way out would
  // read ['Next', 'Back'] and fail.
  expect(clicked.mock.calls.map(([_service, _screen, clickedAction]) => clickedAction)).toEqual([action]);
});

it.each<[IsoCode, PaymentMethod, string | null]>([
  ['TH', 'MOMO', 'Agree and book'],
  ['TH', 'CASH', null],
  ['ID', 'CASH', 'Book now'],
  ['MY', 'MOMO', null],
])('in %s, paid by %s, the last question is answered by %s', async (country, value, agreed) => {
  enter(country);
  store.dispatch(setPaymentMethod({ value }));
  await open('PostTaskStep4');
  await press(value === 'MOMO' ? 'Book and pay' : 'Book');
  if (agreed) {
    // The question comes before the check for another booking at the same time, so no such request
    // may have gone out while it is open.
    expect(countCalls('check-task-sametime')).toBe(0);
    await press(agreed);
  }
  expect(screen.getByText('It’s booked')).toBeTruthy();
});

it.each([
  ['stays', '2030-03-07T09:00:00+08:00', '2030-03-07T09:00:00+08:00'],
  ['moves to tomorrow', '2030-03-08T09:00:00+08:00', '2030-03-02T14:00:00+08:00'],
])('a booking for the Lunar New Year that becomes an ordinary one %s', async (_, date, expected) => {
  store.dispatch(setService({ ...cleaning, isTet: true }));
  store.dispatch(setDateTime(date));
  await open('PostTaskStep4');
  await tap('changeToNormalTask');
  // Where the date stays, no new day is proposed and there is no such button to press.
  if (date !== expected) await press('Use this day');
  expect(store.getState().postTask).toMatchObject({ date: expected, service: { name: 'CLEANING' } });
  // toMatchObject overlooks additional properties, so a leftover isTet would pass the line above.
  expect(store.getState().postTask.service).not.toHaveProperty('isTet');
  expect(screen.queryByTestId('changeToNormalTask')).toBeNull();
});

it('a photo that is not stored yet is left out only by the customer’s choice', async () => {
  const photo = { uri: 'file:///studio', name: 'studio.jpg', type: 'image/jpeg', of: 'room-studio', hasFailed: true };
  store.dispatch(waitingPhotos.actions.setAll([photo]));
  await open('PostTaskStep4');
  await press('Book');
  expect(bookings()).toHaveLength(0);
  await press('Book without them');
  expect(bookings()).toHaveLength(1);
});

describe('an office', () => {
  const zu = { companyName: 'Zu', taxCode: '0123456789', companyAddress: 'Huế', companyEmail: 'tax@zu.vn' };
  // The tax is part of cost: 1100 - 100 gives the base of 1,000, 1050 - 1100 gives the discount of
  // -50, and 1,000 - 50 + 100 is the 1,050 to pay.
  const withVat = { ...price, cost: 1100, vat: 100, finalCost: 1050 };
  // Null says that the line is not drawn at all, which the row without tax and discount expects,
  // rather than a line that shows zero.
  const value = (testID: string) => screen.queryByTestId(testID)?.children.join('') ?? null;

  async function confirm(shown: PriceResult) {
    store.dispatch(app.actions.updateUser({ ...mai, vatInfo: zu }));
    store.dispatch(setService({ _id: 'office', name: 'OFFICE_CLEANING' } as Service));
    answer('home-cleaning', answered(shown));
    await open('PostTaskStep4');
  }

  it.each<[string, PriceResult, (string | null)[]]>([
    ['tax and a discount', withVat, ['1,000', '-50', '100', '1,050']],
    ['neither', price, ['300', null, null, '300']],
  ])('reads a price with %s', async (_, shown, amounts) => {
    await confirm(shown);
    const read = ['baseCost', 'discount', 'vat', 'finalCost'].map((id) => value(id)?.split('\u00a0')[0] ?? null);
    expect(read).toEqual(amounts);
  });

  it('gets an invoice for the company that it entered, and books once it has agreed to the terms', async () => {
    await confirm(withVat);
    await tap('btnChangeCompanyEmailAddress');
    // The company of the last time is there already.
    await fireEvent.changeText(screen.getByTestId('taxCode'), '0101234567-00');
    await fireEvent.changeText(screen.getByTestId('companyEmail'), 'tax@zu');
    await press('Ask for this invoice');
    expect(screen.getByText(/an email address like/)).toBeTruthy();
    // The spaces around the address are dropped, as is the dash in the tax code, before either is
    // shown or sent.
    await fireEvent.changeText(screen.getByTestId('companyEmail'), ' new@zu.vn ');
    // It is kept on, unless she says otherwise.
    expect(screen.getByTestId('keepVatInfo')).toBeChecked();
    await press('Ask for this invoice');
    expect(screen.getByText('new@zu.vn')).toBeTruthy();

    await press('Book');
    expect(screen.getByText(/check this box/)).toBeTruthy();
    expect(bookings()).toHaveLength(0);
    await fireEvent.press(screen.getByTestId('policy'));
    await press('Book');
    expect(bookings()[0]).toMatchObject({
      requestVatInfo: { ...zu, taxCode: '010123456700', companyEmail: 'new@zu.vn' },
      isUpdateVatInfoToUser: true,
      // However it is paid.
      payment: { method: PAYMENT_METHOD.cash },
    });
    // Told over the home tab, so that nothing can be booked twice.
    expect(screen.getByText('It’s booked')).toBeTruthy();
    expect(currentScreen()).toMatchObject({ name: 'Home', params: { screen: 'Tab_Home' } });
    expect(store.getState().postTask.vatInfo).toEqual({});
    await press('View booking');
    expect(currentScreen()).toMatchObject({ name: 'Home', params: { screen: 'Tab_Activity' } });
  });
});
