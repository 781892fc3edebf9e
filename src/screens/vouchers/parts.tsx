/*
 * Draws the small pieces that show a pack: the chip for its kind, its price, how long it holds,
 * and the vouchers in it. HeldUntil works out the state of a held pack with validityOf and renews,
 * then leaves the drawing to ValidityLine, which gets only ready values and knows nothing of
 * packs. The pieces keep no state of their own, and several fields are optional because packs for
 * sale and held packs do not carry the same ones.
 */
import { StyleSheet } from 'react-native';
import { useMoney } from '@/components/business/useMoney';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { PriceBefore } from '@/components/text/PriceBefore';
import type { IconName } from '@/lib/built/icons';
import { formatDate } from '@/lib/dates/dates';
import type { ComboVoucher, UserComboVoucher } from '@/lib/records/rewards.ts';
import { getValueByTypeSubAndCombo } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { renews, type Validity, validityOf } from './validity';

/**
 * Any type but 'SUBSCRIPTION', undefined included, gets the combo icon.
 */
export const iconOf = (type: string | undefined): IconName =>
  type === 'SUBSCRIPTION' ? 'savingsPackageSubscription' : 'savingsPackageComboVoucher';

export function KindChip({ type }: { type: string | undefined }) {
  const { title, color, backgroundColor } = getValueByTypeSubAndCombo({ type });
  return (
    <BlockView row horizontal gap={5} alignSelf="flex-start" backgroundColor={backgroundColor} style={styles.chip}>
      <Icon name={iconOf(type)} size={12} color={color} />
      <CText bold size={12} color={color}>
        {title}
      </CText>
    </BlockView>
  );
}

/** What it costs, and what it is worth. */
export function Price({ cost, price, currency }: Pick<ComboVoucher, 'cost' | 'price' | 'currency'>) {
  // A price of 0, or none, reads as free, and the cost appears beside it only when it is higher. A
  // cost of 100 with a price of 80 shows both; a cost of 80 with a price of 80 shows the price
  // alone.
  const { t } = useTranslations();
  const write = useMoney();
  return (
    <BlockView row wrap gap={8} style={styles.price}>
      <CText bold size={24} color={THEME.PRIMARY_COLOR} testID="priceVoucher">
        {price ? write(price, currency.sign) : t('VOUCHERS.FREE')}
      </CText>
      {cost > (price ?? 0) ? (
        <PriceBefore size={THEME.FONT_SIZE.medium} price={write(cost, currency.sign)} testID="costVoucher" />
      ) : null}
    </BlockView>
  );
}

interface ValidityLineProps {
  type: string | undefined;
  validity: Validity;
  date?: string;
  /** What is taken on that day. */
  cost?: string;
}

/**
 * Joins the wording and the cost with a dot; filter drops an absent cost, so no dot is left
 * hanging. A pack that is over loses its icon and turns red.
 */
export function ValidityLine({ type, validity, date, cost }: ValidityLineProps) {
  const { t } = useTranslations();
  const { key, count, isOver = false } = validity;
  return (
    <BlockView row horizontal gap={8}>
      {isOver ? null : (
        <Icon name={type === 'SUBSCRIPTION' ? 'repeat' : 'calendar-blank'} size={18} color={THEME.COLOR.black3} />
      )}
      <CText flex color={isOver ? THEME.COLOR.red : THEME.COLOR.black3} testID="subTitleDetailSavingsPackage">
        {[t(key, { count, t: date }), cost].filter(Boolean).join(' · ')}
      </CText>
    </BlockView>
  );
}

/** Of a pack that the customer has: until when, or when it renews and for how much. */
export function HeldUntil(pack: UserComboVoucher) {
  const { locale } = useTranslations();
  const write = useMoney();
  const { expiredDate, price, currency } = pack;
  const validity = validityOf(pack);
  // renews looks only at the type and the cancellation, so an expired subscription can still pass
  // it. Without the check of isOver, a pack that is over would show the sum of a next charge.
  const isRenewed = !validity.isOver && renews(pack);
  return (
    <ValidityLine
      type={isRenewed ? pack.type : undefined}
      validity={validity}
      date={formatDate(locale, expiredDate, 'date')}
      cost={isRenewed && price ? write(price, currency?.sign) : undefined}
    />
  );
}

/**
 * Crosses the vouchers of packs for sale with those of held packs and makes each field optional,
 * so that one row can draw either.
 */
type Row = Partial<NonNullable<(ComboVoucher & UserComboVoucher)['vouchers']>[number]>;

interface VoucherRowsProps {
  vouchers: readonly Row[];
  currency?: ComboVoucher['currency'];
}

/** What is in a pack: of what the customer holds, how many are left. */
export function VoucherRows({ vouchers, currency }: VoucherRowsProps) {
  // Only an undefined remainQuantity gives the plain count: three vouchers then read "× 3". With
  // none of three left the row reads "0/3", because 0 is tested against undefined and not for
  // being falsy.
  const { t, locale } = useTranslations();
  const write = useMoney();
  // The margin of -10 takes back the bottom padding of the last row, which is also 10; change the
  // two together.
  return (
    <BlockView margin={{ bottom: -10 }} testID="detailVoucher">
      {vouchers.map(({ image, title, quantity = 0, price, remainQuantity }, index) => (
        <BlockView key={index} row horizontal gap={12} style={[styles.row, index > 0 && styles.ruled]}>
          {image ? <FastImage source={{ uri: image }} resizeMode="cover" style={styles.picture} /> : null}
          <BlockView flex>
            <CText bold numberOfLines={2} testID={`namePromotion${index}`}>
              {getTextWithLocale(title, locale)}
            </CText>
            {price ? (
              <CText size={12} color={THEME.COLOR.black3} testID={`pricePromotion${index}`}>
                {t('PRICE_VOUCHER', { t: write(price, currency?.sign) })}
              </CText>
            ) : null}
          </BlockView>
          <CText bold size={12} color={THEME.PRIMARY_COLOR} style={styles.count} testID={`quantityPromotion${index}`}>
            {remainQuantity === undefined ? `× ${quantity}` : `${remainQuantity}/${quantity}`}
          </CText>
        </BlockView>
      ))}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  chip: { paddingHorizontal: 8, paddingVertical: 3, borderRadius: THEME.BORDER_RADIUS_XXL },
  price: { alignItems: 'baseline' },
  row: { minHeight: 64, paddingVertical: 10 },
  ruled: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
  picture: { width: 40, height: 40, borderRadius: 8 },
  count: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 8,
    backgroundColor: THEME.COLOR.lightOrange2,
    overflow: 'hidden',
  },
});
