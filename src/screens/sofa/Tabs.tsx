/*
 * Lays out the second step as a frame with a tab bar and one page per kind of thing. The calling
 * screen supplies counts and content, while TABS adds label, picture and default question for each
 * name. TopTabs receives `draw` as its child, and `draw` turns a name into a page, or into a
 * notice when the city has no such offer. The open tab is local state. Block groups the cards
 * within a page.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Step2Frame } from '@/components/booking/Step2Frame';
import type { ServiceStep2 } from '@/components/booking/useServiceStep2';
import { KeyboardAware } from '@/components/inputs/KeyboardAware';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { TopTabs } from '@/components/layout/TopTabs';
import { NotSupportCityPage } from '@/components/locations/NotSupportCityPage';
import { QuestionBanner } from '@/components/services/QuestionBanner';
import { CText } from '@/components/text/CText';
import type { PictureName } from '@/lib/built/pictures';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import type { PlainKey } from '@/texts/types';

interface Tab {
  label: PlainKey;
  /**
   * Title of the notice shown where the city does not offer this kind.
   */
  missing: PlainKey;
  /**
   * Used unless the page brings a question of its own.
   */
  question: PlainKey;
  picture: PictureName;
  /**
   * The testID of the scrolling area.
   */
  scroll: string;
}

/**
 * `satisfies` checks each entry but keeps the exact keys, from which TabPage takes its permitted
 * names. With an annotation as Record<string, Tab>, any string would pass as a name.
 */
const TABS = {
  Tab_Sofa: {
    label: 'SV_SOFA_SCR2_TAB_SOFA_TITLE',
    missing: 'SOFA_CLEANING_NOT_SUPPORT_CITY',
    question: 'SOFA.WHICH_COVER',
    picture: 'imgFeltBanner',
    scroll: 'scrollSofa',
  },
  Tab_Bed: {
    label: 'SV_SOFA_SCR2_TAB_MATTRESS_TITLE',
    missing: 'MATTRESS__NOT_SUPPORT_CITY',
    question: 'SV_SOFA_SCR2_TAB_MATTRESS_TYPE',
    picture: 'imgMattressBanner',
    scroll: 'scrollMattress',
  },
  Tab_Carpet: {
    label: 'SV_SOFA_SCR2_TAB_CARPET_TITLE',
    missing: 'CARPET_NOT_SUPPORT_CITY',
    question: 'SV_SOFA_SCR2_TAB_CARPET_TYPE',
    picture: 'imgCarpetBanner',
    scroll: 'scrollCarpet',
  },
  Tab_Curtain: {
    label: 'SV_SOFA_SCR2_TAB_CURTAIN_TITLE',
    missing: 'CURTAIN_NOT_SUPPORT_CITY',
    question: 'CURTAIN_TYPE_TITLE',
    picture: 'imgCurtainBanner',
    scroll: 'scrollCurtain',
  },
} satisfies Record<string, Tab>;

export interface TabPage {
  /**
   * Has to be unique among the pages: `draw` looks the page up by it and takes the first match.
   */
  name: keyof typeof TABS;
  /** How many pieces are chosen. */
  count: number;
  /** In place of the usual one. */
  question?: PlainKey;
  /** Nothing where the city has no such offer. */
  content: ReactNode;
}

interface TabsProps {
  step: ServiceStep2;
  isOffered: boolean;
  pages: readonly TabPage[];
}

/** What is cleaned, a page for each kind of thing. */
export function Tabs({ step, isOffered, pages }: TabsProps) {
  const { t } = useTranslations();
  // Opens on the first page that has content: with no sofas on offer but mattresses, that is
  // Tab_Bed. If no page has any, the first one opens. The function runs on the first render only,
  // so an offer that arrives later does not move the customer to another tab.
  const [chosen, choose] = useState(() => (pages.find(({ content }) => content) ?? pages[0])?.name ?? 'Tab_Sofa');
  const draw = (name: TabPage['name']) => {
    const { missing, scroll, picture, question } = TABS[name];
    const page = pages.find((one) => one.name === name);
    // Looks at all pages, so a single carpet clears the message on each tab. The value is false,
    // not a text, as soon as something is chosen.
    const missingChoice = pages.every(({ count }) => !count) && t('CHOICE_IS_REQUIRED');
    // Even the notice carries the message, since a choice on another tab may still be needed.
    if (!page?.content) {
      return (
        <Needed isCentered text={missingChoice} style={styles.page}>
          <NotSupportCityPage title={t(missing)} />
        </Needed>
      );
    }
    return (
      <KeyboardAware testID={scroll} style={styles.page}>
        <BlockView style={styles.content}>
          <Needed text={missingChoice}>
            <BlockView style={styles.banner}>
              <QuestionBanner picture={picture} question={t(page.question ?? question)} />
            </BlockView>
          </Needed>
          {page.content}
        </BlockView>
      </KeyboardAware>
    );
  };
  // Scrolling is switched off in the frame because a page with content brings its own
  // KeyboardAware.
  return (
    <Step2Frame step={step} isOffered={isOffered} scroll={false}>
      <TopTabs
        isSpread
        tabs={pages.map(({ name, count }) => ({ name, count, label: TABS[name].label }))}
        chosen={chosen}
        onChoose={choose}
      >
        {draw}
      </TopTabs>
    </Step2Frame>
  );
}

interface BlockProps {
  /**
   * Left out or empty, no heading is drawn.
   */
  title?: string;
  children: ReactNode;
}

/** Cards of one question; a further one on the page has a heading. */
export const Block = ({ title, children }: BlockProps) => (
  <BlockView gap={8}>
    {title ? (
      <CText bold role="heading" size={THEME.FONT_SIZE.large} margin={{ bottom: 4 }}>
        {title}
      </CText>
    ) : null}
    {children}
  </BlockView>
);

/**
 * The banner's side margins cancel the padding of `content`, so it spans the full width. Its
 * bottom margin works with the gap: large3 plus (large2 - large3) leaves large2 below the banner.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  banner: { marginHorizontal: -THEME.MARGIN.medium2, marginBottom: THEME.MARGIN.large2 - THEME.MARGIN.large3 },
  content: {
    gap: THEME.MARGIN.large3,
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingBottom: THEME.MARGIN.large3,
  },
});
