import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { isTextLarge } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { BlockView, type BlockViewProps, useInsets } from './BlockView';
import { useBarLayout } from './bars';

interface ConditionViewProps {
  condition: unknown;
  viewTrue?: ReactNode;
  viewFalse?: ReactNode;
}
export const ConditionView = ({ condition, viewTrue, viewFalse }: ConditionViewProps): ReactNode =>
  (condition ? viewTrue : viewFalse) ?? null;

/** The bar at a screen's lower edge, clear of the home bar. */
export function BottomView(props: BlockViewProps) {
  const { bottom } = useInsets();
  const onLayout = useBarLayout();
  return (
    <BlockView
      onLayout={onLayout}
      padding={{ horizontal: 16, top: 16, bottom: bottom || 16 }}
      backgroundColor={THEME.COLOR.white}
      border={{ top: { width: 1, color: THEME.BORDER_COLOR } }}
      {...props}
    />
  );
}

interface SizedBoxProps {
  width?: ViewStyle['width'];
  height?: ViewStyle['height'];
  color?: string;
  opacity?: number;
  margin?: BlockViewProps['margin'];
  style?: StyleProp<ViewStyle>;
}
/** A gap, or a thin bar of colour. */
export const SizedBox = ({ width, height, color, opacity, margin, style }: SizedBoxProps) => (
  <BlockView margin={margin} style={[{ width, height, backgroundColor: color, opacity }, style]} />
);

/** Parts what is `sideBySide`. */
export const Divider = ({ height, margin }: Pick<BlockViewProps, 'height' | 'margin'>) =>
  isTextLarge() ? (
    <BlockView height={1} backgroundColor={THEME.BORDER_COLOR} />
  ) : (
    <BlockView width={1} height={height} margin={margin} backgroundColor={THEME.BORDER_COLOR} />
  );

/** White paper to read. */
export const Card = ({ style, ...props }: ComponentProps<typeof View>) => (
  <View {...props} style={[styles.card, style]} />
);

interface ContainerProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}
export const Container = ({ children, style, containerStyle }: ContainerProps) => (
  <SafeAreaView style={[styles.fill, containerStyle]}>
    <View style={[styles.fill, styles.content, style]}>{children}</View>
  </SafeAreaView>
);

/** The card of something alive: a task, a person, the customer's own things. */
export const cardStyle = {
  borderWidth: 1,
  borderColor: THEME.BORDER_COLOR,
  borderRadius: THEME.BORDER_RADIUS_MEDIUM,
  backgroundColor: THEME.COLOR.white,
} as const;

/** Of what can be chosen, on its own or beside others. */
export const choiceStyle = {
  borderWidth: 1,
  borderColor: THEME.BORDER_COLOR,
  borderRadius: THEME.BORDER_RADIUS_MS,
  backgroundColor: THEME.COLOR.white,
} as const;

/** Once it is chosen. Where nothing may move, the padding gives up the point that the frame is wider. */
export const chosenStyle = {
  borderWidth: 2,
  borderColor: THEME.PRIMARY_COLOR,
  backgroundColor: THEME.COLOR.lightOrange2,
} as const;

/** A picture of something used, finished or not available yet. iPhones and old Androids draw no grayscale. */
export const inactiveStyle = { filter: 'grayscale(1)', opacity: 0.6 } as const;

const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    padding: THEME.MARGIN.large,
    backgroundColor: THEME.COLOR.white,
    borderRadius: 8,
  },
  fill: { flex: 1 },
  content: { padding: THEME.PADDING_CONTENT, backgroundColor: THEME.BG_COLOR },
});
