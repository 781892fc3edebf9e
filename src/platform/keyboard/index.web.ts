/** Lower than the page is on any phone without a keyboard. */
const LOW_PAGE = 450;

/** Browsers don't report a phone's keyboard. It is open where somebody writes on a page that has become this low. */
export function onKeyboard(listener: (isOpen: boolean) => void): () => void {
  const check = () => {
    const isWriting = document.activeElement?.matches('input, textarea') ?? false;
    listener(isWriting && window.innerHeight < LOW_PAGE);
  };
  const events = ['resize', 'focusin', 'focusout'];
  for (const name of events) window.addEventListener(name, check);
  return () => {
    for (const name of events) window.removeEventListener(name, check);
  };
}
