/*
 * Malay one-word labels for the main sections: home, activity, community, messages and account.
 */
import type en from '../en/shell';
import type { Texts } from '../types';

export default {
  TAB_HOME: 'Utama',
  TAB_ACTIVITY: 'Aktiviti',
  'COMMUNITY.TITLE_COMMUNITY': 'Komuniti',
  TAB_MESSAGE: 'Mesej',
  TAB_ACCOUNT: 'Akaun',
} satisfies Texts<typeof en>;
