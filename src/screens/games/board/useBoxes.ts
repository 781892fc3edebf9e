import { useEffect, useState } from 'react';
import type { BoardGame, GameBox } from '@/lib/records/games.ts';
import { useGame } from '../shared/game';
import type { Variant } from './variants';

/** In an order that follows from the seed: drawn anew, it stays as it was dealt. */
function shuffled<Item>(items: readonly Item[], seed: number): Item[] {
  const left = [...items];
  let state = seed % 2147483647 || 1;
  return items.map(() => {
    state = (state * 48271) % 2147483647;
    return left.splice(state % left.length, 1)[0] as Item;
  });
}

/** Each box in a picture of the pool; those beyond it keep their own. */
export function deal({ boxes, randomBoxImages }: BoardGame, seed: number): GameBox[] {
  const pictures = shuffled(randomBoxImages, seed);
  return boxes.map((box, index) => ({ ...box, image: pictures[index]?.image || box.image }));
}

const PAUSE = 2000;

/** The boxes on show, which of them asks to be played with, and which is being opened. */
export function useBoxes(board: BoardGame, { isDealt }: Variant, isStill: boolean) {
  const { turns, at, isSignedIn } = useGame();
  /** Since the last answer of the backend: it puts all boxes back. */
  const [played, setPlayed] = useState({ at, round: 0, gone: [] as readonly string[], isCalm: false });
  const now = played.at === at ? played : { at, round: 0, gone: [], isCalm: false };
  const [opened, setOpened] = useState<{ _id: string; turns: number } | null>(null);
  const [drawn, draw] = useState<string>();

  const all = isDealt ? deal(board, Math.floor(at) + now.round) : board.boxes;
  const room = isDealt || !isSignedIn ? all.length : (opened?.turns ?? turns);
  const boxes = all.filter(({ _id }) => !now.gone.includes(_id)).slice(0, room);

  const ids = boxes.map(({ _id }) => _id).join(' ');
  const isCalm = isStill || now.isCalm || !ids;
  useEffect(() => {
    if (isCalm) return undefined;
    const list = ids.split(' ');
    const timer = setInterval(() => draw(list[Math.floor(Math.random() * list.length)]), PAUSE);
    return () => clearInterval(timer);
  }, [ids, isCalm]);

  return {
    boxes,
    active: isCalm ? undefined : drawn,
    opened: opened?._id,
    open(_id: string) {
      setOpened({ _id, turns });
      setPlayed({ ...now, isCalm: true });
    },
    /** Without a gift the box stays. */
    close(_id: string, hasOpened: boolean) {
      setOpened(null);
      const isLeaving = hasOpened && (isDealt || turns - 1 < all.length);
      if (!isLeaving) return;
      const isLast = isDealt && boxes.length === 1;
      setPlayed({
        ...now,
        isCalm: true,
        ...(isLast ? { round: now.round + 1, gone: [] } : { gone: [...now.gone, _id] }),
      });
    },
  };
}
