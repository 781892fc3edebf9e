import type { IsoCode } from '../../src/lib/records/common.ts';
import type { CommunityNotification, CommunityReport, PostImage } from '../../src/lib/records/community.ts';

export interface Member {
  /** That of the customer. */
  _id: string;
  name: string;
  avatar: string;
  bio: string;
  isInactive?: boolean;
  isVerified?: boolean;
  medals: string[];
  medalInUse?: string;
  favouriteTags: string[];
  follows: Set<string>;
  /** Whose posts the member does not want to see, and single posts. */
  blocked: Set<string>;
  hidden: Set<string>;
}

/** Something that members like: `crowd` are people whom nobody ever meets. */
interface Liked {
  _id: string;
  authorId: string;
  content: string;
  createdAt: string;
  likes: Set<string>;
  crowd: number;
}

export interface Remark extends Liked {
  mentionIds: string[];
  /** Like a post's comments, the latest first. */
  replies: Remark[];
}

export interface Post extends Liked {
  images: PostImage[];
  tagIds: string[];
  themeId?: string;
  isHelpRequest?: boolean;
  isPinned?: boolean;
  /** The post that this one shares, also once that is gone. */
  sharedId?: string;
  shares: number;
  comments: Remark[];
}

export interface Community {
  members: Map<string, Member>;
  /** The latest first. */
  posts: Post[];
  notifications: (CommunityNotification & { ownerId: string })[];
  reports: (CommunityReport & { by: string })[];
}

export interface CommunityState {
  /** Each begins when somebody first looks; Malaysia has none. */
  communities: Partial<Record<IsoCode, Community>>;
}

export const firstCommunities = (): CommunityState => ({ communities: {} });
