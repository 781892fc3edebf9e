import type { FocusEvent, Text, TextInput, View } from 'react-native';
import { pressWithKeys } from './pressKeys';
import { showInRow } from './showInRow';

type Node = React.ComponentRef<typeof View>;

interface Hold {
  layer: HTMLElement;
  target: HTMLElement;
  returnTo: EventTarget | null;
}

const holds: Hold[] = [];
let blocked: Element[] = [];

/** Browsers draw it for those who came by keys. */
const hasRing = (target: unknown): boolean => target instanceof HTMLElement && target.matches(':focus-visible');

/** Where one was on each screen and in each panel: the control, and what it stands in. */
const places = new WeakMap<Element, readonly Element[]>();
let title: HTMLElement | undefined;
/** It is there before it speaks: readers may pass over what comes in with its words. */
const voice = globalThis.document?.createElement('div');
if (voice) {
  voice.setAttribute('role', 'status');
  // Only what is new, not all that was said before.
  voice.setAttribute('aria-atomic', 'false');
  voice.style.cssText = 'position: fixed; top: 0; width: 1px; height: 1px; overflow: hidden; color: transparent';
  document.body.append(voice);
}

const groundOf = (element: Element | undefined) => element?.closest('main, [role=dialog]');

const isThere = (element: Element | null | undefined): boolean =>
  Boolean(element && element !== document.body && !element.closest('[inert]') && element.checkVisibility());

/** Somewhere to read, not to press. */
function focusWords(words: HTMLElement): void {
  words.tabIndex = -1;
  words.style.outline = 'none';
  words.focus({ preventScroll: true });
}

/** Who has lost the focus goes on where they were. If that has gone, with its message or the heading nearest to it. */
function findFocus(): void {
  const start = holds.at(-1)?.target ?? title;
  const ground = groundOf(start);
  if (!start || !ground || isThere(document.activeElement)) return;
  const [control, ...around] = places.get(ground) ?? [];
  if (control && isThere(control)) return (control as HTMLElement).focus({ preventScroll: true });
  const headings = around
    .filter(isThere)
    .flatMap((part) =>
      part.matches('article') ? [part as HTMLElement] : [...part.querySelectorAll<HTMLElement>('h1, h2, h3')],
    );
  focusWords(headings.find(isThere) ?? start);
}

/** By then the screen before has left. */
const GONE = 600;

/** A screen has come in, or back. */
export function enterScreen(titleView: React.ComponentRef<typeof Text>, name: string): undefined {
  title = titleView as unknown as HTMLElement;
  document.title = name;
  // What was said belongs to the screen before.
  voice?.replaceChildren();
  findFocus();
  const control = document.activeElement;
  if (control === title || control?.matches('[role=tab]')) return;
  // Whoever stays on "Next" hears where that has led.
  setTimeout(() => {
    const isOn = isThere(control) && control === document.activeElement;
    // A field that is named like its screen has told it.
    if (isOn && control?.getAttribute('aria-label') !== name && document.title === name) say(name);
  }, GONE);
}

/** Takes the keyboard to a field, or else to the first control in a part of the screen. */
export function leadTo(part: Node, field?: React.ComponentRef<typeof TextInput> | null): void {
  const place = part as unknown as HTMLElement;
  const control = field ?? place.querySelector('a, button, input, textarea, [tabindex="0"]');
  if (control) (control as HTMLElement).focus({ preventScroll: true });
  else focusWords(place);
}

/** Something urgent has come in: the keys and the reader begin there, unless the customer is writing. */
export function callTo(part: Node): void {
  if (!document.activeElement?.matches('input, textarea')) leadTo(part);
}

/** A busy control can't be pressed for now. Were it `disabled`, it would lose the focus. */
export function tellLocked(view: Node | null, isLocked: boolean): void {
  const control = view as unknown as HTMLElement | null;
  if (isLocked) control?.setAttribute('aria-disabled', 'true');
  else control?.removeAttribute('aria-disabled');
}

const HEARD = 10_000;

/** Says something that has happened elsewhere on the screen. What comes at once is said one after the other. */
export function say(words: string): void {
  if (!voice) return;
  const line = document.createElement('p');
  line.textContent = words;
  voice.append(line);
  setTimeout(() => line.remove(), HEARD);
}

// Code that puts a phone's keyboard away takes the focus from the field. Whoever typed there goes on there.
let lastFocused: EventTarget | null = null;
if (globalThis.document) {
  document.addEventListener('focusin', (event) => {
    const target = event.target as Element;
    lastFocused = target;
    const ground = groundOf(target);
    const path = event.composedPath() as Element[];
    // Back in a field, a phone's browser would open its keyboard.
    if (ground && !target.matches('input, textarea')) places.set(ground, path.slice(0, path.indexOf(ground) + 1));
    if (hasRing(target)) showInRow(target);
  });
  // What was pressed may go when its work is done, long after the question about it.
  new MutationObserver(() => {
    if (lastFocused && !(lastFocused as Element).isConnected) findFocus();
  }).observe(document, { childList: true, subtree: true });
  pressWithKeys(document);
}
const focused = () => (document.activeElement === document.body ? lastFocused : document.activeElement);

// Notices speak up whatever is open.
const isNotice = (element: Element): boolean => element.matches('[role=status], [role=alert], script, style');

/** Everything beside the newest layer takes neither keys nor touches, and readers pass it by. */
function block(): void {
  for (const element of blocked) element.removeAttribute('inert');
  blocked = [];
  const newest = holds.at(-1)?.layer;
  for (let node = newest; node?.parentElement && node !== document.body; node = node.parentElement) {
    for (const sibling of node.parentElement.children) {
      if (sibling === node || isNotice(sibling)) continue;
      sibling.setAttribute('inert', '');
      blocked.push(sibling);
    }
  }
}

/** Leads keyboard and screen reader into `target` and keeps them inside `layer`. What it answers with lets go. */
export function holdFocus(layerView: Node, targetView: Node): () => void {
  const layer = layerView as unknown as HTMLElement;
  const target = targetView as unknown as HTMLElement;
  const hold: Hold = { layer, target, returnTo: focused() };
  holds.push(hold);
  // It takes the focus for its content; a ring around all of it tells nothing.
  target.style.outline = 'none';
  block();
  if (!layer.contains(document.activeElement)) target.focus({ preventScroll: true });

  return () => {
    const index = holds.indexOf(hold);
    if (index < 0) return;
    holds.splice(index, 1);
    block();
    // What was opened from here and is still there must not come back to what is gone.
    for (const later of holds.slice(index))
      if (layer.contains(later.returnTo as Element | null)) later.returnTo = hold.returnTo;
    if (index === holds.length && hold.returnTo instanceof HTMLElement) hold.returnTo.focus({ preventScroll: true });
    // Its opener may have gone, and the layer is on its way.
    if (layer.contains(document.activeElement)) (document.activeElement as HTMLElement).blur();
    findFocus();
  };
}

/** What lies beside the window, as a page to be turned to, takes no keys. */
export const passBy = (view: Node | null, isPassedBy: boolean): void =>
  void (view as unknown as HTMLElement | null)?.toggleAttribute('inert', isPassedBy);

/** Not by a touch or the mouse, after which the focus tells nothing. */
export const isReachedByKeys = ({ target }: FocusEvent): boolean => hasRing(target);
