/*
 * Shows one alert panel that is driven from outside through a ref. `open` stores a config,
 * translated first if asked, and draws it; `close` hides the panel and then reports through the
 * config's `onClose`. A footer button runs its action's `onPress` before the alert closes. A ref
 * holds the alert that is open now and the state holds the one that is drawn, and `press` compares
 * the two to learn whether an action has opened another alert in between.
 */
import { Image } from 'expo-image';
import { isValidElement, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, useWindowDimensions } from 'react-native';
import type { PictureName } from '@/lib/built/pictures';
import type { CAlertAction, CAlertConfig, CAlertHandle, KeyRecord } from '@/lib/dialogs/holders';
import { THEME } from '@/lib/theme';
import { type TextKey, type Translate, useTranslations } from '@/lib/translations';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { BottomPanel } from './BottomPanel';
import { PanelButton } from './PanelButton';
import { RichText } from './RichText';

/**
 * A React element is an object too, so it is ruled out first; what is left counts as a record as
 * soon as it has a `text` field.
 */
const isKeyRecord = (entry: unknown): entry is KeyRecord =>
  typeof entry === 'object' && entry !== null && !isValidElement(entry) && 'text' in entry;

/** A message is a list of texts, a tree, or one text. */
const isTextList = (message: CAlertConfig['message']): message is (string | KeyRecord)[] =>
  Array.isArray(message) && message.every((entry) => typeof entry === 'string' || isKeyRecord(entry));

/**
 * Returns a new config and leaves the given one unchanged. An absent or empty title passes through
 * untranslated, and a message that is neither text nor record, such as a React element, comes back
 * as it is.
 */
function translateConfig(config: CAlertConfig, t: Translate): CAlertConfig {
  const translateEntry = <Entry,>(entry: Entry) => {
    // With `notUsedI18n` the record's text is already final; otherwise it is a key, and `params`
    // go with it.
    if (isKeyRecord(entry)) return entry.notUsedI18n ? entry.text : t(entry.text as TextKey, entry.params);
    return typeof entry === 'string' ? t(entry as TextKey) : entry;
  };
  const { title, message, actions } = config;
  return {
    ...config,
    title: title && t(title as TextKey),
    message: (isTextList(message) ? message.map(translateEntry) : translateEntry(message)) as CAlertConfig['message'],
    actions: actions?.map((action) => ({ ...action, text: t(action.text as TextKey) })),
  };
}

/** The app's ordinary dialog. There is one; whoever opens it last is read. */
export function CAlert({ ref }: { ref?: Ref<CAlertHandle> }) {
  const { t } = useTranslations();
  // A ref, so that `press` can see a change at once: the state it closed over would still show the
  // old value within the same press.
  const open = useRef<CAlertConfig | null>(null);
  // What was read last stays drawn while the panel leaves.
  const [{ config, isVisible }, draw] = useState({ config: {} as CAlertConfig, isVisible: false });

  const close = () => {
    // Taken out before the callback runs, so a second `close` finds null and doesn't call
    // `onClose` again.
    const closing = open.current;
    open.current = null;
    draw((drawn) => ({ ...drawn, isVisible: false }));
    // Last, for it may open the next one.
    closing?.onClose?.();
  };
  const press = (action: CAlertAction) => {
    action.onPress?.();
    if (open.current === config) close();
    // The action has opened the next alert: that one stays.
    else config.onClose?.();
  };

  useImperativeHandle(ref, () => ({
    open: (given, translate = false) => {
      // Either way each opening gets an object of its own. `press` compares by identity, so an
      // action that reopens with the very same config still counts as having opened a new alert.
      const record = translate ? translateConfig(given, t) : { ...given };
      open.current = record;
      // Without a title the panel stays hidden.
      draw({ config: record, isVisible: Boolean(record.title) });
    },
    close,
  }));

  return (
    <BottomPanel
      isVisible={isVisible}
      label={config.title}
      isLocked={config.isDisabledBackdropPress}
      onLeave={close}
      style={[styles.panel, config.containerStyle]}
      header={
        <CText
          bold
          center
          role="heading"
          aria-level={1}
          size={THEME.FONT_SIZE.large2}
          style={[styles.title, config.titleStyle]}
          testID={`txtTitleAlert_${config.title}`}
        >
          {config.title}
        </CText>
      }
      footer={config.actions ? <Actions config={config} onPress={press} /> : null}
    >
      <Message {...config} />
    </BottomPanel>
  );
}

function Message({ message, image, textStyle, testID }: CAlertConfig) {
  const side = useWindowDimensions().width / 3;
  // A tree is drawn bare: neither `image` nor `textStyle` nor `testID` reaches it. An empty array
  // passes as a text list, so it goes on and yields no paragraphs.
  if (isValidElement(message) || (Array.isArray(message) && !isTextList(message))) return message as ReactNode;
  // Anything but a string becomes an empty paragraph, for instance a record that was opened
  // without translation or a missing message.
  const paragraph = (text: ReactNode, id: string, style?: StyleProp<TextStyle>) => (
    <RichText
      key={id}
      testID={id}
      text={typeof text === 'string' ? text : ''}
      style={[styles.text, style, textStyle]}
    />
  );
  return (
    <BlockView testID={testID} style={styles.message}>
      {image ? (
        <BlockView center padding={{ top: THEME.MARGIN.small3, bottom: 30 }}>
          <BlockView style={styles.image}>
            {typeof image === 'string' ? (
              <Picture name={image as PictureName} width={side} height={side} />
            ) : (
              <Image source={image as never} contentFit="contain" alt="" style={{ width: side, height: side }} />
            )}
          </BlockView>
        </BlockView>
      ) : null}
      {isTextList(message)
        ? message.map((text, index) => paragraph(text as string, `lbMessageAlert${index}`, styles.entry))
        : paragraph(message as ReactNode, 'lbMessageAlert')}
    </BlockView>
  );
}

const Actions = ({ config, onPress }: { config: CAlertConfig; onPress: (action: CAlertAction) => void }) => (
  <BlockView row={!config.isColumnButton} margin={{ top: THEME.MARGIN.medium }}>
    {config.actions?.map((action, index) => (
      <PanelButton
        // biome-ignore lint/suspicious/noArrayIndexKey: the list is replaced as a whole
        key={index}
        text={action.text}
        isQuiet={action.style === 'cancel'}
        onPress={() => onPress(action)}
        style={config.isColumnButton ? styles.stacked : styles.beside}
        titleStyle={action.titleStyle}
        testID={action.testID ?? `btnActionAlert${index}`}
      />
    ))}
  </BlockView>
);

const styles = StyleSheet.create({
  panel: { paddingTop: THEME.MARGIN.medium },
  title: { paddingHorizontal: THEME.MARGIN.medium },
  message: { padding: THEME.MARGIN.medium, paddingBottom: 0 },
  image: { marginTop: -THEME.MARGIN.big },
  text: { textAlign: 'center', color: THEME.COLOR.black },
  entry: { marginBottom: 10 },
  beside: { flex: 1, margin: THEME.MARGIN.medium },
  stacked: { marginHorizontal: THEME.MARGIN.medium, marginBottom: THEME.MARGIN.medium, padding: THEME.MARGIN.medium },
});
