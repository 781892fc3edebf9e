/*
 * Turns the stored members, posts and remarks of a community into the records that the app
 * receives. The views that depend on the viewer take a `Look`, and its `me` decides flags such as
 * `isLiked`, `isFollowing` and `isHidden`, so one post reads differently for two customers. A post
 * or remark goes through `personOf` for its author and `likesOf` for its likes, and a profile is a
 * member's view with more on top. Nothing here changes the community; counts are worked out anew
 * at each call.
 */
import type { Comment, CommunityUser, Medal, NewsFeedPost } from '../../src/lib/records/community.ts';
import type { Customer } from '../customers.ts';
import type { World } from '../model.ts';
import type { Community, Member, Post, Remark } from './state.ts';
import { MEDALS, tagOf } from './tables.ts';

/** A community as one customer, or a guest, sees it. */
export interface Look {
  world: World;
  community: Community;
  /**
   * Undefined for a guest, for whom every flag about the viewer comes out false.
   */
  me: Member | undefined;
}

/** Whoever has left is still somebody. */
const personOf = ({ members }: Community, id: string) => {
  // An id without a member gives an empty name and avatar instead of a failure, so posts and
  // mentions outlast their people.
  const { name = '', avatar = '', isVerified = false } = members.get(id) ?? {};
  return { _id: id, name, avatar, isVerifiedProfile: isVerified };
};

/**
 * Filtering the table, not the member's list, gives the table's order and drops ids that it does
 * not have.
 */
export const medalsOf = ({ medals }: Member): Medal[] => MEDALS.filter(({ _id }) => medals.includes(_id));

/**
 * `crowd` is a plain number on top of the known likers: 2 in the set and a crowd of 40 show 42.
 */
const likesOf = ({ likes, crowd }: Post | Remark, me?: Member) => ({
  isLiked: me ? likes.has(me._id) : false,
  numberOfLikes: likes.size + crowd,
});

export const commentView = ({ community, me }: Look, remark: Remark): Comment => ({
  _id: remark._id,
  content: remark.content,
  userInfo: personOf(community, remark.authorId),
  mentions: remark.mentionIds.map((id) => ({ _id: id, name: personOf(community, id).name })),
  createdAt: remark.createdAt,
  ...likesOf(remark, me),
  totalReply: remark.replies.length,
});

export function postView(look: Look, post: Post): NewsFeedPost {
  const { world, community, me } = look;
  const {
    _id,
    content,
    images,
    tagIds,
    themeId,
    createdAt,
    authorId,
    isHelpRequest,
    isPinned = false,
    sharedId,
  } = post;
  // Themes are sought in the settings of all countries, not just the viewer's; an id found in none
  // leaves `postTheme` out.
  const themes = Object.values(world.settings).flatMap(({ communitySetting }) => communitySetting?.postThemes ?? []);
  const postTheme = themes.find((theme) => theme._id === themeId);
  // Stays undefined once the shared post is deleted; the answer then still has `sharedByPostId`,
  // without the post's content.
  const shared = sharedId ? community.posts.find((other) => other._id === sharedId) : undefined;
  // Replies count as comments: two comments with 3 and 0 replies make 5. The shared post is viewed
  // with its own `sharedId` cleared, which ends the recursion after one level.
  return {
    _id,
    content,
    images,
    tagInfos: tagIds.flatMap(tagOf),
    ...(postTheme && { postTheme }),
    status: isHelpRequest ? 'NEED_HELP' : 'ACTIVE',
    userInfo: { ...personOf(community, authorId), isFollowing: me?.follows.has(authorId) ?? false },
    isOwner: authorId === me?._id,
    createdAt,
    ...likesOf(post, me),
    isPinned,
    isHidden: me?.hidden.has(_id) ?? false,
    numberOfComments: post.comments.reduce((count, { replies }) => count + 1 + replies.length, 0),
    numberOfShares: post.shares,
    ...(shared && { shareByPostInfo: postView(look, { ...shared, sharedId: undefined }) }),
    ...(sharedId && { sharedByPostId: sharedId }),
  };
}

/**
 * The list of blocked people goes only to the member it belongs to. That is tested by identity, so
 * `me` and `member` must be the same object from the community, not copies.
 */
export function memberView({ community, me }: Look, member: Member): CommunityUser {
  const { _id, name, avatar, bio, isInactive, isVerified = false, follows, medalInUse } = member;
  const medal = MEDALS.find((one) => one._id === medalInUse);
  return {
    _id,
    name,
    avatar,
    bio,
    status: isInactive ? 'INACTIVE' : 'ACTIVE',
    ...(medal && { medalInUse: medal }),
    isVerifiedProfile: isVerified,
    isFollowing: me?.follows.has(_id) ?? false,
    numberOfPosts: community.posts.filter(({ authorId }) => authorId === _id).length,
    numberOfFollowing: follows.size,
    numberOfFollowers: followersOf(community, _id).length,
    ...(me === member && { blockUserIds: [...member.blocked] }),
  };
}

/**
 * Scans everybody's `follows`, so there is no second list to keep in step when somebody follows or
 * stops.
 */
export const followersOf = ({ members }: Community, id: string): Member[] =>
  [...members.values()].filter(({ follows }) => follows.has(id));

/** What a profile tells besides: the tier, and the services that the customer has used. */
export function profileView(look: Look, member: Member, customer?: Customer): CommunityUser {
  const { world } = look;
  const { user } = customer ?? {};
  // Only finished tasks count as used services; the set below then names an icon once, however
  // often its service was booked.
  const used = world.tasks.filter(({ askerId, status }) => askerId === member._id && status === 'DONE');
  const rankName = user?.rankInfo?.rankName;
  return {
    ...memberView(look, member),
    ...(rankName && { rankInfo: { rankName } }),
    listServiceUsed: [...new Set(used.flatMap(({ serviceIcon }) => serviceIcon ?? []))],
  };
}
