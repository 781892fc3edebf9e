/*
 * Shows the gallery's sections on one page, below a row of languages and a row of links to each
 * section. The address is read once, when the module loads, and settles the first language and the
 * group to show. Each change of language goes through speak, which readies the texts before the
 * state changes and the page renders again.
 */
import { useEffect, useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { loadFonts } from '@/components/text/fonts';
import type { Locale } from '@/lib/constants/countries';
import { setLocaleGlobal } from '@/lib/globals';
import { THEME } from '@/lib/theme';
import { LocalizationContext, loadTexts, setTextLocale, translate } from '@/lib/translations';
import { anchorOf, Section } from './section';
import { groups } from './sections';

// The components in all their states, for eyes and for tools. The address takes ?locale=vi and ?only=buttons.

const options = new URLSearchParams(globalThis.location?.search);
const first = (options.get('locale') ?? 'en') as Locale;
/**
 * Names a key of groups, such as buttons, and not the title of a section.
 */
const only = options.get('only');

const LOCALES: readonly Locale[] = ['en', 'vi', 'th', 'id', 'ms', 'ko'];

/**
 * The texts are loaded before the locale is switched, so nothing is translated into a language
 * that is not there yet. The locale is handed back so that the caller can put it straight into
 * state.
 */
async function speak(locale: Locale): Promise<Locale> {
  await loadTexts(locale);
  setTextLocale(locale);
  setLocaleGlobal(locale);
  return locale;
}

export function Root() {
  const [locale, setLocale] = useState<Locale>('en');
  const choose = async (next: Locale): Promise<void> => setLocale(await speak(next));
  useEffect(() => {
    void loadFonts();
    void speak(first).then(setLocale);
  }, []);

  // With ?only=buttons just that entry is left. Without it, or with an empty value, all groups
  // stay; an unknown name leaves none.
  const shown = Object.entries(groups).filter(([name]) => !only || name === only);
  // Section gives its view the id from the same anchorOf, so "Day and time" is found as
  // day-and-time. Titles have to differ across all groups, since they serve as anchors and as keys
  // of the links.
  const jump = (title: string): void => document.getElementById(anchorOf(title))?.scrollIntoView();
  return (
    <SafeAreaProvider>
      <LocalizationContext value={{ locale, t: translate, setLocale: (next) => void choose(next) }}>
        <ScrollView
          style={{ backgroundColor: THEME.COLOR.white }}
          contentContainerStyle={{ padding: 16, maxWidth: 430 }}
        >
          <BlockView row wrap gap={12} margin={{ bottom: 16 }} role="navigation" aria-label="Languages">
            {LOCALES.map((name) => (
              <CText key={name} bold={name === locale} role="link" onPress={() => void choose(name)}>
                {name}
              </CText>
            ))}
          </BlockView>
          <BlockView row wrap columnGap={12} margin={{ bottom: 32 }} role="navigation" aria-label="Components">
            {shown.flatMap(([, { sections }]) =>
              sections.map(({ title }) => (
                <Text key={title} role="link" onPress={() => jump(title)} style={{ color: THEME.SECONDARY_COLOR }}>
                  {title}
                </Text>
              )),
            )}
          </BlockView>
          {shown.flatMap(([name, { sections }]) =>
            sections.map((section) => <Section key={`${name}${section.title}`} {...section} />),
          )}
        </ScrollView>
      </LocalizationContext>
    </SafeAreaProvider>
  );
}
