import { type ComponentType, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import type { PictureName } from '@/lib/built/pictures';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import type { PlainKey } from '@/texts/types';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { Middle } from '../layout/Middle';
import { CText } from '../text/CText';
import { Pager, type PagerHandle } from './Pager';

export interface StoryPlace {
  isLast: boolean;
  /** By one page, or more. */
  goOn: (pages?: number) => void;
}

interface PictureStoryProps {
  pages: readonly { picture: PictureName; title: PlainKey; text: PlainKey }[];
  /** Room for what lies over the pages. */
  top?: number;
  /** The way on, below the pages. */
  Footer: ComponentType<StoryPlace>;
  testIDs?: { pager?: string; page?: string };
}

/** Pages to leaf through, each a picture with a few words. */
export function PictureStory({ pages, top = 0, Footer, testIDs = {} }: PictureStoryProps) {
  const { t } = useTranslations();
  const { width, height } = useWindowDimensions();
  const pager = useRef<PagerHandle>(null);
  const [current, setCurrent] = useState(0);

  // Low windows keep room for the words.
  const side = Math.min(width - 80, 0.37 * height);
  const goOn = (count = 1) => pager.current?.turnTo(current + count);
  return (
    <BlockView flex>
      <Pager
        ref={pager}
        current={current}
        onTurn={setCurrent}
        testID={testIDs.pager}
        pages={pages.map(({ picture, title, text }, index) => (
          <Middle key={picture} style={[styles.page, { paddingTop: top }]} testID={testIDs.page}>
            <Picture name={picture} width={side} height={side} />
            <CText
              bold
              center
              size={28}
              color={THEME.PRIMARY_COLOR}
              role="heading"
              // The page that shows names the screen.
              aria-level={index === current ? 1 : 2}
              margin={{ top: 28 }}
            >
              {t(title)}
            </CText>
            <CText center size={16} style={styles.text}>
              {t(text)}
            </CText>
          </Middle>
        ))}
      />
      <BlockView row center gap={THEME.MARGIN.small2} margin={{ vertical: THEME.MARGIN.large2 }} aria-hidden>
        {pages.map(({ picture }, index) => (
          <BlockView key={picture} style={[styles.dot, index === current && styles.activeDot]} />
        ))}
      </BlockView>
      <Footer isLast={current === pages.length - 1} goOn={goOn} />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: THEME.MARGIN.large2 },
  text: { marginTop: 6, maxWidth: 300 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: THEME.COLOR.lightOrange5 },
  activeDot: { width: 16, backgroundColor: THEME.PRIMARY_COLOR },
});
