/*
 * Two tabs of packs: those on sale and those the customer has. Each tab loads its own list and
 * draws it through `PackageList`, differing in the foot and in what a press reports. A press opens
 * the same detail route from either tab, and `typeDetailScreen` tells that route which page to
 * show. The chosen tab lives in the route's params, not in state, so the tab bar and the empty
 * list's button both switch it through `setParams`.
 */
import './texts';
import { StyleSheet } from 'react-native';
import { getListComboVoucherAPI, getListUserComboVoucherAPI } from '@/api/comboVouchers';
import { SignedIn } from '@/components/blocks/SignedIn';
import { useMoney } from '@/components/business/useMoney';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Screen } from '@/components/layout/Screen';
import { TopTabs } from '@/components/layout/TopTabs';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { TypeDetailScreenSavingsPackage } from '@/lib/constants/promotions.ts';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { go, type ScreenProps } from '@/lib/navigation';
import { trackingPackageClick, trackingScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { PriceAndDays } from './PackageCard';
import { PackageList } from './PackageList';
import { HeldUntil } from './parts';
import { describe } from './transactions';

const { ComboAndSubscription, MyComboAndSubscription } = TypeDetailScreenSavingsPackage;

/**
 * `name` is also the value of the route's `screen` param and is compared with literals below, so a
 * new name has to be changed in those places too. `as const` keeps the names literal for that.
 */
const TABS = [
  { name: 'ListVoucher', label: 'SAVINGS_PACKAGE.TITLE_1' },
  { name: 'MyVoucher', label: 'SAVINGS_PACKAGE.TITLE_2', testID: TEST_ID.MY_VOUCHER_SAVINGS_PACKAGE.TAB },
] as const;

/**
 * The list in the first tab, not the detail page's component of the same name. It works without an
 * account, as no `SignedIn` stands around it.
 */
function OnSale() {
  const packages = useLoaded(getListComboVoucherAPI);
  const write = useMoney();
  return (
    <PackageList
      packages={packages}
      empty="SAVINGS_PACKAGE.EMPTY_COMBO_AND_SUBSCRIPTION"
      renderFoot={(item) => <PriceAndDays {...item} />}
      onPress={(item) => {
        const price = write(item.price, item.currency.sign);
        // Goes into the click report only, not onto the page. A pack for 30 days gives the price
        // followed by "/ 30 ngày", and one without days gives the price alone. The word is fixed
        // and doesn't follow the customer's language.
        const cost = item.numberOfDayDueDate ? `${price}/ ${item.numberOfDayDueDate} ngày` : price;
        // `cost` comes after the spread, so it takes precedence over a field of that name from
        // `describe`. Both reports are made before the page changes.
        trackingPackageClick('ListVoucher', 'ChooseCard', { ...describe(item), cost });
        trackingScreenView({ screenName: 'DetailNewVoucher', entryPoint: 'ListVoucher' });
        // The list's record travels along, so the detail page can draw it at once while its own
        // request runs.
        go('DetailSavingsPackage', { data: item, typeDetailScreen: ComboAndSubscription });
      }}
      testID="listPackagesOnSale"
    />
  );
}

/**
 * Loads its list itself instead of getting it from the screen, so the request belongs to what
 * `SignedIn` wraps and doesn't start merely because the screen is open.
 */
function Own({ onChoose }: { onChoose: () => void }) {
  const packages = useLoaded(getListUserComboVoucherAPI);
  return (
    <PackageList
      packages={packages}
      empty="SAVINGS_PACKAGE.EMPTY_MY_COMBO_AND_SUBSCRIPTION"
      renderFoot={(item) => <HeldUntil {...item} />}
      onChoose={onChoose}
      onPress={(item) => {
        // Renamed because the report's field is called `dueDate`; the record keeps it as
        // `expiredDate`.
        const { expiredDate: dueDate, status } = item;
        trackingPackageClick('MyVoucher', 'ChooseCard', { ...describe(item), dueDate, status });
        // This value makes the detail page treat the pack as the customer's own, with its button
        // for use and its action in the header.
        go('DetailSavingsPackage', { data: item, typeDetailScreen: MyComboAndSubscription });
      }}
      testID="listOwnPackages"
    />
  );
}

/** Vouchers that are cheaper together: those on sale, and those that the customer has. */
export default function SavingsPackageScreen({ route, navigation }: ScreenProps<'SavingsPackage'>) {
  const { t } = useTranslations();
  // Decides on the history button alone. The second tab leaves the question of an account to
  // `SignedIn`.
  const isLoggedIn = useAppSelector(AppSelector.isLoggedIn);
  // Without a `screen` param the tab with packs on sale is chosen. A caller can open the other one
  // directly by passing `MyVoucher`.
  return (
    <Screen
      title={t('SAVINGS_PACKAGE.TITLE')}
      scroll={false}
      action={
        isLoggedIn ? (
          <Touchable
            onPress={() => go('TransactionHistory')}
            style={styles.history}
            testID={TEST_ID.DETAIL_SAVINGS_PACKAGE.HISTORY_BTN}
          >
            <Icon name="clock" size={20} color={THEME.SECONDARY_COLOR} />
            <CText bold color={THEME.SECONDARY_COLOR}>
              {t('SAVINGS_PACKAGE.HISTORY')}
            </CText>
          </Touchable>
        ) : undefined
      }
    >
      <TopTabs
        isSpread
        tabs={TABS}
        chosen={route.params?.screen ?? 'ListVoucher'}
        onChoose={(screen) => navigation.setParams({ screen })}
      >
        {(name) =>
          name === 'ListVoucher' ? (
            <OnSale />
          ) : (
            <SignedIn
              title="SAVINGS_PACKAGE.NOT_LOGIN_DESC"
              routeName="SavingsPackage"
              testID={TEST_ID.DETAIL_SAVINGS_PACKAGE.LOGIN_BTN}
            >
              <Own onChoose={() => navigation.setParams({ screen: 'ListVoucher' })} />
            </SignedIn>
          )
        }
      </TopTabs>
    </Screen>
  );
}

const styles = StyleSheet.create({
  history: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
});
