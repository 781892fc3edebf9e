/*
 * Gives the rest of the program its way into a country's community. communityOf opens it, look
 * adds the member who is asking, and takePen builds on look but insists on an active member, for
 * whoever wants to write.
 */
import type { IsoCode } from '../../src/lib/records/common.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import type { User } from '../records.ts';
import { beginCommunity, newMember, officialId } from './beginning.ts';
import type { Community, Member } from './state.ts';
import type { Look } from './views.ts';
import type { Pen } from './writing.ts';

interface Asking {
  world: World;
  country: IsoCode;
  customer?: Customer;
}

/** It begins when somebody first looks. */
export function communityOf({ world, country }: Pick<Asking, 'world' | 'country'>): Community {
  // Where beginCommunity has nothing for a country, the place stays empty and the next line
  // refuses, at every call anew.
  world.communities[country] ??= beginCommunity(world, country);
  return world.communities[country] ?? refuse('NOT_OFFERED', { status: 404 });
}

/** Whoever has joined already stays who they are. */
export function join(community: Community, country: IsoCode, user: User, favouriteTags: string[]): Member {
  const known = community.members.get(user._id);
  if (known) return known;
  const member = newMember(user._id, user.name, { avatar: user.avatar ?? '', favouriteTags });
  member.follows.add(officialId(country));
  community.members.set(user._id, member);
  return member;
}

/**
 * `me` stays undefined for guests and for customers who have not joined, so readers have to do
 * without it.
 */
export function look({ world, country, customer }: Asking): Look {
  const community = communityOf({ world, country });
  return { world, community, me: customer && community.members.get(customer.user._id) };
}

export function takePen(asking: Asking): Pen {
  const { me, ...rest } = look(asking);
  if (!me) refuse('COMMUNITY_USER_NOT_FOUND', { status: 404 });
  if (me.isInactive) refuse('USER_PERMISSION_DENIED');
  return { ...rest, me };
}
