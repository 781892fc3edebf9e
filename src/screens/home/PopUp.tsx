/*
 * Shows a centered card and makes sure that it has left before anything else opens. Content and
 * footer are functions that receive leave: calling it hides the panel and remembers what to open,
 * and the panel's onGone then runs it. Closing by the button or the panel itself takes the same
 * way, with nothing to open.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { BottomPanel } from '@/components/panels/BottomPanel';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

interface PopUpProps {
  label: string;
  /** It has left the screen. */
  onGone: () => void;
  onClose?: () => void;
  children: (leave: (then?: () => unknown) => void) => ReactNode;
  footer?: (leave: (then?: () => unknown) => void) => ReactNode;
  /** Stays at its place while the rest scrolls. */
  picture: ReactNode;
}

/** A card over the home tab. It is gone before what it leads to opens. */
export function PopUp({ label, onGone, onClose, children, footer, picture }: PopUpProps) {
  const { t } = useTranslations();
  const [isVisible, setVisible] = useState(true);
  // Wrapped in an object because a bare function given to a state setter would be called as an
  // updater.
  const [next, setNext] = useState<{ open?: () => unknown }>({});
  const leave = (then?: () => unknown) => {
    setNext({ open: then });
    setVisible(false);
  };
  // Only this way calls onClose. A button that calls leave directly has to do its own bookkeeping.
  const close = () => {
    onClose?.();
    leave();
  };
  return (
    <BottomPanel
      position="center"
      isVisible={isVisible}
      label={label}
      onLeave={close}
      onGone={() => {
        // The owner clears up first, and only then does the next thing open.
        onGone();
        next.open?.();
      }}
      style={styles.card}
      header={picture}
      footer={
        <>
          {footer?.(leave)}
          <IconButton bold name="icClose" size={18} label={t('CLOSE')} onPress={close} style={styles.close} />
        </>
      }
    >
      {children(leave)}
    </BottomPanel>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'center', width: '92%', maxWidth: 400, marginHorizontal: 0, borderRadius: 20 },
  close: { position: 'absolute', top: 8, right: 8, borderRadius: 22, backgroundColor: THEME.COLOR.white },
});
