/*
 * Adds two commands that change a community from outside: one makes a customer a member, alters or
 * removes them, the other has another member follow, like or comment. Both go through enter, which
 * takes the country from the customer's own record and begins its community if need be. The deeds
 * are then done by the functions of writing.ts.
 */
import { z } from 'zod';
import type { Control } from '../control.ts';
import { findCustomer } from '../customers.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { communityOf, join } from './entry.ts';
import { findMember } from './feed.ts';
import { notice } from './notices.ts';
import { MEDALS } from './tables.ts';
import { comment, follow, like } from './writing.ts';

const memberSchema = z.strictObject({
  customerId: z.string(),
  /** False: the introduction comes again. */
  isMember: z.boolean().optional(),
  isInactive: z.boolean().optional(),
  medalId: z.enum(MEDALS.map(({ _id }) => _id)).optional(),
});

/** Somebody else does something about a customer, or about the customer's latest post. */
const deedSchema = z.strictObject({
  customerId: z.string(),
  by: z.string().optional(),
  like: z.boolean().optional(),
  follow: z.boolean().optional(),
  comment: z.string().optional(),
});

export function controlCommunity(control: Control, world: World) {
  const enter = (customerId: string) => {
    const { user } = findCustomer(world, customerId) ?? refuse('USER_NOT_FOUND');
    return { user, community: communityOf({ world, country: user.isoCode }) };
  };
  control('community/member', memberSchema, ({ customerId, isMember = true, isInactive, medalId }) => {
    const { user, community } = enter(customerId);
    // Takes out the member's entry alone: posts and notifications stay, and a later join starts
    // afresh, without the medals.
    if (!isMember) return { wasMember: community.members.delete(customerId) };
    const member = join(community, user.isoCode, user, []);
    if (isInactive !== undefined) member.isInactive = isInactive;
    // A medal that the member already has changes nothing and sends no second notice.
    if (medalId && !member.medals.includes(medalId)) {
      member.medals.push(medalId);
      notice(world, community, customerId, 'medal', { _id: '', name: '', avatar: '' }, undefined, medalId);
    }
    return { _id: member._id };
  });
  control('community/deeds', deedSchema, ({ customerId, by, ...deed }) => {
    const { user, community } = enter(customerId);
    const me = findMember(community, by ?? `${user.isoCode.toLowerCase()}-member-1`);
    const pen = { world, community, me };
    // Posts stand newest first, so the first match is the latest.
    const post = community.posts.find(({ authorId }) => authorId === customerId);
    // Following needs no post, so it is done before one is asked for. It stands even when a like
    // in the same request is then refused.
    if (deed.follow !== undefined) follow(pen, customerId, deed.follow);
    if (deed.like === undefined && !deed.comment) return;
    if (!post) refuse('POST_NOT_FOUND', { status: 404 });
    if (deed.like !== undefined) like(pen, post._id, deed.like);
    if (deed.comment) comment(pen, { postId: post._id, content: deed.comment });
  });
}
