import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { THEME } from '@/lib/theme';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { BottomPanel, type BottomPanelProps } from './BottomPanel';
import { CloseButton } from './CloseButton';

export interface ModalHandle {
  open(): void;
  close(): void;
}

export interface CModalAction {
  text: string;
  onPress?: () => void;
  style?: 'cancel';
  disabled?: boolean;
  /** The press leaves the panel open. */
  notAutoClose?: boolean;
  testID?: string;
}

export interface CModalProps {
  ref?: Ref<ModalHandle>;
  title?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  isShowHeader?: boolean;
  headerStyle?: StyleProp<ViewStyle>;
  hideButtonClose?: boolean;
  position?: 'center' | 'bottom';
  extraHeight?: number;
  containerModal?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
  actions?: CModalAction[];
  styleButton?: StyleProp<ViewStyle>;
  noBackdropPress?: boolean;
  /** Runs when the customer leaves by a tap outside or the back key, before the panel closes. */
  closeModalAction?: () => void;
  onClose?: () => void;
  avoidKeyboard?: boolean;
  onModalShow?: () => void;
  /** Off for content with a list of its own. */
  scrolls?: BottomPanelProps['scrolls'];
}

/** A panel whose content follows its screen: pickers, small forms. What only tells or asks is `lib/dialogs/dialogs`. */
export function CModal({ ref, isShowHeader = true, extraHeight = 0, avoidKeyboard = false, ...props }: CModalProps) {
  const { title, actions, onClose, noBackdropPress, closeModalAction } = props;
  const [isVisible, setVisible] = useState(false);
  const close = () => {
    setVisible(false);
    onClose?.();
  };
  useImperativeHandle(ref, () => ({ open: () => setVisible(true), close }));

  const press = (action: CModalAction) => {
    action.onPress?.();
    if (!action.notAutoClose) close();
  };

  return (
    <BottomPanel
      isVisible={isVisible}
      label={typeof title === 'string' ? title : undefined}
      isLocked={noBackdropPress}
      onLeave={() => {
        closeModalAction?.();
        close();
      }}
      onShown={props.onModalShow}
      position={props.position}
      avoidsKeyboard={avoidKeyboard}
      scrolls={props.scrolls}
      style={[styles.panel, extraHeight ? { marginBottom: extraHeight } : null, props.containerModal]}
      header={isShowHeader ? <Header {...props} onClose={close} /> : null}
      footer={
        actions ? (
          <BlockView row gap={THEME.MARGIN.small3} style={[styles.actions, props.styleButton]}>
            {actions.map((action, index) => (
              <PrimaryButton
                // biome-ignore lint/suspicious/noArrayIndexKey: the list is replaced as a whole
                key={index}
                flex={1}
                title={action.text}
                type={action.style === 'cancel' ? 'secondary' : 'primary'}
                disabled={action.disabled}
                onPress={() => press(action)}
                testID={action.testID}
              />
            ))}
          </BlockView>
        ) : null
      }
    >
      <BlockView style={[styles.content, props.contentContainerStyle]}>{props.children}</BlockView>
    </BottomPanel>
  );
}

function Header({ title, titleStyle, headerStyle, hideButtonClose, onClose }: CModalProps) {
  return (
    <BlockView row horizontal style={[styles.header, headerStyle]}>
      <BlockView flex>
        {typeof title === 'string' ? (
          <CText bold role="heading" aria-level={1} size={THEME.FONT_SIZE.large2} style={titleStyle}>
            {title}
          </CText>
        ) : (
          title
        )}
      </BlockView>
      {hideButtonClose ? null : (
        <CloseButton testID="iconCloseModal" icon="iconCloseModal" size={26} onPress={onClose} />
      )}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  panel: { paddingTop: THEME.MARGIN.medium },
  header: { paddingHorizontal: THEME.MARGIN.medium, marginTop: 5, marginBottom: THEME.MARGIN.medium, gap: 12 },
  content: { paddingHorizontal: THEME.MARGIN.medium, paddingBottom: THEME.MARGIN.medium, flexShrink: 1 },
  actions: { padding: THEME.MARGIN.medium2 },
});
