export interface BackKeyOptions {
  /** Whether Escape on a keyboard counts as well. */
  escape?: boolean;
}

interface Entry extends BackKeyOptions {
  handler: () => boolean;
}

const entries: Entry[] = [];
const ask = (asked: readonly Entry[]): boolean => asked.toReversed().some(({ handler }) => handler());

// Screens have no addresses, so the browser's back would leave the page. One entry of the history stands in front of it:
// going back uses it up, tells us so, and is put there again.
const GUARD = 'back-key';
const isGuarded = (): boolean => window.history.state === GUARD;
const guard = (): void => {
  if (entries.length > 0 && !isGuarded()) window.history.pushState(GUARD, '');
};

window.addEventListener('popstate', () => {
  if (isGuarded()) return;
  if (ask(entries)) guard();
  else {
    // Nobody wants the key, so the page is left. Where nothing lies before it, the next touch puts the guard back.
    window.addEventListener('pointerdown', guard, { once: true });
    window.history.back();
  }
});

// On the way down: text fields keep their keys to themselves.
window.addEventListener(
  'keydown',
  (event) => {
    if (event.key !== 'Escape' || event.isComposing) return;
    if (ask(entries.filter(({ escape }) => escape))) event.preventDefault();
  },
  true,
);

/** Asked newest first when the back key is pressed, until a handler answers true. Answers with what takes it away. */
export function onBackKey(handler: () => boolean, options: BackKeyOptions = {}): () => void {
  const entry: Entry = { ...options, handler };
  entries.push(entry);
  guard();
  return () => {
    const index = entries.indexOf(entry);
    if (index >= 0) entries.splice(index, 1);
  };
}
