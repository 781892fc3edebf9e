import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { BottomPanel, type BottomPanelProps } from './BottomPanel';
import { CloseButton } from './CloseButton';
import { PanelButton } from './PanelButton';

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

/** The general-purpose panel: pickers, explanations, small forms. */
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
          <BlockView row style={props.styleButton}>
            {actions.map((action, index) => (
              <PanelButton
                // biome-ignore lint/suspicious/noArrayIndexKey: the list is replaced as a whole
                key={index}
                text={action.text}
                isQuiet={action.style === 'cancel'}
                quietColor={THEME.COLOR.grey}
                disabled={action.disabled}
                onPress={() => press(action)}
                style={styles.button}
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

export interface ModalInfoHandle {
  open(data: { title?: TextKey; content?: TextKey[] }): void;
  close(): void;
}

/** A title and points to read. */
export function ModalInfoFooter({ ref }: { ref?: Ref<ModalInfoHandle> }) {
  const { t } = useTranslations();
  const { height } = useWindowDimensions();
  const modal = useRef<ModalHandle>(null);
  const [{ title, content }, setData] = useState<{ title?: TextKey; content: TextKey[] }>({ content: [] });

  useImperativeHandle(ref, () => ({
    open: (data) => {
      if (!data?.title || !data.content) return;
      setData({ title: data.title, content: data.content });
      modal.current?.open();
    },
    close: () => modal.current?.close(),
  }));

  return (
    <CModal
      ref={modal}
      title={title && t(title)}
      titleStyle={styles.center}
      headerStyle={styles.center}
      scrolls={false}
    >
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={{ height: 0.65 * height }}
        contentContainerStyle={styles.points}
      >
        {content.map((key) => (
          <BlockView key={key} row margin={{ top: 12 }}>
            <BlockView round={8} margin={{ top: 8, right: 12 }} backgroundColor={THEME.PRIMARY_COLOR} />
            <CText flex lineHeight={24}>
              {t(key)}
            </CText>
          </BlockView>
        ))}
      </ScrollView>
    </CModal>
  );
}

const styles = StyleSheet.create({
  panel: { paddingTop: THEME.MARGIN.medium },
  header: { paddingHorizontal: THEME.MARGIN.medium, marginTop: 5, marginBottom: THEME.MARGIN.medium, gap: 12 },
  content: { paddingHorizontal: THEME.MARGIN.medium, paddingBottom: THEME.MARGIN.medium, flexShrink: 1 },
  button: { flex: 1, margin: THEME.MARGIN.medium2 },
  center: { textAlign: 'center', alignItems: 'center' },
  points: { paddingBottom: THEME.MARGIN.colossal },
});
