/** Calls once when the customer next touches the page: from then on browsers let it sound. */
export function onNextTouch(call: () => void): () => void {
  window.addEventListener('click', call, { once: true, capture: true });
  return () => window.removeEventListener('click', call, { capture: true });
}
