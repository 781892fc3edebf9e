/*
 * Draws a sort button and, beside it, a sideways scrolling row of tags of which one is chosen. The
 * parent owns the choice: a press only reports the tag, and the new chosen value comes back as a
 * prop. Each tag records its horizontal place when it is laid out, and the row uses these places
 * to bring the chosen one into view.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentRef, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Frame } from '@/components/choices/Chip';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { Hashtag } from '@/lib/records/campaigns.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

interface HashtagBarProps {
  tags: readonly Hashtag[];
  chosen: string;
  onChoose: (tag: Hashtag) => void;
  onSort: () => unknown;
}

/** What is shown, and in which order. */
export function HashtagBar({ tags, chosen, onChoose, onSort }: HashtagBarProps) {
  const { t, locale } = useTranslations();
  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  // Left edge of each tag by its id. It is kept in a ref because a new measurement has to be
  // remembered but needs no render.
  const places = useRef(new Map<string, number>());
  // Stops 16 short of the tag, so that it stands clear of the 12 wide fade at the left edge: a tag
  // at 200 scrolls the row to 184. One at 12 would give -4, which is raised to 0, and a tag not
  // yet measured also counts as 0.
  const find = (id: string) => row.current?.scrollTo({ x: Math.max(0, (places.current.get(id) ?? 0) - 16) });
  // Covers a change of choice among tags already laid out. On the first render the places may not
  // be known yet, which is why onLayout calls find as well.
  useEffect(() => find(chosen), [chosen]);
  return (
    <BlockView row horizontal gap={12} style={styles.bar}>
      <Touchable hitSlop={4} onPress={onSort} aria-label={t('COMMUNITY.SORT')} style={styles.sort} testID="btnSort">
        <Icon name="iconScrollToTop" size={20} />
      </Touchable>
      <BlockView width={1} height={20} margin={{ top: 8 }} backgroundColor={THEME.BORDER_COLOR} />
      <BlockView style={styles.strip}>
        <ScrollView
          ref={row}
          horizontal
          role="tablist"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.tags}
        >
          {tags.map((tag) => {
            const isChosen = tag._id === chosen;
            return (
              <Touchable
                key={tag._id}
                role="tab"
                aria-selected={isChosen}
                hitSlop={4}
                onLayout={({ nativeEvent }) => {
                  places.current.set(tag._id, nativeEvent.layout.x);
                  // Also catches a chosen tag that moves later: the earlier choice loses its bold
                  // type, and if it stands further left, its new width shifts the tags after it.
                  if (isChosen) find(tag._id);
                }}
                onPress={() => onChoose(tag)}
                style={[styles.tag, tag.frame ? styles.framed : null, isChosen && styles.chosen]}
                testID={`tag_${tag._id}`}
              >
                <CText bold={isChosen} size={16} color={isChosen ? THEME.COLOR.white : THEME.COLOR.black}>
                  {getTextWithLocale(tag.text, locale).replace(/^#/, '')}
                </CText>
                <Frame uri={tag.frame} />
              </Touchable>
            );
          })}
        </ScrollView>
        {/* What is scrolled away fades out at the line. */}
        <LinearGradient
          pointerEvents="none"
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          colors={[THEME.COLOR.white, `${THEME.COLOR.white}00`]}
          style={styles.fade}
        />
      </BlockView>
    </BlockView>
  );
}

/**
 * Width shared by three styles that must agree. The strip is pulled left by 12, which cancels the
 * bar's gap and lets it begin right at the dividing line; the tags get 12 of padding back, so at
 * rest the fade covers only empty space. It must be declared before styles, which reads it as the
 * module loads.
 */
const FADE = 12;

const styles = StyleSheet.create({
  strip: { flex: 1, marginLeft: -FADE },
  fade: { position: 'absolute', top: 0, bottom: 0, left: 0, width: FADE },
  bar: { paddingLeft: THEME.MARGIN.medium2, paddingBottom: THEME.MARGIN.medium2 },
  sort: {
    width: 44,
    height: 36,
    marginTop: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: THEME.COLOR.grey2,
  },
  tags: { gap: 8, paddingTop: 8, paddingLeft: FADE, paddingRight: THEME.MARGIN.medium2 },
  tag: {
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: 60,
  },
  // Its small picture hangs beside the last letter.
  framed: { paddingRight: THEME.MARGIN.medium2 + 8 },
  chosen: { borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.PRIMARY_COLOR },
});
