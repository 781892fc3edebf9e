/*
 * Labels home, activity, community, messages and account in Thai.
 */
import type en from '../en/shell';
import type { Texts } from '../types';

export default {
  TAB_HOME: 'หน้าแรก',
  TAB_ACTIVITY: 'กิจกรรม',
  'COMMUNITY.TITLE_COMMUNITY': 'ชุมชน',
  TAB_MESSAGE: 'ข้อความ',
  TAB_ACCOUNT: 'บัญชี',
} satisfies Texts<typeof en>;
