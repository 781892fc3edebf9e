/*
 * Shows the activity tab: a header with the way to the task history, and three lists to switch
 * between. Which list is chosen is kept in the route's parameters and not in local state, so a
 * link from elsewhere and a press on a tab take the same path. Without a parameter the upcoming
 * list is shown.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { BlockView } from '@/components/layout/BlockView';
import { HeaderTab } from '@/components/layout/HeaderTab';
import { type TopTab, TopTabs } from '@/components/layout/TopTabs';
import { CText } from '@/components/text/CText';
import { go, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import type { ActivityList } from './feature';
import { PlansTab } from './PlansTab';
import { ScheduleTab } from './ScheduleTab';
import { UpcomingTab } from './UpcomingTab';

const TABS: readonly TopTab<ActivityList>[] = [
  { name: 'Tab_Upcoming', label: 'TAB_UPCOMING' },
  { name: 'Tab_Schedule', label: 'TAB_SCHEDULE' },
  { name: 'Tab_Subscription', label: 'TAB_SUBSCRIPTION' },
];

export default function ActivityTabScreen({ navigation, route: { params } }: ScreenProps<'Tab_Activity'>) {
  const { t } = useTranslations();
  // Whoever leads here names the list the same way.
  const chosen = params?.screen ?? 'Tab_Upcoming';
  // Setting the parameter renders the screen again with the new list; there is no other state to
  // update.
  const choose = (screen: ActivityList) => navigation.setParams({ screen });

  // The Record type demands an entry for each list name, so a new name without a list does not
  // compile. Building these elements mounts nothing yet; a list starts its work when TopTabs
  // renders it.
  const lists: Record<ActivityList, ReactNode> = {
    Tab_Upcoming: <UpcomingTab />,
    Tab_Schedule: <ScheduleTab scheduleId={params?.params?.scheduleId} />,
    Tab_Subscription: <PlansTab />,
  };
  return (
    <BlockView flex role="main" backgroundColor={THEME.BG_COLOR}>
      <HeaderTab
        title={t('TAB_ACTIVITY')}
        action={
          <Touchable onPress={() => go('TaskHistory')} style={styles.history} testID="btnTaskHistory">
            <CText bold color={THEME.SECONDARY_COLOR}>
              {t('HISTORY')}
            </CText>
          </Touchable>
        }
      />
      <TopTabs tabs={TABS} chosen={chosen} onChoose={choose}>
        {(name) => lists[name]}
      </TopTabs>
    </BlockView>
  );
}

const styles = StyleSheet.create({ history: { minHeight: 44, minWidth: 44, justifyContent: 'center' } });
