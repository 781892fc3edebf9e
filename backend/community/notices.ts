/*
 * Turns a deed into a notification for the member it concerns and puts it at the front of the
 * community's list. notice chooses sender, picture and target by the kind of news, and named puts
 * the name into the text of each language.
 */
import type { CommunityNotification } from '../../src/lib/records/community.ts';
import type { World } from '../model.ts';
import type { Text } from '../world/texts.ts';
import type { Community, Member, Post } from './state.ts';
import { MEDALS, NEWS, type News } from './tables.ts';

const named = (text: Text, name: string) =>
  Object.fromEntries(Object.entries(text).map(([language, words]) => [language, words.replace('%', name)])) as Text;

/** Where each kind leads. */
const TARGETS: Record<News, string> = {
  like: 'NewsFeedDetail',
  comment: 'NewsFeedDetail',
  reply: 'NewsFeedDetail',
  share: 'NewsFeedDetail',
  follow: 'UserCommunityProfile',
  medal: 'UserCommunityProfileUpdate',
  gift: 'MyRewards',
};

/** Tells a member what somebody else has done; nobody hears of their own deeds. */
export function notice(
  world: World,
  community: Community,
  ownerId: string,
  kind: News,
  by: Pick<Member, '_id' | 'name' | 'avatar'>,
  about?: Pick<Post, '_id' | 'images'>,
  medalId = MEDALS.at(-1)?._id,
): CommunityNotification | undefined {
  if (by._id === ownerId) return undefined;
  const isFromOperator = kind === 'medal' || kind === 'gift';
  const operator = isFromOperator && [...community.members.values()].find(({ isVerified }) => isVerified);
  // Medals and gifts come from the verified member; should there be none, `by` remains the sender.
  const { _id: userId, avatar } = operator || by;
  const medal = kind === 'medal' ? MEDALS.find(({ _id }) => _id === medalId) : undefined;
  const isAboutPost = TARGETS[kind] === 'NewsFeedDetail';
  // A medal shows its own icon, news about a post its first photo; follows and gifts have none.
  const icon = medal?.icon ?? (isAboutPost ? about?.images[0]?.thumbnailUrl : undefined);
  const entry = {
    _id: world.id('community-notification'),
    ownerId,
    createdAt: world.clock.text(),
    isRead: false,
    from: { userId, avatar },
    message: named(NEWS[kind], by.name),
    ...(icon && { icon }),
    navigateTo: TARGETS[kind],
    ...(isAboutPost && about && { postId: about._id }),
    ...(medal && { medalId: medal._id }),
  };
  // In front, so the latest comes first; beginCommunity counts on this and on getting the same
  // object back.
  community.notifications.unshift(entry);
  return entry;
}
