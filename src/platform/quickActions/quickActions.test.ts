// Plays several starts of the app by resetting the modules, which makes `isFirst` true again. Only
// `mockKept` lasts from one start to the next, and so carries the restart mark.
jest.mock('expo', () => ({ reloadAppAsync: async () => jest.resetModules() }));
jest.mock('expo-quick-actions', () => ({
  initial: { id: 'Cleaning' },
  addListener: () => ({ remove() {} }),
}));
// What the phone keeps outlives the app's logic.
const mockKept = new Map<string, string>();
jest.mock('../keyValue', () => ({
  keyValue: {
    read: async (name: string) => mockKept.get(name) ?? null,
    write: async (name: string, value: string) => void mockKept.set(name, value),
    remove: async (name: string) => void mockKept.delete(name),
  },
}));

const start = async (): Promise<string[]> => {
  jest.resetModules();
  const { quickActions } = require('.') as typeof import('.');
  const followed: string[] = [];
  // Ended at once, yet still told of the initial action; the second listener finds `isFirst` false
  // and adds no duplicate.
  quickActions?.listen((id) => followed.push(id))();
  quickActions?.listen((id) => followed.push(id));
  await new Promise((resolve) => setTimeout(resolve, 0));
  return followed;
};

it('what has started the app is told once, and not again when a log-out restarts it', async () => {
  expect(await start()).toEqual(['Cleaning']);
  await (require('../restart') as typeof import('../restart')).restartApp();
  expect(await start()).toEqual([]);
  // The start before has used up the mark.
  expect(await start()).toEqual(['Cleaning']);
});
