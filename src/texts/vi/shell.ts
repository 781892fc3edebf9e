/*
 * Vietnamese labels for the app's tabs, from home to account.
 */
import type en from '../en/shell';
import type { Texts } from '../types';

export default {
  TAB_HOME: 'Trang chủ',
  TAB_ACTIVITY: 'Hoạt động',
  'COMMUNITY.TITLE_COMMUNITY': 'Cộng đồng',
  TAB_MESSAGE: 'Tin nhắn',
  TAB_ACCOUNT: 'Tài khoản',
} satisfies Texts<typeof en>;
