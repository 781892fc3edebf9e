import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText, type CTextProps } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import type { Block } from './table';

/** A text with **bold** words. */
export function RichLine({ text, ...props }: CTextProps & { text: string }) {
  return (
    <CText {...props}>
      {text.split('**').map((part, index) =>
        index % 2 === 1 ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts have no identity but their place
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

export const Heading = ({ title, detail }: { title: string; detail?: string }) => (
  <BlockView flex gap={2}>
    <CText bold={Boolean(detail)} size={16}>
      {title}
    </CText>
    {detail ? <CText color={THEME.COLOR.black3}>{detail}</CText> : null}
  </BlockView>
);

export const IntroTitle = (props: CTextProps) => (
  <CText bold size={THEME.FONT_SIZE.big_2} role="heading" aria-level={1} {...props} />
);

/** What to know besides, on a ground of its own. */
export const NoteCard = ({ children }: { children: ReactNode }) => (
  <BlockView row horizontal gap={THEME.MARGIN.medium2} style={styles.note}>
    {children}
  </BlockView>
);

/** `column`: as wide as the page's widest icon, so that all texts begin at one line. */
export function IntroBlock({ block, column }: { block: Block; column: number }) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  const isoCode = useAppSelector(AppSelector.isoCode);
  switch (block.kind) {
    case 'text':
      return <RichLine text={t(block.text)} size={16} />;
    case 'row': {
      const [title = '', detail] = t((isoCode && block.byCountry?.[isoCode]) || block.text).split('\n');
      return (
        <BlockView row horizontal gap={THEME.MARGIN.medium2}>
          <BlockView center width={column}>
            <Icon name={block.icon} />
          </BlockView>
          <Heading title={title} detail={detail} />
        </BlockView>
      );
    }
    case 'feature':
      return (
        <BlockView row horizontal gap={THEME.MARGIN.medium2}>
          <Picture name={block.picture} width={column} />
          <Heading title={t(block.title)} detail={t(block.text)} />
        </BlockView>
      );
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
