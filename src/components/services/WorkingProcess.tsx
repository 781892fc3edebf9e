/*
 * Renders the steps of a service's record in one of two forms. As a block, one step is shown at a
 * time, chosen by tabs, in a card of limited height; as a page, an overview comes first and then
 * all steps in one card. The texts are picked by the current locale at each render, so a change of
 * language needs no reset. The only state is the name of the chosen tab, and parts without content
 * render nothing.
 */
import { Fragment, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import type { LocalizedText } from '@/lib/records/common.ts';
import type { WorkingProcess as Process, WorkingProcessStep } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import type { PlainKey } from '@/texts/types';
import { PillTabs } from '../choices/PillTabs';
import { FastImage } from '../images/FastImage';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { Card } from '../layout/boxes';
import { RichText, withoutMarks } from '../panels/RichText';
import { CText } from '../text/CText';
import { Markdown } from '../text/Markdown';

const Divider = () => <BlockView height={1} backgroundColor={THEME.BORDER_COLOR} />;

/** One step at a time, for a page that holds more. */
function Tabs({ steps, title }: { steps: readonly WorkingProcessStep[]; title: PlainKey }) {
  const { t, locale } = useTranslations();
  const { height } = useWindowDimensions();
  // Empty until a tab is pressed. The name is kept, not the step, so the choice is looked up anew
  // when the steps change.
  const [chosen, choose] = useState('');
  // Falls back to the first step, both before any choice and when the chosen name is no longer
  // among the steps. It is undefined only for an empty list, which ends the render below.
  const shown = steps.find(({ name }) => name === chosen) ?? steps[0];
  if (!shown) return null;
  const tabs = steps.map(({ name, text }) => ({ name, title: withoutMarks(getTextWithLocale(text, locale)) }));
  // The divider comes before each line but the first, so three lines have two dividers and none at
  // the card's edges.
  const line = (text: LocalizedText, index: number) => (
    <Fragment key={getTextWithLocale(text)}>
      {index > 0 ? <Divider /> : null}
      <BlockView row gap={12} padding={{ vertical: THEME.MARGIN.small3 }}>
        <Icon name="check" size={20} />
        <BlockView flex>
          <RichText text={getTextWithLocale(text, locale)} />
        </BlockView>
      </BlockView>
    </Fragment>
  );
  // A single step needs no tabs: its own title becomes the heading, and `title` is used only from
  // two steps on. The card grows with its lines up to half the window, 400 of 800, and scrolls
  // within itself beyond that.
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {tabs.length > 1 ? t(title) : tabs[0]?.title}
      </CText>
      {tabs.length > 1 ? <PillTabs tabs={tabs} chosen={shown.name} onChoose={({ name }) => choose(name)} /> : null}
      <Card style={[styles.lines, { maxHeight: Math.round(height / 2) }]}>
        <ScrollView nestedScrollEnabled showsVerticalScrollIndicator={false}>
          {shown.workToDo.map(line)}
        </ScrollView>
      </Card>
    </BlockView>
  );
}

/** All steps under one another. */
function Steps({ steps }: { steps: readonly WorkingProcessStep[] }) {
  const { locale } = useTranslations();
  const { width } = useWindowDimensions();
  // A seventh of the window for the icon's square: 390 wide gives 56. A step without an icon
  // leaves no gap, and its text takes the full width.
  const side = Math.round(width / 7);
  // Stands after the hooks, which must run in the same order at every render; without it an empty
  // card would be drawn.
  if (steps.length === 0) return null;
  return (
    <Card style={styles.steps}>
      {steps.map(({ name, text, icon, workToDo }, index) => (
        <Fragment key={name}>
          {index > 0 ? <Divider /> : null}
          <BlockView row gap={THEME.MARGIN.medium} padding={THEME.MARGIN.medium}>
            {icon ? (
              <FastImage source={{ uri: icon }} resizeMode="contain" style={{ width: side, height: side }} />
            ) : null}
            <BlockView flex gap={THEME.MARGIN.tiny3}>
              <CText bold role="heading" size={THEME.FONT_SIZE.medium2}>
                {getTextWithLocale(text, locale)}
              </CText>
              {workToDo.map((line) => (
                <Markdown
                  key={getTextWithLocale(line)}
                  text={getTextWithLocale(line, locale)}
                  textStyle={{ color: THEME.COLOR.black3 }}
                />
              ))}
            </BlockView>
          </BlockView>
        </Fragment>
      ))}
    </Card>
  );
}

/** What the service is for, where it says so in the customer's language. */
function Overview({ overview = [] }: Pick<Process, 'overview'>) {
  const { t, locale } = useTranslations();
  // Matched by the exact locale, with no other language in its place.
  const lines = overview.find(({ name }) => name === locale)?.value;
  // Covers both a missing language and an empty list, so the heading never stands alone.
  if (!lines?.length) return null;
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {t('OVERVIEW')}
      </CText>
      {lines.map((line) => (
        <Markdown key={line} text={line} textStyle={{ color: THEME.COLOR.black3 }} />
      ))}
    </BlockView>
  );
}

interface WorkingProcessProps {
  process?: Process;
  /** A block among others, not a page. */
  isBlock?: boolean;
  /** Over the block. */
  title?: PlainKey;
}

/** How a service is done: as its record tells it. */
export const WorkingProcess = ({ process, isBlock = false, title = 'WORKING_PROCESS' }: WorkingProcessProps) => {
  // The record may be absent, and then neither form is drawn.
  if (!process) return null;
  // `title` reaches only the block, and the overview only the page.
  return isBlock ? (
    <Tabs steps={process.detail} title={title} />
  ) : (
    <BlockView gap={THEME.MARGIN.large3}>
      <Overview overview={process.overview} />
      <Steps steps={process.detail} />
    </BlockView>
  );
};

/**
 * The card gives up its padding because each step brings its own; the dividers between them can
 * then run from edge to edge.
 */
const styles = StyleSheet.create({
  lines: { paddingVertical: 4, paddingHorizontal: THEME.MARGIN.medium },
  steps: { padding: 0 },
});
