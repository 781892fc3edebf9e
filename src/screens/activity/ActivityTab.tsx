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
import { ScheduleTab } from './ScheduleTab';
import { UpcomingTab } from './UpcomingTab';

type Name = Exclude<ActivityList, 'Tab_Subscription'>;

const TABS: readonly TopTab<Name>[] = [
  { name: 'Tab_Upcoming', label: 'TAB_UPCOMING' },
  { name: 'Tab_Schedule', label: 'TAB_SCHEDULE' },
];
const isName = (name?: ActivityList): name is Name => TABS.some((tab) => tab.name === name);

export default function ActivityTabScreen({ navigation, route: { params } }: ScreenProps<'Tab_Activity'>) {
  const { t } = useTranslations();
  // Whoever leads here names the list the same way.
  const chosen = isName(params?.screen) ? params.screen : 'Tab_Upcoming';
  const choose = (screen: Name) => navigation.setParams({ screen });

  const lists: Record<Name, ReactNode> = {
    Tab_Upcoming: <UpcomingTab />,
    Tab_Schedule: <ScheduleTab scheduleId={params?.params?.scheduleId} />,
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
