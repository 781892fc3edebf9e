/*
 * Checks that the country held in the globals selects the operator's pages and the support number,
 * and that a call which cannot be opened ends in a dialog offering the number.
 */
import { openOutside } from '@/platform/outside';
import { callSupport, getLinksVindaro } from './contact';
import { readDialog } from './dialogs/testing';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from './globals';

jest.mock('@/platform/outside', () => ({ openOutside: jest.fn(async () => true) }));
const opened = jest.mocked(openOutside);

it('knows pages and support of the country', async () => {
  saveUserInfoToGlobal({ isoCode: 'VN' });
  expect(getLinksVindaro()?.term).toMatchObject({
    vi: 'https://vindaro.example/dieu-khoan-su-dung/',
    ko: 'https://vindaro.example/en/terms/',
  });
  callSupport();
  expect(opened).toHaveBeenLastCalledWith('tel:1900000000');
  callSupport('+84 28 7300-0000');
  expect(opened).toHaveBeenLastCalledWith('tel:+842873000000');
  opened.mockResolvedValueOnce(false);
  // Not awaited, because the promise stays pending until someone answers the dialog; the timer
  // below lets the dialog open first.
  void callSupport();
  await new Promise((done) => setTimeout(done));
  expect(readDialog()).toEqual(['1900000000', expect.any(String), '[Close]', '[Copy]']);
  setCountryCodeToGlobal('');
  expect(getLinksVindaro()).toBeUndefined();
});
