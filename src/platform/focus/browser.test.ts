/**
 * Checks the browser's focus handling on a jsdom page. The page's globals must be in place before
 * `index.web` is required, since that module adds its listeners to the document as it loads. The
 * markup is new for each test, but the module and its list of holds live on, so a test has to let
 * go of what it holds.
 */
const { JSDOM } = jest.requireActual('jsdom');
const page = new JSDOM().window;
const { document, HTMLElement, MutationObserver } = page;
// `index.web` asks this of elements before it focuses them; here, being in the page counts as
// visible.
HTMLElement.prototype.checkVisibility = function () {
  return this.isConnected;
};
Object.assign(globalThis, { document, HTMLElement, MutationObserver });
// It listens to the page from the start.
const { enterScreen, holdFocus } = require('./index.web') as typeof import('./index.web');

const find = (id: string) => document.getElementById(id) as HTMLElement;
const hold = (id: string) => holdFocus(find(id) as never, find(id).firstElementChild as never);
const isBlocked = (id: string) => find(id).closest('[inert]') !== null;

afterAll(() => page.close());
beforeEach(() => {
  document.body.innerHTML = `
    <main id="app"><button id="opener"></button></main>
    <div id="sheet"><section tabindex="-1"><button id="inSheet"></button></section></div>
    <div id="alert"><section tabindex="-1"></section></div>
    <div id="toast" role="status"></div>`;
  find('opener').focus();
});

test('the newest layer has the focus, the rest of the page but its notices is blocked, and the opener gets it back', () => {
  const closeSheet = hold('sheet');
  find('inSheet').focus();
  const closeAlert = hold('alert');
  expect(find('alert').contains(document.activeElement)).toBe(true);
  // The toast lies beside the alert too, but its `role="status"` exempts it.
  expect(['app', 'sheet', 'alert', 'toast'].map(isBlocked)).toEqual([true, true, false, false]);
  closeAlert();
  expect(document.activeElement).toBe(find('inSheet'));
  closeSheet();
  expect(document.activeElement).toBe(find('opener'));
  expect(isBlocked('app')).toBe(false);
});

test('when the lower layer goes first, the focus comes back to where all began', () => {
  const closeSheet = hold('sheet');
  find('inSheet').focus();
  const closeAlert = hold('alert');
  // The alert was to return to `inSheet`, which goes with the sheet, so it inherits the sheet's
  // own way back: the opener.
  closeSheet();
  closeAlert();
  expect(document.activeElement).toBe(find('opener'));
});

test('who was on what has gone begins at the heading nearest to it, at once or when the work is done', async () => {
  find('app').innerHTML =
    `<h1></h1><div id="list"><h2></h2><button id="first"></button><button id="second"></button></div>`;
  enterScreen(find('app').firstElementChild as never, 'Addresses');
  const heading = find('list').firstElementChild;
  find('first').focus();
  const close = hold('sheet');
  find('first').remove();
  close();
  // The search goes outwards from the lost button, so the list's `h2` comes before the screen's
  // `h1`.
  expect(document.activeElement).toBe(heading);

  find('second').focus();
  hold('sheet')();
  expect(document.activeElement).toBe(find('second'));
  find('second').remove();
  // Mutation observers report in a microtask, so one turn is enough.
  await Promise.resolve();
  expect(document.activeElement).toBe(heading);

  // An article takes the focus itself, without a heading.
  find('list').innerHTML = '<article></article><article id="message"><button id="again"></button></article>';
  find('again').focus();
  find('again').remove();
  await Promise.resolve();
  expect(document.activeElement).toBe(find('message'));
});
