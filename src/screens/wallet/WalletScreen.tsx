import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { ScreenHeader } from '@/components/layout/ScreenHeader';
import { type TopTab, TopTabs } from '@/components/layout/TopTabs';
import { type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { CardListTab } from './CardListTab';
import type { WalletTab } from './feature';
import { PaymentNotLoggedIn, WalletNotLoggedIn } from './signedOut';
import { TransactionsTab } from './TransactionsTab';
import { WalletTabContent } from './WalletTabContent';

export interface TabProps {
  /** The customer looks at it. */
  isShown: boolean;
}

interface Tab extends TopTab<WalletTab> {
  Body: ComponentType<TabProps>;
  /** While nobody is signed in. */
  guest: ReactNode;
}

const TABS: readonly Tab[] = [
  { name: 'Tab_zuPay', label: 'ZUPAY', Body: WalletTabContent, guest: <WalletNotLoggedIn /> },
  {
    name: 'Tab_CardList',
    label: 'CARD_LIST',
    Body: CardListTab,
    guest: (
      <PaymentNotLoggedIn
        picture="imgCardEmpty"
        title="CARD_LIST_EMPTY"
        content="NO_USER_CARD_LIST_CONTENT"
        btnTestID="btnLoginzuCardList"
      />
    ),
  },
  {
    name: 'Tab_Transaction',
    label: 'TRANSACTION',
    Body: TransactionsTab,
    guest: (
      <PaymentNotLoggedIn
        picture="imgTransactionEmpty"
        title="TRANSACTION_EMPTY"
        content="NO_USER_TRANSACTION_CONTENT"
        btnTestID="btnLoginzuTransactionList"
      />
    ),
  },
];

/** Everything that the customer pays with: the wallet, the cards, and where the money went. */
export default function WalletScreen({ navigation, route }: ScreenProps<'UserZupay'>) {
  const { t } = useTranslations();
  const isFocused = useIsFocused();
  const userId = useAppSelector(AppSelector.user)?._id;
  const { width } = useWindowDimensions();
  const chosen = TABS.find(({ name }) => name === route.params?.screen)?.name ?? 'Tab_zuPay';
  // A tab is built when it is first looked at, and stays.
  const [seen, setSeen] = useState<readonly WalletTab[]>([chosen]);
  if (!seen.includes(chosen)) setSeen([...seen, chosen]);

  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.white} testID="walletScreen">
      <BlockView inset="top" height={(width * 2) / 3} overflow="hidden">
        <Picture
          name="imgZupayBanner"
          width={width}
          height={(width * 2) / 3}
          fit="cover"
          style={StyleSheet.absoluteFill}
        />
        <ScreenHeader title={t('WALLET_TITLE')} />
      </BlockView>
      <TopTabs tabs={TABS} chosen={chosen} onChoose={(screen) => navigation.setParams({ screen })}>
        {TABS.filter(({ name }) => seen.includes(name)).map(({ name, Body, guest }) => (
          <BlockView key={name} flex style={name === chosen ? null : styles.hidden}>
            {userId ? <Body key={userId} isShown={isFocused && name === chosen} /> : guest}
          </BlockView>
        ))}
      </TopTabs>
    </BlockView>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
