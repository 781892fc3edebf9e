/*
 * Shows the checklist of one task, fetched by its id, with open items above finished ones.
 * LoadedPage takes the loading state and hands the data to its child function, which splits the
 * list by status and draws a row for each item. A line saying that all is done appears only if the
 * list has items and none is open.
 */
import './texts';
import { StyleSheet } from 'react-native';
import { getTaskChecklist } from '@/api/tasks';
import { Skeleton } from '@/components/blocks/skeletons';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import type { ScreenProps } from '@/lib/navigation';
import type { TodoItem } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

/**
 * Status decides icon, colour and label together; the label puts into words what the tick shows,
 * and an open item has none. Content wins over the translated text, and since the choice is made
 * with ||, an empty content falls back to the translation too.
 */
function ChecklistItem({ item: { text, content, status } }: { item: TodoItem }) {
  const { t, locale } = useTranslations();
  return (
    <BlockView row style={styles.item}>
      <Icon
        name={status ? 'check-circle-fill' : 'circle-o'}
        size={24}
        color={status ? THEME.SECONDARY_COLOR : THEME.COLOR.lightGrey5}
        label={status ? t('CHECKLIST.DONE') : undefined}
      />
      <CText flex color={status ? THEME.COLOR.black3 : undefined} style={styles.words}>
        {content || getTextWithLocale(text, locale)}
      </CText>
    </BlockView>
  );
}

/** What the taskers do, and how far they are. It follows them each time it is looked at. */
export default function ListTaskNeedToCompleteScreen({ route: { params } }: ScreenProps<'ListTaskNeedToComplete'>) {
  const { t } = useTranslations();
  const loaded = useLoaded(getTaskChecklist, { taskId: params.taskId });
  return (
    <Screen title={t('INDUSTRIAL.LIST_TASK_NEED_COMPLETE')} backgroundColor={THEME.BG_COLOR} contentStyle={styles.page}>
      <LoadedPage {...loaded} skeleton={<Skeleton shape="cards" />}>
        {({ todoList }) => {
          // Two filters rather than a sort keep the given order within each group: done A, open B,
          // done C becomes B, A, C. A missing list gives two empty arrays instead of an error.
          const open = todoList?.filter(({ status }) => !status) ?? [];
          const done = todoList?.filter(({ status }) => status) ?? [];
          return (
            <>
              <BlockView center>
                <Picture name="imgChecklist" width={160} />
              </BlockView>
              {open.length || !todoList?.length ? null : (
                <CText bold center color={THEME.SECONDARY_COLOR} style={styles.over} testID="txtAllDone">
                  {t('INDUSTRIAL.LIST_TASK_COMPLETED')}
                </CText>
              )}
              {[...open, ...done].map((item, index) => (
                <ChecklistItem key={index} item={item} />
              ))}
            </>
          );
        }}
      </LoadedPage>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { gap: THEME.MARGIN.small2, paddingTop: THEME.MARGIN.small2 },
  over: {
    padding: THEME.MARGIN.small3,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightGreen1,
    overflow: 'hidden',
  },
  item: {
    gap: THEME.MARGIN.small3,
    padding: THEME.MARGIN.medium,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.white,
  },
  words: { marginTop: 1 },
});
