/*
 * Draws the cards for what the backend says in a chat, and the bubble for a tasker's words that
 * come with buttons. SystemMessage and TextActionMessage take their content from the line's
 * message and draw nothing where it is missing. Both hand their actions to one row of buttons,
 * where a press opens a link or dispatches act with the conversation from useChat. Once the chat
 * is past, the buttons go and the words stay. The card of a cancelled task has fixed words and
 * opens a dialog with tips instead.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Spinner } from '@/components/blocks/Spinner';
import { useCountdown } from '@/components/blocks/useCountdown';
import { Touchable } from '@/components/buttons/Touchable';
import { DateWithGMT, HoursWithGMT } from '@/components/choices/ZonedTexts';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { cardStyle } from '@/components/layout/boxes';
import { Grid } from '@/components/layout/Grid';
import { RichText } from '@/components/panels/RichText';
import { CText } from '@/components/text/CText';
import { openLink } from '@/components/text/openLink';
import type { PictureName } from '@/lib/built/pictures';
import { TypeMessageFromSystem } from '@/lib/constants/account.ts';
import { IStatusTaskRequestData, TypeActionMessage } from '@/lib/constants/chat.ts';
import { Colors } from '@/lib/constants/theme.ts';
import { TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { ask } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import type { ChatAction, TaskRequestData } from '@/lib/records/chat.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppDispatch } from '@/state/store';
import { act, isKnown } from './actions';
import { Bubble, Hour } from './Bubble';
import { useChat } from './context';
import type { Line } from './lines';

// What the backend says by itself: how a task goes on, how a request stands. The buttons are its own choice, too.

interface ActionsProps {
  /**
   * Its message goes along with a press, so that the action knows where it was offered.
   */
  line: Line;
  actions?: readonly ChatAction[];
}

/**
 * One row of equally wide buttons. Disabled actions are dropped, and so are those with neither a
 * link nor a known key: of three with one disabled, two remain and share the width in two columns.
 */
function Actions({ line, actions = [] }: ActionsProps) {
  const { locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { conversation, isPast } = useChat();
  // Not everything that a newer backend offers is known here.
  const offered = actions.filter(({ key, link, isDisabled }) => !isDisabled && (link || isKnown(key)));
  // Stands below the hooks, which have to run in the same order on each render. It also keeps the
  // grid from being asked for zero columns.
  if (!offered.length || isPast) return null;
  // A link wins over the key, so an action with both only opens its link. The action's own
  // messageId is passed as what it is about, next to the message that carries the button.
  const press = ({ key, link, messageId }: ChatAction) =>
    link ? openLink(link) : dispatch(act(key, { conversation, message: line.message, about: messageId }));
  return (
    <Grid columns={offered.length} width="100%">
      {offered.map((action) => {
        // Whatever isn't Primary gets the plain look, including a type that is not known here.
        const isMain = action.type === TypeActionMessage.Primary;
        return (
          <Touchable
            key={action.key + action.link}
            onPress={() => press(action)}
            style={[styles.action, isMain && styles.main]}
            testID={isMain ? 'btnPrimary' : 'btnSecondary'}
          >
            <CText
              bold
              center
              numberOfLines={1}
              adjustsFontSizeToFit
              color={isMain ? THEME.COLOR.white : THEME.SECONDARY_COLOR}
            >
              {getTextWithLocale(action.title, locale)}
            </CText>
          </Touchable>
        );
      })}
    </Grid>
  );
}

// A booking that a favourite is asked to take

function Requested({ request }: { request: TaskRequestData }) {
  const { t, locale } = useTranslations();
  // Without dateOptions the list is empty, and the card shows just the service and the district.
  const { taskId, serviceText, district, duration, dateOptions = [], timezone } = request.taskInfo;
  // The whole box leads to the task. Without a taskId there is nowhere to go, so it stays visible
  // but can't be pressed.
  return (
    <Touchable
      onPress={() => go('TaskDetail', { taskId })}
      disabled={!taskId}
      style={styles.job}
      testID="requestedTask"
    >
      <BlockView row horizontal jBetween gap={8}>
        <CText bold flexShrink={1} numberOfLines={1} color={THEME.PRIMARY_COLOR}>
          {getTextWithLocale(serviceText, locale)}
        </CText>
        <CText bold numberOfLines={1}>
          {district}
        </CText>
      </BlockView>
      {dateOptions.map(({ _id, date }, index) => (
        <BlockView key={_id} style={styles.option}>
          {dateOptions.length > 1 ? (
            <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
              {t('FAV_TASKER.OPTION_TIME', { stt: index + 1 })}
            </CText>
          ) : null}
          <DateWithGMT bold date={date} timezone={timezone} typeFormat={TypeFormatDate.DateFullWithDay} />
          <HoursWithGMT size={THEME.FONT_SIZE.small} date={date} timezone={timezone} duration={duration} />
        </BlockView>
      ))}
    </Touchable>
  );
}

/**
 * Takes an undefined status, too: SystemMessage renders it even for messages without a request.
 * Only waiting and notified requests have a line here, any other status shows nothing.
 */
function RequestState({ status }: Pick<TaskRequestData, 'status'>) {
  const { t } = useTranslations();
  const isWaiting = status === IStatusTaskRequestData.Waiting;
  if (!isWaiting && status !== IStatusTaskRequestData.SentNoti) return null;
  // One colour for the icon and the words, so that both change together with the status.
  const color = isWaiting ? Colors.primary800 : THEME.SECONDARY_COLOR;
  return (
    <BlockView
      row
      center
      gap={6}
      role="status"
      style={[styles.state, !isWaiting && styles.reminded]}
      testID={`taskRequest_${status}`}
    >
      {isWaiting ? <Spinner size="small" /> : <Icon bold name="check" size={16} color={color} />}
      <CText flexShrink bold size={THEME.FONT_SIZE.small} color={color}>
        {t(isWaiting ? 'CHAT_FAV.WAITING_TASKER_ACCEPT' : 'CHAT_FAV.SENT_FOR_TASKER')}
      </CText>
    </BlockView>
  );
}

/**
 * Pads to two digits and cuts nothing off: 5 becomes 05, 120 days stay 120.
 */
const two = (value: number) => String(value).padStart(2, '0');

/**
 * Shows the time left until the request runs out and disappears at zero. Date.parse turns the
 * backend's text into milliseconds, while what the hook gives back is used as seconds.
 */
function Countdown({ end }: { end: string }) {
  const { t } = useTranslations();
  const left = useCountdown(Date.parse(end)) ?? 0;
  if (!left) return null;
  // Days, hours, minutes and seconds, each without what the larger ones hold: 93784 gives 1, 2, 3,
  // 4 and reads 01:02:03:04.
  const parts = [Math.floor(left / 86_400), Math.floor(left / 3600) % 24, Math.floor(left / 60) % 60, left % 60];
  // Leading zero parts are left out, but minutes and seconds stay: 45 seconds give 0, 0, 0, 45, so
  // the first nonzero index 3 is held down to 2 and 00:45 shows. An hour begins at index 1 and
  // reads 01:00:00. As zero has returned above, some part is nonzero and findIndex doesn't give
  // -1.
  const begins = Math.min(2, parts.findIndex(Boolean));
  return (
    <BlockView row wrap horizontal columnGap={4}>
      <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
        {t('CHAT_FAV.TASK_EXPIRED_AFTER')}
      </CText>
      <CText bold size={THEME.FONT_SIZE.small} color={Colors.primary800} style={styles.digits}>
        {parts.slice(begins).map(two).join(':')}
      </CText>
    </BlockView>
  );
}

// The cards

const PICTURES: Readonly<Record<string, PictureName | undefined>> = {
  [TypeMessageFromSystem.alertTaskStart]: 'imgTaskStart',
  [TypeMessageFromSystem.alertTaskEnd]: 'imgTaskEnd',
  [TypeMessageFromSystem.alertTaskDone]: 'bgModalGuarantee',
};

/**
 * The frame that SystemMessage and TaskIsCancelled share: its style centres the children and sets
 * the gaps between them.
 */
const PaperCard = ({ children, testID }: { children: ReactNode; testID?: string }) => (
  <BlockView style={styles.card} testID={testID}>
    {children}
  </BlockView>
);

/**
 * Puts a card together from whatever the message brings; apart from the title and the hour, each
 * part may be absent. The countdown keeps its box even when empty, so that the hour stays at the
 * right edge.
 */
export function SystemMessage({ line }: { line: Line }) {
  const { locale } = useTranslations();
  const { messageBySystem, taskRequestData } = line.message;
  if (!messageBySystem) return null;
  const { key, title, text, image, actions } = messageBySystem;
  // Looked up by the message's key, and undefined for most keys. It doesn't depend on the image
  // that the backend may send: a message with both shows both.
  const picture = PICTURES[key];
  // Resolved before the markup, so that an empty text leaves out the whole element and with it one
  // gap of the card.
  const words = getTextWithLocale(text, locale);
  return (
    <PaperCard testID={`system_${key}`}>
      {picture ? <Picture name={picture} width={80} /> : null}
      {image ? <FastImage source={{ uri: image }} resizeMode="contain" style={styles.image} /> : null}
      <CText bold center size={16}>
        {getTextWithLocale(title, locale)}
      </CText>
      {words ? <RichText text={words} style={styles.words} /> : null}
      {taskRequestData ? <Requested request={taskRequestData} /> : null}
      <RequestState status={taskRequestData?.status} />
      <Actions line={line} actions={actions} />
      <BlockView row horizontal jBetween width="100%">
        <BlockView flexShrink>
          {taskRequestData?.expiredAt ? <Countdown end={taskRequestData.expiredAt} /> : null}
        </BlockView>
        <Hour message={line.message} isMine />
      </BlockView>
    </PaperCard>
  );
}

/** Words of a tasker with something to do about them. */
export function TextActionMessage({ line }: { line: Line }) {
  // Returns only after all hooks have run, as the text may be missing in one render and there in
  // the next.
  const { textActionData } = line.message;
  const dispatch = useAppDispatch();
  const { conversation, isPast } = useChat();
  if (!textActionData?.text) return null;
  // A link in the words stands for the first button.
  const key = textActionData.actions?.[0]?.key ?? '';
  // Ignores which link was pressed, and passes no messageId, unlike the buttons below it. It is
  // handed on only while the key is known and the chat isn't past; otherwise RichText gets no
  // handler from here.
  const press = () => dispatch(act(key, { conversation, message: line.message }));
  return (
    <Bubble line={line} style={styles.invitation}>
      <RichText text={textActionData.text} onLinkPress={isKnown(key) && !isPast ? press : undefined} />
      <Actions line={line} actions={textActionData.actions} />
    </Bubble>
  );
}

/**
 * Translation keys, shown as the body of the tips dialog. The const assertion keeps them literal
 * instead of widening them to string.
 */
const NOTES = ['CHAT_ACTION.TIPS_NOTE_1', 'CHAT_ACTION.TIPS_NOTE_2'] as const;

/** With how that is avoided. */
export function TaskIsCancelled({ line }: { line: Line }) {
  const { t } = useTranslations();
  // The dialog has a single answer, and nothing depends on it, so the result is dropped.
  const open = () => ask(NOTES, { read: 'UNDERSTOOD' }, { title: 'CHAT_ACTION.TIPS', picture: 'imgTips' });
  return (
    <PaperCard testID="taskIsCancelled">
      <CText bold center size={16}>
        {t('CHAT.CANCELED')}
      </CText>
      <Touchable onPress={open} hitSlop={10} style={styles.tips} testID="btnTips">
        <Icon bold name="info" size={16} color={THEME.PRIMARY_COLOR} />
        <CText color={Colors.primary800} style={styles.underlined}>
          {t('CHAT_ACTION.TIPS')}
        </CText>
      </Touchable>
      <BlockView width="100%">
        <Hour message={line.message} isMine />
      </BlockView>
    </PaperCard>
  );
}

/**
 * main lies over action and reminded over state: in a style array the later entry wins, so they
 * only name the background they change. The tabular digits of the countdown are equally wide,
 * which keeps the line from shifting with each second.
 */
const styles = StyleSheet.create({
  card: { ...cardStyle, alignItems: 'center', gap: 10, padding: 15 },
  image: { width: 72, height: 72 },
  words: { textAlign: 'center' },
  action: {
    flex: 1,
    minHeight: 44,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: THEME.BORDER_COLOR,
  },
  main: { backgroundColor: THEME.SECONDARY_COLOR },
  job: {
    alignSelf: 'stretch',
    gap: 8,
    padding: 12,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange8,
  },
  option: { paddingTop: 8, borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
  state: {
    alignSelf: 'stretch',
    minHeight: 32,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  reminded: { backgroundColor: THEME.COLOR.lightGreen1 },
  digits: { fontVariant: ['tabular-nums'] },
  invitation: { flexDirection: 'column', alignItems: 'stretch', minWidth: 250, gap: 10 },
  tips: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  underlined: { textDecorationLine: 'underline' },
});
