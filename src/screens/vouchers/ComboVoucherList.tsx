/*
 * Lists the voucher bundles in two columns under a banner, with a matching placeholder while they
 * load and a message when there are none. ListPage receives the loading state and draws a tile for
 * each bundle; pressing one reports the click and opens the detail screen. The view itself is
 * reported once, on mount.
 */
import './texts';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { getComboVoucher } from '@/api/comboVouchers';
import { Shimmer } from '@/components/blocks/Shimmer';
import { EmptyState } from '@/components/blocks/StatePage';
import { useMoney } from '@/components/business/useMoney';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { ListPage } from '@/components/loaded/ListPage';
import { CText } from '@/components/text/CText';
import { PriceBefore } from '@/components/text/PriceBefore';
import { useLoaded } from '@/lib/backend/loaded';
import { isTextLarge } from '@/lib/device/device';
import { go } from '@/lib/navigation';
import type { ComboVoucher } from '@/lib/records/rewards.ts';
import { trackingCleverTapButtonClick, trackingCleverTapScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

/**
 * The cost goes to PriceBefore as the earlier price, and the price to pay stands below it in bold.
 * A price of 0 counts as missing, so the word for free replaces the amount. The price shrinks to
 * stay on one line, while the title may take two.
 */
function ComboVoucherTile({ item, onPress }: { item: ComboVoucher; onPress: () => void }) {
  const { t, locale } = useTranslations();
  const write = useMoney();
  return (
    <Touchable onPress={onPress} style={styles.tile} testID="btnVoucher">
      <FastImage source={{ uri: item.thumbnail }} resizeMode="cover" style={styles.picture} />
      <BlockView horizontal flexGrow gap={4} padding={{ vertical: 10, horizontal: 8 }}>
        <CText center numberOfLines={2} style={styles.name}>
          {getTextWithLocale(item.title, locale)}
        </CText>
        <PriceBefore price={write(item.cost, item.currency.sign)} />
        <CText bold size={16} numberOfLines={1} adjustsFontSizeToFit>
          {item.price ? write(item.price, item.currency.sign) : t('VOUCHERS.FREE')}
        </CText>
      </BlockView>
    </Touchable>
  );
}

function Head() {
  const { t } = useTranslations();
  // The heading is placed by a style that depends on the text size: over the banner or below it.
  return (
    <BlockView margin={{ bottom: THEME.MARGIN.medium2 }}>
      <FastImage source="imgComboVoucherBanner" resizeMode="cover" style={styles.banner} />
      <CText bold role="heading" aria-level={2} size={24} style={styles.heading}>
        {t('VOUCHERS.CHEAPER')}
      </CText>
    </BlockView>
  );
}

function Waiting() {
  const { t } = useTranslations();
  // Imitates the loaded page, a banner above two rows of two tiles, so that little moves when the
  // data arrives. The automatic height leaves the size of each block to the aspect ratio in its
  // style. The progressbar role and label tell screen readers what the grey blocks mean.
  return (
    <BlockView role="progressbar" aria-label={t('LOADING')} aria-busy gap={THEME.MARGIN.medium2}>
      <Shimmer height="auto" style={styles.banner} />
      {[1, 2].map((row) => (
        <BlockView key={row} row gap={12}>
          <Shimmer height="auto" style={styles.waiting} />
          <Shimmer height="auto" style={styles.waiting} />
        </BlockView>
      ))}
    </BlockView>
  );
}

/** Voucher bundles on sale. */
export default function ComboVoucherList() {
  const { t } = useTranslations();
  // Turns null into undefined for the trackers when nobody is signed in.
  const user = useAppSelector(AppSelector.user) ?? undefined;
  const bundles = useLoaded(getComboVoucher);
  // An effect event reads the current user without making it a dependency, so a later change of
  // user does not report the view a second time.
  const report = useEffectEvent(() => trackingCleverTapScreenView({ user, screenName: 'ComboVoucherList' }));
  useEffect(() => report(), []);
  // Each tile is padded on its inner side only: index 0 has 6 on the right and index 1 has 6 on
  // the left, which makes a gap of 12, the same as in the placeholder rows.
  return (
    <Screen title={t('COMBO_VOUCHER_TITLE')} scroll={false}>
      <ListPage
        {...bundles}
        columns={2}
        header={<Head />}
        skeleton={<Waiting />}
        empty={<EmptyState picture="imgVoucherEmpty" message={t('COMBO_VOUCHER_EMPTY')} />}
        renderItem={({ item, index }) => (
          <BlockView flex padding={index % 2 ? { left: 6 } : { right: 6 }}>
            <ComboVoucherTile
              item={item}
              onPress={() => {
                // Reported before navigating, with the same button id for each bundle.
                trackingCleverTapButtonClick({ user, params: { buttonId: 'btn_BuyComboVoucher' } });
                // The whole bundle goes along, so the detail screen has a title and prices to show
                // before its own request is answered.
                go('ComboVoucherDetail', { payload: item });
              }}
            />
          </BlockView>
        )}
        testID="listComboVouchers"
      />
    </Screen>
  );
}

/**
 * These styles are built once, when the module is loaded, and so is the choice of heading
 * position: a text size changed later does not move the heading until the module is loaded again.
 */
const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
    overflow: 'hidden',
  },
  picture: { width: '100%', aspectRatio: 1 },
  // Prices of a row stand beside each other.
  name: { flexGrow: 1 },
  banner: { width: '100%', aspectRatio: 2, borderRadius: 20 },
  waiting: { flex: 1, aspectRatio: 0.75, borderRadius: THEME.BORDER_RADIUS_MS },
  // Beside what stands on the board; large words below it.
  heading: isTextLarge()
    ? { marginTop: THEME.MARGIN.small3 }
    : { position: 'absolute', top: 20, left: 20, width: '70%' },
});
