import { AccessibilityInfo, type FocusEvent, type View } from 'react-native';

type Node = React.ComponentRef<typeof View>;

/**
 * Leads keyboard and screen reader into `target` and keeps them inside `layer`. What it answers with lets go.
 * On phones the layers hide from the reader what lies beneath them.
 */
export function holdFocus(_layer: Node, target: Node): () => void {
  AccessibilityInfo.sendAccessibilityEvent(target, 'focus');
  return () => {};
}

/** What lies beside the window, as a page to be turned to, takes no keys. Phones go by `aria-hidden`. */
export const passBy = (_view: Node | null, _isPassedBy: boolean): void => {};

/** Not by a touch or the mouse, after which the focus tells nothing. */
export const isReachedByKeys = (_event: FocusEvent): boolean => true;
