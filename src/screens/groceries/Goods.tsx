/*
 * Shows the goods of a booking under a title with their number. A detail with a `shoppingCart`
 * gets the list of products, which is read only here; any other gets its written lines, numbered
 * from 1.
 */
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { GoMarketDetail } from '@/lib/records/details.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { FoodList } from './FoodList';
import { linesOf } from './facts';

interface GoodsProps {
  detail: GoMarketDetail;
  /** Its sign. */
  currency: string;
}

/** What the tasker buys: the cart, or the customer's own list. */
export function Goods({ detail, currency }: GoodsProps) {
  const { t } = useTranslations();
  // The title counts entries and not pieces: a cart with 3 cartons of milk and 1 loaf says 2. The
  // lines are counted only when there is no cart.
  const lines = linesOf(detail);
  return (
    <BlockView>
      <CText bold role="heading" size={THEME.FONT_SIZE.large} margin={{ bottom: 4 }}>
        {t('GROCERY_FOOD_LIST_TITLE', { t: detail.shoppingCart?.length ?? lines.length })}
      </CText>
      {detail.shoppingCart ? (
        <FoodList items={detail.shoppingCart} currency={currency} />
      ) : (
        lines.map((line, index) => (
          <BlockView key={index} row gap={12} padding={{ vertical: 6 }}>
            <CText color={THEME.COLOR.black3}>{index + 1}</CText>
            <CText flex>{line}</CText>
          </BlockView>
        ))
      )}
    </BlockView>
  );
}
