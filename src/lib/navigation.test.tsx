/*
 * Drives the navigation helpers against a real native stack and checks which screens lie beneath
 * the present one. Screens are registered once for the whole run, and each test renders a fresh
 * container bound to screensRef, makes its moves, and mostly reads the result by walking back to
 * Home. The same walk checks which screens a message from outside may open, and a hook in TopUp
 * reports when the customer goes back.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import {
  beginAnew,
  closeScreens,
  currentScreen,
  go,
  goBack,
  goBackTo,
  goHome,
  registerScreens,
  replaceWith,
  type ScreenName,
  screensRef,
  useWayBack,
  wayFromOutside,
} from './navigation';

const Stack = createNativeStackNavigator();
const Blank = () => null;
const left = jest.fn();
/**
 * Renders nothing; it is there only to run the hook inside a mounted screen.
 */
function WithReport() {
  useWayBack(left);
  return null;
}

const load = async () => ({ default: Blank });
// These entries cover the cases for `wayFromOutside`: open without values, open only with a
// taskId, and not open at all. Chat and HelpCenter stay unregistered for the row about missing
// screens.
registerScreens({
  Rating: { load, isForm: true },
  Setting: { load, outside: true },
  TaskDetail: { load, outside: ({ taskId }) => taskId && { taskId } },
  TaskerDetail: load,
  TopUp: load,
  UserZupay: load,
  VTCPayWebview: load,
});

const NAMES: ScreenName[] = ['Rating', 'Setting', 'TaskDetail', 'TaskerDetail', 'TopUp', 'UserZupay', 'VTCPayWebview'];
/**
 * Home comes first, so the stack starts there. It is not among the registered screens.
 */
const start = () =>
  render(
    <NavigationContainer ref={screensRef}>
      <Stack.Navigator>
        {['Home', ...NAMES].map((name) => (
          <Stack.Screen key={name} name={name} component={name === 'TopUp' ? WithReport : Blank} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
/**
 * Makes all moves in one go without waiting between them, like taps that come faster than the
 * screens redraw. The async act then lets the updates settle before anything is checked.
 */
const then = (...moves: (() => void)[]) => act(async () => moves.forEach((move) => move()));

/** From the top down, as the way back leads. */
async function wayHome(): Promise<string[]> {
  // Walking back empties the stack, so this must be a test's last step.
  const names: string[] = [];
  for (let here = currentScreen(); here; here = currentScreen()) {
    const { name, params } = here;
    // Values of the params follow the name: TaskDetail with taskId t1 reads "TaskDetail t1".
    names.push([name, ...Object.values(params ?? {})].join(' '));
    // Home ends the walk, since nothing lies beneath it.
    if (name === 'Home') break;
    await then(goBack);
  }
  return names;
}

/**
 * Returns a move instead of making it, because the table below is built before any container is
 * rendered.
 */
const task = (taskId: string) => () => go('TaskDetail', { taskId });
const rate = (taskId: string) => () => go('Rating', { taskId });
const wallet = () => go('UserZupay');
const topUp = () => go('TopUp');
const pay = () => go('VTCPayWebview', { type: 'TOPUP' });

// Each way is listed from the top down. A second task lies above the first, but a form already
// open for the same task is returned to: after rate t1, rate t2, wallet and rate t1, the form for
// t2 and the wallet are gone, which leaves "Rating t1" and Home.
it.each<[what: string, moves: (() => void)[], way: string[]]>([
  ['opens a screen above the present one', [wallet, topUp], ['TopUp', 'UserZupay', 'Home']],
  [
    'opens another task above the first',
    [task('t1'), wallet, task('t2')],
    ['TaskDetail t2', 'UserZupay', 'TaskDetail t1', 'Home'],
  ],
  ['opens nothing twice', [task('t1'), task('t1'), task('t1')], ['TaskDetail t1', 'Home']],
  [
    'takes two taps as one where the first screen has handed over',
    [wallet, () => replaceWith('Setting'), wallet],
    ['Setting', 'Home'],
  ],
  ['opens again what was left', [wallet, goBack, wallet], ['UserZupay', 'Home']],
  [
    'goes back to a screen',
    [wallet, topUp, pay, () => goBackTo('UserZupay', { screen: 'Tab_CardList' })],
    ['UserZupay Tab_CardList', 'Home'],
  ],
  [
    'opens it where it is not beneath',
    [task('t1'), () => goBackTo('UserZupay')],
    ['UserZupay', 'TaskDetail t1', 'Home'],
  ],
  ['goes back to the form for the same task', [rate('t1'), rate('t2'), wallet, rate('t1')], ['Rating t1', 'Home']],
  [
    'opens a form for another task above the first',
    [rate('t1'), wallet, rate('t2')],
    ['Rating t2', 'UserZupay', 'Rating t1', 'Home'],
  ],
  ['leaves all for the tabs', [wallet, topUp, goHome, task('t1')], ['TaskDetail t1', 'Home']],
  [
    'closes what is over, and nothing else',
    [wallet, topUp, pay, task('t1'), () => closeScreens('TopUp', 'VTCPayWebview')],
    ['TaskDetail t1', 'UserZupay', 'Home'],
  ],
  ['begins anew', [wallet, topUp, beginAnew], ['Home']],
  ['leads to no missing screen', [() => go('Chat', { chatId: 'c1' }), () => replaceWith('HelpCenter')], ['Home']],
])('%s', async (_what, moves, way) => {
  // The container must be mounted before the moves, as they act through its ref.
  await start();
  await then(...moves);
  expect(await wayHome()).toEqual(way);
});

// Closing TopUp from beneath another screen must not count as going back, while goBack from it
// counts once.
it('tells of the way back, and not of other ways', async () => {
  await start();
  // Walks in the tests above also go back from TopUp, and their calls would be counted here.
  left.mockClear();
  await then(topUp, pay);
  await then(() => closeScreens('TopUp'));
  expect(left).not.toHaveBeenCalled();
  // Starts from Home with a new TopUp, as the first one was closed above.
  await then(goHome, topUp);
  await then(goBack);
  expect(left).toHaveBeenCalledTimes(1);
});

// Only what the screen's `outside` lets through arrives: callback is dropped for TaskDetail, and
// Setting takes no values. A name such as "constructor", which plain objects inherit, must not
// pass for a registered screen.
it.each<[name: string | undefined, data: Record<string, string>, opens: string | undefined]>([
  ['TaskDetail', { taskId: 't1', callback: 'x' }, 'TaskDetail t1'],
  ['TaskDetail', {}, undefined],
  ['Setting', { anything: 'x' }, 'Setting'],
  ['VTCPayWebview', { url: 'https://pay.example', type: 'TOPUP' }, undefined],
  ['constructor', {}, undefined],
  [undefined, {}, undefined],
])('a message that names %s with %j opens %s', async (name, data, opens) => {
  await start();
  const way = wayFromOutside(name, data);
  // Without a way nothing is called, and Home stays the only screen.
  await then(() => way?.());
  // The first entry tells whether there was a way, the rest where it led.
  expect([Boolean(way), ...(await wayHome())]).toEqual(opens ? [true, opens, 'Home'] : [false, 'Home']);
});

// Not run: each of these fails the type check.
const _wrong = (fromData: string) => {
  // @ts-expect-error misspelt
  go('TaskDetal', { taskId: 't1' });
  // @ts-expect-error without what it needs
  go('TaskDetail');
  // @ts-expect-error with what it does not know
  replaceWith('TaskDetail', { taskId: 't1', task: 't1' });
  // @ts-expect-error fits one of the two only
  go(fromData ? 'TaskDetail' : 'TaskerDetail', { taskId: 't1' });
  // @ts-expect-error a name from data: `wayFromOutside` asks the screen
  go(fromData);
  // @ts-expect-error messages bring texts, this screen needs a whole tasker
  registerScreens({ TaskerDetail: { load, outside: ({ tasker }) => tasker && { tasker } } });
};
