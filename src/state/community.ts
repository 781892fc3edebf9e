/**
 * Defines one action type and its creator, which carries no payload.
 */
export const COMMUNITY_LOGOUT = 'COMMUNITY/COMMUNITY_LOGOUT';

export const CommunityActions = {
  logoutCommunity: () => ({ type: COMMUNITY_LOGOUT }),
};
