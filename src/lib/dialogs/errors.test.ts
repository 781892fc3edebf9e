import { failed } from '@/lib/backend/http';
import { setLocaleGlobal } from '@/lib/globals';
import * as navigation from '@/lib/navigation';
import { translate as t } from '@/lib/translations';
import type { ApiError } from '../records/foundation.ts';
import { getErrorKey, handleError, handleErrorCheckPromotion, handleErrorV2, showAlertError } from './errors';
import { type AlertConfig, AlertHolder, alertV2Ref, type CAlertConfig } from './holders';

const open = jest.fn<void, [CAlertConfig, boolean?]>();
const openSheet = jest.fn<void, [AlertConfig]>();
AlertHolder.setAlert({ open, close: () => {} });
alertV2Ref.current = { open: openSheet, close: () => {} };

const errorText = { en: 'Sold out', vi: 'Hết chỗ', th: 'เต็ม', id: 'Penuh', ko: '마감' };
const last = () => open.mock.lastCall?.[0];

it.each<[string, ApiError | undefined, unknown, string]>([
  [
    'a known code wins over the server’s text',
    { code: 'NETWORK_REQUEST_FAILED', errorText },
    { text: 'ERROR.NETWORK_REQUEST_FAILED' },
    t('ERROR.NETWORK_REQUEST_FAILED'),
  ],
  ['the server’s text', { code: 'FULL', errorText }, { text: 'Hết chỗ', notUsedI18n: true }, 'Hết chỗ'],
  [
    'a general text with the code',
    { code: 500, errorCode: 'E7' },
    { text: 'DIALOG.ERROR_TRY_AGAIN', params: { t: 'E7' } },
    t('DIALOG.ERROR_TRY_AGAIN', { t: 'E7' }),
  ],
  [
    'no error at all',
    undefined,
    { text: 'DIALOG.ERROR_TRY_AGAIN', params: { t: '' } },
    t('DIALOG.ERROR_TRY_AGAIN', { t: '' }),
  ],
])('tells on the dialog and on the sheet: %s', (_name, error, message, text) => {
  const onClose = jest.fn();
  handleError(error, 'vi', onClose);
  expect(last()).toMatchObject({ message: [message], onClose });
  expect(open.mock.lastCall?.[1]).toBe(true);

  handleErrorV2({ error, onClosed: onClose });
  const sheet = openSheet.mock.lastCall?.[0];
  expect(typeof sheet?.message === 'function' && sheet.message(t, 'vi')).toBe(text);
  expect(sheet?.onClose).toBe(onClose);
});

it('leads from an empty wallet to the top-up, once there is one', () => {
  const error = { code: 'NOT_ENOUGH_MONEY', errorText, data: { amount: 150000, currency: { code: 'VND', sign: '₫' } } };
  const go = jest.spyOn(navigation, 'go').mockImplementation(() => {});
  showAlertError(error);
  expect(last()).toMatchObject({
    title: 'DIALOG_TITLE_INFORMATION',
    message: { text: 'ZUPAY_LACK_OF_MONEY', params: { cost: '150,000', currency: '₫' } },
    actions: [{ text: 'CLOSE' }],
  });
  navigation.registerScreens({ UserZupay: async () => ({ default: () => null }) });
  showAlertError(error);
  last()?.actions?.[1]?.onPress?.();
  expect(go).toHaveBeenCalledWith('UserZupay');
});

it('draws a picture only beside a text of the server', () => {
  const code = 'PAYMENT_METHOD_NOT_APPLY_PROMOTION_CODE';
  showAlertError({ code });
  expect(last()).toMatchObject({ title: 'DIALOG_TITLE_INFORMATION', message: 'ERROR_TRY_AGAIN' });
  expect(last()?.image).toBeUndefined();
  showAlertError({ code, errorText });
  expect(last()).toMatchObject({ title: 'DIALOG_TITLE_ERROR', image: 'imgNotApplyPaymentMethod' });
});

it('says why a promotion does not fit', () => {
  setLocaleGlobal('en');
  const error = { message: 'PROMOTION_APPLY_ASKER', errorCode: 'E9', errorText };
  handleErrorCheckPromotion(failed(error, [{ errorText: { ...errorText, en: 'Only for friends' } }]));
  expect(last()).toMatchObject({ message: 'Only for friends', image: 'imgPromoWrongAccount' });
  handleErrorCheckPromotion(failed(error, []));
  expect(last()?.message).toBe('Sold out');
  handleErrorCheckPromotion(failed({ errorCode: 'E9' }, {}));
  expect(last()).toMatchObject({ message: t('DIALOG.ERROR_TRY_AGAIN', { t: 'E9' }), image: 'imgErrorInvalidCode' });
  expect([getErrorKey('GIFT_EXPIRED'), getErrorKey('REDEEM_SUCCESS'), getErrorKey()]).toEqual([
    'ERROR_GIFT_EXPRIED',
    'ERROR_TRY_AGAIN',
    'ERROR_TRY_AGAIN',
  ]);
});
