/*
 * Holds the pieces that introductions are built from. IntroBlock turns one entry of the table into
 * a text, a row with an icon or a note, using the smaller components, which other screens also use
 * directly.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText, type CTextProps } from '@/components/text/CText';
import { byCountry } from '@/lib/globals';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import type { Block } from './table';

/** A text with **bold** words. */
export function RichLine({ text, ...props }: CTextProps & { text: string }) {
  // Splitting at the marks puts the bold parts at odd positions: "Pay **after** work" gives "Pay
  // ", "after", " work". A text that begins with a mark yields an empty part first, so the count
  // still fits. Marks must come in pairs, or the rest of the text turns bold.
  return (
    <CText {...props}>
      {text.split('**').map((part, index) =>
        index % 2 === 1 ? (
          <CText key={index} bold size={props.size}>
            {part}
          </CText>
        ) : (
          part
        ),
      )}
    </CText>
  );
}

/**
 * The title is bold only when a detail follows; alone it reads as a plain line.
 */
export const Heading = ({ title, detail }: { title: string; detail?: string }) => (
  <BlockView flex gap={2}>
    <CText bold={Boolean(detail)} size={16}>
      {title}
    </CText>
    {detail ? <CText color={THEME.COLOR.black3}>{detail}</CText> : null}
  </BlockView>
);

/**
 * The props are spread last, so a caller can replace any of these defaults.
 */
export const IntroTitle = (props: CTextProps) => (
  <CText bold size={THEME.FONT_SIZE.big_2} color={THEME.PRIMARY_COLOR} role="heading" aria-level={1} {...props} />
);

/** What to know besides, on a ground of its own. */
export const NoteCard = ({ children }: { children: ReactNode }) => (
  <BlockView row horizontal gap={THEME.MARGIN.medium2} style={styles.note}>
    {children}
  </BlockView>
);

export function IntroBlock({ block }: { block: Block }) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  switch (block.kind) {
    case 'text':
      return <RichLine text={t(block.text)} size={16} />;
    case 'row': {
      // The text is one key, or a choice of keys by country. Its second line serves as the detail
      // only if the block names none of its own.
      const [title = '', more] = t(typeof block.text === 'string' ? block.text : byCountry(block.text)).split('\n');
      return (
        <BlockView row horizontal gap={THEME.MARGIN.medium2}>
          <Icon name={block.icon} size={32} />
          <Heading title={title} detail={block.detail ? t(block.detail) : more} />
        </BlockView>
      );
    }
    // The picture's width follows the window, 80 for one of 360, and the text takes the remaining
    // room.
    case 'note':
      return (
        <NoteCard>
          <Picture name={block.picture} width={width / 4.5} />
          <CText flex>{t(block.text)}</CText>
        </NoteCard>
      );
  }
}

const styles = StyleSheet.create({
  note: { padding: 15, borderRadius: THEME.BORDER_RADIUS, backgroundColor: THEME.COLOR.lightOrange2 },
});
