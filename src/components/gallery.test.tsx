/*
 * Renders each section of the gallery, fails on anything written to `console.error`, and searches
 * the rendered tree for names that a phone's screen reader would miss. The section tests also
 * gather their test ids in one shared set. The last test reads that set, so it needs them to have
 * run before it.
 */
import { act, render, screen } from '@testing-library/react-native';
import { LocalizationContext, translate } from '@/lib/translations';
import { Section } from '../../gallery/section';
import { groups } from '../../gallery/sections';

// What the gallery shows in the browser, on the phones' renderer.

const sections = Object.values(groups).flatMap((group) => group.sections);
const ids = new Set<string>();

type Node = NonNullable<ReturnType<typeof screen.toJSON>> | string;

/** What screen readers of a phone would pass by: React Native turns `aria-…` into its own words for some views only. */
function unheard(node: Node | null): string[] {
  if (!node || typeof node === 'string') return [];
  const { type, props, children } = node;
  // An `aria-label` still present on one of these rendered views was not turned into
  // `accessibilityLabel`.
  const isLost = /Switch|ActivityIndicator|ScrollView|SVG/.test(type) && 'aria-label' in props;
  const isNameless = /Switch/.test(type) && !props.accessibilityLabel;
  const isSilent = type === 'Text' && props['aria-live'] && !props.accessibilityLiveRegion;
  const own = isLost || isNameless || isSilent ? [`${type} ${JSON.stringify(props)}`] : [];
  return [...own, ...(children ?? []).flatMap((child) => unheard(child as Node))];
}

it.each(sections.map((section) => [section.title, section] as const))('%s', async (title, section) => {
  // Collects the errors and keeps them out of the output. It is restored before the expectations,
  // so a failing one doesn't leave the console silent for the next section.
  const complain = jest.spyOn(console, 'error').mockImplementation(() => {});
  await render(
    <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>
      <Section {...section} />
    </LocalizationContext>,
  );
  // Lets promises and state changes that settle just after the render finish, so their errors are
  // counted too.
  await act(async () => {});
  const complaints = complain.mock.calls.map(String);
  complain.mockRestore();
  expect(complaints).toEqual([]);
  expect(screen.getAllByText(title)).not.toHaveLength(0);
  // `toJSON` gives one node, several or null; wrapping and flattening makes a list of each.
  expect([screen.toJSON()].flat().flatMap((node) => unheard(node as Node))).toEqual([]);
  for (const { props } of screen.queryAllByTestId(/./, { includeHiddenElements: true })) ids.add(String(props.testID));
});

it('controls keep the ids by which the automation suite finds them', () => {
  const known =
    'btnDecrease1 quantity1 btnIncrease1 search avatarFrame bgAvatarPremium_0 bgFavouriteTasker_0 numberRating incentiveTitle0 ' +
    'incentivezuPoint tab_kind_sofa chooseLanguageHeaderButton countryCode';
  // Further ids are fine; only a missing one fails.
  expect([...ids]).toEqual(expect.arrayContaining(known.split(' ')));
});
