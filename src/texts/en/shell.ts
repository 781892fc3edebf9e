/**
 * Names five places in the app, from home to account.
 */
export default {
  TAB_HOME: 'Home',
  TAB_ACTIVITY: 'Activity',
  'COMMUNITY.TITLE_COMMUNITY': 'Community',
  TAB_MESSAGE: 'Messages',
  TAB_ACCOUNT: 'Account',
};
