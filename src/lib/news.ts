import { say } from '@/platform/focus';

/** How news come in. What one way has told, the others only repeat. */
type Way = 'task' | 'chat' | 'answer' | 'push' | 'notice';

const ECHO = 10_000;
const told = new Map<string, { way: Way; at: number }>();

/** Whether nobody has told of this booking in another way just now. */
export function isNews(way: Way, about: string): boolean {
  const last = told.get(about);
  const at = Date.now();
  if (last && last.way !== way && at - last.at < ECHO) return false;
  told.set(about, { way, at });
  return true;
}

/** Says what has happened by itself, wherever the customer is. Others see it on the screen. */
export function tellNews(way: Way, about: string, words: string): void {
  if (isNews(way, about)) say(words);
}
