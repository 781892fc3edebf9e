export type Topic = 'tips' | 'questions' | 'thanks' | 'homes';

/** What people write about a topic: each beginning fits each thing said, and that each end. Some say no more. */
export interface Phrases {
  begin: string[];
  say: string[];
  end: string[];
  /** What others write below. */
  answers: string[];
}

export interface Talk extends Record<Topic, Phrases> {
  /** People are called by one of each. */
  families: string[];
  names: string[];
  /** Given name first. */
  isGivenFirst?: boolean;
  bios: string[];
  /** Asks the company for help. */
  help: string[];
  helpAnswer: string;
  /** Short enough to stand on a picture. */
  themed: string[];
  /** One that is read by everybody, and long. */
  pinned: string;
  news: string[];
  shares: string[];
  replies: string[];
}
