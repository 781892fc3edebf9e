import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { SizedBox } from '../layout/boxes';
import { CText } from '../text/CText';
import { Markdown } from '../text/Markdown';

interface ProgressItemProps {
  step: number | string;
  title: string;
  /** Markdown. */
  description?: string;
}

/** One numbered step; items one under the other join into a line. */
export const ProgressItem = ({ step, title, description }: ProgressItemProps) => (
  <BlockView>
    <BlockView
      absolute
      center
      zIndex={1}
      positionTop={THEME.MARGIN.large}
      round={32}
      backgroundColor={THEME.COLOR.green}
    >
      <CText bold size={16} color={THEME.COLOR.white}>
        {step}
      </CText>
    </BlockView>
    <BlockView
      border={{ left: { width: 1, color: THEME.COLOR.green } }}
      padding={{ left: THEME.MARGIN.colossal }}
      margin={{ left: THEME.MARGIN.medium }}
    >
      <CText
        bold
        size={THEME.FONT_SIZE.medium2}
        color={THEME.PRIMARY_COLOR}
        margin={{ vertical: THEME.MARGIN.small }}
        role="heading"
      >
        {title}
      </CText>
      <SizedBox height={StyleSheet.hairlineWidth} color={THEME.BORDER_COLOR} />
      {description && (
        <BlockView flex margin={{ bottom: THEME.MARGIN.small }}>
          <Markdown text={description} />
        </BlockView>
      )}
    </BlockView>
  </BlockView>
);
