import type { ReactNode } from 'react';
import { Boundary } from '../blocks/Boundary';
import { NotFresh } from './NotFresh';

const failed = (retry: () => void) => <NotFresh text="STATE.FAILED_TITLE" onRetry={retry} />;

/** Around each row of a list: one that fails, over a strange record say, takes no other with it. */
export const Fence = ({ children }: { children: ReactNode }) => <Boundary fallback={failed}>{children}</Boundary>;
