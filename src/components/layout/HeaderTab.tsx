import type { ReactNode } from 'react';
import { THEME } from '@/lib/theme';
import { CText } from '../text/CText';
import { BlockView } from './BlockView';

/** What stands above the content of a tab: its name, and one way on at most. */
export const HeaderTab = ({ title, action }: { title: string; action?: ReactNode }) => (
  <BlockView
    sideBySide
    jBetween
    inset="top"
    backgroundColor={THEME.COLOR.white}
    padding={{ horizontal: THEME.MARGIN.medium2 }}
  >
    <BlockView vertical flexShrink style={{ minHeight: 52 }}>
      <CText bold role="heading" aria-level={1} size={24} numberOfLines={1}>
        {title}
      </CText>
    </BlockView>
    {action}
  </BlockView>
);
