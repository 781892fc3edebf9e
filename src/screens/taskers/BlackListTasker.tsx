/*
 * Shows the taskers a customer has blocked, and lets them block more or unblock one. The calls and
 * texts are gathered in one TaskerKind; TaskerList does the loading, the adding and the frame of
 * the page, while this screen supplies the rows and the empty state. Unblocking goes straight to
 * removeFrom, without a question first.
 */
import { StyleSheet } from 'react-native';
import { addBlackListTasker, getBlackListTasker, getSuggestBlackList, removeBlackListTasker } from '@/api/taskers';
import { EmptyState } from '@/components/blocks/StatePage';
import { PillButton } from '@/components/buttons/PillButton';
import { TaskerRow } from '@/components/taskers/face';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { store } from '@/state/store';
import { askAboutVisits } from './askAboutVisits';
import { removeFrom, type TaskerKind, TaskerList } from './TaskerList';

/**
 * The list and the removal must be given the same object: removeFrom changes the loaded answer
 * that belongs to load, which is the one TaskerList shows.
 */
const blocked: TaskerKind = {
  title: 'BLACK_LIST_TASKER.TITLE',
  login: 'NEW_LOGIN_BLACK_LIST_TASKER',
  load: getBlackListTasker,
  suggest: getSuggestBlackList,
  add: addBlackListTasker,
  // Runs after the blocking has succeeded. The result of the dispatch is returned, so that addTo
  // can wait for it.
  onAdded: (taskerIds) => store.dispatch(askAboutVisits(taskerIds)),
  remove: removeBlackListTasker,
  adding: {
    button: 'ADD_TO_BLOCK_LIST_BUTTON',
    question: 'ADD_BLACK_LIST_TITLE',
    answer: 'BLOCK',
    testID: 'btnAddBlackList',
  },
  bookTestID: 'blackListBookTask',
};

/** Who must not come again. */
export default function BlackListTaskerScreen() {
  const { t } = useTranslations();
  // The empty text depends on canAdd, because the button below differs too: it offers to block
  // somebody, or leads to booking.
  return (
    <TaskerList
      isPlain
      kind={blocked}
      header={
        <CText color={THEME.COLOR.black3} margin={{ bottom: THEME.MARGIN.small2 }}>
          {t('BLOCK_LIST_TASKER_TITLE')}
        </CText>
      }
      empty={(canAdd) => (
        <EmptyState
          picture="taskerBlacklist"
          message={t(canAdd ? 'TASKER_BLACK_LIST_EMPTY_1' : 'TASKER_BLACK_LIST_EMPTY')}
          testID="blackListEmpty"
        />
      )}
      renderItem={({ item }) => (
        <TaskerRow
          hasRating={Boolean(item.avgRating)}
          tasker={item}
          style={styles.row}
          nameTestID={`ListTasker${item.name}`}
        >
          <PillButton
            title={t('UNBLOCK')}
            aria-label={`${t('UNBLOCK')}: ${item.name}`}
            onPress={() => removeFrom(blocked, item)}
            testID={`btnRemove${item.name}`}
          />
        </TaskerRow>
      )}
      testID="blackList"
    />
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 14, borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
});
