import type { ReactNode } from 'react';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

interface QuestionProps {
  title: string;
  /** It stands for the whole step. */
  isFirst?: boolean;
  children: ReactNode;
}

/** Something that a booking step asks, over its answers. */
export const Question = ({ title, isFirst = false, children }: QuestionProps) => (
  <BlockView gap={isFirst ? THEME.MARGIN.medium2 : THEME.MARGIN.small3}>
    <CText bold role="heading" size={isFirst ? THEME.FONT_SIZE.big : THEME.FONT_SIZE.large}>
      {title}
    </CText>
    {children}
  </BlockView>
);
