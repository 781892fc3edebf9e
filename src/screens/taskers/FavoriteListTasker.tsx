/*
 * Shows a customer's favourite taskers as cards, from which they can open the chat, book again or
 * remove the tasker. TaskerList loads the list and handles adding, driven by the TaskerKind
 * declared here; this code draws the cards and asks before a removal. Unlike unblocking on the
 * block list, a removal has to be confirmed, and it then runs through the same removeFrom.
 */
import { StyleSheet } from 'react-native';
import {
  addFavouriteTaskers,
  getFavouriteTaskers,
  getSuggestFavouriteTaskers,
  removeFavouriteTasker,
} from '@/api/taskers';
import { EmptyState } from '@/components/blocks/StatePage';
import { IconButton } from '@/components/buttons/IconButton';
import { PillButton } from '@/components/buttons/PillButton';
import { BlockView } from '@/components/layout/BlockView';
import { cardStyle } from '@/components/layout/boxes';
import { HeaderIcon } from '@/components/layout/ScreenHeader';
import { LuckyMoneyNews } from '@/components/rewards/LuckyMoneyCards';
import { handleBookTaskWithFavTasker } from '@/components/taskers/bookWithTasker';
import { TaskerRow } from '@/components/taskers/face';
import { CText } from '@/components/text/CText';
import { formatDate } from '@/lib/dates/dates';
import { ask } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import type { Tasker } from '@/lib/records/task.ts';
import { trackingButtonClick, trackingCleverTapButtonClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { useAppDispatch } from '@/state/store';
import { removeFrom, type TaskerKind, TaskerList } from './TaskerList';

/**
 * There is no onAdded here: once somebody is added, marking the lists stale and refreshing the
 * tasks is all that follows.
 */
const favourites: TaskerKind = {
  title: 'MENU_FAVORITE_LIST',
  login: 'NEW_LOGIN_FAVORITE_TASKER',
  load: getFavouriteTaskers,
  suggest: getSuggestFavouriteTaskers,
  add: addFavouriteTaskers,
  remove: removeFavouriteTasker,
  adding: {
    button: 'ADD_FAVORITE_TASKER_TITLE',
    question: 'FAVORITE_TASKER.WHO',
    answer: 'ADD',
    testID: 'btnAddFavTasker',
  },
  bookTestID: 'FavTaskerBookTask',
};

/**
 * Resolves once the customer has backed out or the removal has been dealt with. A failure is
 * reported within removeFrom, so the caller needs no handling of its own.
 */
async function askToRemove(tasker: Tasker): Promise<void> {
  // The empty default keeps the question readable for a tasker without a name. For tracking, _id
  // is passed on under the name taskerId.
  const { name = '', _id: taskerId } = tasker;
  const answer = await ask('FAVORITE_TASKER.REMOVE', { keep: 'BTN_BACK', remove: 'REMOVE' }, { values: { name } });
  // Anything but an explicit 'remove' leaves the list alone.
  if (answer !== 'remove') return;
  // Sent before the removal is tried, so it counts the decision and not whether the backend went
  // along with it.
  trackingCleverTapButtonClick({ params: { buttonId: 'btn_DeleteFavTasker', taskerId } });
  await removeFrom(favourites, tasker);
}

/** Who it is leads to the chat; what can be done next stands below. */
function FavoriteTaskerItem({ tasker, index }: { tasker: Tasker; index: number }) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { name, chatId, lastPostedTask } = tasker;
  // Without a chatId there is no handler at all, so that a tap does not lead to a chat that isn't
  // there.
  const chat = chatId ? () => go('Chat', { chatId }) : undefined;
  // The remove button stands last because it is laid over the card's corner: later siblings are
  // drawn on top, so the row beneath does not take its taps. The row's right padding of 44 keeps
  // the name clear of it.
  return (
    <BlockView style={styles.card}>
      <TaskerRow
        isOwn
        tasker={tasker}
        onPress={chat}
        style={styles.who}
        testID={`boxChat_${index}`}
        nameTestID={`taskerName_${index}`}
      />
      <BlockView row horizontal jBetween style={styles.next}>
        <CText flex size={12} color={THEME.COLOR.black3}>
          {lastPostedTask
            ? t('FAVORITE_TASKER_TAB.LAST_BOOKING', { t: formatDate(locale, lastPostedTask, 'date') })
            : null}
        </CText>
        <PillButton
          title={t('CONVERSATION.BOOK_NOW')}
          aria-label={`${t('CONVERSATION.BOOK_NOW')}: ${name}`}
          onPress={() => dispatch(handleBookTaskWithFavTasker({ taskerInfo: tasker }))}
          testID={`btnBookTasker_${index}`}
        />
      </BlockView>
      <IconButton
        name="iconRemoveCircleWM"
        size={20}
        color={THEME.COLOR.lightGrey5}
        label={`${t('REMOVE')}: ${name}`}
        onPress={() => askToRemove(tasker)}
        style={styles.remove}
        testID={`btnRemove${name}`}
      />
    </BlockView>
  );
}

/**
 * Used by the icon in the header, with tracking. The button of the empty state goes to the same
 * screen directly and is not tracked here.
 */
function openIntroduction(): void {
  trackingButtonClick()('FavoriteTasker', 'Introduction');
  go('IntroFavoriteTasker');
}

/** Whom the customer likes to come again. */
export default function FavoriteListTaskerScreen() {
  const { t } = useTranslations();
  // TaskerList leaves the header out while the list is empty, so the news shows above at least one
  // favourite. The empty state ignores canAdd: its text is the same either way.
  return (
    <TaskerList
      kind={favourites}
      action={
        <HeaderIcon
          name="icInformation"
          label={t('SEE_FAV_TASKER_INTRODUCE')}
          onPress={openIntroduction}
          testID="introFavouriteTaskerBtn"
        />
      }
      header={<LuckyMoneyNews />}
      empty={() => (
        <EmptyState
          picture="favoriteTasker"
          message={t('NO_FAVOURITE_TASKER')}
          button={{ type: 'text', title: t('SEE_FAV_TASKER_INTRODUCE'), onPress: () => go('IntroFavoriteTasker') }}
        />
      )}
      renderItem={({ item, index }) => <FavoriteTaskerItem tasker={item} index={index} />}
      testID="listFavoriteTasker"
    />
  );
}

const styles = StyleSheet.create({
  card: { ...cardStyle },
  who: { paddingVertical: 14, paddingLeft: THEME.MARGIN.medium2, paddingRight: 44 },
  next: {
    minHeight: 52,
    gap: THEME.MARGIN.small2,
    marginHorizontal: THEME.MARGIN.medium2,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
  },
  remove: { position: 'absolute', top: 2, right: 2 },
});
