import './texts';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getListComboVoucherTransactionHistoriesAPI, getListUserComboVoucherAPI } from '@/api/comboVouchers';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { TopTabs } from '@/components/layout/TopTabs';
import { ListPage } from '@/components/loaded/ListPage';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { TypeDetailScreenSavingsPackage } from '@/lib/constants/feedback.ts';
import { formatDate } from '@/lib/dates/dates';
import { go } from '@/lib/navigation';
import type { ComboVoucherTransaction } from '@/lib/records/rewards.ts';
import { checkTitleStatusTransactionSavingPackage } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { describe, reportPress } from './events';
import { PackageList } from './PackageList';
import { iconOf, useAmount } from './parts';
import { infoOf, inkOf } from './transactions';

const TABS = [
  { name: 'Transaction', label: 'SAVINGS_PACKAGE_HISTORY.TITLE_1', testID: 'tabSavingsPackageHistory' },
  { name: 'Expired', label: 'SAVINGS_PACKAGE_HISTORY.TITLE_2', testID: 'tabSavingsPackageHistoryExpired' },
] as const;

const EXPIRED = { isExpired: true } as const;

function TransactionRow({ item, testID }: { item: ComboVoucherTransaction; testID: string }) {
  const { t, locale } = useTranslations();
  const write = useAmount();
  const { title } = checkTitleStatusTransactionSavingPackage(item.status);
  return (
    <Touchable
      onPress={() => {
        reportPress('TransactionHistory', 'ChooseTransaction', infoOf(item, write(item.amount)));
        go('DetailTransactionHistory', { item });
      }}
      style={styles.row}
      testID={testID}
    >
      <BlockView center round={40} backgroundColor={THEME.COLOR.grey2}>
        <Icon name={iconOf(item.type)} size={20} />
      </BlockView>
      <BlockView flex>
        <CText bold numberOfLines={2}>
          {getTextWithLocale(item.title, locale)}
        </CText>
        <CText size={12} color={THEME.COLOR.black3}>
          {formatDate(locale, item.createdAt)}
        </CText>
      </BlockView>
      <BlockView right>
        <CText bold>{`-${write(item.amount)}`}</CText>
        {title ? (
          <CText size={12} color={inkOf(item.status)}>
            {t(title)}
          </CText>
        ) : null}
      </BlockView>
      <Icon bold name="caret-right" size={16} />
    </Touchable>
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
      renderItem={({ item, index }) => <TransactionRow item={item} testID={`item_history_transaction_${index}`} />}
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
      onPress={(item) => {
        reportPress('VoucherHistory', 'ChooseCard', { ...describe(item), expirationDate: item.expiredDate });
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
export default function SavingsPackageHistory() {
  const { t } = useTranslations();
  const [tab, choose] = useState<(typeof TABS)[number]['name']>('Transaction');
  return (
    <Screen title={t('SAVINGS_PACKAGE_HISTORY.TITLE')} scroll={false}>
      <TopTabs isSpread tabs={TABS} chosen={tab} onChoose={choose}>
        {(name) => (name === 'Transaction' ? <Transactions /> : <Expired />)}
      </TopTabs>
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 68,
    paddingVertical: THEME.MARGIN.small2,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
});
