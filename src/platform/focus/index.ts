import { AccessibilityInfo, type FocusEvent, type Text, TextInput, type View } from 'react-native';

type Node = React.ComponentRef<typeof View>;

/**
 * Leads keyboard and screen reader into `target` and keeps them inside `layer`. What it answers with lets go.
 * On phones the layers hide from the reader what lies beneath them.
 */
export function holdFocus(_layer: Node, target: Node): () => void {
  AccessibilityInfo.sendAccessibilityEvent(target, 'focus');
  return () => {};
}

const SLIDE = 500;
const entered = new WeakMap<object, string>();

/** A screen has come in: the reader begins with its title. Where one comes back to, the phone knows the place. */
export function enterScreen(title: React.ComponentRef<typeof Text>, name: string): (() => void) | undefined {
  const known = entered.get(title);
  if (known !== undefined) {
    // The next step of the same screen.
    if (known !== name) say(name);
    entered.set(title, name);
    return undefined;
  }
  // While it slides in, the system leads the reader elsewhere.
  const timer = setTimeout(() => {
    entered.set(title, name);
    if (!TextInput.State.currentlyFocusedInput()) AccessibilityInfo.sendAccessibilityEvent(title, 'focus');
  }, SLIDE);
  return () => clearTimeout(timer);
}

/** Takes the keyboard to a field, or the reader to a part of the screen. */
export const leadTo = (part: Node, field?: React.ComponentRef<typeof TextInput> | null): void =>
  field ? field.focus() : AccessibilityInfo.sendAccessibilityEvent(part, 'focus');

/** Something urgent has come in: the reader begins there, unless the customer is writing. */
export function callTo(part: Node): void {
  if (!TextInput.State.currentlyFocusedInput()) leadTo(part);
}

/** A busy control can't be pressed for now. Phones know it from `aria-disabled`. */
export const tellLocked = (_control: Node | null, _isLocked: boolean): void => {};

/** Says something that has happened elsewhere on the screen. What comes at once is said one after the other. */
export const say = (words: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true });

/** What lies beside the window, as a page to be turned to, takes no keys. Phones go by `aria-hidden`. */
export const passBy = (_view: Node | null, _isPassedBy: boolean): void => {};

/** Not by a touch or the mouse, after which the focus tells nothing. */
export const isReachedByKeys = (_event: FocusEvent): boolean => true;
