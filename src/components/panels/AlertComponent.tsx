/*
 * Builds two dialog components from one factory, `createAlert`, which fixes look and modal once at
 * load. A caller's `open` raises the sheet and stores its config in state; the render then turns
 * that into title, message and buttons. Each mounted component has one sheet and one config, so a
 * second `open` replaces the first entirely, including fields it doesn't give.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { AlertConfig, AlertHandle } from '@/lib/dialogs/holders';
import { useTranslations } from '@/lib/translations';
import { BlockView } from '../layout/BlockView';
import { BottomModal, BottomModalV2, SHEET_LOOKS, type SheetHandle, type SheetLook } from './BottomModal';

/** A global dialog on a sheet. Whoever opens it last is read. */
function createAlert(look: SheetLook, Modal: typeof BottomModal) {
  const { Words, color, messageTop, dismissesKeyboard } = SHEET_LOOKS[look];

  return function AlertSheet({ ref }: { ref?: Ref<AlertHandle> }) {
    const { t, locale } = useTranslations();
    const sheet = useRef<SheetHandle>(null);
    const [config, setConfig] = useState<AlertConfig>({});
    // Takes a finished value or a function of `t` and the language. Title and message go through
    // it on each render, so they follow a change of language.
    const inWords = <Value,>(value: Value | ((translate: typeof t, language: typeof locale) => Value)) =>
      typeof value === 'function' ? (value as (...args: unknown[]) => Value)(t, locale) : value;

    useImperativeHandle(ref, () => ({
      open: (given) => {
        // Without a message nothing happens, and a dialog already open stays as it is.
        if (!given.message) return;
        if (dismissesKeyboard) Keyboard.dismiss();
        // Buttons keep the language in which they were opened.
        const actions = given.actions?.map((action) => ({ ...action, text: inWords(action.text) || '' }));
        // Presenting may first run the `onClose` of a dialog still leaving. Should that open
        // another, the config set after this line still comes last and wins.
        sheet.current?.present();
        setConfig({ ...given, actions });
      },
      close: () => sheet.current?.close(),
    }));

    const message = inWords<ReactNode>(config.message);
    return (
      <Modal
        modalRef={sheet}
        title={inWords(config.title)}
        subTitle={inWords(config.subTitle)}
        testIDs={config.testIDs}
        actions={config.actions}
        isColumnButton={config.isColumnButton}
        isDisabledBackdropPress={config.isDisabledBackdropPress}
        backgroundContainer={config.backgroundContainer}
        onClose={config.onClose}
        onBackdropPress={look === 'second' ? config.onBackdropPress : undefined}
        {...config.bottomSheetProps}
      >
        <BlockView padding={{ horizontal: 16 }} margin={{ top: messageTop }} style={config.contentContainerStyle}>
          {typeof message === 'string' ? (
            <Words center testID={config.testIDs?.message} style={[{ color }, config.textStyle]}>
              {message}
            </Words>
          ) : (
            message
          )}
        </BlockView>
      </Modal>
    );
  };
}

export const AlertComponent = createAlert('first', BottomModal);
export const AlertComponentV2 = createAlert('second', BottomModalV2);
