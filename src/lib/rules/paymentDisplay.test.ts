/*
 * Checks which fields of a chosen method reach a request, and which entries of the settings count
 * as open.
 */
import { getPaymentFromSetting, isBodyPayment } from './paymentDisplay';

it('names a payment as requests do, and offers the open methods only', () => {
  const walletInfo = { phoneNumber: '0812345678', countryCode: '+66' };
  expect(isBodyPayment({ value: 'CARD', cardInfo: { _id: 'c1' }, walletInfo })).toEqual({
    method: 'CARD',
    cardId: 'c1',
  });
  expect(isBodyPayment({ value: 'TRUE_MONEY', walletInfo })).toEqual({ method: 'TRUE_MONEY', ...walletInfo });
  expect(isBodyPayment({ value: 'VIRTUAL_ACCOUNT', bank: 'bca' })).toEqual({ method: 'VIRTUAL_ACCOUNT', bank: 'bca' });
  // `CASH` has no status and still counts as open; just `INACTIVE` drops an entry. The second
  // lookup leads nowhere and gives an empty list.
  const bookTask = [{ name: 'CASH' }, { name: 'MOMO', status: 'INACTIVE' }, { name: 'CARD', status: 'ACTIVE' }];
  const settings = { settingSystem: { paymentMethods: { bookTask } } };
  expect(getPaymentFromSetting(settings, 'settingSystem.paymentMethods.bookTask')).toEqual([bookTask[0], bookTask[2]]);
  expect(getPaymentFromSetting(settings, 'settingSystem.none')).toEqual([]);
});
