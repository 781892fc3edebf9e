import type { ComponentType, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Colors, HIT_SLOP } from '@/lib/constants/theme.ts';
import { THEME } from '@/lib/theme';
import { Spinner } from '../blocks/Spinner';
import { BlockView } from '../layout/BlockView';
import { CText, type CTextProps } from '../text/CText';
import { CTextV2, type CTextV2Props } from '../text/CTextV2';
import { useCovered } from './covered';
import { Touchable, type TouchableProps } from './Touchable';

/** The one green button; the quiet one beside it in sheets; a framed second choice; a third one of words alone. */
export type ButtonType = 'primary' | 'secondary' | 'outline' | 'text';

export interface PrimaryButtonProps<LabelProps = Partial<CTextProps>> {
  title?: string;
  /** When it returns a promise, the button locks and shows a spinner until the outcome. */
  onPress?: TouchableProps['onPress'];
  /** For work that the caller follows itself. */
  busy?: boolean;
  disabled?: boolean;
  /** Sends the form around it, or leads to what is missing there. */
  isSubmit?: boolean;
  type?: ButtonType;
  color?: string;
  titleColor?: string;
  colorDisabled?: string;
  colorTitleDisabled?: string;
  left?: ReactNode;
  right?: ReactNode;
  flex?: number;
  style?: StyleProp<ViewStyle>;
  titleProps?: LabelProps;
  buttonProps?: Partial<TouchableProps>;
  testID?: string;
}

interface Paint {
  ground: string;
  label: string;
  frame?: string;
}

interface ButtonLook<LabelProps> {
  paint: Record<ButtonType | 'disabled', Paint>;
  radius: number;
  paddingVertical: number;
  sideMargin: number;
  Label: ComponentType<LabelProps & { color: string; title?: string }>;
}

const quiet = { outline: { ground: THEME.COLOR.white, label: THEME.COLOR.black, frame: THEME.BORDER_LIGTH_GRAY } };
const OFF_WORDS = { ground: THEME.COLOR.transparent, label: THEME.COLOR.grey };
const bare = { text: { ground: THEME.COLOR.transparent, label: THEME.COLOR.black } };

/** Keeps its place beneath the loading overlay, so that the label stays where it is. */
const BusyMark = ({ color }: { color: string }) => (
  <BlockView aria-hidden style={[styles.spinner, useCovered() && styles.unseen]}>
    <Spinner size="small" color={color} />
  </BlockView>
);

function createButton<LabelProps extends object>({ paint, Label, ...look }: ButtonLook<LabelProps>) {
  return function Button({
    title,
    onPress,
    busy,
    disabled = false,
    isSubmit,
    type = 'primary',
    color = paint.primary.ground,
    titleColor = paint.primary.label,
    colorDisabled = paint.disabled.ground,
    colorTitleDisabled = paint.disabled.label,
    left,
    right,
    flex,
    style,
    titleProps,
    buttonProps,
    testID,
  }: PrimaryButtonProps<LabelProps>) {
    const normal = type === 'primary' ? { ground: color, label: titleColor } : paint[type];
    const off = type === 'text' ? OFF_WORDS : { ground: colorDisabled, label: colorTitleDisabled };
    const { ground, label, frame }: Paint = disabled ? off : normal;
    return (
      <Touchable
        onPress={onPress}
        busy={busy}
        disabled={disabled}
        isSubmit={isSubmit}
        testID={testID}
        style={[
          styles.button,
          { paddingVertical: look.paddingVertical, borderRadius: look.radius },
          flex ? { flex } : null,
          style,
          { backgroundColor: ground },
          frame ? { borderColor: frame } : null,
        ]}
        {...buttonProps}
      >
        {({ isBusy }) => (
          <>
            {left && <BlockView margin={{ right: look.sideMargin }}>{left}</BlockView>}
            <Label {...(titleProps as LabelProps)} color={label} title={title} />
            {isBusy && <BusyMark color={label} />}
            {right && !isBusy && <BlockView margin={{ left: look.sideMargin }}>{right}</BlockView>}
          </>
        )}
      </Touchable>
    );
  };
}

// Every button has a frame, most of them an unseen one, so that all have one size. The labels' negative margins make
// up for it and for their generous line height: 56 points in all.
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  label: { flexShrink: 1, marginVertical: -3 },
  labelV2: { marginVertical: -1 },
  header: {
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingVertical: THEME.MARGIN.small2,
    borderRadius: THEME.BORDER_RADIUS_MEDIUM,
  },
  spinner: { marginLeft: THEME.MARGIN.small2, marginVertical: -2 },
  unseen: { opacity: 0 },
});

/** The wide button of the first generation; one green one a screen. */
export const PrimaryButton = createButton<Partial<CTextProps>>({
  paint: {
    primary: { ground: THEME.SECONDARY_COLOR, label: THEME.COLOR.white },
    secondary: { ground: THEME.BORDER_COLOR, label: THEME.SECONDARY_COLOR },
    disabled: { ground: THEME.BORDER_LIGTH_GRAY, label: THEME.COLOR.white },
    ...quiet,
    ...bare,
  },
  paddingVertical: 18,
  radius: 15,
  sideMargin: THEME.MARGIN.small2,
  Label: ({ title, color, ...props }) => (
    <CText bold center size={16} color={color} style={styles.label} {...props}>
      {title}
    </CText>
  ),
});

/** Its twin for the second generation: a rose pill. */
export const PrimaryButtonV2 = createButton<Partial<CTextV2Props>>({
  paint: {
    primary: { ground: Colors.secondary, label: Colors.white },
    secondary: { ground: Colors.gray07, label: Colors.secondary },
    disabled: { ground: Colors.gray06, label: Colors.white },
    ...quiet,
    ...bare,
  },
  paddingVertical: 16,
  radius: 60,
  sideMargin: 0,
  Label: ({ title, color, ...props }) => (
    <BlockView flex center>
      <CTextV2 bold center size={16} color={color} padding={{ horizontal: 10 }} style={styles.labelV2} {...props}>
        {title}
      </CTextV2>
    </BlockView>
  ),
});

/** Small action in a header. */
export const ButtonHeader = (
  props: Pick<PrimaryButtonProps, 'title' | 'disabled' | 'isSubmit' | 'onPress' | 'testID'>,
) => (
  <PrimaryButton
    {...props}
    style={styles.header}
    titleProps={{ size: THEME.FONT_SIZE.medium }}
    buttonProps={{ hitSlop: HIT_SLOP.S }}
  />
);
