/*
 * Draws the sheet above a chat: a bar with the way back, a title and a call button, and under it
 * the facts of the task. The title can be filled from the `tasker` and `serviceName` passed in
 * before the conversation has loaded; the facts and the call button wait for it. A chat about a
 * task shows the service in the bar and the tasker below, while one without shows the tasker in
 * the bar. The details give up their room while the customer writes.
 */
import { type ReactNode, Suspense } from 'react';
import { Platform, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { WayBack } from '@/components/buttons/WayBack';
import { DateWithGMT } from '@/components/choices/ZonedTexts';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { serviceLabel } from '@/components/services/serviceLabel';
import { CText } from '@/components/text/CText';
import type { ServiceName } from '@/lib/constants/services.ts';
import { Colors } from '@/lib/constants/theme.ts';
import { TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { isTextLarge } from '@/lib/device/device';
import { go, goBackTo } from '@/lib/navigation';
import type { Task, TaskStatus } from '@/lib/records/task.ts';
import { trackingCleverTapButtonClick, trackingCleverTapChatClick } from '@/lib/reports/trackers';
import { getAvatar } from '@/lib/rules/people';
import { getStatusTask, isIndustrialCleaning } from '@/lib/rules/serviceRules';
import { getTaskStart } from '@/lib/rules/taskStart';
import { zoneOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { VoiceCallHelpers } from '@/state/app/voiceCalls';
import { useTaskRow } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';
import type { KnownConversation } from './conversation';

type TaskerInfo = KnownConversation['taskerInfo'];

const Face = ({ avatar }: { avatar?: string }) => (
  <FastImage source={getAvatar(avatar)} resizeMode="cover" style={styles.face} />
);

/**
 * Shows who the tasker works for, and nothing for one without an employer's name. It stands in the
 * bar or among the task's facts, wherever the tasker is shown.
 */
const Company = ({ employeeName }: { employeeName?: string }) => {
  const { t } = useTranslations();
  return employeeName ? (
    <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} numberOfLines={2} testID="employeeName">
      {t('MANAGEMENT', { t: employeeName })}
    </CText>
  ) : null;
};

interface TitleProps extends Pick<ChatHeaderProps, 'serviceName' | 'tasker'> {
  task?: Task;
  isConnected: boolean;
}

/** What the chat is about, or with whom. */
function Title({ task, serviceName = task?.service?.name, tasker, isConnected }: TitleProps) {
  const { t, locale } = useTranslations();
  // The service as offered now comes first, for its icon and label. One that is no longer offered
  // falls back to what the task itself has stored.
  const offered = useAppSelector(AppSelector.services).find(({ name }) => name === serviceName);
  const service = offered ?? task?.service;
  // A service is named in the app's language. Without one the tasker's name stands here, and an
  // empty text until either is known.
  const label = service ? serviceLabel(service, locale) : (tasker?.name ?? '');
  const icon = offered?.icon ?? task?.serviceIcon;
  return (
    <>
      {service ? (
        <BlockView center round={32} backgroundColor={THEME.COLOR.lightOrange4}>
          {icon ? <FastImage source={{ uri: icon }} resizeMode="contain" style={styles.object} /> : null}
        </BlockView>
      ) : tasker ? (
        <Face avatar={tasker.avatar} />
      ) : null}
      <BlockView flex>
        <CText bold size={16} numberOfLines={1} role="heading" aria-level={1} testID="companyName">
          {label}
        </CText>
        {isConnected ? null : (
          <CText size={THEME.FONT_SIZE.small} color={Colors.primary800} role="status" testID="chatConnecting">
            {t('CONNECTING')}
          </CText>
        )}
        {service || !isConnected ? null : <Company employeeName={tasker?.employeeName} />}
      </BlockView>
    </>
  );
}

/** At the end of a long address. There is one line for it, and everybody knows their city. */
const CITY = /(,[^,]+,[^,]+),[^,]+$/;

/**
 * Shared by the single day and the list of days, so the text keeps its look when one replaces the
 * other.
 */
const DAY = { bold: true, size: THEME.FONT_SIZE.small } as const;

/**
 * The start is shown in the task's own time zone, which need not be that of the phone.
 */
const Day = ({ task }: { task: Task }) => (
  <DateWithGMT
    {...DAY}
    date={getTaskStart(task)}
    timezone={zoneOf(task)}
    typeFormat={TypeFormatDate.DateTimeFullWithDay}
  />
);

function Days({ task }: { task: Task }) {
  // Some services list days of their own. Only a missing list falls back to the start of the task;
  // an empty one shows nothing, and empty entries are skipped. The label is the key, so labels
  // have to differ within a task. TaskFacts shows the start while this suspends.
  const days = useTaskRow(task)?.detail?.days?.(task);
  return days ? (
    days.map((day) => day && <CText {...DAY} key={day.label}>{`${day.label}: ${day.value}`}</CText>)
  ) : (
    <Day task={task} />
  );
}

/**
 * Statuses with a colour of their own; the others take the secondary colour.
 */
const INKS: Partial<Record<TaskStatus, string>> = { DONE: THEME.COLOR.blue, CANCELED: THEME.COLOR.red };

function TaskFacts({ task, tasker }: { task: Task; tasker: TaskerInfo }) {
  const { t } = useTranslations();
  // CITY needs three commas: "5 Elm Street, Ward 4, District 1, Springfield" loses ",
  // Springfield", while "Elm Street, District 1, Springfield" stays whole, so a short address is
  // not cut further. A task without an address shows its district.
  const { status, address, taskPlace } = task;
  // The words follow from the status and the start together, but the colour further down from the
  // status alone. If there are no words, the status is left out.
  const state = getStatusTask({ status, taskDate: getTaskStart(task) });
  return (
    <Touchable onPress={() => goBackTo('TaskDetail', { taskId: task._id })} style={styles.task} testID="chatTask">
      <BlockView row horizontal gap={THEME.MARGIN.medium}>
        <Face avatar={tasker.avatar} />
        <BlockView flex>
          <CText bold size={16} numberOfLines={1} testID="taskerName">
            {tasker.name}
          </CText>
          <Company employeeName={tasker.employeeName} />
          <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} numberOfLines={1}>
            {address?.replace(CITY, '$1') ?? taskPlace?.district}
          </CText>
        </BlockView>
      </BlockView>
      <BlockView row horizontal jBetween style={styles.when}>
        <BlockView flexShrink>
          <Suspense fallback={<Day task={task} />}>
            <Days task={task} />
          </Suspense>
        </BlockView>
        {state ? (
          <CText
            bold
            size={THEME.FONT_SIZE.small}
            color={(status && INKS[status]) ?? THEME.SECONDARY_COLOR}
            testID="chatTaskStatus"
          >
            {t(state)}
          </CText>
        ) : null}
      </BlockView>
    </Touchable>
  );
}

/** Large premises are cleaned by a list, which the taskers tick off. */
function LisTaskCompleted({ _id: taskId, service }: Task) {
  // Called before the early return, because hooks have to run in the same order on every render.
  const { t } = useTranslations();
  if (!isIndustrialCleaning(service?.name)) return null;
  return (
    <Touchable onPress={() => go('ListTaskNeedToComplete', { taskId })} style={styles.list} testID="btnChecklist">
      <CText bold flex size={THEME.FONT_SIZE.small}>
        {t('INDUSTRIAL.LIST_TASK_NEED_COMPLETE')}
      </CText>
      <Icon bold name="iconNext" size={16} color={THEME.PRIMARY_COLOR} />
    </Touchable>
  );
}

function CallButton({ conversation, onPress }: { conversation: KnownConversation; onPress?: () => void }) {
  const { t } = useTranslations();
  // The store may hold null here, while the tracker is given undefined.
  const user = useAppSelector((state) => state.app.user) ?? undefined;
  const { _id: chatId, task, taskerInfo } = conversation;
  const { _id: taskerId, name, avatar } = taskerInfo;
  // Runs in this order: the report, then the parent's handler, then the call.
  const call = () => {
    // A chat without a task is one with a favourite tasker, and only calls from there are
    // reported.
    if (!task) {
      trackingCleverTapButtonClick({ user, params: { buttonId: 'btn_CallTaskerFav', taskerId } });
      trackingCleverTapChatClick({
        screenName: 'Chat',
        featureName: 'ChatWithFavTasker',
        actionName: 'Call',
        taskerID: taskerId,
      });
    }
    // Comes before the call, so the parent can put its own things away first; Chat folds up the
    // list of tasks here.
    onPress?.();
    return VoiceCallHelpers.call({ aliasTo: { _id: taskerId, name, avatar }, chatId });
  };
  return (
    <Touchable aria-label={t('CALL')} onPress={call} style={styles.call} testID="btnCall">
      <BlockView center square={32} radius={8} backgroundColor={THEME.COLOR.greenBackground}>
        <Icon name="iconPhone" />
      </BlockView>
    </Touchable>
  );
}

/** Large words leave most of the window to what is said: these scroll, and make room for a phone's keyboard. */
function Details({ isWriting, children }: { isWriting: boolean; children: ReactNode }) {
  // Read before the early return, as a hook has to be, though only large text uses it.
  const { height } = useWindowDimensions();
  // With text of normal size the details are hidden while writing, on the web too. They are hidden
  // by style and not removed, so what is inside keeps its state and is there again afterwards.
  if (!isTextLarge()) return <BlockView style={isWriting && styles.aside}>{children}</BlockView>;
  // With large text the web keeps the details in view while writing. Where they show, they take at
  // most three tenths of the window: 240 of a height of 800. Beyond that they scroll.
  const hasKeyboard = isWriting && Platform.OS !== 'web';
  return (
    <ScrollView style={hasKeyboard ? styles.aside : [styles.few, { maxHeight: 0.3 * height }]}>{children}</ScrollView>
  );
}

interface ChatHeaderProps {
  /**
   * Null until it has loaded. From then on its own tasker is shown and the `tasker` below no
   * longer counts.
   */
  conversation: KnownConversation | null;
  /** What was said long ago is only read. */
  isPast?: boolean;
  /** False while the line to the tasker is down. */
  isConnected?: boolean;
  /** The customer writes, and small phones need the room for what was said. */
  isWriting?: boolean;
  /** The tasker is about to be called. */
  onCall?: () => void;
  /** Who and what are known before the conversation is there. */
  tasker?: Partial<TaskerInfo>;
  /**
   * Wins over the name of the task's service whenever it is given.
   */
  serviceName?: ServiceName;
  /** More of the sheet: what is booked with a favourite. */
  children?: ReactNode;
}

/** Who is talked to, and about what. */
export function ChatHeader({
  conversation,
  isPast,
  isConnected = true,
  isWriting = false,
  onCall,
  tasker,
  serviceName,
  children,
}: ChatHeaderProps) {
  // Undefined both while loading and in a chat without a task. In either case the facts and the
  // checklist are left out, and the children are still shown.
  const task = conversation?.task;
  return (
    <BlockView inset="top" style={[styles.sheet, conversation && styles.round]}>
      <BlockView row horizontal gap={10} padding={{ right: THEME.MARGIN.medium2 }} style={styles.bar}>
        <WayBack style={styles.back} testID="header-back" />
        <Title
          task={task}
          serviceName={serviceName}
          tasker={conversation?.taskerInfo ?? tasker}
          isConnected={isConnected}
        />
        {conversation && !isPast ? <CallButton conversation={conversation} onPress={onCall} /> : null}
      </BlockView>
      <Details isWriting={isWriting}>
        {conversation && task ? <TaskFacts task={task} tasker={conversation.taskerInfo} /> : null}
        {task ? <LisTaskCompleted {...task} /> : null}
        {children}
      </Details>
    </BlockView>
  );
}

/**
 * The call button can be touched on 44 points, but its coloured square measures 32, which leaves
 * (44 - 32) / 2 = 6 at each side. The margin of -6 takes that back, so the square lines up with
 * the padding of the bar. The face is a circle because its radius of 16 is half of 32. The sheet's
 * zIndex keeps its shadow above the talk that follows it.
 */
const styles = StyleSheet.create({
  bar: { minHeight: 52 },
  few: { flexGrow: 0 },
  aside: { display: 'none' },
  sheet: { zIndex: 1, backgroundColor: THEME.COLOR.white, ...THEME.SHADOW },
  round: { borderBottomLeftRadius: 20, borderBottomRightRadius: 20 },
  back: { marginRight: -10 },
  call: { width: 44, height: 44, marginRight: -6, alignItems: 'center', justifyContent: 'center' },
  face: { width: 32, height: 32, borderRadius: 16 },
  object: { width: 22, height: 22 },
  task: {
    gap: 7,
    paddingTop: 8,
    paddingBottom: 10,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
  },
  list: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  when: { gap: 8, paddingTop: 7, borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
});
