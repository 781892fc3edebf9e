import type { ReactNode } from 'react';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

/** One of several questions of a step, after its first and largest one. */
export const TitledBlock = ({ title, children }: { title: string; children: ReactNode }) => (
  <BlockView gap={12}>
    <CText bold role="heading" size={THEME.FONT_SIZE.large}>
      {title}
    </CText>
    {children}
  </BlockView>
);
