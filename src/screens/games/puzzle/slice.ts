import type { PostTheme } from '@/lib/records/community.ts';
import { slice } from '@/state/slice';

/** What the customer writes for a challenge. It stays until the challenge is solved. */
export interface ChallengePost {
  content: string;
  postTheme?: PostTheme;
  /** It is in the community: from now on only the challenge is tried again. */
  postId?: string;
}

interface PuzzleState {
  /** By the campaign and its challenge. */
  posts: Readonly<Record<string, ChallengePost>>;
}

declare module '@/state/slice' {
  interface RootState {
    puzzleGame?: PuzzleState;
  }
}

export const puzzleGame = slice('puzzleGame', { of: 'customer', saved: true }, { posts: {} }, { setPosts: 'posts' });
