import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { IconName } from '@/lib/built/icons';
import { THEME } from '@/lib/theme';
import { Icon } from '../images/Icon';
import { BlockView, type BlockViewProps } from '../layout/BlockView';
import { CText } from '../text/CText';

const LOOKS = {
  hint: { icon: 'info', color: THEME.PRIMARY_COLOR, ground: THEME.COLOR.lightOrange2 },
  warning: { icon: 'icWarning', color: THEME.COLOR.orange3, ground: THEME.COLOR.yellow1 },
} satisfies Record<string, { icon: IconName; color: string; ground: string }>;

interface NoteProps extends BlockViewProps {
  look?: keyof typeof LOOKS;
  /** Without it nothing shows. */
  content?: string;
  ComponentFooter?: ReactNode;
  testID?: string;
}

/** Something that the customer should know, in a box of its own. */
export function Note({ look = 'hint', content, ComponentFooter, testID, style, ...box }: NoteProps) {
  if (!content) return null;
  const { icon, color, ground } = LOOKS[look];
  return (
    <BlockView {...box} style={[styles.box, { borderColor: color, backgroundColor: ground }, style]}>
      <BlockView row horizontal gap={THEME.MARGIN.small3}>
        <Icon name={icon} size={24} color={color} />
        <CText flex testID={testID}>
          {content}
        </CText>
      </BlockView>
      {ComponentFooter}
    </BlockView>
  );
}

/** The same where something is wrong, or waits for the customer. */
export const CustomWarning = (props: Omit<NoteProps, 'look'>) => <Note {...props} look="warning" />;

const styles = StyleSheet.create({
  box: {
    gap: THEME.MARGIN.small3,
    padding: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderRadius: THEME.BORDER_RADIUS,
  },
});
