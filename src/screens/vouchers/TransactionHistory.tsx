/*
 * Lists what was paid for packs, and the packs that have expired, under two tabs. The chosen tab
 * is kept in the route params, so choosing one sets a param and the next render picks the list to
 * draw. Each list loads its own records through useLoaded; pressing an entry first reports a click
 * and then opens a detail screen with the whole record among its params. The texts import is there
 * for its side effect: it registers the wording that these components look up.
 */
import './texts';
import { getListComboVoucherTransactionHistoriesAPI, getListUserComboVoucherAPI } from '@/api/comboVouchers';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { useMoney } from '@/components/business/useMoney';
import { Screen } from '@/components/layout/Screen';
import { TopTabs } from '@/components/layout/TopTabs';
import { ListPage } from '@/components/loaded/ListPage';
import { TransactionRow } from '@/components/payments/TransactionRow';
import { useLoaded } from '@/lib/backend/loaded';
import { TypeDetailScreenSavingsPackage } from '@/lib/constants/promotions.ts';
import { formatDate } from '@/lib/dates/dates';
import { go, type ScreenProps } from '@/lib/navigation';
import type { ComboVoucherTransaction } from '@/lib/records/rewards.ts';
import { trackingPackageClick } from '@/lib/reports/trackers';
import { checkTitleStatusTransactionSavingPackage } from '@/lib/rules/paymentDisplay';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { PackageList } from './PackageList';
import { HeldUntil, iconOf } from './parts';
import { describe, infoOf, inkOf } from './transactions';

/**
 * The names double as the values of the route's screen param, and "as const" keeps them literal,
 * so that onChoose can hand one to setParams. Renaming a tab means changing RouteParams, the
 * default tab and the check that picks the list as well.
 */
const TABS = [
  { name: 'TransactionHistory', label: 'SAVINGS_PACKAGE_HISTORY.TITLE_1', testID: 'tabSavingsPackageHistory' },
  { name: 'VoucherHistory', label: 'SAVINGS_PACKAGE_HISTORY.TITLE_2', testID: 'tabSavingsPackageHistoryExpired' },
] as const;

/**
 * Built once, so that useLoaded gets the same object on each render instead of a new one.
 */
const EXPIRED = { isExpired: true } as const;

function Payment({ item, testID }: { item: ComboVoucherTransaction; testID: string }) {
  const { t, locale } = useTranslations();
  const write = useMoney();
  // A status without a title gives a row without a state, since t is called only when there is a
  // key to translate.
  const { title } = checkTitleStatusTransactionSavingPackage(item.status);
  return (
    <TransactionRow
      left={iconOf(item.type)}
      title={getTextWithLocale(item.title, locale)}
      detail={formatDate(locale, item.createdAt)}
      amount={`-${write(item.amount)}`}
      state={title ? { text: t(title), color: inkOf(item.status) } : null}
      onPress={() => {
        trackingPackageClick('TransactionHistory', 'ChooseTransaction', infoOf(item));
        go('DetailTransactionHistory', { item });
      }}
      testID={testID}
    />
  );
}

function Transactions() {
  const { t } = useTranslations();
  const transactions = useLoaded(getListComboVoucherTransactionHistoriesAPI);
  return (
    <ListPage
      {...transactions}
      isPlain
      skeleton={<Skeleton shape="cards" />}
      empty={<EmptyState picture="imgTransactionEmpty" message={t('SAVINGS_PACKAGE_HISTORY.EMPTY')} />}
      renderItem={({ item, index }) => <Payment item={item} testID={`item_history_transaction_${index}`} />}
      testID="listPackageTransactions"
    />
  );
}

function Expired() {
  const packages = useLoaded(getListUserComboVoucherAPI, EXPIRED);
  return (
    <PackageList
      packages={packages}
      empty="SAVINGS_PACKAGE_HISTORY.EMPTY_EXPIRED"
      renderFoot={(item) => <HeldUntil {...item} />}
      onPress={(item) => {
        // The report calls the date expirationDate, while the record has it as expiredDate.
        trackingPackageClick('VoucherHistory', 'ChooseCard', { ...describe(item), expirationDate: item.expiredDate });
        // RouteParams pairs this typeDetailScreen value with a held pack; the value for packs on
        // sale would demand a ComboVoucher instead.
        go('DetailSavingsPackage', {
          data: item,
          typeDetailScreen: TypeDetailScreenSavingsPackage.ExpiredComboAndSubscription,
        });
      }}
      testID="listExpiredPackages"
    />
  );
}

/** What was paid for packs, and those that are over. */
export default function SavingsPackageHistory({ route, navigation }: ScreenProps<'TransactionHistory'>) {
  const { t } = useTranslations();
  return (
    <Screen title={t('SAVINGS_PACKAGE_HISTORY.TITLE')} scroll={false}>
      <TopTabs
        isSpread
        tabs={TABS}
        chosen={route.params?.screen ?? 'TransactionHistory'}
        onChoose={(screen) => navigation.setParams({ screen })}
      >
        {(name) => (name === 'TransactionHistory' ? <Transactions /> : <Expired />)}
      </TopTabs>
    </Screen>
  );
}
