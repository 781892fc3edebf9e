import { Children } from 'react';
import { isTextLarge } from '@/lib/device/device';
import { BlockView, type BlockViewProps } from './BlockView';

interface GridProps extends BlockViewProps {
  /** As many as cells when left out. */
  columns?: number;
}

/** Cells side by side, with `flex: 1`. All are equally wide, also in a last row that isn't full. */
export function Grid({ columns: drawn, gap = 8, children, ...props }: GridProps) {
  const cells = Children.toArray(children);
  const all = drawn ?? cells.length;
  // Half as many where their words need the room.
  const columns = isTextLarge() ? Math.max(1, Math.floor(all / 2)) : all;
  const rows = Array.from({ length: Math.ceil(cells.length / columns) }, (_, row) =>
    Array.from({ length: columns }, (_cell, column) => cells[row * columns + column]),
  );
  return (
    <BlockView gap={gap} {...props}>
      {rows.map((row, index) => (
        <BlockView key={index} row gap={gap}>
          {row.map((cell, column) => (
            <BlockView key={column} row flex>
              {cell}
            </BlockView>
          ))}
        </BlockView>
      ))}
    </BlockView>
  );
}
