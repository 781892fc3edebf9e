/*
 * Indonesian names of the five main tabs, kept to one word each.
 */
import type en from '../en/shell';
import type { Texts } from '../types';

export default {
  TAB_HOME: 'Beranda',
  TAB_ACTIVITY: 'Aktivitas',
  'COMMUNITY.TITLE_COMMUNITY': 'Komunitas',
  TAB_MESSAGE: 'Chat',
  TAB_ACCOUNT: 'Akun',
} satisfies Texts<typeof en>;
