import { CommonActions, createNavigationContainerRef, StackActions, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp, NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { RouteName } from './constants/routes.ts';

/**
 * The parameters of each route that has its screen. Every feature adds its own lines:
 *
 *     declare module '@/lib/navigation' {
 *       interface RouteParams { Rating: { taskId: string } }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the features
export interface RouteParams {}

/** A route or tab that has its screen. */
export type ScreenName = keyof RouteParams;
type ParamList = { [Name in ScreenName]: RouteParams[Name] };
type ParamArgs<Name extends ScreenName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

export type ScreenProps<Name extends ScreenName> = NativeStackScreenProps<ParamList, Name>;
export type AppNavigation = NativeStackNavigationProp<ParamList>;

/** How a feature offers a screen: loaded when it is first opened. */
export type ScreenLoader = () => Promise<{ default: ComponentType<never> }>;

/** What a feature's folder offers: its routes, each with the screen to load. */
export type Screens = { [Name in ScreenName]?: ScreenLoader };

const screens = new Map<string, ScreenLoader>();

/** Called once at start, with the screens of every feature. */
export const registerScreens = (entries: Screens): void => {
  for (const [name, load] of Object.entries(entries)) screens.set(name, load);
};
export const registeredScreens = (): ReadonlyMap<string, ScreenLoader> => screens;

const loaded = new Map<ScreenLoader, ComponentType>();
export const loadedScreen = (load: ScreenLoader): ComponentType | undefined => loaded.get(load);

export async function loadScreen(load: ScreenLoader): Promise<ComponentType> {
  const screen = (await load()).default as ComponentType;
  loaded.set(load, screen);
  return screen;
}

/** Fetches the code of screens that the customer is likely to open next, so that they open at once. */
export async function preloadScreens(names: readonly string[]): Promise<void> {
  const loaders = names.flatMap((name) => screens.get(name) ?? []);
  await Promise.allSettled(loaders.map(loadScreen));
}

/** Whether a route has its screen. What leads to a missing one is not drawn. */
export const hasScreen = (name: string | undefined): name is ScreenName => name !== undefined && screens.has(name);

/** The tabs of `Home`. Their names are targets like any route's. */
export const TABS = ['Tab_Home', 'Tab_Activity', RouteName.TabCommunity, 'Tab_Notification', 'Tab_Account'] as const;
export type TabName = (typeof TABS)[number];
const isTab = (name: string): boolean => (TABS as readonly string[]).includes(name);

const container = createNavigationContainerRef<ParamList>();

const to = (name: string, params?: object) =>
  isTab(name) ? CommonActions.navigate('Home', { screen: name, params }) : CommonActions.navigate(name, params);

/** Moves the app from code outside screens. Before the container is there, and towards missing screens, nothing happens. */
export const navigationRef = Object.assign(container, {
  /** Lands on the route directly above the first screen. */
  async navigate<Name extends ScreenName>(name: Name, ...[params]: ParamArgs<Name>): Promise<void> {
    if (!container.isReady() || !hasScreen(name)) return;
    navigationRef.popToTop();
    container.dispatch(to(name, params as object));
  },
  /** Lands on the route above the screen of the moment. */
  async navigateTo<Name extends ScreenName>(name: Name, ...[params]: ParamArgs<Name>): Promise<void> {
    if (container.isReady() && hasScreen(name)) container.dispatch(to(name, params as object));
  },
  popToTop(): void {
    if (container.isReady() && container.canGoBack()) container.dispatch(StackActions.popToTop());
  },
  getCurrentRouteName(): string | undefined {
    if (!container.isReady()) return undefined;
    const state = container.getRootState();
    if (!state) return undefined;
    return state.routes[state.index]?.name;
  },
  removeScreenFromStack(names: readonly string[], tabIndex = 0): void {
    if (!names?.length || !container.isReady()) return;
    container.dispatch((state) => {
      const routes = state.routes.filter(({ name }) => !names.includes(name));
      const index = state.type === 'tab' ? tabIndex : routes.length - 1;
      return CommonActions.reset({ ...state, routes, index } as Parameters<typeof CommonActions.reset>[0]);
    });
  },
});

/** One screen back, where there is one. */
export const goBack = (): void => {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
};

/** Begins anew on the first screen of the stack; before a country is confirmed that is the landing page. */
export const resetToStart = (navigation: Pick<AppNavigation, 'dispatch'>): void =>
  navigation.dispatch(({ routeNames }) => {
    const name = (routeNames as readonly string[]).includes('LandingPage') ? 'LandingPage' : 'Home';
    return CommonActions.reset({ index: 0, routes: [{ name }] });
  });

export const useAppNavigation = (): AppNavigation => useNavigation<AppNavigation>();

/** Moves by a name that comes from data: names that are no route, or have no screen, are ignored. */
export function useNavigate() {
  const navigation = useNavigation();
  const go =
    (move: typeof CommonActions.navigate | typeof StackActions.push) =>
    ({ screenName, params = {} }: { screenName: string; params?: object }) => {
      if (Object.values(RouteName).includes(screenName as RouteName) && hasScreen(screenName)) {
        navigation.dispatch(move(screenName, params));
      }
    };
  return { navigate: go(CommonActions.navigate), push: go(StackActions.push) };
}
