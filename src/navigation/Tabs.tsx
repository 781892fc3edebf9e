/*
 * Draws the tab bar and registers a screen for each tab that is open to this customer. `Tabs`
 * filters the names, takes the loaders from the screen registry and hands `TabBar` to the
 * navigator; the bar turns each route into a `TabButton` with its badge. A press is sent out as an
 * event first and navigates only afterwards, so a listener can stop it. The community tab is the
 * exception: it depends on the settings and opens through its own helper.
 */
import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import { memo, type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import { isTablet } from '@/lib/device/device';
import { currentScreen, registeredScreens, TABS, type TabName } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { passBy } from '@/platform/focus';
import { AppSelector } from '@/state/app/app';
import { CommunityHelpers } from '@/state/app/community';
import { useAppSelector } from '@/state/store';
import { lazyScreen, screenLayout } from './LazyScreen';
import { useTabBadges } from './useTabBadges';

const Tab = createBottomTabNavigator();

interface Look {
  label: TextKey;
  icon: IconName;
  activeIcon: IconName;
}

/**
 * Keyed by `TabName`, so a new tab doesn't compile until it has a look here.
 */
const LOOKS: Record<TabName, Look> = {
  Tab_Home: { label: 'TAB_HOME', icon: 'icHome', activeIcon: 'icHomeActive' },
  Tab_Activity: { label: 'TAB_ACTIVITY', icon: 'icActivity', activeIcon: 'icActivityActive' },
  TabCommunity: { label: 'COMMUNITY.TITLE_COMMUNITY', icon: 'iconCommunity', activeIcon: 'iconCommunityActive' },
  Tab_Notification: { label: 'TAB_MESSAGE', icon: 'icChat', activeIcon: 'icChatActive' },
  Tab_Account: { label: 'TAB_ACCOUNT', icon: 'icAccount', activeIcon: 'icAccountActive' },
};

interface TabButtonProps {
  name: TabName;
  /**
   * The key of the route, not its name: `tabPress` goes to the listeners of this one route.
   */
  target: string;
  isChosen: boolean;
  badge: ReactNode;
  navigation: BottomTabBarProps['navigation'];
}

// A tap changes two of them.
const TabButton = memo(function TabButton({ name, target, isChosen, badge, navigation }: TabButtonProps) {
  const { t } = useTranslations();
  const { label, icon, activeIcon } = LOOKS[name];
  const color = isChosen ? THEME.PRIMARY_COLOR : THEME.COLOR.grey;
  const press = () => {
    // Sent even when the tab is chosen already, so that its screen can react to a second press;
    // only the navigation is skipped then.
    const event = navigation.emit({ type: 'tabPress', target, canPreventDefault: true });
    if (isChosen || event.defaultPrevented) return;
    // `currentScreen()` is read at the moment of the press, so the helper is told where the
    // customer comes from.
    if (name === 'TabCommunity') void CommunityHelpers.goToCommunity(currentScreen()?.name as TabName);
    else navigation.navigate(name);
  };
  return (
    <Touchable role="tab" aria-selected={isChosen} onPress={press} style={styles.tab} testID={name}>
      <BlockView>
        <Icon name={isChosen ? activeIcon : icon} size={24} color={color} />
        {badge}
      </BlockView>
      <CText
        size={isTablet() ? 14 : 12}
        color={color}
        numberOfLines={1}
        adjustsFontSizeToFit
        allowFontScaling={false}
        style={styles.label}
      >
        {t(label)}
      </CText>
    </Touchable>
  );
});

function TabBar({ state, navigation }: BottomTabBarProps) {
  const { bottom } = useInsets();
  const badges = useTabBadges();
  return (
    <BlockView role="navigation" style={[styles.bar, { paddingBottom: bottom }]}>
      <BlockView row role="tablist">
        {state.routes.map(({ key, name }, index) => (
          <TabButton
            key={key}
            name={name as TabName}
            target={key}
            isChosen={state.index === index}
            badge={badges[name as TabName]}
            navigation={navigation}
          />
        ))}
      </BlockView>
    </BlockView>
  );
}

/**
 * Turns three answers into two: true and false count as they are, null falls back to the last of
 * them, or to false if there was none. The answers true, null, false give true, true, false.
 */
function useIsCommunityOpen(): boolean {
  const isOpen = useAppSelector(AppSelector.isCommunityOpen);
  // Whoever signs in there comes back to it: the settings are gone for a moment meanwhile.
  const [known, setKnown] = useState(false);
  // Set while drawing, which React allows for a component's own state: it draws again at once,
  // before the children. The comparison keeps this from going round forever, and null never
  // overwrites what is known.
  if (isOpen !== null && isOpen !== known) setKnown(isOpen);
  return isOpen ?? known;
}

/** A tab that does not show stays as it is, but the keyboard passes it by. */
function Page({ children }: { children: ReactNode }) {
  // A change of focus draws this again, and as the ref below is then a new function, React calls
  // `passBy` with the new state. A ref that stayed the same would run at the mount but not when
  // the focus moves.
  const isShown = useIsFocused();
  return (
    <BlockView flex ref={(page) => passBy(page, !isShown)}>
      {children}
    </BlockView>
  );
}
const pageLayout = ({ children }: { children: ReactNode }) => screenLayout({ children: <Page>{children}</Page> });

export function Tabs() {
  const isCommunityOpen = useIsCommunityOpen();
  const tabs = TABS.filter((name) => name !== 'TabCommunity' || isCommunityOpen);
  return (
    <Tab.Navigator
      tabBar={(props) => <TabBar {...props} />}
      screenOptions={{ headerShown: false }}
      screenLayout={pageLayout}
    >
      {tabs.map((name) => {
        // A tab without a loader in the registry is left out. `lazyScreen` gives the same
        // component for the same loader; a new one at each drawing would mount the tab afresh and
        // lose its state.
        const load = registeredScreens().get(name)?.load;
        return load && <Tab.Screen key={name} name={name} component={lazyScreen(load)} />;
      })}
    </Tab.Navigator>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: THEME.COLOR.white, borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
  tab: { flex: 1, height: 49, alignItems: 'center', justifyContent: 'center', gap: 2 },
  label: { lineHeight: 18 },
});
