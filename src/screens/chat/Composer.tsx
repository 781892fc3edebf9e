/*
 * Collects what the customer wants to say and hands it to `onSend`, whether it was typed, picked
 * from the ready answers or comes from the camera, album or position. Two states decide what is on
 * the bar: any typed text hides the buttons on the left, and open ready answers take the place of
 * the field. The parent learns through `onWriting` whether the field is in use and through
 * `onBegin` that it should make room. The end of writing is reported with a delay, which a new
 * focus cancels.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, TextInput } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView, MOST_OF_ROW } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { CText, fontFamilySetup } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { sendFromCamera, sendFromGallery, sendPosition } from './attachments';
import type { Content } from './slice';

/** The header comes back after writing. Its buttons and messages must not move while the customer presses one of them. */
const PRESS_MS = 250;

/**
 * The keys are translated when drawn and again when sent. The second answer carries the lines
 * above and below it (`index === 1`), so the look counts on exactly three entries.
 */
const READY = ['PREPARED_MESSAGE_REQUIRE_ON_TIME', 'PREPARED_MESSAGE_WAIT_ASKER', 'PREPARED_MESSAGE_THANK'] as const;

interface ComposerProps {
  /** Who reads it. */
  name: string;
  /**
   * Gets the typed words and the ready answers as `message`, and is also passed on to the three
   * attachment functions, which call it with content of their own making.
   */
  onSend: (content: Content) => void;
  /** The customer begins something here: what lies over the messages makes room. */
  onBegin?: () => void;
  /**
   * True comes at once on focus, false not before PRESS_MS after the field has lost it.
   */
  onWriting: (isWriting: boolean) => void;
}

/**
 * One button left of the field. The `testID` serves as React key too and must be unique.
 */
interface Attachment {
  icon: IconName;
  label: TextKey;
  testID: string;
  /**
   * Its result is returned from the press handler, so a promise reaches the button.
   */
  send: () => unknown;
}

/** Where the customer writes: words, ready answers, photos, videos and the own position. */
export function Composer({ name, onSend, onBegin, onWriting }: ComposerProps) {
  const { t } = useTranslations();
  const field = useRef<React.ComponentRef<typeof TextInput>>(null);
  // The left buttons look at `text`, sending looks at the trimmed `words`. A single space
  // therefore hides the attachments while the send button stays disabled.
  const [text, setText] = useState('');
  // The field is unmounted while this is true. No draft gets lost, because the toggle is there
  // only while `text` is empty.
  const [isReadyOpen, setReadyOpen] = useState(false);
  const words = text.trim();
  // A ref, because the timer must outlive renders and changing it must not cause one.
  const blurTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Android's back key closes the keyboard and leaves the field in focus.
  useEffect(() => {
    // `Keyboard.dismiss` takes the focus from the field, so that `onBlur` runs and the parent
    // hears that writing has ended. Without it `onWriting` would stay at true after the back key.
    const listener = Keyboard.addListener('keyboardDidHide', () => Keyboard.dismiss());
    return () => listener.remove();
  }, []);

  // `words` belongs to this render, so clearing the field first does not change what is sent.
  // Focus goes back to the field for the next message, which also calls off a pending
  // `onWriting(false)`.
  const submit = () => {
    // Text made of blanks or line breaks alone is not sent.
    if (!words) return;
    setText('');
    onSend({ message: words });
    // The button has nothing more to send.
    field.current?.focus();
  };
  // Built on each render, so every `send` uses the present `name` and `onSend`.
  const attachments: readonly Attachment[] = [
    { icon: 'camera', label: 'TAKE_A_PHOTO', testID: 'btnChatCamera', send: () => sendFromCamera(onSend) },
    { icon: 'image', label: 'ALBUM', testID: 'btnChatGallery', send: () => sendFromGallery(onSend) },
    { icon: 'map-pin', label: 'CHAT.SEND_POSITION', testID: 'btnChatLocation', send: () => sendPosition(name, onSend) },
  ];
  return (
    <BottomView padding={{ left: 12, right: 16, top: 8, bottom: 8 }} inset="bottom" row jBetween style={styles.bar}>
      {text ? null : (
        <BlockView row>
          <Touchable
            onPress={() => setReadyOpen(!isReadyOpen)}
            aria-label={t('CHAT.READY_ANSWERS')}
            aria-expanded={isReadyOpen}
            style={styles.toggle}
            testID="btnSeeMessageSuggestion"
          >
            <BlockView center round={36} backgroundColor={THEME.PRIMARY_COLOR}>
              <Icon bold name={isReadyOpen ? 'x' : 'icPlus2'} size={18} color={THEME.COLOR.white} />
            </BlockView>
          </Touchable>
          {isReadyOpen
            ? null
            : attachments.map(({ icon, label, testID, send }) => (
                <IconButton
                  key={testID}
                  name={icon}
                  size={24}
                  color={THEME.COLOR.black3}
                  label={t(label)}
                  onPress={() => {
                    // Room is made before the camera, album or position gets its turn, not after
                    // it has finished.
                    onBegin?.();
                    return send();
                  }}
                  style={styles.attachment}
                  testID={testID}
                />
              ))}
        </BlockView>
      )}
      {isReadyOpen ? (
        <BlockView flex style={styles.answers}>
          {READY.map((key, index) => (
            <Touchable
              key={key}
              onPress={() => {
                // Closing brings the field and the attachments back; the answer goes out at once
                // and never passes through the field.
                setReadyOpen(false);
                onSend({ message: t(key) });
              }}
              style={[styles.answer, index === 1 && styles.middle]}
              testID={`messageSuggest${index}`}
            >
              <CText>{t(key)}</CText>
            </Touchable>
          ))}
        </BlockView>
      ) : (
        <>
          <BlockView flex style={[styles.input, MOST_OF_ROW]}>
            {/* The field is as high as what stands in it. */}
            <CText aria-hidden style={[styles.words, styles.measure]}>
              {`${text} `}
            </CText>
            <TextInput
              ref={field}
              multiline
              value={text}
              onChangeText={setText}
              onFocus={() => {
                // A focus that returns within 250 ms cancels the waiting report. If the field is
                // left at 0 ms and focused again at 100 ms, the parent never sees a false in
                // between and the header does not flicker in and out.
                clearTimeout(blurTimer.current);
                onBegin?.();
                onWriting(true);
              }}
              onBlur={() => {
                // The delay keeps the layout still until a press that took the focus away has
                // landed.
                blurTimer.current = setTimeout(() => onWriting(false), PRESS_MS);
              }}
              placeholder={t('CHAT_TYPE_MESSAGE_PLACE_HOLDER')}
              placeholderTextColor={THEME.COLOR.grey}
              selectionColor={THEME.PRIMARY_COLOR}
              aria-label={t('CHAT_TYPE_MESSAGE_PLACE_HOLDER')}
              spellCheck={false}
              autoCorrect={false}
              style={[StyleSheet.absoluteFill, styles.words]}
              testID="chatInput"
            />
          </BlockView>
          <IconButton
            name="icSend"
            size={28}
            color={words ? THEME.PRIMARY_COLOR : THEME.BORDER_LIGTH_GRAY}
            label={t('SUBMIT')}
            disabled={!words}
            onPress={submit}
            style={styles.send}
            testID="btnSendMessage"
          />
        </>
      )}
    </BottomView>
  );
}

/**
 * The hidden copy of the text sets the height, and the real field lies over it, so both must share
 * `words`; other metrics in one of them would cut off or misplace lines. One line takes 20 + 2 ×
 * 11 padding + 2 × 1 border = 44, the `minHeight`. The `maxHeight` of 124 is five lines: 100 + 22
 * + 2. The blank added to the copy gives an empty text, or an empty last line, its height.
 */
const styles = StyleSheet.create({
  bar: { alignItems: 'flex-end', gap: 8 },
  toggle: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  attachment: { width: 38 },
  answers: { borderRadius: 15, borderWidth: 1, borderColor: THEME.BORDER_LIGTH_GRAY },
  answer: { minHeight: 44, justifyContent: 'center', paddingVertical: 8, paddingHorizontal: 15 },
  middle: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: THEME.BORDER_COLOR },
  input: {
    minWidth: 0,
    minHeight: 44,
    maxHeight: 124,
    overflow: 'hidden',
    borderRadius: 22,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
  },
  words: {
    paddingHorizontal: 15,
    paddingVertical: 11,
    textAlignVertical: 'top',
    fontFamily: fontFamilySetup.montserratMedium,
    fontSize: THEME.FONT_SIZE.medium,
    lineHeight: 20,
    color: THEME.COLOR.black,
    outlineWidth: 0,
  },
  measure: { opacity: 0 },
  send: { width: 32 },
});
