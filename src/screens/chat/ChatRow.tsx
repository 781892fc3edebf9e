/*
 * Draws one message of a talk as a column of parts. `getParts` turns the message into a list of
 * components, and `ChatRow` creates each of them with the same `line`, below the day and a spoken
 * name of the writer. Under the parts come a button to translate a tasker's words and a notice for
 * a message that could not be sent. Both dispatch thunks of the chat slice, and what they show
 * next depends on the message or line that comes back through the props.
 */
import { createElement, Fragment, memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { UnseenText } from '@/components/text/UnseenText';
import { MessageFrom, TypeCustomMessage } from '@/lib/constants/chat.ts';
import { LANGUAGES } from '@/lib/constants/countries.ts';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import type { ChatMessage } from '@/lib/records/chat.ts';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { useAppDispatch } from '@/state/store';
import { useChat } from './context';
import { type Line, writerOf, writtenIn } from './lines';
import { LocationMessage, MessageImage, MessageVideo } from './media';
import { PhoneCallMessage } from './PhoneCallMessage';
import { IncreaseDurationMessage, UpdateDateTimeMessage, UpdateDetailMessage } from './requests';
import { sendAgain, translate } from './slice';
import { SystemMessage, TaskIsCancelled, TextActionMessage } from './system';
import { Words } from './Words';

/**
 * Every part takes the whole line and nothing else, which lets `getParts` mix them freely in one
 * list.
 */
type Kind = (props: { line: Line }) => React.ReactNode;

/**
 * A type without an entry here gives undefined, which `getParts` drops. Such a message still shows
 * its picture, video or words.
 */
const BY_TYPE: Partial<Record<TypeCustomMessage, Kind>> = {
  [TypeCustomMessage.Map]: LocationMessage,
  [TypeCustomMessage.UpdateDateTime]: UpdateDateTimeMessage,
  [TypeCustomMessage.IncreaseDuration]: IncreaseDurationMessage,
  [TypeCustomMessage.UpdateDetail]: UpdateDetailMessage,
  [TypeCustomMessage.TextAction]: TextActionMessage,
  [TypeCustomMessage.TaskIsCancelled]: TaskIsCancelled,
};

/** What a message consists of, from top to bottom: a tasker may write a few words about a photo or a request. */
function getParts(message: ChatMessage): Kind[] {
  // The order of the list below is the order on the screen: the special part, then photo, video
  // and words.
  const { messageBySystem, location, callData, type, image, video, videoSummary } = message;
  // A system message stands alone, whatever else its record holds.
  if (messageBySystem) return [SystemMessage];
  // One special part at most: a location wins over a call, and a call over the type. A message
  // with `location` and the type UpdateDetail is therefore drawn as a place and not as a request.
  const custom = location ? LocationMessage : callData ? PhoneCallMessage : type && BY_TYPE[type];
  const parts = [custom, image && MessageImage, (video || videoSummary) && MessageVideo, writtenIn(message) && Words];
  // The conditions above leave undefined, false or an empty string where a part does not apply,
  // and the check for a function removes them all. A photo with a few words leaves [MessageImage,
  // Words]; a message with nothing to show leaves an empty list.
  return parts.filter((part) => typeof part === 'function');
}

/**
 * Words of a tasker qualify as long as nothing else comes with them. As soon as `translatedText`
 * is on the message this turns false, and that takes the button away after a translation.
 */
const isTranslatable = ({ from, message, ...more }: ChatMessage): boolean =>
  from === MessageFrom.Tasker &&
  Boolean(message) &&
  !(more.translatedText || more.preparedMessage || more.image || more.video || more.location || more.requestData);

function TranslateButton({ message }: { message: ChatMessage }) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { conversation } = useChat();
  const [isRunning, setRunning] = useState(false);
  // A locale that is not in the list has no name to translate, so the button then shows the locale
  // itself.
  const language = LANGUAGES.find((one) => one.locale === locale);
  const press = async () => {
    // The button is disabled from here until the dispatch has settled, so a second press cannot
    // start the same translation twice.
    setRunning(true);
    await dispatch(translate(conversation._id, message._id));
    setRunning(false);
  };
  return (
    <Touchable
      onPress={press}
      disabled={isRunning}
      hitSlop={10}
      style={styles.translate}
      testID={`btnTranslate_${message.message}`}
    >
      <Icon bold name="translate" size={14} color={THEME.SECONDARY_COLOR} />
      <CText bold size={THEME.FONT_SIZE.small} color={THEME.SECONDARY_COLOR}>
        {isRunning ? t('TRANSLATING') : t('TRANSLATE_TO', { t: language ? t(language.key as TextKey) : locale })}
      </CText>
    </Touchable>
  );
}

function NotSent({ line: { outgoing } }: { line: Line }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { isPast } = useChat();
  // Lines without `outgoing`, and those still on their way, show nothing. The return has to stay
  // below the hooks, which must run on every render.
  if (!outgoing?.hasFailed) return null;
  // In a past chat the notice stays visible but cannot be pressed, and its text says so:
  // NEVER_SENT instead of NOT_SENT.
  return (
    <Touchable
      onPress={() => dispatch(sendAgain(outgoing))}
      disabled={isPast}
      hitSlop={10}
      style={styles.failed}
      testID="btnSendAgain"
    >
      <Icon bold name="warning-circle" size={14} color={THEME.COLOR.red} />
      <CText bold size={THEME.FONT_SIZE.small} color={THEME.COLOR.red}>
        {t(isPast ? 'CHAT.NEVER_SENT' : 'CHAT.NOT_SENT')}
      </CText>
    </Touchable>
  );
}

/** One message, with its day above where that has changed. */
export const ChatRow = memo(({ line }: { line: Line }) => {
  const { isPast, conversation } = useChat();
  const { message, isNewDay, isFirstOfRun } = line;
  // With several parts, just the last one keeps the line's own `isLastOfRun`. For [MessageImage,
  // Words] at the end of a run the photo gets false and the words get true, so the run ends once
  // and not twice within one message.
  const parts = getParts(message);
  return (
    <BlockView role="article" style={[styles.row, isFirstOfRun && styles.first]} testID={`message_${line._id}`}>
      {isNewDay ? (
        <CText center size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} style={styles.day}>
          {DateTimeHelpers.formatToString({ date: message.createdAt, typeFormat: TypeFormatDate.DateMonthYearFull })}
        </CText>
      ) : null}
      {message.from === MessageFrom.System ? null : <UnseenText>{`${writerOf(message, conversation)}:`}</UnseenText>}
      {parts.map((part, index) => (
        <Fragment key={index}>
          {createElement(part, { line: index < parts.length - 1 ? { ...line, isLastOfRun: false } : line })}
        </Fragment>
      ))}
      {!isPast && isTranslatable(message) ? <TranslateButton message={message} /> : null}
      <NotSent line={line} />
    </BlockView>
  );
});

const styles = StyleSheet.create({
  row: { paddingTop: 4, paddingHorizontal: THEME.MARGIN.medium2 },
  first: { paddingTop: 14 },
  day: { marginTop: 4, marginBottom: 12 },
  translate: { flexDirection: 'row', alignItems: 'center', gap: 6, marginLeft: 14, marginTop: 4, marginBottom: 2 },
  failed: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 6, marginTop: 4, marginRight: 4 },
});
