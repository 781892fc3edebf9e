import { act, render, screen } from '@testing-library/react-native';
import { LocalizationContext, translate } from '@/lib/translations';
import { Section } from '../../gallery/section';
import { groups } from '../../gallery/sections';

// What the gallery shows in the browser, on the phones' renderer.

const sections = Object.values(groups).flatMap((group) => group.sections);
const ids = new Set<string>();

it.each(sections.map((section) => [section.title, section] as const))('%s', async (title, section) => {
  const complain = jest.spyOn(console, 'error').mockImplementation(() => {});
  await render(
    <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>
      <Section {...section} />
    </LocalizationContext>,
  );
  await act(async () => {});
  const complaints = complain.mock.calls.map(String);
  complain.mockRestore();
  expect(complaints).toEqual([]);
  expect(screen.getAllByText(title)).not.toHaveLength(0);
  for (const { props } of screen.queryAllByTestId(/./, { includeHiddenElements: true })) ids.add(String(props.testID));
});

it('controls keep the ids by which the automation suite finds them', () => {
  const known =
    'btnDecrease1 quantity1 btnIncrease1 search avatarFrame bgAvatarPremium_0 bgFavouriteTasker_0 numberRating incentiveTitle0 ' +
    'incentivezuPoint tab_kind_sofa chooseLanguageHeaderButton countryCode';
  expect([...ids]).toEqual(expect.arrayContaining(known.split(' ')));
});
