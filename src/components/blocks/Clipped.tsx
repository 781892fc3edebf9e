import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HIT_SLOP } from '@/lib/constants/theme.ts';
import { AnimationHelpers } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

interface Clipping {
  isOpen: boolean;
  /** Around the text, whose own number of lines cuts it: what stands below keeps its place. */
  clip: (children: ReactNode) => ReactNode;
  toggle: ReactNode;
}

/** A text cut to some lines until the customer asks for more. */
function useClipping(height: number, onMore?: () => void): Clipping {
  const { t } = useTranslations();
  const [isOpen, setOpen] = useState(false);
  const press = () => {
    if (onMore) return onMore();
    AnimationHelpers.runLayoutAnimation();
    setOpen(!isOpen);
  };
  return {
    isOpen,
    clip: (children) => <BlockView style={isOpen ? null : { minHeight: height }}>{children}</BlockView>,
    toggle: (
      <Touchable aria-expanded={isOpen} hitSlop={HIT_SLOP.M} onPress={press} style={styles.toggle}>
        <CText bold color={THEME.SECONDARY_COLOR}>
          {t(isOpen ? 'HIDE_PREMIUM_TOOLS_DETAIL' : 'SEE_MORE')}
        </CText>
      </Touchable>
    ),
  };
}

export interface CollapsibleProps {
  header?: string;
  content?: string;
  numberOfLinesDefault?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The toggle stands beside the title. */
export function Collapsible({
  header = 'header',
  content = 'content',
  numberOfLinesDefault = 3,
  containerStyle,
}: CollapsibleProps) {
  const { isOpen, clip, toggle } = useClipping(70);
  return (
    <BlockView padding={{ vertical: 20 }} style={containerStyle}>
      <BlockView row horizontal padding={{ vertical: 15 }}>
        <CText bold flex margin={{ right: 10 }}>
          {header}
        </CText>
        {toggle}
      </BlockView>
      {clip(
        <CText
          lineHeight={20}
          margin={{ left: 10, bottom: 5 }}
          numberOfLines={isOpen ? undefined : numberOfLinesDefault}
        >
          {content}
        </CText>,
      )}
    </BlockView>
  );
}

export interface SeeMoreProps {
  title: string;
  content: string;
  numberOffline?: number;
  /** Leads to the whole text elsewhere; then nothing expands here. */
  navigate?: () => void;
}

/** The toggle stands below the text. */
export function SeeMore({ title, content, numberOffline = 3, navigate }: SeeMoreProps) {
  const { isOpen, clip, toggle } = useClipping(120, navigate);
  return (
    <BlockView>
      {clip(
        <>
          <CText bold>{title}</CText>
          <CText
            size={13}
            color={THEME.COLOR.grey}
            margin={{ top: 6, left: 10 }}
            numberOfLines={isOpen ? undefined : numberOffline}
          >
            {content}
          </CText>
        </>,
      )}
      <BlockView right>{toggle}</BlockView>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  toggle: { minHeight: 24, justifyContent: 'center' },
});
