/*
 * Draws the gifts of the referral programme in one card, group by group. `ReferralGifts` writes
 * the heading and description of a group and passes each of its vouchers to `GiftItem`, which
 * draws it as a ticket. Titles, descriptions and brand names arrive in several languages and are
 * picked by the current locale.
 */
import { StyleSheet } from 'react-native';
import { FastImage } from '@/components/images/FastImage';
import { BlockView } from '@/components/layout/BlockView';
import { ticketStyle, UprightTear } from '@/components/rewards/ticket';
import { CText } from '@/components/text/CText';
import type { ReferralSetting } from '@/lib/records/rewards.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { card, Rule } from './card';

/**
 * Taken from the record's own type, so that a change there is noticed here.
 */
type Group = ReferralSetting['gifts'][number];

/**
 * Both the width of the ticket's left part and the place of the tear; the two must agree, or the
 * tear would cut through the logo's side or the words.
 */
const STUB = 84;

/**
 * The badge with the count appears for any amount except 0 or a missing one, so a single voucher
 * reads "× 1".
 */
function GiftItem({ amount, brandInfo, title }: NonNullable<Group['vouchers']>[number]) {
  const { locale } = useTranslations();
  return (
    <BlockView row style={[ticketStyle, styles.ticket]}>
      <BlockView center width={STUB}>
        <FastImage source={{ uri: brandInfo.image }} resizeMode="cover" style={styles.logo} />
        {amount ? (
          <BlockView style={styles.count}>
            <CText bold size={12} lineHeight={16} color={THEME.COLOR.white}>
              {`× ${amount}`}
            </CText>
          </BlockView>
        ) : null}
      </BlockView>
      <UprightTear at={STUB} size={20} thickness={2} />
      <BlockView flex vertical style={styles.words}>
        <CText size={12} color={THEME.COLOR.black3}>
          {getTextWithLocale(brandInfo.text, locale)}
        </CText>
        <CText bold numberOfLines={2}>
          {getTextWithLocale(title, locale)}
        </CText>
      </BlockView>
    </BlockView>
  );
}

/** What the friend gets, and what the customer gets. */
export function ReferralGifts({ gifts }: Pick<ReferralSetting, 'gifts'>) {
  // Groups and vouchers are keyed by position, which suits lists that are only displayed. A line
  // goes above each group but the first, and `containerStyle` comes with the data and is applied
  // as it is.
  const { locale } = useTranslations();
  return (
    <BlockView style={card} testID="referralGifts">
      {gifts.map(({ title, description, containerStyle, vouchers }, index) => (
        <BlockView key={index} style={containerStyle}>
          {index > 0 ? <Rule /> : null}
          <CText bold role="heading" aria-level={2} size={18}>
            {getTextWithLocale(title, locale)}
          </CText>
          <CText color={THEME.COLOR.black3}>{getTextWithLocale(description, locale)}</CText>
          {vouchers.map((voucher, position) => (
            <GiftItem key={position} {...voucher} />
          ))}
        </BlockView>
      ))}
    </BlockView>
  );
}

/**
 * `count` sits on the logo's upper right: a logo of 48 centred in 84 leaves 18 at the side, and
 * the badge ends 10 from it. Its border has the ticket's colour, which makes it look cut out of
 * the logo.
 */
const styles = StyleSheet.create({
  ticket: { minHeight: 72, marginTop: 12, backgroundColor: THEME.COLOR.lightOrange8 },
  logo: { width: 48, height: 48, borderRadius: 24 },
  count: {
    position: 'absolute',
    top: 8,
    right: 10,
    paddingHorizontal: 6,
    borderWidth: 2,
    borderColor: THEME.COLOR.lightOrange8,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.PRIMARY_COLOR,
  },
  words: { paddingVertical: 10, paddingHorizontal: 16 },
});
