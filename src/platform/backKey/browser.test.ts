// The preset's own window is no page: this one has a history and keys.
const { JSDOM } = jest.requireActual('jsdom');
const page = new JSDOM('', { url: 'http://localhost/' }).window;
const { history } = page;
const addEventListener = page.addEventListener.bind(page);
Object.assign(globalThis, { history, addEventListener });

/**
 * Required here and not imported: the module adds its listeners to `window` as it loads, and an
 * import would run before the page's history and events are in place.
 */
const { onBackKey }: typeof import('./index.web') = require('./index.web');

const asked: string[] = [];
const on = (name: string, isHandled: boolean, escape = false) =>
  onBackKey(
    () => {
      asked.push(name);
      return isHandled;
    },
    { escape },
  );
const goBack = () =>
  new Promise((resolve) => {
    // The history moves later than the call. The pause after `popstate` lets the handlers answer
    // and the guard return before the next step.
    addEventListener('popstate', () => setTimeout(resolve, 50), { once: true });
    history.back();
  });
beforeEach(() => void asked.splice(0));
afterAll(() => page.close());

test('back asks the newest first, again and again, and never leaves the page while somebody answers', async () => {
  const removeScreen = on('screen', true);
  const removePanel = on('panel', true, true);
  await goBack();
  await goBack();
  removePanel();
  await goBack();
  // The panel came last and takes the first two; the screen gets its turn once the panel is
  // removed.
  expect(asked).toEqual(['panel', 'panel', 'screen']);
  removeScreen();
});

test('Escape closes what lies over the screen, but does not leave the screen', () => {
  const removeScreen = on('screen', true);
  const escape = () => page.dispatchEvent(new page.KeyboardEvent('keydown', { key: 'Escape' }));
  escape();
  // The screen was added without `escape`, so the key passes it by.
  expect(asked).toEqual([]);
  const removePanel = on('panel', true, true);
  escape();
  expect(asked).toEqual(['panel']);
  removePanel();
  removeScreen();
});
