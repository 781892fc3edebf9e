import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { THEME } from '@/lib/theme';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { BlockView } from '../layout/BlockView';
import { Grid } from '../layout/Grid';
import { BottomPanel, type BottomPanelProps } from './BottomPanel';
import { SheetHead } from './SheetHead';

export interface ModalHandle {
  open(): void;
  close(): void;
}

export interface CModalAction {
  text: string;
  onPress?: () => void;
  style?: 'cancel';
  disabled?: boolean;
  /** Sends the form in the panel, or leads to what is missing there. */
  isSubmit?: boolean;
  /** The press leaves the panel open. */
  notAutoClose?: boolean;
  testID?: string;
}

export interface CModalProps {
  ref?: Ref<ModalHandle>;
  title?: string;
  /** Its name by ear, where its content holds the title. */
  label?: string;
  /** In place of the title and the cross; null for none. */
  header?: ReactNode;
  position?: 'center' | 'bottom';
  extraHeight?: number;
  containerModal?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Stays above the actions while the content scrolls. */
  aboveActions?: ReactNode;
  actions?: CModalAction[];
  styleButton?: StyleProp<ViewStyle>;
  noBackdropPress?: boolean;
  /** Runs when the customer leaves without an action, before the panel closes. */
  closeModalAction?: () => void;
  onClose?: () => void;
  avoidKeyboard?: boolean;
  onModalShow?: () => void;
  /** Off for content with a list of its own. */
  scrolls?: BottomPanelProps['scrolls'];
}

/** A panel whose content follows its screen: pickers, small forms. What only tells or asks is `lib/dialogs/dialogs`. */
export function CModal({ ref, header, extraHeight = 0, avoidKeyboard = false, ...props }: CModalProps) {
  const { title, actions, onClose, noBackdropPress, closeModalAction } = props;
  const [isVisible, setVisible] = useState(false);
  const close = () => {
    setVisible(false);
    onClose?.();
  };
  const leave = () => {
    closeModalAction?.();
    close();
  };
  useImperativeHandle(ref, () => ({ open: () => setVisible(true), close }));

  const press = (action: CModalAction) => {
    action.onPress?.();
    if (!action.notAutoClose) close();
  };

  return (
    <BottomPanel
      isVisible={isVisible}
      label={props.label ?? title}
      isLocked={noBackdropPress}
      onLeave={leave}
      onShown={props.onModalShow}
      position={props.position}
      avoidsKeyboard={avoidKeyboard}
      scrolls={props.scrolls}
      style={[extraHeight ? { marginBottom: extraHeight } : null, props.containerModal]}
      header={header === undefined ? <SheetHead title={title} onClose={leave} /> : header}
      footer={
        actions ? (
          <>
            {props.aboveActions}
            <Grid columns={actions.length} gap={THEME.MARGIN.small3} style={[styles.actions, props.styleButton]}>
              {actions.map((action, index) => (
                <PrimaryButton
                  key={index}
                  flex={1}
                  title={action.text}
                  type={action.style === 'cancel' ? 'secondary' : 'primary'}
                  disabled={action.disabled}
                  isSubmit={action.isSubmit}
                  onPress={() => press(action)}
                  testID={action.testID}
                />
              ))}
            </Grid>
          </>
        ) : null
      }
    >
      <BlockView style={[styles.content, props.contentContainerStyle]}>{props.children}</BlockView>
    </BottomPanel>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: THEME.MARGIN.medium, paddingBottom: THEME.MARGIN.medium, flexShrink: 1 },
  actions: { padding: THEME.MARGIN.medium2 },
});
