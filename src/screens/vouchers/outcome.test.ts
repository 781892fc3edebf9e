/*
 * Checks that a refused package payment reports its screen view exactly once, and which dialog
 * text or screen follows for each error code.
 */
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import * as navigation from '@/lib/navigation';
import { trackingScreenView } from '@/lib/reports/trackers';
import { packageOutcome } from './outcome';

jest.mock('@/lib/reports/trackers');
const go = jest.spyOn(navigation, 'go').mockImplementation(() => {});

it.each([
  ['NOT_ENOUGH_MONEY', ['Top up'], []],
  ['PAYMENT_ERROR', [], ['Success']],
])('reports a package payment that is refused with %s once', async (code, buttons, screens) => {
  // Forgets the calls of the row before; otherwise the second row would count two views.
  jest.clearAllMocks();
  void packageOutcome.refused({ code });
  expect(trackingScreenView).toHaveBeenCalledTimes(1);
  expect(trackingScreenView).toHaveBeenCalledWith({ screenName: 'VoucherBuySuccess', entryPoint: 'Payment' });
  expect(readDialog().join(' ')).toContain(buttons.join(' '));
  expect(go.mock.calls.map(([name]) => name)).toEqual(screens);
  await leaveDialogs();
});
