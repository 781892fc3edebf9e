/*
 * Adds the puzzle's screens to the app's navigation: their params by declaration merging, their
 * code by loaders that import a screen when called. Both lists must use the same names.
 */
import type { Screens } from '@/lib/navigation';

interface OfChallenge {
  challengeId: string;
}

declare module '@/lib/navigation' {
  interface RouteParams {
    /** `show` opens one of its sheets. */
    PuzzleGame: { entryPoint?: string; show?: 'gifts' | 'missions' } | undefined;
    IntroPagePuzzleGame: undefined;
    QuizGame: OfChallenge;
    PuzzleGameCommunityNewPost: OfChallenge & { entryPoint: 'Birthday' | 'Tutorial' };
    FirstChallengeComplete: OfChallenge;
  }
}

export const puzzleScreens: Screens = {
  PuzzleGame: { load: () => import('./PuzzleGame'), outside: ({ entryPoint }) => ({ entryPoint }) },
  IntroPagePuzzleGame: () => import('./Rules'),
  QuizGame: () => import('./Quiz'),
  PuzzleGameCommunityNewPost: () => import('./NewPost'),
  FirstChallengeComplete: () => import('./FirstChallengeComplete'),
};
