import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';

type Node = React.ComponentRef<typeof View>;

const places = new WeakMap<Element, number>();

/** Before the first row that comes after it, among those that have found their place. */
function place(row: HTMLElement, index: number): void {
  places.set(row, index);
  const { parentElement: list } = row;
  const isAfter = (other: Element) =>
    Number(places.get(other)) > index && String(places.get(other)) === (other as HTMLElement).dataset.index;
  const next = [...(list?.children ?? [])].find(isAfter) ?? null;
  if (!list || row.nextElementSibling === next) return;
  // The newer way leaves the focus where it is.
  if (list.moveBefore) list.moveBefore(row, next);
  else list.insertBefore(row, next);
}

interface ListRowProps extends ViewProps {
  index: number;
  ref?: Ref<Node>;
}

/** A long list draws a row wherever one has become free. Readers and the Tab key go by the page: it keeps their order. */
export function ListRow({ index, ref, ...props }: ListRowProps) {
  const row = useRef<Node>(null);
  useImperativeHandle(ref, () => row.current as Node);
  useLayoutEffect(() => place(row.current as unknown as HTMLElement, index), [index]);
  return <View {...props} {...{ dataSet: { index } }} ref={row} />;
}
