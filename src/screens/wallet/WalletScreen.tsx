/*
 * Puts the wallet's three tabs under a banner and shows in each either its content or an
 * invitation to sign in. The chosen tab is not kept in local state: it is read from the route
 * params and written back there, so opening the screen with a tab name and pressing a tab take the
 * same path. One lookup serves both the chosen name and the content.
 */
import type { ComponentType, ReactNode } from 'react';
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

/**
 * Extends what TopTabs needs with the two faces of a tab. Body is a component that mounts when
 * rendered, while guest is an element already made when the module loads.
 */
interface Tab extends TopTab<WalletTab> {
  Body: ComponentType;
  /** While nobody is signed in. */
  guest: ReactNode;
}

/**
 * Stands apart from the list because it is also the fallback of tabOf, which thereby always has a
 * tab to return.
 */
const FIRST: Tab = { name: 'Tab_zuPay', label: 'ZUPAY', Body: WalletTabContent, guest: <WalletNotLoggedIn /> };
const TABS: readonly Tab[] = [
  FIRST,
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
  const isGuest = !useAppSelector(AppSelector.isLoggedIn);
  const { width } = useWindowDimensions();
  // A missing or unknown name gives the first tab: undefined leads to Tab_zuPay, "Tab_CardList" to
  // the cards.
  const tabOf = (wanted?: string) => TABS.find(({ name }) => name === wanted) ?? FIRST;

  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.white} testID="walletScreen">
      <BlockView inset="top" backgroundColor={THEME.COLOR.lightOrange}>
        <Picture name="imgZupayBanner" width={width} height={width / 3} style={styles.head} />
        <BlockView height={width / 3}>
          <ScreenHeader title={t('WALLET_TITLE')} />
        </BlockView>
      </BlockView>
      <TopTabs
        tabs={TABS}
        chosen={tabOf(route.params?.screen).name}
        onChoose={(screen) => navigation.setParams({ screen })}
      >
        {(name) => {
          const { Body, guest } = tabOf(name);
          // Body is not mounted for a guest, so its hooks do not run and nothing is loaded for a
          // customer who is not signed in.
          return isGuest ? guest : <Body />;
        }}
      </TopTabs>
    </BlockView>
  );
}

/**
 * Takes the banner out of the layout and holds it to the bottom edge, so the header is drawn over
 * it. Both are a third of the window's width high: 130 at a width of 390.
 */
const styles = StyleSheet.create({ head: { position: 'absolute', bottom: 0 } });
