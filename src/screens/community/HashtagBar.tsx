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
  const places = useRef(new Map<string, number>());
  const find = (id: string) => row.current?.scrollTo({ x: Math.max(0, (places.current.get(id) ?? 0) - 16) });
  useEffect(() => find(chosen), [chosen]);
  return (
    <BlockView row horizontal gap={12} style={styles.bar}>
      <Touchable hitSlop={4} onPress={onSort} aria-label={t('COMMUNITY.SORT')} style={styles.sort} testID="btnSort">
        <Icon name="iconScrollToTop" size={20} />
      </Touchable>
      <BlockView width={1} height={20} margin={{ top: 8 }} backgroundColor={THEME.BORDER_COLOR} />
      <ScrollView
        ref={row}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.tags}
        style={styles.fill}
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
                if (isChosen) find(tag._id);
              }}
              onPress={() => onChoose(tag)}
              style={[styles.tag, isChosen && styles.chosen]}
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
    </BlockView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: { paddingLeft: THEME.MARGIN.medium2, paddingBottom: 8 },
  sort: {
    width: 44,
    height: 36,
    marginTop: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: THEME.COLOR.grey2,
  },
  tags: { gap: 8, paddingTop: 8, paddingRight: THEME.MARGIN.medium2 },
  tag: {
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: 60,
  },
  chosen: { borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.PRIMARY_COLOR },
});
