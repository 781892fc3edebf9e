import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationContainerRef,
  NavigationContext,
  type NavigationState,
  StackActions,
  useNavigation,
} from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { type ComponentType, type Ref, use, useEffect, useEffectEvent, useRef } from 'react';
import { type BackKeyOptions, onBackKey } from '@/platform/backKey';

// --- The screens ------------------------------------------------------------------------------------------------

/**
 * The parameters of each screen. Every feature adds its own lines:
 *
 *     declare module '@/lib/navigation' {
 *       interface RouteParams { Rating: { taskId: string } }
 *     }
 */
export interface RouteParams {}

export type ScreenName = keyof RouteParams;
type ParamList = { [Name in ScreenName]: RouteParams[Name] };

/** What fits each of these screens. */
type ParamsOf<Name extends ScreenName> = { [One in Name]: (params: RouteParams[One]) => void }[Name] extends (
  params: infer Params extends object | undefined,
) => void
  ? Params
  : never;
type ParamArgs<Name extends ScreenName> =
  undefined extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];

/** The screens that can be opened with these parameters, for tables of links. */
export type ScreenTaking<Params> = {
  [Name in ScreenName]: [Params] extends [RouteParams[Name]] ? Name : never;
}[ScreenName];
/** Those that need none. */
export type PlainScreen = ScreenTaking<undefined>;

type OwnProps<Name extends ScreenName> = NativeStackScreenProps<ParamList, Name>;
export interface ScreenProps<Name extends ScreenName> {
  route: OwnProps<Name>['route'];
  /** For what concerns this screen alone. The ways to others are the functions below. */
  navigation: Pick<OwnProps<Name>['navigation'], 'addListener' | 'setOptions' | 'setParams'>;
}

/** Loaded when the screen is first opened. */
export type ScreenLoader = () => Promise<{ default: ComponentType<never> }>;

/** What a push message, a link or a campaign says. Anybody can write one. */
export interface OutsideData {
  /** Where it was opened from; the app fills it in. */
  readonly entryPoint?: 'Notification' | 'HomeBanner' | 'HomePopUp' | 'PaymentMethod' | 'Game';
  readonly [field: string]: string | undefined;
}

type Outside<Name extends ScreenName> =
  | (undefined extends RouteParams[Name] ? true : never)
  | ((data: OutsideData) => NonNullable<RouteParams[Name]> | '' | false | null | undefined);

interface ScreenEntry<Name extends ScreenName> {
  load: ScreenLoader;
  /**
   * Lets messages, links and campaigns in. It takes what it knows, checks and converts it, and gives the screen's
   * parameters, or nothing where the message lacks what the screen needs. `true`: the screen needs nothing.
   * Without it only the app itself leads there, as it must be where money is paid or something is said to be done.
   */
  outside?: Outside<Name>;
  /**
   * Shows what belongs to a customer, and invites nobody to sign in: who comes from outside does that first. Banners lead
   * guests there, too, and the phone keeps messages about it after a log-out.
   */
  isPersonal?: boolean;
  /** The customer fills it in. Opening it again for the same thing goes back to the form that lies beneath. */
  isForm?: boolean;
}

/** What a feature's folder offers. */
export type Screens = { [Name in ScreenName]?: ScreenLoader | ScreenEntry<Name> };

interface AnyEntry {
  load: ScreenLoader;
  outside?: true | ((data: OutsideData) => object | '' | false | null | undefined);
  isPersonal?: boolean;
  isForm?: boolean;
}
const screens = new Map<string, AnyEntry>();

/** Called once at start, with the screens of every feature. */
export const registerScreens = (entries: Screens): void => {
  for (const [name, entry] of Object.entries(entries)) {
    screens.set(name, typeof entry === 'function' ? { load: entry } : entry);
  }
};
export const registeredScreens = (): ReadonlyMap<string, Pick<AnyEntry, 'load'>> => screens;

const loaded = new Map<ScreenLoader, ComponentType>();
export const loadedScreen = (load: ScreenLoader): ComponentType | undefined => loaded.get(load);

export async function loadScreen(load: ScreenLoader): Promise<ComponentType> {
  const screen = (await load()).default as ComponentType;
  loaded.set(load, screen);
  return screen;
}

/** Fetches the code of screens that the customer is likely to open next, so that they open at once. */
export async function preloadScreens(names: readonly ScreenName[]): Promise<void> {
  const loaders = names.flatMap((name) => screens.get(name)?.load ?? []);
  await Promise.allSettled(loaders.map(loadScreen));
}

/** Whether a screen is built. What leads to a missing one is not drawn. */
export const hasScreen = (name: ScreenName | undefined): boolean => name !== undefined && screens.has(name);

/** Whether a screen is for signed-in customers alone. */
export const isPersonal = (name: string): boolean => Boolean(screens.get(name)?.isPersonal);

/** The tabs of `Home`. They open like any screen. */
export const TABS = ['Tab_Home', 'Tab_Activity', 'TabCommunity', 'Tab_Notification', 'Tab_Account'] as const;
export type TabName = (typeof TABS)[number];
export const isTab = (name: string | undefined): boolean => (TABS as readonly (string | undefined)[]).includes(name);

// --- The ways between them --------------------------------------------------------------------------------------

// From anywhere: screens, dialogs, thunks, messages. While no screen is there yet, nothing happens.

const container = createNavigationContainerRef<ParamList>();
/** For the root, which draws the screens. */
export const screensRef: Ref<NavigationContainerRef<ParamList>> = container;

/** The screens that lie over each other, `Home` with its tabs as one of them. */
const stack = (): NavigationState | undefined => (container.isReady() ? container.getRootState() : undefined);

function move(action: NavigationAction): void {
  const state = stack();
  if (state) container.dispatch({ ...action, target: state.key });
}

type Route = NavigationState['routes'][number];

/** A record is the same one whatever else is known of it. */
const idOf = (value: unknown): unknown => (value as { _id?: unknown } | null | undefined)?._id ?? value;

/** The same thing again, such as the task that a message is about. Its parameters may name it more briefly. */
const shows = ({ name, params }: Route, wanted: string, given: object = {}): boolean =>
  name === wanted &&
  Object.entries(given).every(
    ([key, value]) =>
      typeof value === 'function' || idOf(value) === idOf((params as Record<string, unknown> | undefined)?.[key]),
  );

/** As long as two taps can be apart and still be a double one, on a slow phone. */
const DOUBLE_TAP = 500;
let lastOpened = { name: '', from: '', at: 0 };

/** The first tap has led away from here already, maybe by more than one screen. */
const isSecondTap = ({ routes, index }: NavigationState, name: string): boolean =>
  name === lastOpened.name &&
  Date.now() - lastOpened.at < DOUBLE_TAP &&
  routes.slice(0, index).some(({ key }) => key === lastOpened.from);

const keepRoutes = (state: NavigationState, routes: Route[]): void =>
  container.resetRoot({ ...state, routes, index: routes.length - 1 } as NavigationState);

function open(name: string, params?: object): void {
  const state = stack();
  const here = state?.routes[state.index];
  if (!here || !screens.has(name)) return;
  if (isTab(name)) return move(CommonActions.navigate('Home', { screen: name, params }, { pop: true }));
  if (shows(here, name, params) || isSecondTap(state, name)) return;
  const formIndex = screens.get(name)?.isForm ? state.routes.findLastIndex((route) => shows(route, name, params)) : -1;
  if (formIndex >= 0) return keepRoutes(state, state.routes.slice(0, formIndex + 1));
  lastOpened = { name, from: here.key, at: Date.now() };
  move(StackActions.push(name, params));
}

/** Opens a screen above the present one; a tab, beneath all others. What shows already is not opened twice. */
export const go = <Name extends ScreenName>(name: Name, ...[params]: ParamArgs<Name>): void => open(name, params);

/** Opens a screen in place of the present one: the way back leaves that out. */
export function replaceWith<Name extends ScreenName>(name: Name, ...[params]: ParamArgs<Name>): void {
  if (hasScreen(name)) move(StackActions.replace(name, params));
}

export const canGoBack = (): boolean => container.isReady() && container.canGoBack();

/** One screen back, where there is one. */
export const goBack = (): void => {
  if (canGoBack()) container.goBack();
};

/** Back to this screen, with these parameters; opens it where it does not lie beneath. */
export function goBackTo<Name extends ScreenName>(name: Name, ...[params]: ParamArgs<Name>): void {
  if (hasScreen(name)) move(CommonActions.navigate(name, params, { pop: true }));
}

/** Whether the customer is on one of the tabs, with nothing begun above them. */
export const isAtHome = (): boolean => stack()?.index === 0;

/** Closes all that lies above the tabs. What opens next, the customer leaves for them. */
export const goHome = (): void => {
  if (stack()?.index) move(StackActions.popToTop());
};

/** Closes these screens wherever they lie; others stay, also those above. */
export const closeScreens = (...names: ScreenName[]): void =>
  closeThose(({ name }) => (names as string[]).includes(name));

/** The same for screens that their parameters tell apart. */
export function closeThose(isOver: (screen: Pick<Route, 'name' | 'params'>) => boolean): void {
  const state = stack();
  if (!state) return;
  const routes = state.routes.filter((route) => !isOver(route));
  if (routes.length === state.routes.length) return;
  if (routes.length === 0) return beginAnew();
  keepRoutes(state, routes);
}

/** Begins on the first screen; before a country is confirmed that is the landing page. */
export function beginAnew(): void {
  const state = stack();
  if (state)
    container.resetRoot({ routes: [{ name: state.routeNames.includes('LandingPage') ? 'LandingPage' : 'Home' }] });
}

/** Whether a screen lies in the stack, shown or beneath. */
export const isOpen = (name: ScreenName): boolean => Boolean(stack()?.routes.some((route) => route.name === name));

/** What the customer looks at. */
export const currentScreen = (): { key?: string; name: string; params?: object } | undefined =>
  container.isReady() ? container.getCurrentRoute() : undefined;

/** Runs whenever another screen shows, or the same with something else. */
export const onScreenChange = (listener: () => void): (() => void) => container.addListener('state', listener);

/**
 * While there is an `onBack`, the back key runs it instead of closing the screen. iPhones have no back key but a swipe, which
 * would close the screen without asking the app, so it is switched off meanwhile.
 */
export function useOnBack(onBack: (() => unknown) | null | undefined, options?: BackKeyOptions): void {
  const navigation = use(NavigationContext);
  const hasEscape = options?.escape;
  const isActive = Boolean(onBack);
  const handleKey = useEffectEvent(() => {
    if (navigation?.isFocused() === false) return false;
    onBack?.();
    return true;
  });
  useEffect(() => {
    if (!isActive) return undefined;
    const setSwipe = (gestureEnabled: boolean) => navigation?.setOptions({ gestureEnabled });
    setSwipe(false);
    const forget = onBackKey(() => handleKey(), { escape: hasEscape });
    return () => {
      forget();
      setSwipe(true);
    };
  }, [isActive, hasEscape, navigation]);
}

/** Runs as the customer leaves this screen by the way back. */
export function useWayBack(tell: () => void): void {
  const navigation = useNavigation();
  const leave = useEffectEvent(tell);
  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        if (navigation.isFocused()) leave();
      }),
    [navigation],
  );
}

interface Leaving {
  data: { action: { type: string } };
  preventDefault(): void;
}

/**
 * One way out, by whichever key the customer leaves: what has to happen first happens once. Screens that close because
 * something else is settled go at once. Answers with what leaves without that.
 */
export function useWayOut(
  navigation: {
    setOptions(options: { gestureEnabled: boolean }): void;
    addListener(name: 'beforeRemove', listener: (event: Leaving) => void): () => void;
  },
  onLeave: (leave: () => void) => unknown,
): () => void {
  const isLeaving = useRef(false);
  const leave = () => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    goBack();
  };
  const intercept = useEffectEvent((event: Leaving) => {
    if (isLeaving.current || !['GO_BACK', 'POP'].includes(event.data.action.type)) return;
    event.preventDefault();
    onLeave(leave);
  });
  useEffect(() => {
    // A swipe would take the screen away before anybody is asked.
    navigation.setOptions({ gestureEnabled: false });
    return navigation.addListener('beforeRemove', (event) => intercept(event));
  }, [navigation]);
  return leave;
}

/**
 * The way to a screen that a message, a link or a campaign names; nothing where the screen takes no such, or lacks
 * something.
 */
export function wayFromOutside(name: string | undefined, data: OutsideData): (() => void) | undefined {
  const outside = screens.get(name ?? '')?.outside;
  const params = typeof outside === 'function' ? outside(data) : outside;
  return params && name ? () => open(name, params === true ? undefined : params) : undefined;
}
