const isRow = (element: Element): boolean =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX);

/** Browsers leave a card where it is as long as its edge can be seen. Whoever gets to it by keys sees all of it. */
export function showInRow(control: Element): void {
  let row = control.parentElement;
  while (row && !isRow(row)) row = row.parentElement;
  if (!row) return;
  const [card, frame] = [control.getBoundingClientRect(), row.getBoundingClientRect()];
  if (card.left >= frame.left && card.right <= frame.right) return;
  row.scrollBy({ left: (card.left + card.right - frame.left - frame.right) / 2 });
}
