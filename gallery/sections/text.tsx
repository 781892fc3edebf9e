/*
 * Supplies gallery sections for the text components, from plain text in several scripts to markup,
 * inputs and numbered steps. The samples are written out here, so the states need no store,
 * navigation or backend set up around them. Where a state shows a series, it maps over a list and
 * uses each value both as the React key and as the prop that varies.
 */
import { ProgressItem } from '@/components/blocks/ProgressItem';
import { CText } from '@/components/text/CText';
import { CTextInputV2 } from '@/components/text/CTextInputV2';
import { CTextV2 } from '@/components/text/CTextV2';
import { CustomMarkDown } from '@/components/text/CustomMarkDown';
import { HeaderTitle } from '@/components/text/HeaderTitle';
import { CRenderHtml, Markdown, MarkdownList } from '@/components/text/Markdown';
import { THEME } from '@/lib/theme';
import type { GallerySection } from '../section';

/**
 * English and Vietnamese in one line, so that each font and weight has to draw stacked accents
 * such as those in "lạnh" beside plain letters.
 */
const SENTENCE = 'Ironing at your home. Máy lạnh của bạn được vệ sinh.';
/**
 * Each size is also the key of its line and is printed before the sentence, as in "28 Ironing at
 * your home", so a repeated number would give two siblings the same key.
 */
const sizes = [28, 24, 20, 18, 16, 14, 12, 10];

export const sections: GallerySection[] = [
  {
    title: 'CText',
    states: {
      'bold sizes': sizes.map((size) => (
        <CText key={size} bold size={size}>
          {size} {SENTENCE}
        </CText>
      )),
      medium: <CText>{SENTENCE}</CText>,
      'italic, underlined': (
        <CText italic underline>
          {SENTENCE}
        </CText>
      ),
      Thai: <CText>ทำความสะอาดบ้านของคุณ น้ำยาที่ปลอดภัย</CText>,
      Korean: <CText>집 청소를 맡겨 보세요</CText>,
    },
  },
  {
    title: 'CTextV2',
    states: {
      regular: <CTextV2>{SENTENCE}</CTextV2>,
      'semi-bold': <CTextV2 semiBold>{SENTENCE}</CTextV2>,
      bold: <CTextV2 bold>{SENTENCE}</CTextV2>,
    },
  },
  { title: 'HeaderTitle', states: { plain: <HeaderTitle title="Your wishes" subTitle="Each one adds time" /> } },
  {
    title: 'CustomMarkDown',
    states: {
      'a word to press': (
        <CustomMarkDown
          text={'Not cleaned for a long time? Take [missing "{{service}}" value].'}
          params={[
            {
              key: 'service',
              value: 'deep cleaning',
              style: { color: THEME.SECONDARY_COLOR, fontFamily: 'Montserrat-Bold' },
              // Gives the word a press handler that has no effect in the gallery. The parameter's
              // key, "service", is the name between the braces in the text.
              onPress: () => {},
            },
          ]}
        />
      ),
    },
  },
  {
    title: 'Markdown',
    states: {
      'all of it': (
        <Markdown
          text={
            'A tasker comes for **2 to 4 hours**. [Read more](https://example.org)\n\nBring:\n\n- a bucket\n- a broom\n\n1. one\n2. two'
          }
        />
      ),
      list: <MarkdownList data={['**One** thing', 'Another']} />,
      HTML: (
        <CRenderHtml
          source={{
            html: '<h2>News</h2><p>Clean <b>windows</b><script>alert(1)</script> <a href="javascript:alert(1)">here</a></p>',
          }}
        />
      ),
    },
  },
  {
    title: 'CTextInputV2',
    states: {
      empty: <CTextInputV2 title="Your name" isRequired placeholder="As on the doorbell" />,
      wrong: <CTextInputV2 title="Your name" errorText="A name has letters" defaultValue="123" />,
    },
  },
  {
    title: 'ProgressItem',
    states: {
      steps: [1, 2, 3].map((step) => (
        <ProgressItem key={step} step={step} title="Book a task" description="Choose the **day** and the time." />
      )),
    },
  },
];
