import { holdFocus } from './index.web';

const { JSDOM } = jest.requireActual('jsdom');
const page = new JSDOM().window;
const { document, HTMLElement } = page;
Object.assign(globalThis, { document, HTMLElement });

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
  closeSheet();
  closeAlert();
  expect(document.activeElement).toBe(find('opener'));
});
