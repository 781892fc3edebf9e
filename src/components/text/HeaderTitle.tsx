import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { CText } from './CText';

export const HeaderTitle = ({ title, subTitle }: { title?: string; subTitle?: string }) => (
  <BlockView margin={{ top: 24 }}>
    <CText bold size={THEME.FONT_SIZE.large} role="heading">
      {title}
    </CText>
    <CText size={THEME.FONT_SIZE.medium} margin={{ top: 10 }}>
      {subTitle}
    </CText>
  </BlockView>
);
