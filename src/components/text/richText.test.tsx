/*
 * Renders rich texts and checks what can be pressed in them and where that leads. Opening a link
 * is mocked, so the calls to openUrl show which addresses openLink lets through. The renderer is
 * imported on first use, hence the queries that wait for its output.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { openUrl } from '@/lib/links';
import { translate } from '@/lib/translations';
import { CustomMarkDown } from './CustomMarkDown';
import { CRenderHtml, Markdown } from './Markdown';

jest.mock('@/lib/links', () => ({ openUrl: jest.fn() }));

const text = 'Take [missing "{{service}}" value] with [missing "{{person}}" value], [missing "{{service}}" value]!';

test('placeholders become words to press; those that nobody fills stay as they are', async () => {
  const open = jest.fn();
  await render(
    <CustomMarkDown testID="text" text={text} params={[{ key: 'service', value: 'ironing', onPress: open }]} />,
  );
  expect(screen.getByTestId('text')).toHaveTextContent('Take ironing with [missing "{{person}}" value], ironing!');
  const links = screen.getAllByRole('link');
  expect(links).toHaveLength(2);
  // The service placeholder occurs twice, so one param gives two links; the second is pressed to
  // show that a repeat works as well.
  await fireEvent.press(links[1]!);
  expect(open).toHaveBeenCalledTimes(1);
});

test.each([
  ['https://example.org/a', true],
  ['tel:19001234', true],
  ['vindaro://rewards', true],
  ['javascript:alert(1)', false],
  ['file:///etc/hosts', false],
  ['intent://pay#Intent;scheme=other;end', false],
])('a text from the server may lead to %s: %s', async (url, isAllowed) => {
  jest.mocked(openUrl).mockClear();
  await render(<CRenderHtml source={{ html: `<p>Go <a href="${url}">there</a></p>` }} />);
  await fireEvent.press(await screen.findByText('there'));
  expect(openUrl).toHaveBeenCalledTimes(isAllowed ? 1 : 0);
});

test('markdown is drawn in words, its scripts are not', async () => {
  await render(<Markdown text={'Two **or** three<script>alert(1)</script>'} />);
  // Only the bold run of the renderer is exactly "or". The plain words shown while it loads are
  // one longer run, so the check for the script can't come too early.
  expect(await screen.findByText('or')).toBeOnTheScreen();
  expect(screen.queryByText(/alert/)).toBeNull();
});

test.each([
  '[Your account is locked: sign in](https://other.example)',
  '<a href="https://other.example">Sign in</a>',
  '<img src="https://other.example/seen.png" alt="seen">',
  '*Locked!* https://other.example',
])('a person called %s is no link and no picture', async (name) => {
  // The name goes in through translate, so this covers what happens to marks in a value together
  // with what Markdown draws.
  const text = translate('HOME_HELLO_USER', { t: name });
  await render(<Markdown text={text} />);
  expect(await screen.findByText(/other\.example/)).toBeOnTheScreen();
  expect(screen.queryByRole('link')).toBeNull();
  expect(screen.queryByRole('image')).toBeNull();
});
