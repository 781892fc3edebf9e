import { PanResponder, StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { CText } from '../text/CText';
import { BlockView, type BlockViewProps } from './BlockView';

export interface TopTab<Name extends string> {
  name: Name;
  label: TextKey;
}

interface TopTabsProps<Name extends string> extends Pick<BlockViewProps, 'children'> {
  tabs: readonly TopTab<Name>[];
  chosen: Name;
  onChoose: (name: Name) => void;
}

const SWIPE = 24;

/** Lists beside each other under one title: by a tap on their names, or by a swipe. */
export function TopTabs<Name extends string>({ tabs, chosen, onChoose, children }: TopTabsProps<Name>) {
  const { t } = useTranslations();
  const swipe = (distance: number) => {
    const place = tabs.findIndex(({ name }) => name === chosen);
    const next = tabs[distance < 0 ? place + 1 : place - 1];
    if (next && Math.abs(distance) > SWIPE) onChoose(next.name);
  };
  const gesture = PanResponder.create({
    // Up and down belong to the list.
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dx) > 12 && Math.abs(dx) > 2 * Math.abs(dy),
    onPanResponderRelease: (_event, { dx }) => swipe(dx),
  });
  return (
    <BlockView flex>
      <BlockView row role="tablist" style={styles.bar}>
        {tabs.map(({ name, label }) => {
          const isChosen = name === chosen;
          return (
            <Touchable
              key={name}
              role="tab"
              aria-selected={isChosen}
              onPress={() => onChoose(name)}
              testID={name}
              style={[styles.tab, isChosen && styles.chosen]}
            >
              <CText bold={isChosen} color={isChosen ? THEME.COLOR.black : THEME.COLOR.black3}>
                {t(label)}
              </CText>
            </Touchable>
          );
        })}
      </BlockView>
      <BlockView flex {...gesture.panHandlers}>
        {children}
      </BlockView>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  bar: {
    gap: THEME.MARGIN.large,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
    backgroundColor: THEME.COLOR.white,
  },
  tab: { minHeight: 50, justifyContent: 'center', borderBottomWidth: 3, borderBottomColor: 'transparent' },
  chosen: { borderBottomColor: THEME.PRIMARY_COLOR },
});
