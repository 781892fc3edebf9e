/*
 * Shows the title, description and content blocks that the booking's service carries about
 * massages. MassageBlocks holds the index of the open block and gives each ContentBlock its flag
 * and a toggle, so the blocks keep no state of their own. ServiceIntro puts this in place of a
 * title when its table entry has none.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { AnimationHelpers } from '@/lib/device/device';
import type { MassageDetail } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppSelector } from '@/state/store';
import { IntroTitle, RichLine } from './blocks';

type Content = MassageDetail['introService']['content'][number];

/**
 * The content is spread into the props as it comes from the record; only the two members below are
 * added by the parent.
 */
interface ContentBlockProps extends Content {
  isOpen: boolean;
  onToggle: () => void;
}

/**
 * Picture, title and description are there in both states, and just the details depend on isOpen.
 * The picture is a square a quarter of the window wide, 97.5 for a window of 390. Details use
 * their English text as key, which stays the same when the language changes, so it must differ
 * within one block.
 */
function ContentBlock({ image, title, description, subContent, isOpen, onToggle }: ContentBlockProps) {
  const { t, locale } = useTranslations();
  const { width } = useWindowDimensions();
  return (
    <BlockView style={styles.block}>
      <BlockView row horizontal gap={THEME.MARGIN.small3}>
        <FastImage
          source={{ uri: image }}
          resizeMode="cover"
          style={[styles.picture, { width: width / 4, height: width / 4 }]}
        />
        <BlockView flex gap={THEME.MARGIN.tiny3}>
          <CText bold size={16}>
            {getTextWithLocale(title, locale)}
          </CText>
          <CText>{getTextWithLocale(description, locale)}</CText>
        </BlockView>
      </BlockView>
      {isOpen
        ? subContent.map((detail) => (
            <BlockView key={detail.en} row gap={THEME.MARGIN.small2} margin={{ top: THEME.MARGIN.small3 }}>
              <Icon name="icHeart" size={THEME.FONT_SIZE.medium2} />
              <CText flex>{getTextWithLocale(detail, locale)}</CText>
            </BlockView>
          ))
        : null}
      <Touchable onPress={onToggle} aria-expanded={isOpen} style={styles.toggle}>
        <CText bold color={THEME.SECONDARY_COLOR}>
          {t(isOpen ? 'MASSAGE.SEE_LESS' : 'MASSAGE.SEE_MORE')}
        </CText>
        <Icon name={isOpen ? 'iconArrowUp' : 'iconArrowDown'} size={14} color={THEME.SECONDARY_COLOR} />
      </Touchable>
    </BlockView>
  );
}

/** What the server tells about massages; one block at a time shows its details. */
export function MassageBlocks() {
  const { locale } = useTranslations();
  // Each step is optional, since the booking may have no service yet or one without massage
  // details.
  const intro = useAppSelector((state) => state.postTask.service?.detailService?.massage?.introService);
  // Undefined means that all blocks are closed, as they are at first. One number instead of a flag
  // per block is what keeps two from being open together.
  const [open, setOpen] = useState<number>();
  // Has to stay below the hooks, which React needs to run in the same order on each render.
  if (!intro) return null;
  return (
    <>
      <IntroTitle>{getTextWithLocale(intro.title, locale)}</IntroTitle>
      <RichLine text={getTextWithLocale(intro.description, locale)} size={16} margin={{ top: 6 }} />
      {intro.content.map((content, index) => (
        <ContentBlock
          key={content.title.en}
          {...content}
          isOpen={open === index}
          onToggle={() => {
            // Comes before the state change, because a layout animation in React Native is set up
            // for the next layout.
            AnimationHelpers.runLayoutAnimation();
            // With block 1 open, a press on 1 closes it, and a press on 2 closes 1 and opens 2 in
            // the same update.
            setOpen(open === index ? undefined : index);
          }}
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  block: {
    marginTop: THEME.MARGIN.big,
    padding: 15,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS,
  },
  picture: { borderRadius: THEME.BORDER_RADIUS },
  toggle: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 4, minHeight: 44 },
});
