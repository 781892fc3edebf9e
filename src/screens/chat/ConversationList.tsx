/*
 * Lists the customer's chats page by page and keeps the unread count of the store in step with
 * them. An entry with a task id is shown by its service, one without by the tasker, and the same
 * distinction decides how it opens and whether it can be archived or removed. The count flows both
 * ways: loaded data writes it, and a count changed elsewhere marks `chats` as stale so that it is
 * fetched again. Archiving and removing change the same `chats` through `changeLoaded`.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { archiveConversation, getListChat, removeConversation } from '@/api/chat';
import { Skeleton } from '@/components/blocks/skeletons';
import { IconButton } from '@/components/buttons/IconButton';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Badge } from '@/components/choices/Badge';
import { FastImage } from '@/components/images/FastImage';
import { Picture } from '@/components/images/Picture';
import { BlockView, PART } from '@/components/layout/BlockView';
import { ListPage } from '@/components/loaded/ListPage';
import { choose } from '@/components/panels/choose';
import { RoundFace } from '@/components/taskers/face';
import { CText } from '@/components/text/CText';
import { changeLoaded, markStale, pages } from '@/lib/backend/answers';
import { answered } from '@/lib/backend/http';
import { usePages } from '@/lib/backend/loaded';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { go } from '@/lib/navigation';
import type { ChatMember, ConversationSummary } from '@/lib/records/chat.ts';
import { trackingCleverTapChatView, trackingCleverTapScreenView } from '@/lib/reports/trackers';
import { getAvatar } from '@/lib/rules/people';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, translate, useTranslations } from '@/lib/translations';
import { AppSelector, setBadgeTabNotificationMessage } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';

/**
 * Adds the `_id` that the entries of a paged list carry here; it repeats `chatId`.
 */
type Entry = ConversationSummary & { _id: string };

/**
 * Defined once for the module, because the list, `changeLoaded` and `markStale` must all mean the
 * same pages.
 */
const chats = pages(async (page: number, limit: number) => {
  const result = await getListChat({ page, limit });
  // A failure is passed on untouched, so its error reaches whoever loads the list.
  if (!result.isSuccess) return result;
  return answered(result.data.map((entry): Entry => ({ ...entry, _id: entry.chatId })));
}, 20);

/**
 * Both ways run through the same steps in `askToPutAway` and differ just in these values. `name`
 * goes into the test id of the confirming button, as in confirmArchiveConversationBtn, and `title`
 * heads the dialog and labels that button.
 */
const WAYS = [
  {
    name: 'ArchiveConversation',
    work: archiveConversation,
    title: 'CONVERSATION.ARCHIVE_CONVERSATION',
    question: 'CONVERSATION.MESSAGE_ARCHIVE_CONVERSATION',
    done: 'CONVERSATION.ARCHIVED_SUCCESS',
    icon: 'icBox',
    testID: 'btnArchiveConversation',
  },
  {
    name: 'RemoveConversation',
    work: removeConversation,
    title: 'CONVERSATION.DELETE_CONVERSATION',
    question: 'CONVERSATION.CONFIRMED_DELETE',
    done: 'CONVERSATION.DELETED_SUCCESS',
    icon: 'trash',
    color: THEME.COLOR.red,
    testID: 'btnRemoveConversation',
  },
] as const;

/**
 * Asks twice, first what to do and then whether to go through with it. Leaving either question
 * ends it with nothing changed.
 */
async function askToPutAway({ chatId }: Entry): Promise<void> {
  const way = await choose('CONVERSATION.OPTION', WAYS);
  if (!way) return;
  const { name, title, question, work, done } = way;
  const confirm = { text: title, testID: `confirm${name}Btn` };
  // Anything but the confirming button counts as a no, including a dialog that closes without an
  // answer.
  if ((await ask(question, { keep: 'CLOSE', confirm }, { title, isLocked: true })) !== 'confirm') return;
  const isOther = (entry: Entry) => entry.chatId !== chatId;
  // The filter works on the list it is handed, not on one remembered from before the two
  // questions, so chats that arrived meanwhile are kept.
  const result = await changeLoaded(
    chats,
    [],
    (shown) => shown.filter(isOther),
    () => work({ chatId }),
  );
  // The toast waits for the result of the request, so success is never announced for a chat that
  // could not be put away.
  if (result.isSuccess) ToastHelpers.showSuccess({ message: translate(done), position: 'top' });
  else await handleError(result.error);
}

/**
 * Without a task the chat is found by its own id, and the tasker's details go along. With a task
 * the task leads, and the chat's id goes along as `listedAs`.
 */
function open({ taskId, taskerId, chatId, serviceName }: Entry, taskerInfo?: ChatMember): void {
  if (!taskId) return go('Chat', { chatId, taskerInfo, entryPoint: 'Message' });
  // Reported for chats about a task; the branch above has already returned for the others.
  trackingCleverTapChatView({
    screenName: 'Chat',
    featureName: 'ChatWithFavTasker',
    entryPoint: 'Message',
    taskerID: taskerId,
  });
  go('Chat', { task: { _id: taskId, serviceName }, listedAs: chatId, entryPoint: 'Message' });
}

/** A task's chat shows what is done, a favourite's who it is. */
function ConversationItem({ entry, index }: { entry: Entry; index: number }) {
  const { t, locale } = useTranslations();
  const customerId = useAppSelector(AppSelector.user)?._id;
  // Undefined when no service has the entry's name; icon and name below then rest on the entry
  // alone.
  const service = useAppSelector(AppSelector.services).find(({ name }) => name === entry.serviceName);
  const { taskId, isRead, createdAt, lastChatMessage, members } = entry;
  // The first member who is not the customer. `members` may be missing, and the face then gets an
  // empty record and the name an empty string.
  const tasker = members?.find(({ _id }) => _id !== customerId);
  // The icon prefers the service from the store, whereas the name below prefers the text in the
  // entry. If both have both, the row mixes the two sources.
  const icon = service?.icon ?? entry.serviceIcon;
  const name = taskId ? getTextWithLocale(entry.serviceText ?? service?.text, locale) : (tasker?.name ?? '');
  return (
    <BlockView>
      <Touchable onPress={() => open(entry, tasker)} style={styles.row} testID={`boxChat_${index}`}>
        {isRead ? null : <Badge badgeStyle={styles.unread} testID={`badge_${index}`} />}
        {taskId ? (
          <BlockView center round={48} backgroundColor={THEME.COLOR.lightOrange4}>
            {icon ? <FastImage source={{ uri: icon }} resizeMode="contain" style={styles.object} /> : null}
          </BlockView>
        ) : (
          <RoundFace tasker={tasker ?? {}} size={48} />
        )}
        <BlockView flex gap={2}>
          <CText
            bold
            size={16}
            numberOfLines={1}
            style={!taskId && styles.besideOptions}
            testID={`taskerName_${index}`}
          >
            {name}
          </CText>
          <BlockView sideBySide columnGap={8}>
            <BlockView row horizontal gap={6} style={PART}>
              {taskId ? (
                <FastImage source={getAvatar(entry.taskerAvatar)} resizeMode="cover" style={styles.face} />
              ) : null}
              <CText flex size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} numberOfLines={1}>
                {taskId ? entry.taskerName : lastChatMessage?.message}
              </CText>
            </BlockView>
            <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.grey}>
              {DateTimeHelpers.formatToString({
                date: lastChatMessage?.createdAt ?? createdAt,
                typeFormat: TypeFormatDate.DateTimeShort,
              })}
            </CText>
          </BlockView>
        </BlockView>
      </Touchable>
      {taskId ? null : (
        <IconButton
          bold
          name="icOptions"
          size={18}
          color={THEME.COLOR.black3}
          label={`${t('CONVERSATION.OPTION')}: ${name}`}
          onPress={() => askToPutAway(entry)}
          style={styles.options}
          testID={`btnOptionsChat_${index}`}
        />
      )}
      <BlockView style={styles.line} />
    </BlockView>
  );
}

/**
 * Serves twice: in place of an empty list, and as the footer beneath a short one.
 */
function ListChatEmpty() {
  const { t } = useTranslations();
  return (
    <BlockView center gap={14} style={styles.invitation}>
      <Picture name="imgChatWitFavTasker" width={130} />
      <CText center color={THEME.COLOR.black3}>
        {t('CHAT_FAV.CONTENT_TO_FAV_TASKER')}
      </CText>
      <PrimaryButton
        type="secondary"
        title={t('CHAT_FAV.CHAT_WITH_FAV')}
        onPress={() => go('FavoriteListTasker')}
        style={styles.invite}
        testID="chatWithFavouriteTaskerBtn"
      />
    </BlockView>
  );
}

/**
 * Four chats still bring the invitation beneath them, five no longer do.
 */
const FEW = 5;

/** All chats of the customer, the last one that was written in first. */
export function ConversationList() {
  const dispatch = useAppDispatch();
  const list = usePages(chats);
  const { data } = list;
  const user = useAppSelector(AppSelector.user) ?? undefined;
  // An effect event reads the user of the latest render without making the effect depend on it.
  // The view is thus reported when the list mounts, and not again when the user's record changes.
  const report = useEffectEvent(() => trackingCleverTapScreenView({ user, screenName: 'MessageList' }));
  useEffect(() => report(), []);
  // Zero while nothing is loaded, which is not the same as nothing unread; the effect below tells
  // the two apart by `data`.
  const unread = data?.filter(({ isRead }) => !isRead).length ?? 0;
  useEffect(() => {
    // Without this check the count on the tab would drop to 0 until the first answer is in.
    if (data) dispatch(setBadgeTabNotificationMessage(unread));
  }, [data, unread, dispatch]);
  // A message has been counted that the list does not know yet.
  const counted = useAppSelector((state) => state.app.badgeTabNotificationMessage);
  // If the list shows one unread chat and the count is raised to 2 elsewhere, the pages are marked
  // stale. A count that the list has written itself equals `unread`, so its own update starts no
  // second fetch.
  const lookAgain = useEffectEvent(() => data && counted !== unread && markStale(chats));
  // Runs on the count alone. When new data changes `unread`, the store still holds the old count
  // for a moment, and looking then would fetch again for nothing.
  useEffect(() => void lookAgain(), [counted]);
  return (
    <ListPage
      {...list}
      isPlain
      skeleton={<Skeleton shape="taskers" />}
      empty={<ListChatEmpty />}
      footer={list.data && list.data.length < FEW ? <ListChatEmpty /> : null}
      renderItem={({ item, index }) => <ConversationItem entry={item} index={index} />}
      testID="scrollChats"
    />
  );
}

/**
 * The dividing line starts below the name: 48 for the picture and 12 for the gap give its margin
 * of 60. The unread dot is moved out of the row by -12, so it takes no room from the picture.
 * `besideOptions` keeps a long name clear of the options button, which lies over the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 14 },
  unread: {
    position: 'absolute',
    left: -12,
    top: '50%',
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: THEME.COLOR.red,
  },
  object: { width: 32, height: 30 },
  face: { width: 16, height: 16, borderRadius: 8 },
  besideOptions: { marginRight: 32 },
  // Its ink, not its target, ends where the times do.
  options: { position: 'absolute', top: 2, right: -13 },
  line: { height: 1, marginLeft: 60, backgroundColor: THEME.BORDER_COLOR },
  invitation: { flexGrow: 1, paddingTop: 24, paddingHorizontal: THEME.MARGIN.medium2 },
  invite: { alignSelf: 'stretch' },
});
