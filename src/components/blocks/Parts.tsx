import { Children, type ReactNode } from 'react';
import { Boundary } from './Boundary';

/** The parts of a page, each by itself: one that fails, over a strange record say, is left out and takes nothing along. */
export const Parts = ({ children }: { children: ReactNode }) =>
  Children.map(children, (part) => <Boundary>{part}</Boundary>);
