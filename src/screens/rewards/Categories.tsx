/*
 * Draws a sideways scrolling row of pills that lead to the AllRewards screen. The first opens it
 * without params and so without a category; the others are built from the gift settings in the
 * store and pass on their own name and title. Taps on those category pills are also reported,
 * along with the customer's rank.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { CText } from '@/components/text/CText';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { go } from '@/lib/navigation';
import { trackingCleverTapCategoryClicked } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

const { SCROLL_VIEW, ITEM_CATEGORY } = TEST_ID.CATEGORIES_REWARD;

/** The ways into the catalogue. */
export function Categories() {
  const { t, locale } = useTranslations();
  // Undefined for a guest or a user without rank info. It goes into the click report and doesn't
  // affect which pills are shown.
  const rankName = useAppSelector(AppSelector.user)?.rankInfo?.rankName;
  // While the settings are missing, or hold no categories, the list is empty and the row consists
  // of the pill for all rewards alone.
  const { category = [] } = useAppSelector(AppSelector.settings)?.settingSystem?.giftSetting ?? {};
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.content}
      testID={SCROLL_VIEW}
    >
      <Touchable onPress={() => go('AllRewards')} style={styles.pill} testID={`${ITEM_CATEGORY}ALL`}>
        <Icon bold name="grid-four" size={18} color={THEME.COLOR.black} />
        <CText>{t('REWARDS.ALL')}</CText>
      </Touchable>
      {category.map(({ name, text, iconForV3 }) => {
        const title = getTextWithLocale(text, locale);
        const open = () => {
          // Started but not awaited, so the report can't hold up the navigation that follows.
          void trackingCleverTapCategoryClicked({ rankName, categoryName: name });
          // AllRewards filters by categoryName and uses title as its heading, so the page opens
          // under the same words as the pill that was tapped.
          go('AllRewards', { categoryName: name, title });
        };
        return (
          <Touchable key={name} onPress={open} style={styles.pill} testID={`${ITEM_CATEGORY}${name}`}>
            {iconForV3 ? <FastImage source={{ uri: iconForV3 }} style={styles.icon} /> : null}
            <CText numberOfLines={2}>{title}</CText>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

/**
 * A ScrollView grows by default; flexGrow 0 keeps this row only as high as its pills instead of
 * letting it take the free height of its parent.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, marginTop: THEME.MARGIN.medium2 },
  content: { gap: 8, paddingHorizontal: THEME.MARGIN.medium2 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 44,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: THEME.PRIMARY_COLOR,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  icon: { width: 20, height: 20 },
});
