/*
 * Draws a pack as a card for a list: kind, title, text and picture above, and a `foot` chosen by
 * the caller below a thin line. The card itself reads only fields that packs on sale and held
 * packs share, so what differs between them belongs in `foot`. `PriceAndDays` is such a foot, for
 * packs on sale.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useMoney } from '@/components/business/useMoney';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { cardStyle } from '@/components/layout/boxes';
import { RichText } from '@/components/panels/RichText';
import { CText } from '@/components/text/CText';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import type { ComboVoucher, UserComboVoucher } from '@/lib/records/rewards.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { KindChip } from './parts';

const { ITEM_TITLE, ITEM_SUB_TITLE, DAY } = TEST_ID.LIST_VOUCHER_SAVINGS_PACKAGE;

/**
 * A price of 0 or a missing one reads as free. With a count of 30 the days are written next to the
 * price; with 0 or none the text is empty, but the element stays, since its `flex` fills the row
 * and keeps the caret at the far end.
 */
export function PriceAndDays({ price, currency, numberOfDayDueDate: count }: ComboVoucher) {
  const { t } = useTranslations();
  const write = useMoney();
  return (
    <BlockView row horizontal gap={6}>
      <CText flexShrink bold size={18} color={THEME.PRIMARY_COLOR}>
        {price ? write(price, currency.sign) : t('VOUCHERS.FREE')}
      </CText>
      <CText flex color={THEME.COLOR.black3} testID={DAY}>
        {count ? t('SAVINGS_PACKAGE.DAY', { count }) : ''}
      </CText>
      <Icon bold name="caret-right" size={16} />
    </BlockView>
  );
}

interface PackageCardProps {
  /**
   * Either kind of record will do, because `type`, `title`, `content` and `thumbnail` are read in
   * the same way from both.
   */
  item: ComboVoucher | UserComboVoucher;
  foot: ReactNode;
  onPress: () => void;
  /**
   * Names the whole card. The title, text and days inside carry fixed test names that repeat on
   * every card, so a test needs this one to tell the cards apart.
   */
  testID?: string;
}

/** A pack in a list. */
export function PackageCard({ item, foot, onPress, testID }: PackageCardProps) {
  const { locale } = useTranslations();
  return (
    <Touchable onPress={onPress} style={styles.card} testID={testID}>
      <BlockView row gap={12}>
        <BlockView flex gap={4}>
          <KindChip type={item.type} />
          <CText bold size={16} numberOfLines={2} testID={ITEM_TITLE}>
            {getTextWithLocale(item.title, locale)}
          </CText>
          <RichText text={getTextWithLocale(item.content, locale)} style={styles.content} testID={ITEM_SUB_TITLE} />
        </BlockView>
        <FastImage source={{ uri: item.thumbnail }} resizeMode="cover" style={styles.picture} />
      </BlockView>
      <BlockView style={styles.foot}>{foot}</BlockView>
    </Touchable>
  );
}

/**
 * `cardStyle` is spread first, so the padding given here takes precedence over one that it may
 * set.
 */
const styles = StyleSheet.create({
  card: { ...cardStyle, padding: THEME.MARGIN.medium2 },
  content: { fontSize: 12, lineHeight: 18, color: THEME.COLOR.black3 },
  picture: { width: 82, height: 82, borderRadius: THEME.BORDER_RADIUS_MS },
  foot: { marginTop: 12, paddingTop: 12, borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
});
