/*
 * Turns the plain `isVisible` of `BottomPanel` into a sheet that its owner opens and closes by
 * calls. `Sheet` holds that state for both looks, draws title and buttons around the children, and
 * takes colours, margins and components from `SHEET_LOOKS`. The handle, the buttons and the
 * panel's own `onLeave` all close it through `dismiss`, which starts the slide down and sets
 * `onClose` aside. `finish` runs that once the panel is gone, or earlier if the sheet is presented
 * again.
 */
import { type ComponentType, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Colors } from '@/lib/constants/theme.ts';
import type { AlertAction, AlertConfig, SheetSettings } from '@/lib/dialogs/holders';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PrimaryButton, PrimaryButtonV2 } from '../buttons/PrimaryButton';
import { BlockView, useInsets } from '../layout/BlockView';
import { CText, type CTextProps } from '../text/CText';
import { CTextV2 } from '../text/CTextV2';
import { BottomPanel } from './BottomPanel';

/**
 * `close` and `dismiss` are the same function. Calls can be repeated: `present` on an open sheet
 * and `dismiss` on a closed one leave it as it is.
 */
export interface SheetHandle {
  present(): void;
  dismiss(): void;
  close(): void;
}

export interface BottomModalProps extends SheetSettings {
  modalRef: Ref<SheetHandle>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /**
   * Needs a `title`: without one the whole header is left out.
   */
  subTitle?: string;
  subTitleStyle?: StyleProp<TextStyle>;
  testIDs?: AlertConfig['testIDs'];
  children?: ReactNode;
  actions?: AlertAction[];
  isColumnButton?: boolean;
  isDisabledBackdropPress?: boolean;
  /**
   * A colour that wins over the one in `backgroundStyle`.
   */
  backgroundContainer?: string;
  /** 0 when the sheet opens, -1 when it closes. */
  onChange?: (index: number) => void;
  /** Runs once each time the sheet has left. */
  onClose?: () => void;
  /** Off for content with a list of its own. */
  scrolls?: boolean;
  avoidsKeyboard?: boolean;
}

/**
 * The props that both text components are given here, so that one piece of JSX can draw either.
 */
type Words = ComponentType<Pick<CTextProps, 'bold' | 'center' | 'size' | 'role' | 'style' | 'testID' | 'children'>>;

/** What the two generations of sheets differ in. */
export const SHEET_LOOKS = {
  first: {
    Words: CText as Words,
    Button: PrimaryButton,
    color: THEME.COLOR.black as string,
    title: { marginTop: 12 },
    subTitle: { marginTop: 4 },
    messageTop: 20,
    actionsTop: 32,
    takesButtonProps: true,
    dismissesKeyboard: true,
  },
  second: {
    Words: CTextV2 as Words,
    Button: PrimaryButtonV2 as typeof PrimaryButton,
    color: Colors.gray01 as string,
    title: { marginTop: 8, marginBottom: 8 },
    subTitle: { marginTop: 8 },
    messageTop: 8,
    actionsTop: 15,
    takesButtonProps: false,
    dismissesKeyboard: false,
  },
};
export type SheetLook = keyof typeof SHEET_LOOKS;

function Sheet({
  look,
  containerStyle,
  ...props
}: BottomModalProps & { look: SheetLook; containerStyle?: StyleProp<ViewStyle> }) {
  const { Words, title: titleLook, subTitle: subTitleLook, color } = SHEET_LOOKS[look];
  const { modalRef, title, subTitle, testIDs, actions, backgroundComponent: Background } = props;
  const { bottom } = useInsets();
  const [isVisible, setVisible] = useState(false);
  // A ref beside the state, since two calls can come before the next render: the second `dismiss`
  // must already see the first.
  const isOpen = useRef(false);
  // The owner of a dismissal that is still under way.
  const leaving = useRef<(() => void) | undefined>(undefined);
  // Cleared before the call, so an `onClose` that presents this sheet again isn't run a second
  // time.
  const finish = () => {
    const onClose = leaving.current;
    leaving.current = undefined;
    onClose?.();
  };

  const move = (opens: boolean) => {
    isOpen.current = opens;
    setVisible(opens);
    props.onChange?.(opens ? 0 : -1);
  };
  // Keeps the `onClose` of this moment: the owner may pass another before the slide down has
  // ended, as the alerts do with a new config.
  const dismiss = () => {
    if (!isOpen.current) return;
    leaving.current = props.onClose;
    move(false);
  };
  // A sheet called back while leaving doesn't get to `onGone`, so the former owner's `onClose`
  // runs here first.
  const present = () => {
    finish();
    if (!isOpen.current) move(true);
  };
  // Without a dependency list the handle is renewed with each render, so `dismiss` reads the
  // latest props.
  useImperativeHandle(modalRef, () => ({ present, dismiss, close: dismiss }));

  // Dismisses first, so that an action may present the sheet anew: `isOpen` is already false, and
  // `present` opens it again. The other way round the new dialog would be closed at once.
  const press = (action: AlertAction) => {
    dismiss();
    action.onPress?.();
  };

  return (
    <BottomPanel
      isSheet
      isVisible={isVisible}
      label={title}
      isLocked={props.isDisabledBackdropPress}
      onLeave={(way) => {
        // The owner hears of the tap before the sheet starts to leave; a locked panel doesn't
        // report one.
        if (way === 'outside') props.onBackdropPress?.();
        dismiss();
      }}
      onGone={finish}
      height={props.contentHeight}
      scrolls={props.scrolls}
      avoidsKeyboard={props.avoidsKeyboard}
      style={[props.backgroundStyle, props.backgroundContainer ? { backgroundColor: props.backgroundContainer } : null]}
      handleStyle={props.handleIndicatorStyle}
      background={Background ? <Background style={StyleSheet.absoluteFill} /> : null}
      header={
        title ? (
          <BlockView padding={{ horizontal: THEME.MARGIN.medium2 }}>
            <Words
              bold
              center
              role="heading"
              aria-level={1}
              size={THEME.FONT_SIZE.large2}
              style={[{ color }, titleLook, props.titleStyle]}
              testID={testIDs?.title}
            >
              {title}
            </Words>
            {subTitle ? (
              <Words
                center
                size={THEME.FONT_SIZE.medium2}
                style={[subTitleLook, props.subTitleStyle]}
                testID={testIDs?.subTitle}
              >
                {subTitle}
              </Words>
            ) : null}
          </BlockView>
        ) : null
      }
      footer={
        <>
          {actions?.length ? (
            <SheetActions look={look} actions={actions} isColumn={props.isColumnButton} onPress={press} />
          ) : null}
          {bottom ? null : <BlockView height={THEME.MARGIN.medium2} />}
        </>
      }
    >
      <BlockView style={containerStyle}>{props.children}</BlockView>
    </BottomPanel>
  );
}

interface SheetActionsProps {
  look: SheetLook;
  actions: AlertAction[];
  isColumn?: boolean;
  onPress: (action: AlertAction) => void;
}

function SheetActions({ look, actions, isColumn, onPress }: SheetActionsProps) {
  const { t, locale } = useTranslations();
  // An action's `props` count only in the first look. Spread after title, type and style they can
  // replace these, but not `onPress`, which comes later.
  const { Button, actionsTop, takesButtonProps } = SHEET_LOOKS[look];
  return (
    <BlockView row={!isColumn} margin={{ horizontal: THEME.MARGIN.medium2, top: actionsTop }} gap={16}>
      {actions.map((action, index) => (
        <Button
          // biome-ignore lint/suspicious/noArrayIndexKey: the list is replaced as a whole
          key={index}
          title={typeof action.text === 'function' ? action.text(t, locale) : action.text}
          type={action.style === 'cancel' ? 'secondary' : 'primary'}
          disabled={action.disable}
          testID={action.testID}
          style={isColumn ? null : styles.share}
          {...(takesButtonProps ? action.props : null)}
          onPress={() => onPress(action)}
        />
      ))}
    </BlockView>
  );
}

/**
 * Buttons in a row get equal parts of its width; in a column this is left off.
 */
const styles = StyleSheet.create({ share: { flex: 1 } });

/** A sheet that any screen may have; its owner opens it through `modalRef`. */
export const BottomModal = (props: BottomModalProps) => <Sheet look="first" {...props} />;

/** The same for screens of the second generation. */
export const BottomModalV2 = (props: BottomModalProps & { containerStyle?: StyleProp<ViewStyle> }) => (
  <Sheet look="second" {...props} />
);
