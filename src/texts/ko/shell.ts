/*
 * Korean labels for the app's sections: home, activity, community, messages and account.
 */
import type en from '../en/shell';
import type { Texts } from '../types';

export default {
  TAB_HOME: '홈',
  TAB_ACTIVITY: '이용 내역',
  'COMMUNITY.TITLE_COMMUNITY': '커뮤니티',
  TAB_MESSAGE: '메시지',
  TAB_ACCOUNT: '내 정보',
} satisfies Texts<typeof en>;
