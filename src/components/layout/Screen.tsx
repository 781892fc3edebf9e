import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { isTextLarge } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { onKeyboard } from '@/platform/keyboard';
import { KeyboardAware } from '../inputs/KeyboardAware';
import { AboveKeyboard } from './AboveKeyboard';
import { BlockView, useInsets } from './BlockView';
import { BottomView } from './boxes';
import { ScreenHeader, type ScreenHeaderProps } from './ScreenHeader';

export interface ScreenFrameProps extends ScreenHeaderProps {
  children?: ReactNode;
  /** Between header and content, as wide as the screen. It stays while the content scrolls. */
  notice?: ReactNode;
  /** What stands in the bar at the lower edge: the one green button as a rule. */
  footer?: ReactNode;
  /** A bar of its own in place of the usual one: the price bar, two actions. */
  bar?: ReactNode;
  /** False for screens whose content scrolls itself, as lists do, or not at all. */
  scroll?: boolean;
  backgroundColor?: string;
  contentStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** In large text there is no room for a bar between a phone's keyboard and the field that is written in. */
function useMakesRoom(): boolean {
  const [isWriting, setWriting] = useState(false);
  useEffect(() => (isTextLarge() ? onKeyboard(setWriting) : undefined), []);
  return isWriting;
}

/** The frame of a screen: header, content on the grid, bar; clear of notch, home bar and keyboard. */
export function Screen({
  children,
  notice,
  footer,
  bar,
  scroll = true,
  backgroundColor = THEME.COLOR.white,
  contentStyle,
  testID,
  ...header
}: ScreenFrameProps) {
  const { bottom } = useInsets();
  const hasBar = Boolean(footer || bar);
  const makesRoom = useMakesRoom();
  const room = { paddingBottom: THEME.MARGIN.large2 + (hasBar ? 0 : bottom) };
  return (
    <BlockView flex role="main" inset="top" backgroundColor={backgroundColor} testID={testID}>
      <ScreenHeader {...header} />
      {notice}
      {/* A bar's button has no padding of its own above the home bar. */}
      <AboveKeyboard gap={bottom && THEME.MARGIN.medium} enabled={hasBar} style={styles.fill}>
        {scroll ? (
          <KeyboardAware style={styles.fill} contentContainerStyle={[styles.content, room, contentStyle]}>
            {children}
          </KeyboardAware>
        ) : (
          <BlockView flex style={contentStyle}>
            {children}
          </BlockView>
        )}
        <BlockView style={makesRoom && styles.aside}>{bar ?? (footer && <BottomView>{footer}</BottomView>)}</BlockView>
      </AboveKeyboard>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  aside: { display: 'none' },
  content: { flexGrow: 1, paddingHorizontal: THEME.MARGIN.medium2, paddingTop: THEME.MARGIN.large2 },
});
