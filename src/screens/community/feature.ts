/*
 * Registers the community's screens with navigation: the params each route takes are merged into
 * the app-wide route types, and a table gives for each route the function that imports its screen.
 * Nothing is imported until that function is called. Where `outside` is a function, it turns
 * loosely shaped data from outside into a route's own params.
 */
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import type { OutsideData, Screens } from '@/lib/navigation';
import type { CommunityUser, NewsFeedPost } from '@/lib/records/community.ts';

interface From {
  entryPoint?: TrackingScreenNames;
}

/**
 * An import above makes this file a module, so this block extends the existing interface instead
 * of declaring a new one.
 */
declare module '@/lib/navigation' {
  interface RouteParams {
    NewsFeedDetail: From & { newsFeedId: string; isInputCommentFocus?: boolean };
    /** With a post, to share that. */
    CreateNewPostCommunity: { shared?: NewsFeedPost } | undefined;
    EditPostCommunity: From & { data: NewsFeedPost };
    EditSharePostCommunity: From & { data: NewsFeedPost };
    /** The photos of what is being written. */
    ModifyImagesCommunity: { draft: string; initialIndex?: number };
    UserCommunityProfile: From & { profileId: string };
    /** With the medal that has just been earned. */
    UserCommunityProfileUpdate: { medalId?: string } | undefined;
    ListFollowCommunity: { targetUser: Pick<CommunityUser, '_id' | 'name'>; type: 'following' | 'follower' };
    CommunitySearch: undefined;
    NotificationCommunity: undefined;
  }
}

/**
 * Writing, editing and editing a share open the same module.
 */
const loadEditor = () => import('./PostEditor');

export const communityScreens: Screens = {
  TabCommunity: {
    load: () => import('./Feed'),
    outside: ({ defaultTagId }: OutsideData) => ({ defaultTagId }),
  },
  CommunityIntroScreen: () => import('./Introduction'),
  NewsFeedDetail: {
    load: () => import('./PostPage'),
    // `newsFeedId` wins and `postId` only fills in, so { postId: '7' } gives { newsFeedId: '7',
    // entryPoint: 'Notifications' }. With neither, no params come out.
    outside: ({ postId, newsFeedId = postId }: OutsideData) =>
      newsFeedId && { newsFeedId, entryPoint: 'Notifications' },
  },
  CreateNewPostCommunity: { load: loadEditor, outside: true, isPersonal: true },
  EditPostCommunity: loadEditor,
  EditSharePostCommunity: loadEditor,
  ModifyImagesCommunity: () => import('./PostPhotos'),
  UserCommunityProfile: {
    load: () => import('./Profile'),
    // With both ids present, `userId` is the one opened.
    outside: ({ profileId, userId = profileId }: OutsideData) => userId && { profileId: userId },
  },
  UserCommunityProfileUpdate: {
    load: () => import('./ProfileEditor'),
    outside: ({ medalId }: OutsideData) => ({ medalId }),
    isPersonal: true,
  },
  ListFollowCommunity: () => import('./Follows'),
  CommunitySearch: () => import('./Search'),
  NotificationCommunity: { load: () => import('./Notices'), outside: true, isPersonal: true },
};
