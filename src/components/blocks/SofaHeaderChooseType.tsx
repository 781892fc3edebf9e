/*
 * Draws a row of equally wide tabs, one for each entry of a list, and reports a press by the place
 * of the entry. It holds no selection of its own: the parent passes the chosen entry in and has to
 * pass another after `onChangeValue`, or the highlight stays where it was.
 */
import { StyleSheet } from 'react-native';
import type { NamedText } from '@/lib/records/common.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

export interface SofaHeaderChooseTypeProps {
  typeList?: readonly NamedText[] | null;
  /**
   * Matched by `name` alone, so an object from another copy of the list still counts; null
   * highlights no tab.
   */
  typeSelected?: Pick<NamedText, 'name'> | null;
  /** Gets the place in the list. */
  onChangeValue: (index: number) => void;
  /**
   * Middle part of the ID of each tab: `sofa` and an entry named `small` give `tab_sofa_small`.
   */
  testID?: string;
}

/** Kinds of an item, side by side. */
export function SofaHeaderChooseType({ typeList, typeSelected, onChangeValue, testID }: SofaHeaderChooseTypeProps) {
  const { locale } = useTranslations();
  // A missing list draws nothing, while an empty one still draws the bare strip.
  if (!typeList) return null;
  return (
    <BlockView row role="tablist" radius={THEME.BORDER_RADIUS_MS} backgroundColor={THEME.COLOR.lightGrey2}>
      {typeList.map(({ name, text }, index) => {
        const isSelected = name === typeSelected?.name;
        return (
          <Touchable
            key={name}
            role="tab"
            aria-selected={isSelected}
            testID={`tab_${testID}_${name}`}
            onPress={() => onChangeValue(index)}
            style={[styles.tab, isSelected && styles.selected]}
          >
            <CText
              bold
              center
              numberOfLines={1}
              adjustsFontSizeToFit
              color={isSelected ? THEME.COLOR.white : THEME.COLOR.grey}
            >
              {getTextWithLocale(text, locale)}
            </CText>
          </Touchable>
        );
      })}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  tab: {
    flex: 1,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  selected: { backgroundColor: THEME.PRIMARY_COLOR },
});
